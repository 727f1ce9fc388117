import { type ReactNode, useCallback, useEffect } from 'react';
import { useVisit } from '~/core/screen/frame';
import { keepPlace, link } from '~/core/screen/navigation';
import { Rows } from '~/core/screen/Rows';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { useLateChanges } from '../orders/lateChanges';
import { type OrderTabSetting, OrderTabs } from '../orders/OrderTabs';
import type { OrderCounts, OrderTab } from '../orders/records';
import { type OrderCardView, ProviderOrderCard } from './ProviderOrderCard';

export interface ProviderOrderTab extends OrderTabSetting {
  /** The screen of its orders' details. */
  opens: string;
}

export interface ProviderOrderListSetting<Tab extends ProviderOrderTab = ProviderOrderTab> {
  route: string;
  title: string;
  role: 'seller' | 'worker';
  /** The first one is shown unless the address names another. */
  tabs: readonly [Tab, ...Tab[]];
  back: (pageName: string | undefined) => string;
  /** Its tabs are words alone. */
  plain?: boolean;
  /** Tells an order's detail from which tab it was opened. */
  tellsTab?: boolean;
  /** Says nothing about what couldn't be loaded. */
  silent?: boolean;
}

export interface ChosenTab<Tab extends ProviderOrderTab = ProviderOrderTab> {
  account: string | null;
  tab: Tab;
  /** Changes when the orders of the tab are to be asked for: at each entry, and each tap on a tab. */
  asked: string;
  choose: (tab: OrderTab) => void;
  back: string;
}

/** Which of a provider's lists is in view, and when it is to be loaded. */
export function useOrderTab<Tab extends ProviderOrderTab>(setting: ProviderOrderListSetting<Tab>): ChosenTab<Tab> {
  const { route, role, tabs, back, silent = false } = setting;
  const { entry, query } = useVisit(route);
  const account = useSignedInId(role);
  const dialogs = useDialogs();
  const changes = useLateChanges();
  const [{ tab, taps }, setChosen] = useVisitState<{ tab: string | undefined; taps: number }>(entry, {
    tab: query.type,
    taps: 0,
  });

  useEffect(() => {
    if (entry && !account && !silent) void dialogs.message(NETWORK_SHORT);
  }, [entry, account, silent, dialogs]);

  return {
    account,
    tab: tabs.find((one) => one.tab === tab) ?? tabs[0],
    asked: `${entry} ${taps} ${changes}`,
    choose(tab) {
      setChosen({ tab, taps: taps + 1 });
      // The phone's own way back from an order finds the list in which that was.
      keepPlace(link(route, { type: tab, pageName: query.pageName }));
    },
    back: back(query.pageName),
  };
}

interface Props<Order> {
  setting: ProviderOrderListSetting;
  chosen: ChosenTab;
  counts: OrderCounts;
  /** Undefined until there is an answer; null where nothing came but a failure. */
  orders: Order[] | null | undefined;
  onRetry: () => void;
  cardOf: (order: Order, tab: OrderTab) => OrderCardView;
  /** The end of a list that grows. */
  children?: ReactNode;
}

/** A provider's orders by their stage. */
export function ProviderOrderList<Order extends { idbh: number | string }>(props: Props<Order>) {
  const { setting, chosen, counts, orders, onRetry, cardOf, children } = props;
  const { tellsTab } = setting;
  const { tab, opens } = chosen.tab;
  const draw = useCallback(
    (order: Order) => (
      <ProviderOrderCard
        to={link(opens, { order_id: order.idbh })}
        state={tellsTab ? { type: tab } : undefined}
        view={cardOf(order, tab)}
      />
    ),
    [cardOf, tab, opens, tellsTab],
  );
  return (
    <Screen
      title={setting.title}
      back={chosen.back}
      header={
        <OrderTabs tabs={setting.tabs} chosen={tab} counts={counts} plain={setting.plain} onChoose={chosen.choose} />
      }
    >
      {orders === null && <RetryNotice onRetry={onRetry} />}
      {orders?.length === 0 && <EmptyDataNotice />}
      {orders && <Rows key={tab} items={orders} keyOf={({ idbh }) => idbh} draw={draw} />}
      {children}
    </Screen>
  );
}
