import { locationOutline } from 'ionicons/icons';
import { useEffect, useRef } from 'react';
import { logFailure } from '~/core/backend/http';
import { equals } from '~/core/backend/reply';
import { findRoute, type Route } from '~/core/device/maps';
import { useIsHere, useShown, useVisit } from '~/core/screen/frame';
import { link, replace, returnAddress } from '~/core/screen/navigation';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { Icon } from '~/core/widgets/Icon';
import { DeliveryDirectionsMap, RescuePositionMap } from '~/core/widgets/maps';
import { PersonRow } from '~/marketplace/orders/PersonRow';
import { Stage } from '~/marketplace/orders/records';
import { TrackingPage } from '~/marketplace/orders/TrackingPage';
import { positionOf } from '~/marketplace/orders/useDeliveryTracking';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { ToTopButton } from '../detail/ToTopButton';
import { MissingOrder } from '../orders/sections';
import { useBuyerOrder } from '../orders/useBuyerOrder';
import type { RescueOrderDetail } from './api';
import { CancelFooter } from './CancelFooter';
import { ServiceSummary } from './ServiceSummary';
import './services.css';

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
      route: '/servicedetailhelpsteptwo',
      number: 1,
      back: (linknavigate, tab) => returnAddress(linknavigate, list(tab)),
    }}
  />
);

/** A rescue whose worker is on the way. */
export const ServiceDetailHelpStepThreePage = () => (
  <RescueOrderPage
    step={{
      route: '/servicedetailhelpstepthree',
      number: 2,
      back: (linknavigate, tab) => (tab ? list(tab) : returnAddress(linknavigate, HOME)),
    }}
  />
);

const PERIOD = 10_000;

function RescueOrderPage({ step: { route, number, back } }: { step: Step }) {
  const visit = useVisit(route);
  const { entry, query, state } = visit;
  const cart = useCartCount(entry);
  const { order, missing, readAgain, cancel } = useBuyerOrder<RescueOrderDetail>(
    visit,
    query.banhang_id,
    'Order-Cuuho-Detail.php',
    { header: 'Thông báo', none: 'Không tìm thấy đơn hàng', failed: NETWORK },
  );

  // Whoever has broken down sees that somebody takes the call, and then the help come nearer.
  const follows = useShown() && order !== undefined && Number(order.status) <= Stage.underWay;
  const isHere = useIsHere();
  const follow = async () => {
    const { idbh, status } = await readAgain();
    if (number === 1 && equals(status, Stage.underWay) && isHere())
      await replace(link('/servicedetailhelpstepthree', { banhang_id: idbh }), { tab: 'deliveryingOrder' });
  };
  const look = useRef(follow);
  look.current = follow;
  useEffect(() => {
    if (!follows) return;
    const timer = window.setInterval(
      () => look.current().catch((error) => logFailure('A rescue was not followed', error)),
      PERIOD,
    );
    return () => window.clearInterval(timer);
  }, [follows]);

  const customer = order && positionOf(order.latcus, order.lngcus);
  const worker = order && positionOf(order.tsc_lat, order.tsc_lng);
  const way = useRecord<Route | undefined>({
    key: number === 2 && customer && worker ? String(order.idbh) : null,
    revision: JSON.stringify([entry, customer, worker]),
    // The line stays where a new one can't be had.
    load: async (before) => (customer && worker && (await findRoute(customer, worker))) ?? before,
  });

  return (
    <TrackingPage
      title={`${number}. ${order?.giaidoan ?? ''}`}
      back={back(state.linknavigate, state.tab as string | undefined)}
      end={<CartButton count={cart.count} from={visit.name} />}
      map={
        <div className="rescue-place">
          {order && (
            <p className="row rescue-address">
              <Icon icon={locationOutline} color="primary" />
              <span className="grow">{order.diachi}</span>
            </p>
          )}
          {number === 1 && customer && <RescuePositionMap locat={customer} />}
          {number === 2 && (
            <DeliveryDirectionsMap
              key={order?.idbh}
              directions={way.data}
              locaturrent={customer ?? nowhere}
              locatShiper={worker ?? nowhere}
            />
          )}
          <ToTopButton entry={entry} />
        </div>
      }
      footer={
        number === 1 && order && equals(order.status, Stage.waiting) && <CancelFooter order={order} cancel={cancel} />
      }
    >
      <MissingOrder missing={missing} />
      {order && (
        <section className="card product-head">
          <ServiceSummary {...order} name={order.servicename} price={order.sotien} stage={order.giaidoan} />
          <p className="row">
            <span className="grow muted">Phương thức thanh toán</span>
            {order.tenloaithanhtoan}
          </p>
        </section>
      )}
      {order && number === 2 && (
        <section className="card">
          <PersonRow
            picture={order.tsc_avatar}
            label="Nhân viên sửa chữa"
            name={order.tsc_name}
            phone={order.tsc_sdt}
          />
        </section>
      )}
    </TrackingPage>
  );
}

const nowhere = { lat: 0, lng: 0 };
