/*
 * Draws one order as a card whose whole content is a single button, so a tap on any part of it
 * runs onOpen. The delivery address comes first and the pickup address last, with the caller's
 * children between them.
 */
import { receiptOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { OrderCardRow } from '~/marketplace/orders/OrderCard';
import './deliveries.css';

/**
 * Both are finished display text. The demonstration orders, for instance, join a customer's name
 * and phone in who, but give only the name for a shop.
 */
interface Place {
  who: string;
  address: string;
}

/**
 * The children are rendered inside the button, so they should be plain content without controls of
 * their own.
 */
interface CardProps {
  code: string;
  date: string;
  serviced: boolean;
  customer: Place;
  shop: Place;
  onOpen: () => void;
  /** What else there is to tell between the two places. */
  children?: ReactNode;
}

/** An order in a courier's list: from where, and to whom. */
export const CourierOrderCard = ({ code, date, serviced, customer, shop, onOpen, children }: CardProps) => (
  <article className="card order-card">
    <button type="button" className="plain courier-order" onClick={onOpen}>
      <OrderCardRow icon={receiptOutline} end={date}>
        <strong>#{code}</strong>
      </OrderCardRow>
      <span className="courier-part">
        <span className="row wraps">
          <span className="grow muted">Địa chỉ giao hàng:</span>
          {serviced && <span className="danger">Kèm dịch vụ</span>}
        </span>
        <strong>{customer.who}</strong>
        <span>{customer.address}</span>
      </span>
      {children}
      <span className="courier-part">
        <span className="muted">Địa chỉ lấy hàng:</span>
        <strong>{shop.who}</strong>
        <span>{shop.address}</span>
      </span>
    </button>
  </article>
);
