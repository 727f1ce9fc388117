import { unlessRefused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { CartBadge } from '~/core/widgets/badges';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { loadShopVouchers, type ShopVoucher } from '~/marketplace/vouchers/vouchers';
import { useCartCount } from '../counts';
import { VoucherChoice } from './VoucherChoice';

/** Shows which of a shop's vouchers are good for an order of a certain value. What is ticked counts only here. */
export function SelectVoucher1Page() {
  const { entry, query } = useVisit('/selectvoucher1');
  const { id, mucgia } = query;
  const buyer = useSignedInId('buyer');
  const cart = useCartCount(entry);
  const [ticked, tick] = useKeptState<ShopVoucher['id'] | undefined>('ticked voucher', undefined);
  const {
    data = [],
    loading,
    missing,
    reload,
  } = useRecord({
    key: entry && id ? `${id} for ${buyer}` : null,
    revision: entry,
    load: () => unlessRefused(loadShopVouchers(id ?? '', buyer), []),
    covered: true,
  });
  return (
    <Screen title="Chọn voucher" back={goBack} end={<CartBadge Numcart={cart.count} />}>
      {missing ? (
        <RetryNotice onRetry={reload} />
      ) : (
        !loading && !data.length && <EmptyDataNotice picture="voucher" text="Chưa có voucher" />
      )}
      <VoucherChoice vouchers={data} subtotal={Number(mucgia ?? 0)} chosen={ticked} onChoose={({ id }) => tick(id)} />
    </Screen>
  );
}
