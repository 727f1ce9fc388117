import { IonButton } from '@ionic/react';
import { cartOutline, home } from 'ionicons/icons';
import { open } from '../screen/navigation';
import { Icon } from './Icon';
import './widgets.css';

interface CartBadgeProps {
  /** How many goods are in the cart. */
  Numcart?: number | string;
  /** With it the badge is a button; without it the caller wraps it in a control of its own. */
  onClick?: () => void;
  label?: string;
}

/** The cart and its count, for the end of a header. */
export function CartBadge({ Numcart, onClick, label = 'Giỏ hàng' }: CartBadgeProps) {
  const count = Numcart || 0;
  const drawing = (
    <>
      <Icon icon={cartOutline} color="primary" />
      <span className="cart-count">{count}</span>
    </>
  );
  const name = `${label}: ${count}`;
  if (!onClick) {
    return (
      <span className="cart-badge" role="img" aria-label={name}>
        {drawing}
      </span>
    );
  }
  return (
    <button type="button" className="plain cart-badge way-out" aria-label={name} onClick={onClick}>
      {drawing}
    </button>
  );
}

/** Lies over the picture of what is sold out, in the middle of the nearest positioned element. */
export const StockOutBadge = () => (
  <span className="stock-out">
    Hết
    <br />
    hàng
  </span>
);

/** A tag in the top right corner of a card, which must be positioned. */
export const ProductLabelTag = ({ labelTitle, bgColor }: { labelTitle: string; bgColor: 'primary' | 'warning' }) => (
  <span className={`label-tag ion-color-${bgColor}`}>{labelTitle}</span>
);

/** Leads from a courier's screen back to the courier's home; for the end of a header. */
export const ShipperHomeButton = ({ color = 'primary' }: { color?: string }) => (
  <IonButton aria-label="Trang chủ" onClick={() => open('/shipperhome')}>
    <Icon slot="icon-only" icon={home} color={color} />
  </IonButton>
);
