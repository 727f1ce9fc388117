import { cardOutline, locationOutline, receiptOutline, timeOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { formatPhoneNumber } from '~/core/format/contacts';
import { type MoneyRow, MoneyRows } from '../orders/MoneyRows';
import { OrderBand, OrderSection } from '../orders/OrderCard';
import './provider.css';

interface Props {
  /** The stage in words. */
  band: string;
  code: { label: string; value: ReactNode; end?: ReactNode };
  place: { label: string; name?: string; phone?: string; address?: string };
  payment?: { method: string | undefined };
  /** What is told in one line each: "Thời gian giao: 15:00, 02/04/2025". */
  facts: [label: string, value: ReactNode][];
  /** Who does it, and what else belongs between the facts and the lines. */
  children?: ReactNode;
  /** One OrderLineRow for each. */
  lines: ReactNode;
  note?: { text: string | undefined };
  money?: MoneyRow[];
}

/** A person to be found at an address, with the number as it is. No line begins with the bar. */
export const nameAndNumber = (name: string | undefined, number: string | undefined): string =>
  [name, number].filter(Boolean).join('\u00a0| ');

/** `nameAndNumber` with the number in groups, which stay on one line. */
export const nameAndPhone = (name: string | undefined, phone: string | undefined): string =>
  nameAndNumber(name, formatPhoneNumber(phone)?.replaceAll(' ', '\u00a0'));

/** An order that a provider has to decide on: what is wanted, where, when, and what it earns. */
export const OrderBody = ({ band, code, place, payment, facts, children, lines, note, money }: Props) => (
  <>
    <OrderBand icon={timeOutline}>{band}</OrderBand>
    <OrderSection icon={receiptOutline} title={code.label} end={code.end}>
      <p>{code.value}</p>
    </OrderSection>
    <OrderSection icon={locationOutline} title={place.label}>
      <p className="strong">{nameAndPhone(place.name, place.phone)}</p>
      <p>{place.address}</p>
    </OrderSection>
    {payment && (
      <OrderSection icon={cardOutline} title="Phương thức thanh toán">
        <p>{payment.method}</p>
      </OrderSection>
    )}
    <OrderSection>
      {facts.map(([label, value]) => (
        <p key={label} className="order-fact">
          <span className="muted">{label}</span> {value}
        </p>
      ))}
    </OrderSection>
    {children}
    <OrderSection>{lines}</OrderSection>
    {note && (
      <OrderSection title="Ghi chú:">
        <p className="order-note">{note.text}</p>
      </OrderSection>
    )}
    {money && (
      <OrderSection>
        <MoneyRows rows={money} />
      </OrderSection>
    )}
  </>
);
