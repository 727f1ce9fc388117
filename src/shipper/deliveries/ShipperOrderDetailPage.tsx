import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { equals } from '~/core/backend/reply';
import { back, link, open, replace, returnAddress } from '~/core/screen/navigation';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { ShipperPickupDirectionsMap } from '~/core/widgets/maps';
import { Stage } from '~/marketplace/orders/records';
import { positionOf } from '~/marketplace/orders/useDeliveryTracking';
import { PlaceCard } from '~/marketplace/road/PlaceCard';
import { TravelPage } from '~/marketplace/road/TravelPage';
import { useTravel } from '~/marketplace/road/useTravel';
import { useCourierOrder } from '../useCourierOrder';
import { loadOfferedOrder, type OfferedOrder, reportPosition } from './api';

const ROUTE = '/shipperorderdetail';

/** Where an order that needn't be fetched is gone on with. */
const elsewhere = ({ status }: OfferedOrder, banhang_id: string | undefined) =>
  equals(status, Stage.underWay) ? link('/shipperordershipping', { banhang_id }) : '/shipperhistoryorder';

/** The first step of a delivery: to the shop. */
export default function ShipperOrderDetailPage() {
  const { entry, state, id, shipper, order, retry, isHere } = useCourierOrder(ROUTE, loadOfferedOrder);
  const waits = order && equals(order.status, Stage.accepted);
  const point = waits ? positionOf(order.lat_ncc, order.lng_ncc) : undefined;
  const travel = useTravel({
    route: ROUTE,
    entry: id ? entry : 0,
    order: id,
    point,
    reportsLeaving: true,
    post: (position) => reportPosition(position, shipper),
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: an order that has just come leads on once
  useEffect(() => {
    if (order && !waits && isHere()) void replace(elsewhere(order, id));
  }, [order]);

  const here = `shipperorderdetail?banhang_id=${encodeURIComponent(id ?? '')}`;
  const confirm = (more = {}) => link('/shipperorderconfirmdetail', { banhang_id: id, ...more });
  const goBack = () =>
    state.linknavigate ? back(returnAddress(state.linknavigate, '')) : back('/shipperhome', { linknavigate: here });
  return (
    <TravelPage
      title="1. Lấy hàng"
      back={goBack}
      end={<ShipperHomeButton />}
      order={id}
      point={point}
      travel={travel}
      retry={retry}
      map={({ way, point, traveller }) => (
        <ShipperPickupDirectionsMap directions={way} locaturrent={point} locatShiper={traveller} />
      )}
      footer={<IonButton onClick={() => open(confirm())}>Lấy hàng</IonButton>}
    >
      <PlaceCard
        title="Địa chỉ lấy hàng"
        name={order?.shop_name}
        phone={order?.ncc_sdt}
        address={order?.diachilayhang}
        to={confirm({ detailtype: 'nobutton' })}
        state={{ linknavigate: here }}
      />
    </TravelPage>
  );
}
