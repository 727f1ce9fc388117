import { chevronForward } from 'ionicons/icons';
import { inDong } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import { shownDiscount } from '~/marketplace/vouchers/vouchers';
import { methodWith, type PaymentMethod } from '../ordering/paymentMethods';
import './checkout.css';
import { type CheckoutTotals, shownSum } from './totals';

interface Props {
  totals: ReturnType<typeof CheckoutTotals>;
  method: PaymentMethod | undefined;
  onMethod: () => void;
}

/** How the buyer pays, and what for. */
export function CheckoutSums({ totals, method, onMethod }: Props) {
  const { tamtinhtienhang, tamtinhdichvu, vanchuyen, phidichvu, totalgiamgiashop, tongtien } = totals;
  const rows = [
    ['Tiền hàng', inDong(tamtinhtienhang)],
    ['Tiền dịch vụ', inDong(tamtinhdichvu)],
    ['Phí vận chuyển', `+ ${shownSum(vanchuyen)}`],
    ['Phí dịch vụ đi kèm', `+ ${inDong(phidichvu)}`],
    ['Mã giảm giá', `- ${inDong(shownDiscount(tamtinhtienhang + phidichvu, totalgiamgiashop))}`],
  ];
  return (
    <section className="card checkout-part">
      <button type="button" className="plain row wraps" onClick={onMethod}>
        <span className="grow">Phương thức thanh toán</span>
        <span className="strong">
          {methodWith(method)?.label} <Icon icon={chevronForward} className="muted" />
        </span>
      </button>
      <dl className="checkout-sums">
        {rows.map(([label, value]) => (
          <div key={label}>
            <dt className="muted">{label}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
      <footer className="row wraps">
        <strong className="grow">Thành tiền</strong>
        <strong className="price">{shownSum(tongtien)}</strong>
      </footer>
    </section>
  );
}
