import { isSet } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { inDong } from '~/core/format/numbers';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderCardRow, OrderSection } from '~/marketplace/orders/OrderCard';
import { PersonName } from '~/marketplace/orders/PersonRow';
import { EndedOrder } from '~/marketplace/provider/EndedOrder';
import { OrderOnTheWay } from '~/marketplace/provider/OrderOnTheWay';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { Waybill } from '~/marketplace/provider/Waybill';
import { type WorkerCancelInfo, workerMoney } from '~/marketplace/provider/workerOrders';
import { unbroken } from '~/marketplace/vehicles/vehicles';
import { bookedTime, WorkerOrderBody } from '../WorkerOrderBody';
import { assignedOrder, cancelledOrder, completedOrder, orderInProgress, refundedOrder } from './settings';

// What a company can only read: its orders once a worker is on them, and those that came to nothing.

export function RepairworkerNewOrderConfirmPage() {
  const order = useProviderOrder(assignedOrder);
  const { data } = order;
  return (
    <OrderScreen order={order}>
      <WorkerOrderBody order={data} band="Chờ thợ xác nhận" viewer="company">
        <section className="card">
          <OrderCardRow end={<PersonName of={data?.tsc_shipname} />}>
            <strong>Thợ sửa chữa</strong>
          </OrderCardRow>
        </section>
      </WorkerOrderBody>
    </OrderScreen>
  );
}

export const RepairworkerDeliveringOrderDetailPage = () => (
  <OrderOnTheWay
    settings={orderInProgress}
    party="worker"
    titles={{ arrival: 'Thông tin', traveller: 'Nhân viên sửa chữa', contents: 'Thông tin dịch vụ' }}
    view={(order) => ({
      traveller: { picture: order?.avatar, name: order?.tsc_shipname, phone: order?.tsc_sodienthoai },
      customer: { name: order?.tennguoinhan, phone: order?.sdt_nguoinhan, address: order?.diachi },
      due: bookedTime(order),
      rows: (order?.service ?? []).map(({ name = '', price_services_other }) => ({
        label: name,
        amount: inDong(price_services_other),
      })),
    })}
  />
);

export function RepairworkerShippedOrderDetailPage() {
  const order = useProviderOrder(completedOrder);
  const { data } = order;
  return (
    <OrderScreen order={order}>
      <Waybill
        band={data && 'Thực hiện dịch vụ thành công'}
        qrcode={data?.qrcode}
        code={data?.ten}
        from={{ name: data?.shop_name, address: data?.diachishop }}
        to={{ name: data?.tenkhachhangcanhan, address: data?.diachi, phone: formatPhoneNumber(data?.sdt_khachhang) }}
        facts={[
          ['Thời gian thực hiện:', data?.delivery_date],
          ['Thợ sửa chữa:', <PersonName key="name" of={data?.tsc_shipname} />],
          ['Phương tiện:', unbroken(data?.vehicle_name)],
          [
            'Chi tiết dịch vụ',
            <div key="services" className="order-about">
              {data?.service?.map(({ id, name }) => (
                <p key={id}>{name}</p>
              ))}
            </div>,
          ],
        ]}
      >
        <OrderSection title="Thông tin thanh toán">
          <p>Đã thanh toán</p>
          <MoneyRows rows={workerMoney(data)} />
        </OrderSection>
      </Waybill>
    </OrderScreen>
  );
}

const endedBy = ({ id_thosuachua }: WorkerCancelInfo) => (id_thosuachua === undefined ? 'Người mua' : 'Thợ sửa chữa');

export const RepairworkerCancelOrderDetailPage = () => (
  <EndedOrder
    settings={cancelledOrder}
    amounts={(info) => [{ label: 'Số tiền hoàn lại', amount: inDong(info?.tongtienbaogia), total: true }]}
    endedBy={endedBy}
  />
);

export const RepairworkerRefundOrderDetailPage = () => (
  <EndedOrder
    settings={refundedOrder}
    band="Hoàn tiền thành công"
    amounts={(refund) => [
      { label: 'Tiền dịch vụ', amount: inDong(refund?.tongtienbaogia) },
      ...(isSet(refund?.price_service) ? [{ label: 'Phí dịch vụ đi kèm', amount: inDong(refund?.price_service) }] : []),
      { label: 'Số tiền hoàn lại', amount: inDong(refund?.tongtienbaogia), total: true },
    ]}
    endedBy={endedBy}
  />
);
