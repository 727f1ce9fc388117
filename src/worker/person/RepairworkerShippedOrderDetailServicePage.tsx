import { formatPhoneNumber } from '~/core/format/contacts';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { goBack, keepPlace, whetherLeft } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { feeRow, MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { Waybill } from '~/marketplace/provider/Waybill';
import { addServices, UNKNOWN } from './addServices';
import type { AdditionalOrder } from './api';

const ROUTE = '/repairworkershippedorderdetailservice';

/** What the screen was opened with, and what has become of it: its entry of the history keeps both. */
interface Wanted {
  service?: (number | string)[];
  order_id?: string;
  sent?: boolean;
  order?: AdditionalOrder;
}

/** What each visit has asked for. Who left before the answer finds it on the way back. */
const asked = new Map<string, Promise<AdditionalOrder>>();

/** Orders more services for a job, once, and shows that order. */
export default function RepairworkerShippedOrderDetailServicePage() {
  const { entry, state, step } = useVisit(ROUTE);
  const account = useSignedInId('worker');
  const dialogs = useDialogs();

  const { data, loading } = useRecord({
    key: entry || null,
    async load() {
      const wanted: Wanted = state;
      const { service = [], order_id, sent, order } = wanted;
      if (order) return order;
      const hasLeft = whetherLeft();
      let adding = asked.get(step);
      if (!adding) {
        if (sent || !service.length || !order_id || !account) {
          void dialogs.message(sent ? UNKNOWN : NETWORK, 'Thông Báo');
          throw new Error('Nothing to order');
        }
        keepPlace(ROUTE, { ...wanted, sent: true });
        adding = addServices({ account, job: order_id, services: service });
        asked.set(step, adding);
      }
      const added = await adding;
      if (!hasLeft()) keepPlace(ROUTE, { ...wanted, sent: true, order: added });
      return added;
    },
  });

  return (
    <Screen title="Chi tiết đơn hàng bổ sung dịch vụ" back={goBack}>
      <Waybill
        band="Thực hiện dịch vụ bổ sung"
        from={{ name: data?.shop_name, address: data?.diachishop }}
        to={{ name: data?.tennguoinhan, address: data?.diachi, phone: formatPhoneNumber(data?.sdt_nguoinhan) }}
        facts={[]}
      >
        <OrderSection title="Chi tiết dịch vụ bổ sung">
          {loading && <p role="status">Đang thêm dịch vụ. Bạn sẽ nhận được thông báo khi có kết quả.</p>}
          {data?.service && (
            <MoneyRows rows={data.service.map(({ name, price }) => ({ label: name, amount: inDong(price) }))} />
          )}
        </OrderSection>
        <OrderSection>
          <MoneyRows
            rows={[
              { label: 'Tổng tiền dịch vụ', amount: inDong(data?.total) },
              { label: 'Phí dịch vụ', amount: inDong(data?.phidichvu) },
              feeRow(data),
              { label: 'Doanh thu', amount: inDong(data?.doanhthu), total: true },
            ]}
          />
        </OrderSection>
      </Waybill>
    </Screen>
  );
}
