import { IonButton } from '@ionic/react';
import { equals, Refused } from '~/core/backend/reply';
import { outcomeOf } from '~/core/backend/sure';
import { finish, link, replace, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { InfoNote } from '~/core/widgets/InfoNote';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { tellLateChange } from '~/marketplace/provider/lateChanges';
import { PlaceCard } from '~/marketplace/road/PlaceCard';
import { ScanTile } from '~/marketplace/road/ScanTile';
import { NOT_PICKED_UP } from '~/marketplace/road/usePickupScan';
import { Parcels } from '../contents';
import { keyOf, loadDelivery, type ShipperDelivery, servicesOf } from '../delivery';
import { useCourierOrder } from '../useCourierOrder';
import { findOwn, giveBack, pickUp } from './api';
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
  const scan = useShipperScan(replace, HEADER);
  const canPickUp = !readOnly && !query.detailtype;
  const say = (text: string) => void dialogs.message(text, HEADER);

  const pickUpByHand = async () => {
    if (!order || !id) return reload();
    if (!(await dialogs.confirm('Đã lấy hàng thành công ?', { no: 'Đóng' }))) return;
    await work.run(async (isHere) => {
      try {
        await pickUp(shipper, id);
      } catch (error) {
        const look = () => findOwn(shipper, ({ banhang_id, status }) => equals(banhang_id, id) && equals(status, 2));
        if (!(await outcomeOf(id, error, look))) {
          if (!(error instanceof Refused)) return say(NETWORK_CALM);
          return say(error.status === 2 ? 'Không tìm thấy đơn hàng. Vui lòng thử lại sau!' : NOT_PICKED_UP);
        }
      }
      if (isHere()) await replace(link('/shipperordershipping', { banhang_id: id }));
      else tellLateChange();
    });
  };

  const refuse = async () => {
    if (!order || !id) return reload();
    if (!(await dialogs.confirm('Từ chối nhận đơn hàng này ?', { no: 'Đóng' }))) return;
    await work.run(async (isHere) => {
      try {
        await giveBack(shipper, id);
      } catch (error) {
        const look = async () => !(await findOwn(shipper, ({ banhang_id }) => equals(banhang_id, id)));
        if (!(await outcomeOf(id, error, look))) {
          return error instanceof Refused ? say('Hủy đơn hàng thất bại') : undefined;
        }
      }
      if (isHere()) await finish('/shipperhome');
      else tellLateChange();
    });
  };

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
          <OrderSection title="Thông tin kiện hàng" end={<span className="delivery-stage">{order?.giaidoan}</span>}>
            <Parcels of={order} />
          </OrderSection>
        </>
      )}
    </Screen>
  );
}

function ServicesAndVehicle({ order }: { order: ShipperDelivery | undefined }) {
  const services = servicesOf(order);
  return (
    <OrderSection title={services && 'Thông tin dịch vụ'}>
      {services?.map((line) => (
        <p key={keyOf(line)} className="row">
          <span className="grow">{line.services_other_name}</span>
          <InfoNote about={line.services_other_name ?? ''} text={line.huongdan ?? ''} />
        </p>
      ))}
      <p className="order-fact">
        <span className="muted">Phương tiện</span> {order?.vehicle_name}
      </p>
    </OrderSection>
  );
}
