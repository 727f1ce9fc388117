import { get } from '~/core/backend/client';
import { accepted, dataOf, equals, rowsOf } from '~/core/backend/reply';
import { outcomeOf } from '~/core/backend/sure';
import type { Count } from '../notices/count';
import { askFor, idFields } from './earner';

/** The lists into which a provider's goods or services are sorted. */
export type ProductListTab = 'stockProduct' | 'outstockProduct' | 'violateProduct' | 'hideProduct';

/** What every product and every service of such a list has. Numbers may arrive as text. */
export interface ListedItem {
  id: Count;
  price: Count;
  daban: Count;
  luotxem: Count;
  /** 1 while it is hidden from buyers. */
  flag?: Count;
}

/** The backend's names for one role's list. */
export interface ItemScripts {
  earner: 'seller' | 'worker';
  list: string;
  counts: string;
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
export const loadItemCounts = async ({ earner, counts }: Pick<ItemScripts, 'earner' | 'counts'>, id: string | null) =>
  dataOf(await askFor<Record<string, Count>>(counts, earner, id));

/** 0 may publish, 2 waits for its review; with any other one the dossier is incomplete. */
export const loadAccountStatus = async ({ earner, status }: ItemScripts, id: string | null): Promise<number> =>
  Number.parseInt(
    String(dataOf(await get<{ status: Count }[]>({ func: status, [idFields[earner]]: id }))[0]?.status),
    10,
  );

/** Hides, shows or deletes an item; looks for it when no answer came. */
export async function changeItem(
  func: string,
  id: Count,
  kind: 'hide' | 'show' | 'remove',
  find: (id: Count) => Promise<ListedItem | undefined>,
): Promise<void> {
  const isDone = async () => {
    const item = await find(id);
    return !item || (kind !== 'remove' && equals(item.flag, 1) === (kind === 'hide')) || undefined;
  };
  try {
    accepted(await get({ func, id }));
  } catch (error) {
    if (!(await outcomeOf(`${func} ${id}`, error, isDone))) throw error;
  }
}
