import { useCallback, useEffect, useMemo, useState } from 'react';
import { logFailure } from '~/core/backend/http';
import { useVisit } from '~/core/screen/frame';
import { keepPlace, link, open } from '~/core/screen/navigation';
import { Rows } from '~/core/screen/Rows';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useVisitState } from '~/core/screen/useVisitState';
import { useCover, useWork } from '~/core/screen/useWork';
import { NETWORK_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { buyerTabs } from '~/marketplace/orders/buyerTabs';
import { useLateChanges } from '~/marketplace/orders/lateChanges';
import { OrderTabs } from '~/marketplace/orders/OrderTabs';
import type { OrderTab } from '~/marketplace/orders/records';
import { useOrderLists } from '~/marketplace/orders/useOrderLists';
import { BuyerTabBar } from '../BuyerTabBar';
import { CartButton } from '../CartButton';
import { useCartCount, useNoticeCount } from '../counts';
import { type BuyerOrderSummary, loadOrders, markCancelledOrdersViewed } from './api';
import { BuyerOrderCard } from './OrderCard';
import { orderActions, type Reordered } from './orderActions';
import { closeReceived } from './receipts';
import { tabNamed } from './tabs';

const ROUTE = '/tab41';

/** The buyer's orders, sorted by how far they have come. */
export function Tab41Page() {
  const { entry, start, query } = useVisit(ROUTE);
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const notices = useNoticeCount(entry);
  const cart = useCartCount(entry);
  const [tab, setTab] = useVisitState(entry, tabNamed(query.tab));
  const lists = useOrderLists({
    // Whoever comes back from an order finds the place that they left.
    key: `${buyer} ${start}`,
    load: (tab) => loadOrders(tab, buyer),
    failed: () => void dialogs.message(NETWORK_SHORT, 'Thông Báo'),
  });
  const { load } = lists;
  useCover(lists.loading);

  const changes = useLateChanges();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each entry, and for each change
  useEffect(() => {
    if (!entry) return;
    if (buyer) {
      void load(tab);
      closeReceived().catch((error) => logFailure('Closing dates of orders not stored yet', error));
    } else void dialogs.signIn('tab41', { cancelled: () => void open('/vehicleservice') });
  }, [entry, buyer, changes]);

  const choose = (tab: OrderTab) => {
    setTab(tab);
    // Whatever is opened from here, the way back leads to this list.
    keepPlace(link(ROUTE, { tab }));
    if (tab === 'cancelOrder') {
      markCancelledOrdersViewed(buyer).catch((error) => logFailure('Orders not marked as seen', error));
    }
    void load(tab);
  };

  /** Where there was no answer, the counts didn't get one either. */
  const tryAgain = () => {
    void notices.reload();
    void cart.reload();
    void load(tab);
  };

  const [reordered] = useState<Reordered>(() => new Map());
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was in the cart may be gone at the next visit
  useEffect(() => reordered.clear(), [entry]);
  const countCart = cart.reload;
  const actions = useMemo(
    () =>
      orderActions({
        buyer,
        tab,
        reordered,
        work,
        dialogs,
        countCart,
        reload: () => load('shippedOrder'),
      }),
    [buyer, tab, reordered, work, dialogs, countCart, load],
  );
  const draw = useCallback(
    (order: BuyerOrderSummary) => <BuyerOrderCard order={order} tab={tab} actions={actions} />,
    [tab, actions],
  );
  const orders = buyer ? lists.rowsOf(tab) : [];

  return (
    <Screen
      tabs
      title="Đơn hàng"
      end={<CartButton count={cart.count} from={`tab41?tab=${tab}`} />}
      header={<OrderTabs tabs={buyerTabs} chosen={tab} counts={lists.counts} onChoose={choose} />}
      footer={<BuyerTabBar here={ROUTE} notices={notices.count} />}
    >
      {orders === null && <RetryNotice onRetry={tryAgain} />}
      {orders?.length === 0 && <EmptyDataNotice />}
      {orders && <Rows key={tab} items={orders} keyOf={({ idbh }) => idbh} draw={draw} />}
    </Screen>
  );
}
