/*
 * Shows a courier one order and, at the shop, lets them take it over by scan or by hand, or refuse
 * it. Two exported pages wrap the same component: readOnly removes the actions, and step names the
 * screen that back falls back to. Taking over by hand and refusing follow one pattern: ask first,
 * then hand useOrderChange a request to send, a look at who holds the order now, and the words for
 * a failure.
 */
import { IonButton } from '@ionic/react';
import { equals, Refused } from '~/core/backend/reply';
import { finish, link, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { InfoNote } from '~/core/widgets/InfoNote';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { Stage } from '~/marketplace/orders/records';
import { useOrderChange } from '~/marketplace/orders/useOrderChange';
import { PlaceCard } from '~/marketplace/road/PlaceCard';
import { ScanTile } from '~/marketplace/road/ScanTile';
import { NOT_PICKED_UP } from '~/marketplace/road/usePickupScan';
import { unbroken } from '~/marketplace/vehicles/vehicles';
import { Parcels } from '../contents';
import { loadDelivery, type ShipperDelivery, servicesOf } from '../delivery';
import { COLLEAGUES, loadTaken } from '../taken';
import { useCourierOrder } from '../useCourierOrder';
import { giveBack, pickUp } from './api';
import { useShipperScan } from './useShipperScan';

interface Props {
  route: string;
  /** Nothing can be done here but to read, and to call. */
  readOnly?: boolean;
  /** The step of the delivery from which one came, unless the visit names another screen. */
  step: string;
}

const HEADER = 'Thông Báo';

/** At the shop the courier takes the order over, or refuses it. */
export const ShipperOrderConfirmDetailPage = () => (
  <OrderConfirmPage route="/shipperorderconfirmdetail" step="/shipperorderdetail" />
);

/** The same order, looked up on the way to the customer. */
export const ShipperOrderConfirmDetailHomePage = () => (
  <OrderConfirmPage route="/shipperorderconfirmdetailhome" step="/shipperordershipping" readOnly />
);

function OrderConfirmPage({ route, step, readOnly = false }: Props) {
  const { query, state, id, shipper, order, reload, retry, dialogs } = useCourierOrder(route, loadDelivery);
  const work = useWork();
  const change = useOrderChange();
  const scan = useShipperScan((address) => finish(address, undefined, [step]), HEADER);
  // Any detailtype in the address hides the scan tile and the pickup button. The button for
  // refusing depends on readOnly alone and stays.
  const canPickUp = !readOnly && !query.detailtype;

  const pickUpByHand = async () => {
    // Until the order and its id are there, a tap can only load again. The question comes before
    // work.run, so declining it starts no work.
    if (!order || !id) return reload();
    if (!(await dialogs.confirm('Đã lấy hàng thành công ?', { no: 'Đóng' }))) return;
    await work.run(() =>
      change({
        order: id,
        header: HEADER,
        next: link('/shipperordershipping', { banhang_id: id }),
        over: [step],
        send: () => pickUp(shipper, id),
        // Gives true only if the order is this courier's and already under way; anything else, a
        // missing result included, becomes undefined and not false. Ownership alone would prove
        // nothing, as the order can be the courier's before the goods are picked up.
        async look() {
          const taken = await loadTaken(id);
          return (taken?.by === 'me' && equals(taken.status, Stage.underWay)) || undefined;
        },
        // Only a Refused error carries a status to go by, so other errors are sorted out first as
        // network trouble. Status 2 gets the text about colleagues, and every other refusal the
        // general one.
        failure(error) {
          if (!(error instanceof Refused)) return NETWORK_CALM;
          return error.status === 2 ? COLLEAGUES : NOT_PICKED_UP;
        },
      }),
    );
  };

  // Mirrors the pickup by hand, with the same guard and the same order of steps, but ends at the
  // courier home.
  const refuse = async () => {
    if (!order || !id) return reload();
    if (!(await dialogs.confirm('Từ chối nhận đơn hàng này ?', { no: 'Đóng' }))) return;
    await work.run(() =>
      change({
        // The home may have been opened from this order.
        order: id,
        header: HEADER,
        next: '/shipperhome',
        over: [step],
        state: { linknavigate: undefined },
        send: () => giveBack(shipper, id),
        // The test is the reverse of the one for picking up: whoever holds the order now, it must
        // not be this courier. If loadTaken finds nothing, by is undefined, which differs from
        // 'me', so that also counts as given back.
        look: async () => (await loadTaken(id))?.by !== 'me' || undefined,
        // Who believes that an order is somebody else's now would leave it where it is.
        failure: () => 'Hủy đơn hàng thất bại',
      }),
    );
  };

  // A failed load replaces only the cards; the scan tile and the footer lie outside that choice
  // and remain. While the order is still loading the cards are drawn with empty values, which is
  // why every field is read with optional chaining.
  return (
    <Screen
      title="Thông tin đơn hàng"
      back={returnAddress(state.linknavigate, link(step, { banhang_id: id }))}
      end={<ShipperHomeButton />}
      footer={
        canPickUp && (
          <div className="actions">
            <IonButton onClick={pickUpByHand}>Đã lấy hàng</IonButton>
          </div>
        )
      }
    >
      {canPickUp && <ScanTile onScan={scan} />}
      {retry ? (
        <RetryNotice onRetry={retry} />
      ) : (
        <>
          <PlaceCard
            title="Thông tin giao"
            end={order && <span className="small danger">Thời gian giao ({order.ngdk})</span>}
            name={order?.fullname}
            phone={order?.phone}
            address={order?.diachi}
            marked={readOnly}
          />
          <PlaceCard
            title="Địa chỉ lấy hàng"
            end={
              !readOnly && (
                <IonButton fill="clear" color="danger" onClick={refuse}>
                  Hủy
                </IonButton>
              )
            }
            name={order?.shop_name}
            phone={order?.ship_sdt}
            address={order?.diachishop}
          />
          <ServicesAndVehicle order={order} />
          <OrderSection title="Thông tin kiện hàng" end={<span className="accent">{order?.giaidoan}</span>}>
            <Parcels of={order} />
          </OrderSection>
        </>
      )}
    </Screen>
  );
}

/**
 * If servicesOf gives undefined, the title and the rows drop out together, while the line with the
 * vehicle is still shown. A service without a name or instructions passes empty text to its note.
 */
function ServicesAndVehicle({ order }: { order: ShipperDelivery | undefined }) {
  const services = servicesOf(order);
  return (
    <OrderSection title={services && 'Thông tin dịch vụ'}>
      {services?.map((line, index) => (
        <p key={index} className="row">
          <span className="grow">{line.services_other_name}</span>
          <InfoNote about={line.services_other_name ?? ''} text={line.huongdan ?? ''} />
        </p>
      ))}
      <p className="order-fact">
        <span className="muted">Phương tiện</span> {unbroken(order?.vehicle_name)}
      </p>
    </OrderSection>
  );
}
