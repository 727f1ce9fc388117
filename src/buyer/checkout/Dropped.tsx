import { Warning } from '../cart/CartLineRow';
import { linesOf } from '../cart/chosen';
import { CartHandOff } from '../cart/records';
import type { CheckoutContent } from './api';
import './checkout.css';
import { isDropped } from './totals';

/** Tells beside the total why it isn't that of the cart. */
export function Dropped({ groups, vouchers }: Pick<CheckoutContent, 'groups' | 'vouchers'>) {
  const left = linesOf(groups).length;
  // Without any, they are still loading.
  const gone = left && CartHandOff.info.length - left;
  return (
    <div className="checkout-dropped" role="status">
      {gone > 0 && <Warning>{gone} mục đã chọn không còn trong giỏ hàng</Warning>}
      {groups
        .filter((group) => isDropped(group, vouchers))
        .map(({ nhacungcap_id, tennhacungcap }) => (
          <Warning key={nhacungcap_id}>Voucher của {tennhacungcap} không còn áp dụng</Warning>
        ))}
    </div>
  );
}
