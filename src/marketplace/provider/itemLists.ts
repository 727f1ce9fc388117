import { get } from '~/core/backend/client';
import { accepted, dataOf, equals, rowsOf, unlessRefused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { wholeNumber } from '~/core/format/numbers';
import type { Count } from '../notices/count';
import { askFor, idFields } from './earner';

/** The lists into which a provider's goods or services are sorted. */
export type ProductListTab = 'stockProduct' | 'outstockProduct' | 'violateProduct' | 'hideProduct';

/** What every product and every service of such a list has. Numbers may arrive as text. */
export interface ListedItem {
  id: Count;
  price: Count;
  daban?: Count;
  luotxem?: Count;
  /** 1 while it is hidden from buyers. */
  flag?: Count;
}

/** The scripts that tell what a role offers. */
export interface ItemLists {
  earner: 'seller' | 'worker';
  list: string;
  counts: string;
}

/** All of the backend's names for one role's list. */
export interface ItemScripts extends ItemLists {
  /** Tells whether the account may publish. */
  status: string;
  hide: string;
  show: string;
  remove: string;
}

/** Which items are asked for, and in which order: 0 the backend's own, else the number of one of `orders`. */
export interface ItemQuery {
  tab: ProductListTab;
  category: string;
  type: number;
  /** The order that was in force before. It runs upwards, all others downwards. */
  before: number;
}

export const loadItems = async <Item>(
  { earner, list }: ItemScripts,
  id: string | null,
  /** How the backend calls them; a list without orders only has its tabs. */
  orders: string[],
  { tab, category, type, before }: ItemQuery,
): Promise<Item[]> => {
  if (!orders.length) return rowsOf(await askFor<Item[]>(list, earner, id, { nametab: tab }));
  const directions = orders.map((name, index) => [name, index + 1 === before ? 'ASC' : 'DESC']);
  const query = { nametab: tab, categoryProductFilter: category, type, ...Object.fromEntries(directions) };
  return rowsOf(await askFor<Item[]>(list, earner, id, query));
};

/** How many each list has. */
export const loadItemCounts = async ({ earner, counts }: Pick<ItemLists, 'earner' | 'counts'>, id: string | null) =>
  dataOf(await askFor<Record<string, Count>>(counts, earner, id));

/** How many all of them have. */
export const countItems = async (...lists: Parameters<typeof loadItemCounts>): Promise<number> =>
  Object.values(await loadItemCounts(...lists)).reduce<number>((sum, count) => sum + wholeNumber(count), 0);

const tabs: ProductListTab[] = ['stockProduct', 'outstockProduct', 'violateProduct', 'hideProduct'];

/** Whether an item is gone: the lists have all that are counted, but not this one. Some refuse a list that is empty. */
export async function isItemGone(lists: ItemLists, account: string, id: Count): Promise<boolean> {
  const ask = async (nametab: ProductListTab) =>
    rowsOf(
      await askFor<ListedItem[]>(lists.list, lists.earner, account, { nametab, categoryProductFilter: 0, type: 0 }),
    );
  const [counted, ...found] = await Promise.all([
    countItems(lists, account),
    ...tabs.map((tab) => unlessRefused(ask(tab), [])),
  ]);
  const items = found.flat();
  return items.length === counted && !items.some((item) => equals(item.id, id));
}

/** 0 may publish, 2 waits for its review; with any other one the dossier is incomplete. */
export const loadAccountStatus = async ({ earner, status }: ItemScripts, id: string | null): Promise<number> =>
  Number.parseInt(
    String(rowsOf(await get<{ status: Count }[]>({ func: status, [idFields[earner]]: id }))[0]?.status),
    10,
  );

/** Hides, shows or deletes an item; looks for it when no answer came. */
export async function changeItem(
  func: string,
  id: Count,
  kind: 'hide' | 'show' | 'remove',
  find: (id: Count) => Promise<ListedItem | undefined>,
): Promise<void> {
  await sure<unknown>(
    async () => accepted(await get({ func, id })),
    () =>
      find(id).then(
        (item) => !item || (kind !== 'remove' && equals(item.flag, 1) === (kind === 'hide')),
        // Whoever can't look asks for it again: twice does no harm.
        () => false,
      ),
    `${func} ${id}`,
  );
}
