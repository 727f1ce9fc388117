import { IonButton } from '@ionic/react';
import { equals, Refused } from '~/core/backend/reply';
import { link } from '~/core/screen/navigation';
import { useDraft } from '~/core/screen/useDraft';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { ShipperDeliveryDirectionsMap } from '~/core/widgets/maps';
import { Stage } from '~/marketplace/orders/records';
import { isAt } from '~/marketplace/orders/stage';
import { positionOf } from '~/marketplace/orders/useDeliveryTracking';
import { useOrderChange } from '~/marketplace/orders/useOrderChange';
import { PlaceCard } from '~/marketplace/road/PlaceCard';
import { TravelPage } from '~/marketplace/road/TravelPage';
import { useTravel } from '~/marketplace/road/useTravel';
import { loadDelivery, type ShipperDelivery, servicesOf } from '../delivery';
import { useCourierOrder } from '../useCourierOrder';
import { completeDelivery, reportPosition } from './api';
import { confirmHandOver, emptyHandOver } from './HandOverSheets';

const ROUTE = '/shipperordershipping';

/** The second step of a delivery: to the customer, who takes the goods and may sign for a repair. */
export default function ShipperOrderShippingPage() {
  const { entry, id, shipper, order, reload, retry } = useCourierOrder(ROUTE, loadDelivery);
  const work = useWork();
  const change = useOrderChange();
  const draft = useDraft(`${id} ${entry}`, emptyHandOver);
  const point = order && positionOf(order.latcus, order.lngcus);
  const travel = useTravel({
    route: ROUTE,
    entry: id ? entry : 0,
    order: id,
    point,
    reportsLeaving: true,
    post: (position) => reportPosition(position, shipper),
  });

  const complete = (order: ShipperDelivery, banhang_id: string, chuky: string) =>
    work.run(() => {
      const { id_ctn: sellerID, id_kh: cus_id } = order;
      const { serviced } = draft;
      const dalamdv = serviced ? 1 : 0;
      return change({
        order: banhang_id,
        header: 'Thông Báo',
        next: link('/shipperhistoryorder', { type: 'success' }),
        send: () => completeDelivery({ banhang_id, shipperID: shipper, sellerID, cus_id, dalamdv, chuky }),
        async look() {
          if (!(await isAt(banhang_id, [Stage.done]))) return undefined;
          // A repair is paid if it was done.
          return !servicesOf(order) || Number((await loadDelivery(banhang_id)).tiendichvu) > 0 === serviced;
        },
        failure: (error) => (error instanceof Refused && error.status === 2 && error.message) || NETWORK_CALM,
      });
    });

  const handOver = async () => {
    if (!order || !id) return reload();
    const signature = await confirmHandOver(order, draft);
    if (signature !== undefined) await complete(order, id, signature);
  };

  return (
    <TravelPage
      title="2. Giao hàng"
      back="/shipperhistoryorder"
      end={<ShipperHomeButton />}
      order={id}
      point={point}
      travel={travel}
      retry={retry}
      map={({ way, point, traveller }) => (
        <ShipperDeliveryDirectionsMap directions={way} locaturrent={point} locatShiper={traveller} />
      )}
      footer={<IonButton onClick={handOver}>Đã giao hàng</IonButton>}
    >
      <PlaceCard
        title="Thông tin giao"
        end={order && <span className="small danger">Thời gian giao ({order.ngdk})</span>}
        name={order?.fullname}
        phone={order?.phone}
        address={order?.diachi}
        to={link('/shipperorderconfirmdetailhome', { banhang_id: id })}
        state={{ linknavigate: `shipperordershipping?banhang_id=${encodeURIComponent(id ?? '')}` }}
      >
        {equals(order?.is_dichvu, 1) && <p className="accent order-end">Kèm dịch vụ</p>}
      </PlaceCard>
    </TravelPage>
  );
}
