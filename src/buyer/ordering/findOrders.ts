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

/** By what an order can be told among the buyer's orders. */
export interface ExpectedOrder {
  kind: ItemKind;
  /** The shop or the repair worker. */
  provider: number | string;
  /** The ids of the products or services. */
  goods: (number | string)[];
  /**
   * When a shop should deliver it, to the minute: the same that is ordered on another phone has another time. Of a repair,
   * when it is booked for; of a rescue, when it was called for, "HH:mm".
   */
  due?: string;
}

/** As the app writes that. */
const DUE = /^\d\d:\d\d, \d\d\/\d\d\/\d{4}$/;

/** Where nobody knows what is earlier, only its time can tell an order. */
function isExpected(
  { kind, provider, goods, due = '' }: ExpectedOrder,
  order: BuyerOrderSummary,
  { after, day }: Purchase,
): boolean {
  // The same help is called for, and the same hour booked, on other days as well.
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

/** Where an order may stand by the time that someone looks for it. */
const TABS: OrderTab[] = ['waitConfirmOrder', 'waitGetOrder', 'deliveryingOrder', 'shippedOrder'];

const loadAllOrders = async (nguoilienhe: string): Promise<BuyerOrderSummary[]> =>
  (await Promise.all(TABS.map((tab) => loadOrders(tab, nguoilienhe)))).flatMap(({ orders }) => orders);

/** The id of the buyer's newest order, 0 for none. */
export const newestOrder = async (nguoilienhe: string): Promise<number> =>
  Math.max(0, ...(await loadAllOrders(nguoilienhe)).map(({ idbh }) => Number(idbh)));

const isPaidLater = (called = '') =>
  paymentMethods.some(({ label, isPaidAtOnce }) => !isPaidAtOnce && called.toLowerCase().includes(label.toLowerCase()));

/** The orders that a purchase has become; undefined while it is in the cart. Fails when that can't be found out. */
export async function findOrders(purchase: Purchase): Promise<CreatedOrder[] | undefined> {
  const { nguoilienhe, lines, orders, payment, after } = purchase;
  const cart = linesOf(await loadCart(nguoilienhe)).map(({ id }) => String(id));
  if (overlap(cart, lines)) return undefined;
  const all = await loadAllOrders(nguoilienhe);
  const found = orders
    .map((expected) => all.filter((order) => isExpected(expected, order, purchase)))
    .filter(({ length }) => length);
  // They are made together or not at all: where only their time can tell them, one stands for the others.
  if (found.length < (after === undefined ? 1 : orders.length)) return [];
  // On another phone, the same may have been ordered at the same minute, and not with this payment.
  for (const { is_product, idbh } of payment ? (found[0] ?? []) : []) {
    const { tenloaithanhtoan } = await loadOrder(scriptFor(is_product), nguoilienhe, String(idbh));
    if (isPaidLater(tenloaithanhtoan)) return [];
  }
  return [...new Set(found.flat())].map(({ ten: maSoDH, idbh: banhang_id }) => ({ maSoDH, banhang_id }));
}
