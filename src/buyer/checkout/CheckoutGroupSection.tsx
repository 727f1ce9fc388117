import { IonButton } from '@ionic/react';
import { chevronForward, constructOutline, storefrontOutline, ticketOutline } from 'ionicons/icons';
import { useSyncExternalStore } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { inDong, numberOf } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { Changeable } from '~/marketplace/cart/Changeable';
import { voucherTag } from '~/marketplace/vouchers/vouchers';
import { Warning } from '../cart/CartLineRow';
import { isProduct, nameOf, problemWith } from '../cart/chosen';
import type { AppliedVouchers, CartLine } from '../cart/records';
import type { ShownGroup } from './api';
import './checkout.css';
import { shownArrival } from './delivery';
import { amountOf, feeOf, shownSum, voucherOf } from './totals';

interface Props {
  group: ShownGroup;
  vouchers: AppliedVouchers;
  /** Changes when the shop delivers. */
  onDeliveryTime: () => void;
  /** Changes when the repair worker comes. */
  onServiceTime: (line: CartLine) => void;
  /** Asks again for the way to the buyer; only where it didn't come. */
  onRetry: (() => void) | undefined;
}

/** What becomes one order: the lines of one shop or one repair worker. */
export function CheckoutGroupSection({ group, vouchers, onDeliveryTime, onServiceTime, onRetry }: Props) {
  const { service: lines, tennhacungcap, thosuachua } = group;
  const product = isProduct(group);
  const name = product ? tennhacungcap : thosuachua;
  return (
    <section className="card checkout-part" aria-label={name}>
      <header className="row wraps">
        <Icon icon={product ? storefrontOutline : constructOutline} color="primary" />
        <h2 className="grow two-lines">{name}</h2>
      </header>
      {product && <ShopRows group={group} vouchers={vouchers} onDeliveryTime={onDeliveryTime} />}
      {onRetry && (
        <div className="row wraps">
          <div className="grow">
            <Warning>Không tìm thấy đường từ người bán đến địa chỉ nhận hàng</Warning>
          </div>
          <IonButton fill="clear" onClick={onRetry}>
            Thử lại
          </IonButton>
        </div>
      )}
      <ul className="cart-lines">
        {lines.map((line) => (
          <Line key={line.id} line={line} problem={problemWith(line, lines)} onTime={() => onServiceTime(line)} />
        ))}
      </ul>
      <footer className="row wraps">
        <span className="grow muted">
          Thành tiền ({lines.length} {product ? 'sản phẩm' : 'dịch vụ'})
        </span>
        <strong>{inDong(amountOf(group, vouchers))}</strong>
      </footer>
    </section>
  );
}

/** The checkout may be left open overnight. */
function onReturn(look: () => void) {
  document.addEventListener('visibilitychange', look);
  return () => document.removeEventListener('visibilitychange', look);
}

/** When the shop delivers, what that costs, and the voucher that was chosen in the cart. */
function ShopRows({ group, vouchers, onDeliveryTime }: Pick<Props, 'group' | 'vouchers' | 'onDeliveryTime'>) {
  const voucher = voucherOf(group, vouchers);
  const arrival = useSyncExternalStore(onReturn, () => shownArrival(group));
  return (
    <>
      <button type="button" className="plain row wraps" onClick={onDeliveryTime}>
        <span className="grow">Thời gian giao dự kiến</span>
        <span className="strong">
          {arrival} <Icon icon={chevronForward} className="muted" />
        </span>
      </button>
      {voucher && (
        <div className="row wraps">
          <Icon icon={ticketOutline} color="warning" />
          <span className="grow">Voucher của shop</span>
          {voucherTag(voucher) && <span className="cart-tag">{voucherTag(voucher)}</span>}
        </div>
      )}
      <div className="row wraps">
        <span className="grow">Phí vận chuyển</span>
        {shownSum(feeOf(group))}
      </div>
    </>
  );
}

interface LineProps {
  line: CartLine;
  problem: string | undefined;
  onTime: () => void;
}

function Line({ line, problem, onTime }: LineProps) {
  const product = isProduct(line);
  return (
    <li className="checkout-line">
      <Picture src={uploaded(product ? line.imageCourse : line.image)} className="cart-picture" />
      <div className="grow cart-about">
        <p className="two-lines">{nameOf(line)}</p>
        {product ? (
          <ProductPart line={line} />
        ) : (
          <Changeable onClick={onTime}>Thời gian giao: {line.delivery_name}</Changeable>
        )}
        {problem && <Warning>{problem}</Warning>}
        {!product && <p className="price">{inDong(line.price_services_other)}</p>}
      </div>
    </li>
  );
}

function ProductPart({ line }: { line: CartLine }) {
  const { product_code, thanhtien, giagoc, discount, soluong, services_other_name, price_services_other } = line;
  return (
    <>
      {product_code && <p className="small muted">Phân loại hàng: {product_code}</p>}
      <p className="prices">
        <span className="price">{inDong(thanhtien)}</span>
        {numberOf(discount) > 0 && <span className="old-price small">{inDong(giagoc)}</span>}
        <span className="checkout-count">x{soluong}</span>
      </p>
      {services_other_name && (
        <p className="small">
          +{inDong(price_services_other)} - {services_other_name}
        </p>
      )}
    </>
  );
}
