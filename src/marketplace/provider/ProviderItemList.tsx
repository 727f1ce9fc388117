import { IonButton } from '@ionic/react';
import { alertCircleOutline, checkmarkCircleOutline, closeCircleOutline, eyeOffOutline } from 'ionicons/icons';
import { type ReactNode, useCallback, useEffect } from 'react';
import { equals, unlessRefused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Rows } from '~/core/screen/Rows';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK, NETWORK_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { unread, useCount } from '../notices/count';
import { OrderTabs } from '../orders/OrderTabs';
import { AddButton, ALL, type ItemOrder, ItemTools, type NewItem } from './ItemTools';
import {
  findItem,
  type ItemQuery,
  type ItemScripts,
  type ListedItem,
  loadAccountStatus,
  loadItemCounts,
  loadItems,
  type ProductListTab,
} from './itemLists';
import { type ItemCardView, ProviderItemCard } from './ProviderItemCard';
import { type ProviderBar, ProviderTabBar } from './ProviderTabBar';
import { useItemChange } from './useItemChange';
import { useTurns } from './useTurns';

export interface ItemListSettings<Item extends ListedItem> extends ItemScripts {
  route: string;
  title: string;
  of: ProviderBar;
  tabs: Record<ProductListTab, { label: string; counter: string }>;
  /** A list without them has nothing but its tabs, and those have no icons. */
  categories?: { placeholder: string; load: () => Promise<{ value: number | string; text: string }[]> };
  orders?: ItemOrder[];
  /** As the lists were before: the category stays chosen, and nobody counts the unread notices. */
  earlier?: boolean;
  adds: NewItem;
  edits: (item: Item) => string;
  cardOf: (item: Item) => ItemCardView;
}

const tabIcons: Record<ProductListTab, string> = {
  stockProduct: checkmarkCircleOutline,
  outstockProduct: closeCircleOutline,
  violateProduct: alertCircleOutline,
  hideProduct: eyeOffOutline,
};

/** What a shop sells or a repair company offers, by its state; each item can be hidden, changed and deleted. */
export function ProviderItemList<Item extends ListedItem>({ settings }: { settings: ItemListSettings<Item> }) {
  const { route, title, of, earner, tabs, categories, orders = [], earlier, adds, edits, cardOf } = settings;
  const { entry } = useVisit(route);
  const account = useSignedInId(earner);
  const dialogs = useDialogs();
  const inTurn = useTurns(entry);
  const visit = { key: entry ? account : null, revision: entry };

  const [{ tab, order }, setView] = useKeptState<{ tab: ProductListTab; order: number }>(`items ${route}`, {
    tab: 'stockProduct',
    order: 0,
  });
  const lasting = useKeptState(`category ${route}`, ALL.value);
  const passing = useVisitState(entry, ALL.value);
  const [category, setCategory] = earlier ? lasting : passing;
  const [asked, setAsked] = useVisitState(entry, { type: 0, before: order, times: 0 });

  const failed = () => void dialogs.message(NETWORK);
  const load = (query: ItemQuery) =>
    loadItems<Item>(
      settings,
      account,
      orders.map(({ direction }) => direction),
      query,
    );
  const items = useRecord({
    key: visit.key && `${account} ${tab} ${category}`,
    revision: `${entry} ${asked.times}`,
    // Nothing may move while somebody aims at "Xóa": the question doesn't say of what.
    browsed: true,
    load: () => unlessRefused(load({ tab, category, ...asked }), []),
    failed,
    covered: true,
  });
  const none = Object.fromEntries(Object.values(tabs).map(({ counter }) => [counter, 0]));
  const counts = useRecord({
    ...visit,
    load: async () => ({ ...none, ...(await unlessRefused(loadItemCounts(settings, account), {})) }),
    failed,
  });
  const options = useRecord({
    key: entry && categories ? route : null,
    revision: entry,
    load: () => inTurn(async () => categories?.load()),
  });
  const status = useRecord({ ...visit, load: () => inTurn(() => loadAccountStatus(settings, account)) });
  const notices = useCount(unread[earner], earlier ? 0 : entry);

  useEffect(() => {
    if (entry && !account) void dialogs.message(NETWORK_SHORT);
  }, [entry, account, dialogs]);

  const ask = (type = 0) => setAsked({ type, before: order, times: asked.times + 1 });

  const change = useItemChange({
    scripts: settings,
    find: (id) => findItem(settings, account, id),
    // Whoever has a complete dossier isn't sent to complete it because an answer got lost.
    accountStatus: async () => status.data ?? (await loadAccountStatus(settings, account).catch(() => 1)),
    changed(removed) {
      // While the screen is still covered: whoever deletes several aims at the next one.
      items.update((all) => all.filter(({ id }) => id !== removed));
      ask();
      void counts.reload();
      void notices.reload();
    },
  });

  const draw = useCallback(
    (item: Item) => (
      <ProviderItemCard view={cardOf(item)}>
        {equals(item.flag, 1) ? (
          <CardButton onTap={() => change('show', item.id)}>Hiện</CardButton>
        ) : (
          <CardButton onTap={() => change('hide', item.id)}>Ẩn</CardButton>
        )}
        <CardButton onTap={() => open(edits(item))}>Sửa</CardButton>
        <CardButton onTap={() => change('remove', item.id)}>Xóa</CardButton>
      </ProviderItemCard>
    ),
    [cardOf, edits, change],
  );

  return (
    <Screen
      tabs
      title={title}
      end={<AddButton {...adds} />}
      header={
        <>
          <OrderTabs
            tabs={(Object.keys(tabs) as ProductListTab[]).map((tab) => ({
              tab,
              ...tabs[tab],
              icon: tabIcons[tab],
              atZero: true,
            }))}
            chosen={tab}
            counts={counts.data ?? {}}
            plain={!categories && 'counted'}
            sorting={order}
            onChoose={(tab) => {
              ask();
              setView({ tab, order: 0 });
            }}
          />
          {categories && (
            <ItemTools
              placeholder={categories.placeholder}
              categories={options.data}
              onEmpty={options.reload}
              category={category}
              onCategory={(category) => {
                ask();
                setCategory(category);
              }}
              orders={orders}
              order={order}
              onOrder={(chosen) => {
                ask(chosen);
                setView({ tab, order: order === chosen ? 0 : chosen });
              }}
            />
          )}
        </>
      }
      footer={<ProviderTabBar of={of} here={route} unread={notices.count} />}
    >
      {items.missing && <RetryNotice onRetry={items.reload} />}
      {(items.data?.length === 0 || !account) && <EmptyDataNotice />}
      {items.data && <Rows items={items.data} keyOf={({ id }) => id} draw={draw} />}
    </Screen>
  );
}

const CardButton = ({ onTap, children }: { onTap: () => void; children: ReactNode }) => (
  <IonButton fill="outline" onClick={onTap}>
    {children}
  </IonButton>
);
