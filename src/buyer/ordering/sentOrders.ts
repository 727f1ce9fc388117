import { equals } from '~/core/backend/reply';
import { forget, store, storedList } from '~/core/device/storage';
import type { CreatedOrder } from '~/marketplace/orders/created';
import type { ItemKind, OrderTab } from '~/marketplace/orders/records';
import { loadCart } from '../cart/api';
import { linesOf } from '../cart/chosen';
import { type BuyerOrderSummary, loadOrders } from '../orders/api';

/** By what an order can be told among the buyer's orders. */
export interface ExpectedOrder {
  kind: ItemKind;
  /** The shop or the repair worker. */
  provider: number | string;
  /** The ids of the products or services. */
  goods: (number | string)[];
  /** The buyer's newest order before it, where that is known: an equal one of yesterday is another one. */
  after?: number;
}

/** Something that was sent to become orders, and of which the app doesn't know yet whether it did. */
export interface SentOrder {
  nguoilienhe: string;
  /** The ids of the cart's lines that it takes, or whatever else can't be sent twice. */
  lines: string[];
  orders: ExpectedOrder[];
  /** The card payment's, where there was one. */
  transaction_ref?: string;
}

export interface KeptOrder extends SentOrder {
  /** In ms. */
  sentAt: number;
}

/** At the start, the app looks whether there is anything under this key. */
const SentOrders = 'sent_orders';

const isKept = (entry: unknown): entry is KeptOrder => {
  const { lines, orders, sentAt } = Object(entry);
  return Array.isArray(lines) && Array.isArray(orders) && orders.every((order) => order?.goods) && sentAt > 0;
};

export const sentOrders = (): KeptOrder[] => storedList(SentOrders, isKept);

export const overlap = (one: string[], other: string[]): boolean => one.some((line) => other.includes(line));

export const keptOrder = (lines: string[]): KeptOrder | undefined =>
  sentOrders().find((order) => overlap(order.lines, lines));

const without = ({ lines }: SentOrder) => sentOrders().filter((order) => !overlap(order.lines, lines));

/** On the device, since the app may be closed before there is an answer. */
export const keepOrder = (order: KeptOrder): void => store(SentOrders, JSON.stringify([...without(order), order]));

export function forgetOrder(order: SentOrder): void {
  const others = without(order);
  if (others.length) store(SentOrders, JSON.stringify(others));
  else forget(SentOrders);
}

/** Where an order may stand by the time that someone looks for it. */
const TABS: OrderTab[] = ['waitConfirmOrder', 'waitGetOrder', 'deliveryingOrder', 'shippedOrder'];

export const isExpected =
  ({ kind, provider, goods, after = 0 }: ExpectedOrder) =>
  (order: BuyerOrderSummary): boolean =>
    equals(order.is_product, kind) &&
    equals(kind === 1 ? order.id_ctn : order.thosuachua_id, provider) &&
    Number(order.idbh) > after &&
    goods.every((id) => order.service?.some((line) => equals(line.id, id)));

/** The buyer's orders, newest first. */
async function loadNewest(nguoilienhe: string): Promise<BuyerOrderSummary[]> {
  const lists = await Promise.all(TABS.map((tab) => loadOrders(tab, nguoilienhe)));
  return lists.flatMap(({ orders }) => orders).sort((one, other) => Number(other.idbh) - Number(one.idbh));
}

/** The id of the buyer's newest order, 0 for none. */
export const newestOrder = async (nguoilienhe: string): Promise<number> => idOf((await loadNewest(nguoilienhe))[0]);

const idOf = (order: BuyerOrderSummary | undefined): number => Number(order?.idbh ?? 0);

/**
 * The orders that it has become; while there are none, the buyer's newest order, after which it would come. Fails when
 * that can't be found out.
 */
export async function findOrders(order: SentOrder): Promise<CreatedOrder[] | number> {
  const { nguoilienhe, lines, orders } = order;
  const isInCart = async () =>
    overlap(
      linesOf(await loadCart(nguoilienhe)).map(({ id }) => String(id)),
      lines,
    );
  // What is ordered has left the cart. Without this, an equal order of yesterday would count as today's.
  if (await isInCart()) {
    const newest = await newestOrder(nguoilienhe);
    // It may have been made, and be the newest one, by now.
    return (await isInCart()) ? newest : findOrders(order);
  }
  const newest = await loadNewest(nguoilienhe);
  const found = orders.flatMap((expected) => newest.find(isExpected(expected)) ?? []);
  if (found.length < orders.length) return idOf(newest[0]);
  return [...new Set(found)].map(({ ten: maSoDH, idbh: banhang_id }) => ({ maSoDH, banhang_id }));
}
