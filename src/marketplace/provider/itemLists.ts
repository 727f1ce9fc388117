import { get } from '~/core/backend/client';
import { accepted, dataOf, equals, rowsOf, unlessRefused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { wholeNumber } from '~/core/format/numbers';
import { type Count, withZeros } from '../notices/count';
import { askFor, idFields } from './earner';

/** The lists into which a provider's goods or services are sorted. */
export type ProductListTab = 'stockProduct' | 'outstockProduct' | 'violateProduct' | 'hideProduct';

/** What every product and every service of such a list has. Numbers may arrive as text. */
export interface ListedItem {
  id: Count;
  /** A product's title, a service's name. */
  title?: string;
  name?: string;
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
  withZeros(dataOf(await askFor<Record<string, Count>>(counts, earner, id)));

/** How many all of them have. */
export const countItems = async (...lists: Parameters<typeof loadItemCounts>): Promise<number> =>
  Object.values(await loadItemCounts(...lists)).reduce<number>((sum, count) => sum + wholeNumber(count), 0);

const tabs: ProductListTab[] = ['stockProduct', 'outstockProduct', 'violateProduct', 'hideProduct'];

const itemsIn = async ({ earner, list }: ItemLists, account: string | null, nametab: ProductListTab) =>
  rowsOf(await askFor<ListedItem[]>(list, earner, account, { nametab, categoryProductFilter: 0, type: 0 }));

/** What all of them have. Some refuse a list that is empty. */
const allItems = async (lists: ItemLists, account: string | null): Promise<ListedItem[]> =>
  (await Promise.all(tabs.map((tab) => unlessRefused(itemsIn(lists, account, tab), [])))).flat();

/** Stands in for `countItems` where that is refused: for an account that has nothing yet, some do. */
export const countRows = async (lists: ItemLists, account: string): Promise<number> =>
  (await allItems(lists, account)).length;

/**
 * An item as it is now, in whichever list it stands; undefined once it is gone: the lists have all that are counted, but
 * not this one.
 */
export async function findItem(lists: ItemLists, account: string | null, id: Count): Promise<ListedItem | undefined> {
  const items = await allItems(lists, account);
  const item = items.find((item) => equals(item.id, id));
  if (item) return item;
  // Some refuse to count nothing. Then all four lists have to be accepted.
  const countAccepted = async () => (await Promise.all(tabs.map((tab) => itemsIn(lists, account, tab)))).flat().length;
  const counted = (await unlessRefused(countItems(lists, account), undefined)) ?? (await countAccepted());
  if (items.length !== counted) throw new Error('The lists lack some items that are counted');
  return undefined;
}

export const isItemGone = async (...item: Parameters<typeof findItem>): Promise<boolean> => !(await findItem(...item));

/** The letters and digits alone: the rest of a name may come back in another form. */
const plain = (name = ''): string =>
  name
    .normalize()
    .replace(/&#?\w+;|[^\p{L}\p{N}]/gu, '')
    .toLowerCase();

/** Whether the lists may have an item of that name: true, too, where they lack some that are counted. */
export async function mayHaveItem(lists: ItemLists, account: string, name: string | undefined): Promise<boolean> {
  const counting = unlessRefused(countItems(lists, account), 0);
  const [counted, items] = await Promise.all([counting, allItems(lists, account)]);
  return items.length < counted || items.some((item) => plain(item.title ?? item.name) === plain(name));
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
