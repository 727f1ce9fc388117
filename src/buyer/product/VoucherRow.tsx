import { openSheet, Sheet } from '~/core/screen/sheet';
import { useWork } from '~/core/screen/useWork';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { VouchersButton } from '~/marketplace/detail/VouchersButton';
import { SavableVoucher, useShopVouchers } from '../useShopVouchers';
import type { ProductDetail } from './api';
import './product.css';

interface Props {
  shop: number | string;
  /** For whoever wants to save one without being signed in. */
  signIn: () => void;
  /** Buys what the page shows. Without it, saved vouchers can't be used now. */
  onApply?: () => Promise<unknown>;
}

/** How many vouchers a shop has, and the way to them. */
export function VoucherRow({ vouchers, ...props }: Props & { vouchers: ProductDetail['vouchers'] }) {
  if (!vouchers.length) return null;
  return (
    <VouchersButton
      count={vouchers.length}
      names={vouchers.slice(0, 2).map(({ name }) => name)}
      onOpen={() => VoucherSheet(props)}
    />
  );
}

/** A shop's vouchers: to save, or to buy with one that was saved. */
const VoucherSheet = (props: Props): Promise<void> =>
  openSheet({ label: 'Danh sách voucher' }, (close) => (
    <Sheet title="Danh sách voucher" close={close}>
      <Vouchers {...props} />
    </Sheet>
  ));

function Vouchers({ shop, signIn, onApply }: Props) {
  const work = useWork();
  const { vouchers, loading, missing, reload, save } = useShopVouchers({ shop, covered: true, signIn });
  const saved = { text: 'Áp dụng', tap: onApply && (() => void work.run(onApply)) };

  return (
    <div className="product-vouchers">
      {missing && <RetryNotice onRetry={reload} />}
      {!loading && !missing && !vouchers.length && <EmptyDataNotice picture="voucher" />}
      {vouchers.map((voucher) => (
        <SavableVoucher key={voucher.id} voucher={voucher} onSave={save} saved={saved} />
      ))}
    </div>
  );
}
