import { carSportOutline } from 'ionicons/icons';
import { logFailure } from '~/core/backend/http';
import { uploaded } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { link, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_SHORT } from '~/core/texts';
import { Picture } from '~/core/widgets/Picture';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderBand, OrderSection } from '~/marketplace/orders/OrderCard';
import { Stage } from '~/marketplace/orders/records';
import { unbroken } from '~/marketplace/vehicles/vehicles';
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
import { useBuyerOrder } from '../orders/useBuyerOrder';
import { untilItsEnd, workerCalendar } from '../times/calendars';
import { pickDayAndSlot } from '../times/pickDayAndSlot';
import { changeServiceTime, type ServiceOrderDetail } from './api';
import { CancelFooter } from './CancelFooter';
import './services.css';

const HEADER = 'Thông Báo';

/** A booked repair that is still to come: it can be moved to another time, and cancelled while nobody has taken it. */
export function WaitConfirmOrderDetailServicePage() {
  const visit = useVisit('/waitconfirmorderdetailservice');
  const { entry, query, state } = visit;
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const { order, missing, show, readAgain, change, cancel } = useBuyerOrder<ServiceOrderDetail>(
    visit,
    query.order_id,
    'Order-DichVu-Detail.php',
  );

  const changeTime = async (order: ServiceOrderDetail) => {
    const { idbh, id_tsc = '', order_date, order_time } = order;
    const choice = await pickDayAndSlot(
      {
        calendar: workerCalendar(id_tsc),
        chosen: { day: ({ date }) => date === order_date, slot: ({ text }) => text === order_time },
        otherwiseDay: order_date ? 'first' : 'today',
        ...untilItsEnd,
        keepsTime: true,
        missing: NETWORK_SHORT,
      },
      work,
      dialogs,
    );
    if (!choice) return;
    const { day, slot } = choice;
    const time = { order_date: day.date, order_time: slot.text };
    await work.run(async () => {
      try {
        await change<void>(
          async () => {
            await changeServiceTime(idbh, choice);
            show({ ...order, ...time, delivery_time: `${slot.text}, ${day.text}` });
          },
          ({ order_date, order_time }) => order_date === time.order_date && order_time === time.order_time && undefined,
        );
        void dialogs.toast('Cập nhật thời gian giao thành công.', { duration: 1500 });
        // For the backend's own words.
        await readAgain().catch((error) => logFailure('Order not read again', error));
      } catch {
        void dialogs.failure(NETWORK_SHORT, HEADER);
      }
    });
  };

  return (
    <Screen
      title="Chi tiết đơn hàng"
      back={returnAddress(state.linknavigate, link('/tab41', { tab: state.tab as string | undefined }))}
      end={<CartButton count={cart.count} from={visit.name} />}
      footer={order && equals(order.status, Stage.waiting) && <CancelFooter order={order} cancel={cancel} />}
    >
      <MissingOrder missing={missing} />
      {order && (
        <>
          <OrderBand>{order.giaidoan}</OrderBand>
          <CodeSection order={order} sheet="Quét mã QRCode" />
          <AddressSection order={order} />
          <OrderSection icon={carSportOutline} title="Thông tin phương tiện">
            <p className="row service-vehicle">
              {order.vehicle_icon && <Picture src={uploaded(order.vehicle_icon)} />}
              <span className="grow">{unbroken(order.vehicle_name)}</span>
            </p>
          </OrderSection>
          <PaymentSection order={order} />
          <ProviderSection order={order} kind={0} from={visit.name} price="price_services_other" />
          <NoteSection order={order} />
          <TimeSection time={order.delivery_time} onChange={() => changeTime(order)} />
          <p className="card small muted">Bạn có thể thay đổi thời gian thực hiện dịch vụ trước 24 giờ</p>
          <section className="card">
            <MoneyRows
              rows={[
                { label: 'Tiền dịch vụ', amount: inDong(order.sotien) },
                { label: 'Phí vận chuyển', amount: '+ 0 đ' },
                { label: 'Phí dịch vụ đi kèm', amount: '+ 0 đ' },
                { label: 'Mã giảm giá', amount: '- 0 đ' },
                { label: 'Tổng thanh toán', amount: inDong(order.sotien), total: true },
              ]}
            />
          </section>
        </>
      )}
    </Screen>
  );
}
