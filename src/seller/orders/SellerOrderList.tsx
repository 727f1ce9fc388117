import { useEffect } from 'react';
import { useDialogs } from '~/core/screen/useDialogs';
import { useCover } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import type { OrderCounts, OrderTab } from '~/marketplace/orders/records';
import { useOrderLists } from '~/marketplace/orders/useOrderLists';
import type { OrderCardView } from '~/marketplace/provider/ProviderOrderCard';
import {
  ProviderOrderList,
  type ProviderOrderListSetting,
  useOrderTab,
} from '~/marketplace/provider/ProviderOrderList';
import { loadSellerOrders, type SellerOrderSummary } from './api';

interface Props {
  setting: ProviderOrderListSetting;
  /** Where they don't come with the orders. */
  counts?: OrderCounts;
  /** Asks for them again, with the orders that couldn't be had. */
  onRetry?: () => void;
  cardOf: (order: SellerOrderSummary, tab: OrderTab) => OrderCardView;
}

/** A shop's orders by their stage. Each tab is asked for when it is looked at. */
export function SellerOrderList({ setting, counts, onRetry, cardOf }: Props) {
  const chosen = useOrderTab(setting);
  const { account, asked } = chosen;
  const { tab } = chosen.tab;
  const dialogs = useDialogs();
  const lists = useOrderLists({
    key: String(account),
    load: (tab) => loadSellerOrders(tab, account),
    failed: () => void dialogs.message(NETWORK),
  });
  const { rowsOf, loading, load } = lists;
  useCover(loading);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another entry or another tap asks again
  useEffect(() => {
    if (account) void load(tab);
  }, [account, tab, asked, load]);

  return (
    <ProviderOrderList
      setting={setting}
      chosen={chosen}
      counts={counts ?? lists.counts}
      orders={account ? rowsOf(tab) : []}
      onRetry={() => {
        void load(tab);
        onRetry?.();
      }}
      cardOf={cardOf}
    />
  );
}
