import { formatPhoneNumber } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import { goBack, keepPlace } from '~/core/screen/navigation';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { amount, feeRow, MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { Waybill } from '~/marketplace/provider/Waybill';
import { type AdditionalOrder, addServices } from './api';

const ROUTE = '/repairworkershippedorderdetailservice';

/** What the screen was opened with, and what has become of it: its entry of the history keeps both. */
interface Wanted {
  service?: (number | string)[];
  order_id?: string;
  sent?: boolean;
  order?: AdditionalOrder;
}

/** Orders more services for a job, once, and shows that order. */
export default function RepairworkerShippedOrderDetailServicePage() {
  const { entry, state } = useVisit(ROUTE);
  const account = useSignedInId('worker');
  const dialogs = useDialogs();

  const { data } = useRecord({
    key: entry || null,
    async load() {
      const wanted: Wanted = state;
      const { service = [], order_id, sent, order } = wanted;
      if (order) return order;
      if (sent || !service.length || !order_id || !account) throw new Error('Nothing to order');
      keepPlace(ROUTE, { ...wanted, sent: true });
      const added = await addServices(account, order_id, service);
      keepPlace(ROUTE, { ...wanted, sent: true, order: added });
      void SaveSuccessToast('Thêm đơn hàng bổ sung thành công');
      return added;
    },
    failed: () => void dialogs.message(NETWORK, 'Thông Báo'),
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
          {data?.service && (
            <MoneyRows rows={data.service.map(({ name, price }) => ({ label: name, amount: amount(price) }))} />
          )}
        </OrderSection>
        <OrderSection>
          <MoneyRows
            rows={[
              { label: 'Tổng tiền dịch vụ', amount: amount(data?.total) },
              { label: 'Phí dịch vụ', amount: amount(data?.phidichvu) },
              feeRow(data),
              { label: 'Doanh thu', amount: amount(data?.doanhthu), total: true },
            ]}
          />
        </OrderSection>
      </Waybill>
    </Screen>
  );
}
