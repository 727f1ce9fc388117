import { Warning } from '../cart/CartLineRow';
import type { CheckoutContent } from './api';
import './checkout.css';
import { isDropped } from './totals';

/** Tells beside the total why it is higher than in the cart. */
export const DroppedVouchers = ({ groups, vouchers }: Pick<CheckoutContent, 'groups' | 'vouchers'>) => (
  <div className="checkout-dropped" role="status">
    {groups
      .filter((group) => isDropped(group, vouchers))
      .map(({ nhacungcap_id, tennhacungcap }) => (
        <Warning key={nhacungcap_id}>Voucher của {tennhacungcap} không còn áp dụng</Warning>
      ))}
  </div>
);
