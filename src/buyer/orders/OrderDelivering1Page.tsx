import { IonButton } from '@ionic/react';
import { equals, isSet } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { link } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { DeliveryDirectionsMap } from '~/core/widgets/maps';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { PersonRow } from '~/marketplace/orders/PersonRow';
import { Stage } from '~/marketplace/orders/records';
import { ArrivalCard, TrackingPage } from '~/marketplace/orders/TrackingPage';
import { useDeliveryTracking } from '~/marketplace/orders/useDeliveryTracking';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import type { BuyerOrderDetail } from './api';
import { askToCancel } from './askToCancel';
import { addOnOf } from './money';
import { MissingOrder, TimeSection } from './sections';
import { scriptFor, useBuyerOrder } from './useBuyerOrder';

const ROUTE = '/orderdelivering1';
const unknown = { lat: Number.NaN, lng: Number.NaN };

/** An order on its way: where its courier is, and when the courier or the repair worker will be there. */
export function OrderDelivering1Page() {
  const visit = useVisit(ROUTE);
  const { entry, query, state } = visit;
  const { order_id, is_product } = query;
  const product = equals(is_product, 1);
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const { order, missing, cancel } = useBuyerOrder(visit, order_id, scriptFor(is_product));
  const { customer, traveller, way, time } = useDeliveryTracking({
    route: ROUTE,
    entry,
    order: (buyer && order_id) || null,
    party: product ? 'shipper' : 'worker',
    withRoute: product,
  });

  const waiting = order && (equals(order.status, Stage.waiting) || equals(order.status, Stage.accepted));
  const ended = order && !waiting && !equals(order.status, Stage.underWay);
  return (
    <TrackingPage
      title="Đơn đang giao"
      back={link('/tab41', { tab: state.tab as string | undefined })}
      end={<CartButton count={cart.count} from={visit.name} />}
      map={
        <DeliveryDirectionsMap
          key={order_id}
          directions={way}
          locaturrent={customer ?? unknown}
          locatShiper={traveller ?? unknown}
        />
      }
    >
      {!waiting && !ended && <ArrivalCard title="Thông tin vận chuyển" time={time} />}
      <MissingOrder missing={missing} />
      {order && (waiting || ended) && (
        <section className="card row">
          <div className="grow">
            <h2>Thông tin đơn hàng</h2>
            <p>{order.giaidoan}</p>
          </div>
          {equals(order.status, Stage.waiting) && (
            <IonButton
              size="small"
              fill="outline"
              color="danger"
              onClick={() => askToCancel(() => cancel(order), work, dialogs, '/tab41?tab=historyOrder')}
            >
              Hủy đơn
            </IonButton>
          )}
        </section>
      )}
      {order && !waiting && <People order={order} product={product} />}
      {order && <Content order={order} product={product} />}
    </TrackingPage>
  );
}

interface PartProps {
  order: BuyerOrderDetail;
  product: boolean;
}

/** Whoever brings the products also does the repairs that were ordered with them. */
function People({ order, product }: PartProps) {
  const { ship_name, ship_sdt, ship_avatar, tsc_name, tsc_sdt, tsc_avatar } = order;
  const courier = { picture: ship_avatar, name: ship_name, phone: ship_sdt };
  const worker = product ? courier : { picture: tsc_avatar, name: tsc_name, phone: tsc_sdt };
  const repaired = order.service?.some(({ services_other_id }) => isSet(services_other_id));
  return (
    <>
      {product && (
        <section className="card">
          <PersonRow label="Người giao / Thợ sửa chữa" {...courier} />
        </section>
      )}
      <section className="card">
        <p>
          <strong>{order.fullname}</strong> | {order.phone}
        </p>
        <p className="muted">{order.diachi}</p>
      </section>
      {repaired && (
        <section className="card">
          <PersonRow label="Thợ sửa chữa" {...worker} />
        </section>
      )}
    </>
  );
}

function Content({ order, product }: PartProps) {
  const lines = order.service?.flatMap((line) => {
    if (!product) return [{ label: `Dịch vụ: ${line.name}`, amount: '' }];
    const addOn = addOnOf(line);
    return [
      { label: line.title ?? '', amount: `x${line.soluong}` },
      ...(addOn ? [{ label: 'Dịch vụ', amount: addOn }] : []),
    ];
  });
  return (
    <>
      <TimeSection time={product ? order.ngdk : order.delivery_time} />
      <section className="card">
        <h2>Thông tin đơn hàng</h2>
        <MoneyRows
          rows={[
            { label: 'Người bán', amount: product ? order.shop_name : order.thosuachua },
            ...(lines ?? []),
            { label: 'Tổng thanh toán', amount: inDong(order.sotien), total: true },
          ]}
        />
      </section>
    </>
  );
}
