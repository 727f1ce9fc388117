import { IonLabel, IonSegment, IonSegmentButton } from '@ionic/react';
import { useState } from 'react';
import { equals } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { back, link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { NO_CONNECTION } from '~/core/widgets/RetryNotice';
import { loadHistory, type ShipperOrderSummary } from './api';
import { CourierOrderCard } from './CourierOrderCard';
import { DemonstrationOrders } from './DemonstrationOrders';

const segments = [
  { tab: 'shipping', label: 'Đang giao' },
  { tab: 'success', label: 'Đã giao' },
];

/** Where an order is gone on with. */
const stepOf = ({ banhang_id, status }: ShipperOrderSummary) =>
  link(equals(status, 2) ? '/shipperordershipping' : '/shipperorderdetail', { banhang_id });

export default function ShipperHistoryOrderPage() {
  const { entry, query } = useVisit('/shipperhistoryorder');
  const shipper = useSignedInId('shipper');
  const dialogs = useDialogs();
  // The segment of the visit, or the one that was looked at last.
  const [chosen, setChosen] = useState({ entry: 0, tab: 'shipping' });
  const tab = chosen.entry !== entry && query.type ? query.type : chosen.tab;
  if (chosen.entry !== entry) setChosen({ entry, tab });

  const { data: { shipping = [], delivered = [] } = {} } = useRecord({
    key: entry ? `${shipper} ${entry}` : null,
    load: () => loadHistory(shipper),
    failed: () => void dialogs.message(NO_CONNECTION, 'Thông Báo'),
    covered: true,
  });

  return (
    <Screen
      title="Lịch sử đơn hàng"
      back={() => back('/shipperhome', { linknavigate: 'shipperhistoryorder' })}
      end={<ShipperHomeButton />}
      header={
        <IonSegment
          value={tab}
          onIonChange={({ detail }) => setChosen({ entry, tab: String(detail.value) })}
          aria-label="Đơn hàng"
        >
          {segments.map(({ tab, label }) => (
            <IonSegmentButton key={tab} value={tab}>
              <IonLabel>{label}</IonLabel>
            </IonSegmentButton>
          ))}
        </IonSegment>
      }
    >
      {tab === 'shipping' && <Orders orders={shipping} to={stepOf} />}
      {tab === 'success' && (
        <Orders orders={delivered} to={({ banhang_id }) => link('/shipperoderdetailinfo', { banhang_id })} />
      )}
      {tab === 'claim' && <DemonstrationOrders />}
    </Screen>
  );
}

interface OrdersProps {
  orders: ShipperOrderSummary[];
  to: (order: ShipperOrderSummary) => string;
}

const Orders = ({ orders, to }: OrdersProps) =>
  orders.length === 0 ? (
    <EmptyDataNotice />
  ) : (
    orders.map((order) => (
      <CourierOrderCard
        key={order.banhang_id}
        code={order.ten}
        date={order.date}
        serviced={equals(order.is_dichvu, 1)}
        customer={{ who: `${order.fullname} | ${order.phone}`, address: order.diachi }}
        shop={{ who: order.shop_name, address: order.diachilayhang }}
        onOpen={() => void open(to(order))}
      />
    ))
  );
