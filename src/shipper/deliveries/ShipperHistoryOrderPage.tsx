import { type ReactNode, useEffect } from 'react';
import { equals } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { back, keepPlace, link, open } from '~/core/screen/navigation';
import { Rows } from '~/core/screen/Rows';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK_CALM } from '~/core/texts';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { useLateChanges } from '~/marketplace/orders/lateChanges';
import { Stage } from '~/marketplace/orders/records';
import { HeaderSegments } from '~/marketplace/provider/HeaderSegments';
import { nameAndNumber } from '~/marketplace/provider/OrderBody';
import { loadHistory, type ShipperOrderSummary } from './api';
import { CourierOrderCard } from './CourierOrderCard';
import { DemonstrationOrders } from './DemonstrationOrders';

const ROUTE = '/shipperhistoryorder';

const labels = { shipping: 'Đang giao', success: 'Đã giao' };

/** Where an order is gone on with. */
const stepOf = ({ banhang_id, status }: ShipperOrderSummary) =>
  link(equals(status, Stage.underWay) ? '/shipperordershipping' : '/shipperorderdetail', { banhang_id });

export default function ShipperHistoryOrderPage() {
  const { entry, query, state } = useVisit(ROUTE);
  const shipper = useSignedInId('shipper');
  const dialogs = useDialogs();
  const [last, setLast] = useKeptState(ROUTE, 'shipping');
  const [chosen, setChosen] = useVisitState(entry, query.type);
  const tab = chosen || last;
  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever is shown is what was looked at last
  useEffect(() => setLast(tab), [tab]);

  const choose = (type: string) => {
    setChosen(type);
    // The phone's own way back from an order finds the list in which that was.
    keepPlace(link(ROUTE, { type }), state);
  };

  const { data, missing, reload } = useRecord({
    key: entry ? String(shipper) : null,
    revision: `${entry} ${useLateChanges()}`,
    load: () => loadHistory(shipper),
    failed: () => void dialogs.message(NETWORK_CALM, 'Thông Báo'),
    covered: true,
  });

  return (
    <Screen
      title="Lịch sử đơn hàng"
      back={() => back('/shipperhome', { linknavigate: 'shipperhistoryorder' })}
      end={<ShipperHomeButton />}
      header={<HeaderSegments<string> labels={labels} chosen={tab} onChoose={choose} />}
    >
      {missing && tab !== 'claim' && <RetryNotice onRetry={reload} />}
      {data && tab === 'shipping' && <Orders orders={data.shipping} draw={drawShipping} />}
      {data && tab === 'success' && <Orders orders={data.delivered} draw={drawDelivered} />}
      {tab === 'claim' && <DemonstrationOrders />}
    </Screen>
  );
}

const drawWith = (to: (order: ShipperOrderSummary) => string) => (order: ShipperOrderSummary) => (
  <CourierOrderCard
    code={order.ten}
    date={order.date}
    serviced={equals(order.is_dichvu, 1)}
    customer={{ who: nameAndNumber(order.fullname, order.phone), address: order.diachi }}
    shop={{ who: order.shop_name, address: order.diachilayhang }}
    onOpen={() => void open(to(order))}
  />
);
const drawShipping = drawWith(stepOf);
const drawDelivered = drawWith(({ banhang_id }) => link('/shipperoderdetailinfo', { banhang_id }));

interface OrdersProps {
  orders: ShipperOrderSummary[];
  draw: (order: ShipperOrderSummary) => ReactNode;
}

const Orders = ({ orders, draw }: OrdersProps) =>
  orders.length === 0 ? (
    <EmptyDataNotice />
  ) : (
    <Rows items={orders} keyOf={({ banhang_id }) => banhang_id} draw={draw} />
  );
