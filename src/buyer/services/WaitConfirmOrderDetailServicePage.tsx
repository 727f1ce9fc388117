import { IonButton } from '@ionic/react';
import { carSportOutline } from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { wholeNumber } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { finish, link, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { Picture } from '~/core/widgets/Picture';
import { amount, MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderBand, OrderSection } from '~/marketplace/orders/OrderCard';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import {
  AddressSection,
  CodeSection,
  MissingOrder,
  NoteSection,
  PaymentSection,
  ProviderSection,
  TimeSection,
} from '../orders/sections';
import { NO_CONNECTION, useBuyerOrder } from '../orders/useBuyerOrder';
import { workerCalendar } from '../times/calendars';
import { pickDayAndSlot } from '../times/pickDayAndSlot';
import { changeServiceTime, type ServiceOrderDetail } from './api';
import './services.css';

const HEADER = 'Thông Báo';

/** A booked repair that is still to come: it can be moved to another time, and cancelled while nobody has taken it. */
export function WaitConfirmOrderDetailServicePage() {
  const visit = useVisit('/waitconfirmorderdetailservice');
  const { entry, query, state } = visit;
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const { order, missing, reload, readAgain, cancel } = useBuyerOrder<ServiceOrderDetail>(
    visit,
    query.order_id,
    'Order-DichVu-Detail.php',
  );

  const changeTime = async ({ idbh, id_tsc = '', order_date, order_time }: ServiceOrderDetail) => {
    const choice = await pickDayAndSlot(
      {
        calendar: workerCalendar(id_tsc),
        chosen: { day: ({ date }) => date === order_date, slot: ({ text }) => text === order_time },
        otherwiseDay: order_date ? 'first' : 'today',
        opens: ({ gioketthuc = '' }, now) => gioketthuc >= now,
        refuses: (slot, now) => slot.text.slice(8) < now,
        missing: () => void dialogs.message(NO_CONNECTION, HEADER),
      },
      work,
      dialogs,
    );
    if (!choice) return;
    await work.run(async () => {
      const isStored = ({ order_date, order_time }: ServiceOrderDetail) =>
        order_date === choice.day.date && order_time === choice.slot.text;
      try {
        await sure<void>(
          () => changeServiceTime(idbh, choice),
          async () => isStored(await readAgain()) && undefined,
        );
        void dialogs.toast('Cập nhật thời gian giao thành công.', { duration: 1500 });
        await reload();
      } catch {
        void dialogs.message(NO_CONNECTION, HEADER);
      }
    });
  };

  const cancelOrder = async (order: ServiceOrderDetail) => {
    const sure = await dialogs.confirm('Bạn muốn hủy đơn hàng này.', { header: 'Thông báo', yes: 'Đống Ý' });
    if (!sure) return;
    await work.run(async (isHere) => {
      const { id_tsc: shopID, ten: Madh } = order;
      const cancelled = await cancel(order, { shopID, Madh, nguoilienhe: buyer, is_product: 0 });
      if (cancelled !== false && isHere()) await finish('/tab41?tab=cancelOrder');
    });
  };

  return (
    <Screen
      title="Chi tiết đơn hàng"
      back={returnAddress(state.linknavigate, link('/tab41', { tab: state.tab as string | undefined }))}
      end={<CartButton count={cart.count} from={visit.name} />}
      footer={
        order &&
        equals(order.status, 0) && (
          <div className="actions">
            <IonButton fill="outline" color="danger" onClick={() => cancelOrder(order)}>
              Hủy đơn
            </IonButton>
          </div>
        )
      }
    >
      <MissingOrder missing={missing} reload={reload} />
      {order && (
        <>
          <OrderBand>{order.giaidoan}</OrderBand>
          <CodeSection order={order} sheet="Quét mã QRCode" />
          <AddressSection order={order} />
          <OrderSection icon={carSportOutline} title="Thông tin phương tiện">
            <p className="row rescue-vehicle">
              {order.vehicle_icon && <Picture src={uploaded(order.vehicle_icon)} />}
              <span className="grow">{order.vehicle_name}</span>
            </p>
          </OrderSection>
          <PaymentSection order={order} />
          <ProviderSection order={order} kind={0} from={visit.name} />
          <NoteSection order={order} />
          <TimeSection time={order.delivery_time} onChange={() => changeTime(order)} />
          <p className="card small muted">Bạn có thể thay đổi thời gian thực hiện dịch vụ trước 24 giờ</p>
          <section className="card">
            <MoneyRows
              rows={[
                { label: 'Tiền dịch vụ', amount: amount(wholeNumber(order.sotien)) },
                { label: 'Phí vận chuyển', amount: '+ 0 đ' },
                { label: 'Phí dịch vụ đi kèm', amount: '+ 0 đ' },
                { label: 'Mã giảm giá', amount: '- 0 đ' },
                { label: 'Tổng thanh toán', amount: amount(wholeNumber(order.sotien)), total: true },
              ]}
            />
          </section>
        </>
      )}
    </Screen>
  );
}
