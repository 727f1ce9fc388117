import { equals } from '~/core/backend/reply';
import type { CreatedOrder } from '~/marketplace/orders/created';
import type { ItemKind, OrderTab } from '~/marketplace/orders/records';
import { loadCart } from '../cart/api';
import { linesOf } from '../cart/chosen';
import { type BuyerOrderSummary, loadOrders } from '../orders/api';
import { overlap, type Purchase } from './purchases';

/** By what an order can be told among the buyer's orders. */
export interface ExpectedOrder {
  kind: ItemKind;
  /** The shop or the repair worker. */
  provider: number | string;
  /** The ids of the products or services. */
  goods: (number | string)[];
  /** When a shop should deliver it, to the minute: the same that is ordered on another phone has another time. */
  due?: string;
}

/** As the app writes that. */
const DUE = /^\d\d:\d\d, \d\d\/\d\d\/\d{4}$/;

const isExpected = ({ kind, provider, goods, due }: ExpectedOrder, order: BuyerOrderSummary): boolean =>
  (!due || order.ngdk === due || !DUE.test(order.ngdk ?? '')) &&
  equals(order.is_product, kind) &&
  equals(kind === 1 ? order.id_ctn : order.thosuachua_id, provider) &&
  goods.every((id) => order.service?.some((line) => equals(line.id, id)));

/** Where an order may stand by the time that someone looks for it. */
const TABS: OrderTab[] = ['waitConfirmOrder', 'waitGetOrder', 'deliveryingOrder', 'shippedOrder'];

const loadAllOrders = async (nguoilienhe: string): Promise<BuyerOrderSummary[]> =>
  (await Promise.all(TABS.map((tab) => loadOrders(tab, nguoilienhe)))).flatMap(({ orders }) => orders);

/** The id of the buyer's newest order, 0 for none. */
export const newestOrder = async (nguoilienhe: string): Promise<number> =>
  Math.max(0, ...(await loadAllOrders(nguoilienhe)).map(({ idbh }) => Number(idbh)));

/** The orders that a purchase has become, none while it hasn't. Fails when that can't be found out. */
export async function findOrders({ nguoilienhe, lines, orders, after }: Purchase): Promise<CreatedOrder[]> {
  // What is ordered has left the cart.
  const cart = linesOf(await loadCart(nguoilienhe)).map(({ id }) => String(id));
  if (after === undefined || overlap(cart, lines)) return [];
  const newer = (await loadAllOrders(nguoilienhe)).filter(({ idbh }) => Number(idbh) > after);
  const found = orders.map((expected) => newer.filter((order) => isExpected(expected, order)));
  if (found.some(({ length }) => !length)) return [];
  return [...new Set(found.flat())].map(({ ten: maSoDH, idbh: banhang_id }) => ({ maSoDH, banhang_id }));
}
