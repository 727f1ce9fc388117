import { IonButton } from '@ionic/react';
import { equals } from '~/core/backend/reply';
import { findRoute } from '~/core/device/maps';
import { useVisit } from '~/core/screen/frame';
import { finish, link, returnAddress } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { DeliveryDirectionsMap, RescuePositionMap } from '~/core/widgets/maps';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { PersonRow } from '~/marketplace/orders/PersonRow';
import { TrackingPage } from '~/marketplace/orders/TrackingPage';
import { positionOf } from '~/marketplace/orders/useDeliveryTracking';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { MissingOrder } from '../orders/sections';
import { useBuyerOrder } from '../orders/useBuyerOrder';
import type { RescueOrderDetail } from './api';
import { ServiceSummary } from './ServiceSummary';
import { FAILED } from './useService';

interface Step {
  route: string;
  number: 1 | 2;
  /** Where the back control leads, by who opened the screen. */
  back: (linknavigate: unknown, tab: string | undefined) => string;
}

const HOME = '/vehicleservice';
const list = (tab: string | undefined) => (tab ? link('/tab41', { tab }) : HOME);

/** A rescue that waits for someone to take it. */
export const ServiceDetailHelpStepTwoPage = () => (
  <RescueOrderPage
    step={{
      ...{ route: '/servicedetailhelpsteptwo', number: 1 },
      back: (linknavigate, tab) => returnAddress(linknavigate, list(tab)),
    }}
  />
);

/** A rescue whose worker is on the way. */
export const ServiceDetailHelpStepThreePage = () => (
  <RescueOrderPage
    step={{
      ...{ route: '/servicedetailhelpstepthree', number: 2 },
      back: (linknavigate, tab) => (tab ? list(tab) : returnAddress(linknavigate, HOME)),
    }}
  />
);

function RescueOrderPage({ step: { route, number, back } }: { step: Step }) {
  const visit = useVisit(route);
  const { entry, query, state } = visit;
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const { order, missing, reload, cancel } = useBuyerOrder<RescueOrderDetail>(
    visit,
    query.banhang_id,
    'Order-Cuuho-Detail.php',
    { header: 'Thông báo', none: 'Không tìm thấy đơn hàng', failed: FAILED },
  );
  const customer = order && positionOf(order.latcus, order.lngcus);
  const worker = order && positionOf(order.tsc_lat, order.tsc_lng);
  const way = useRecord({
    key: number === 2 && customer && worker ? `${order.idbh}` : null,
    revision: entry,
    load: async () => customer && worker && findRoute(customer, worker),
  });

  const cancelOrder = async (order: RescueOrderDetail) => {
    const agreed = await dialogs.confirm('Bạn muốn hủy đơn hàng này.', { header: 'Thông báo', yes: 'Đống Ý' });
    if (!agreed) return;
    await work.run(async (isHere) => {
      const { id_tsc: shopID, ten: Madh } = order;
      const cancelled = await cancel(order, { shopID, Madh, nguoilienhe: buyer, is_product: 0 });
      if (cancelled !== false && isHere()) await finish('/tab41?tab=cancelOrder');
    });
  };

  return (
    <TrackingPage
      title={`${number}. ${order?.giaidoan ?? ''}`}
      back={back(state.linknavigate, state.tab as string | undefined)}
      end={<CartButton count={cart.count} from={visit.name} />}
      map={
        number === 1 ? (
          customer && <RescuePositionMap locat={customer} />
        ) : (
          <DeliveryDirectionsMap
            key={order?.idbh}
            directions={way.data}
            locaturrent={customer ?? nowhere}
            locatShiper={worker ?? nowhere}
          />
        )
      }
      footer={
        number === 1 &&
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
          <OrderSection>
            <p>{order.diachi}</p>
          </OrderSection>
          <OrderSection>
            <ServiceSummary {...order} name={order.servicename} price={order.sotien} stage={order.giaidoan} />
            <p className="row">
              <span className="grow muted">Phương thức thanh toán</span>
              {order.tenloaithanhtoan}
            </p>
          </OrderSection>
          {number === 2 && (
            <section className="card">
              <PersonRow
                picture={order.tsc_avatar}
                label="Nhân viên sửa chữa"
                name={order.tsc_name}
                phone={order.tsc_sdt}
              />
            </section>
          )}
        </>
      )}
    </TrackingPage>
  );
}

const nowhere = { lat: 0, lng: 0 };
