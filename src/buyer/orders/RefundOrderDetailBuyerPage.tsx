import { checkmarkCircleOutline } from 'ionicons/icons';
import { equals, isSet, unlessRefused } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { link } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useRecord } from '~/core/screen/useRecord';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { CancelFacts } from '~/marketplace/orders/CancelFacts';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderBand } from '~/marketplace/orders/OrderCard';
import { type CancelInfo, loadCancelInfo } from './api';
import { deriveOrderMoney } from './money';
import { MissingOrder } from './sections';
import { scriptFor, useBuyerOrder } from './useBuyerOrder';

/** An order whose money the buyer has got back. */
export function RefundOrderDetailBuyerPage() {
  const visit = useVisit('/refundorderdetailbuyer');
  const { banhang_id, is_product } = visit.query;
  const buyer = useSignedInId('buyer');
  const { order, missing } = useBuyerOrder(visit, banhang_id, scriptFor(is_product));
  const cancelled = useRecord<CancelInfo | undefined>({
    key: (visit.entry && buyer && banhang_id) || null,
    revision: visit.entry,
    load: (before) => unlessRefused(loadCancelInfo(banhang_id ?? ''), before),
  });
  const info = cancelled.data;
  const money = order && deriveOrderMoney(order, equals(is_product, 1));
  return (
    <Screen title="Chi tiết đơn hoàn tiền" back={link('/tab41', { tab: 'refundOrder' })}>
      <MissingOrder missing={missing} />
      {money && (
        <>
          <OrderBand icon={checkmarkCircleOutline}>Hoàn tiền thành công</OrderBand>
          <section className="card">
            <MoneyRows
              rows={[
                // The voucher has no row here.
                { label: 'Tiền hàng', amount: inDong(money.tamtinh - money.giamgia) },
                { label: 'Phí dịch vụ đi kèm', amount: inDong(money.phidichvu) },
                { label: 'Phí vận chuyển', amount: inDong(money.phivanchuyen) },
                { label: 'Số tiền hoàn lại', amount: inDong(order.sotien), total: true },
              ]}
            />
          </section>
        </>
      )}
      {!missing && cancelled.missing && <RetryNotice onRetry={cancelled.reload} />}
      {info && missing !== 'refused' && (
        <section className="card">
          <CancelFacts
            by={isSet(info.id_nguoilienhe) ? 'Người mua' : 'Người bán'}
            reason={info.lydohuy}
            time={info.date_cancel}
          />
        </section>
      )}
    </Screen>
  );
}
