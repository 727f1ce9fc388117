import { equals } from '~/core/backend/reply';
import { formatDate } from '~/core/format/dates';
import type { CreatedOrder } from '~/marketplace/orders/created';
import type { ItemKind, OrderTab } from '~/marketplace/orders/records';
import { loadCart } from '../cart/api';
import { linesOf } from '../cart/chosen';
import { type BuyerOrderSummary, loadOrder, loadOrders } from '../orders/api';
import { scriptFor } from '../orders/useBuyerOrder';
import { paymentMethods } from './paymentMethods';
import { overlap, type Purchase } from './purchases';

/** What the new order will look like, to recognise it among the buyer's orders. */
export interface ExpectedOrder {
  kind: ItemKind;
  /** The shop or the repair worker. */
  provider: number | string;
  /** The ids of the products or services. */
  goods: (number | string)[];
  /**
   * Goods: the delivery time to the minute; the same order from another phone has another time. A repair: the booked
   * time. A rescue: the time of the call, "HH:mm".
   */
  due?: string;
}

/** The delivery time of goods, as the app writes it. */
const DUE = /^\d\d:\d\d, \d\d\/\d\d\/\d{4}$/;

/**
 * Whether an order may be the expected one. If the orders from before the purchase aren't known (`after`), only the time
 * can tell.
 */
function isExpected(
  { kind, provider, goods, due = '' }: ExpectedOrder,
  order: BuyerOrderSummary,
  { after, day }: Purchase,
): boolean {
  // The time of a rescue or a repair has no certain date: the same hour on another day is another order.
  const isOfThatDay = DUE.test(due) || (day !== undefined && formatDate(order.date) === day);
  const isDue = due !== '' && isOfThatDay && Boolean((order.ngdk || order.delivery_time)?.includes(due));
  return (
    Number(order.idbh) > (after ?? (isDue ? 0 : Number.POSITIVE_INFINITY)) &&
    (isDue || !due || !DUE.test(order.ngdk ?? '')) &&
    equals(order.is_product, kind) &&
    equals(kind === 1 ? order.id_ctn : order.thosuachua_id, provider) &&
    goods.every((id) => order.service?.some((line) => equals(line.id, id)))
  );
}

/** The lists in which a new order may be by the time it is looked for. */
const TABS: OrderTab[] = ['waitConfirmOrder', 'waitGetOrder', 'deliveryingOrder', 'shippedOrder'];

const loadAllOrders = async (nguoilienhe: string): Promise<BuyerOrderSummary[]> =>
  (await Promise.all(TABS.map((tab) => loadOrders(tab, nguoilienhe)))).flatMap(({ orders }) => orders);

/** The id of the buyer's newest order, 0 for none. */
export const newestOrder = async (nguoilienhe: string): Promise<number> =>
  Math.max(0, ...(await loadAllOrders(nguoilienhe)).map(({ idbh }) => Number(idbh)));

const isPaidLater = (called = '') =>
  paymentMethods.some(({ label, isPaidAtOnce }) => !isPaidAtOnce && called.toLowerCase().includes(label.toLowerCase()));

/** The orders that were created from a purchase; undefined while its lines are still in the cart. */
export async function findOrders(purchase: Purchase): Promise<CreatedOrder[] | undefined> {
  const { nguoilienhe, lines, orders, payment, after } = purchase;
  const cart = linesOf(await loadCart(nguoilienhe)).map(({ id }) => String(id));
  if (overlap(cart, lines)) return undefined;
  const all = await loadAllOrders(nguoilienhe);
  const found = orders
    .map((expected) => all.filter((order) => isExpected(expected, order, purchase)))
    .filter(({ length }) => length);
  // The backend creates all orders of a purchase or none. Recognised by their time alone, one of them is proof enough.
  if (found.length < (after === undefined ? 1 : orders.length)) return [];
  // An order that wasn't paid by VnPay is another one: the same goods, ordered on another phone at the same minute.
  for (const { is_product, idbh } of payment ? (found[0] ?? []) : []) {
    const { tenloaithanhtoan } = await loadOrder(scriptFor(is_product), nguoilienhe, String(idbh));
    if (isPaidLater(tenloaithanhtoan)) return [];
  }
  return [...new Set(found.flat())].map(({ ten: maSoDH, idbh: banhang_id }) => ({ maSoDH, banhang_id }));
}
