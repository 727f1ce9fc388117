import { forget, store, storedList } from '~/core/device/storage';
import { signedInId } from '~/core/screen/session';
import type { CreatedOrder } from '~/marketplace/orders/created';
import type { ExpectedOrder } from './findOrders';

/** A card payment that succeeded. */
export interface Payment {
  transaction_ref: string;
  total: number;
}

/** What the buyer has paid for or ordered, until its end has been told. */
export interface Purchase {
  nguoilienhe: string;
  /** The ids of the cart's lines that it takes, or whatever else can't be sent twice. */
  lines: string[];
  /** What these are called, for a buyer who has chosen something else since. */
  names?: string[];
  /** Where it goes, for a buyer who has chosen another address since. */
  place?: string | undefined;
  orders: ExpectedOrder[];
  payment?: Payment | undefined;
  /**
   * It only moves on: 'paid', and not sent yet; 'sent', and nobody knows what came of it; then either 'failed', and all
   * that is left is its payment, or 'placed', and 'told' once its buyer has seen that.
   */
  stage: 'paid' | 'sent' | 'failed' | 'placed' | 'told';
  /** When it was sent, in ms. */
  sentAt?: number;
  /** The day of that in Vietnam, "DD/MM/YYYY". */
  day?: string | undefined;
  /** Its buyer has heard that the payment is unused, so far. */
  isToldUnused?: boolean;
  /** The buyer's newest order before that: only later ones can be its own. Without it, nobody can tell. */
  after?: number | undefined;
  /** The first order that it became, where the backend names it. */
  banhang_id?: CreatedOrder['banhang_id'];
}

const isPurchase = (entry: unknown): entry is Purchase => {
  const { nguoilienhe, lines, orders, payment } = Object(entry);
  const isExpected = (order: unknown) => Array.isArray(Object(order).goods);
  const isPaid = payment === undefined || (payment?.transaction_ref && payment.total > 0);
  return nguoilienhe && isPaid && Array.isArray(lines) && Array.isArray(orders) && orders.every(isExpected);
};

/** At the start, the app looks whether there is anything under this key. */
const Purchases = 'purchases';

let purchases = storedList(Purchases, isPurchase);
// The app was closed right after the charge: its buyer has yet to hear what that came to.
for (const purchase of purchases) if (purchase.stage === 'paid') purchase.stage = 'sent';

/** On the device, since the app may be closed at any time. What has been told is of use only as long as it runs. */
function write(): void {
  const open = purchases.filter(({ stage }) => stage !== 'told');
  if (open.length) store(Purchases, JSON.stringify(open));
  else forget(Purchases);
}

/** Notes what is new about a purchase. */
export function note(purchase: Purchase, news: Partial<Purchase>): void {
  Object.assign(purchase, news);
  write();
}

/** Of two with the same payment, and of two tries to buy the same without one, the newer counts. */
export function begin(purchase: Purchase): void {
  const { lines, payment } = purchase;
  const isReplaced = (other: Purchase) =>
    other.payment?.transaction_ref === payment?.transaction_ref &&
    (payment !== undefined || (other.stage === 'sent' && overlap(other.lines, lines)));
  purchases.filter(isReplaced).forEach(drop);
  purchases.push(purchase);
  write();
}

/** For what nobody has to hear of any more. */
export function drop(purchase: Purchase): void {
  purchase.stage = 'told';
  purchases = purchases.filter((other) => other !== purchase);
  write();
}

export const overlap = (one: string[], other: string[]): boolean => one.some((line) => other.includes(line));

export const areSame = (one: string[], other: string[]): boolean =>
  one.length === other.length && one.every((line) => other.includes(line));

/** The signed-in buyer's, oldest first. */
export const ownPurchases = (...stages: Purchase['stage'][]): Purchase[] =>
  purchases.filter(({ nguoilienhe, stage }) => nguoilienhe === signedInId('buyer') && stages.includes(stage));

/** The one that was sent with some of the lines, unless nothing came of it. */
export const purchaseOf = (lines: string[]): Purchase | undefined =>
  ownPurchases('sent', 'placed', 'told').findLast((purchase) => overlap(purchase.lines, lines));

/** Whether some of the lines may still become an order that isn't all of them, holds more, or goes elsewhere. */
export function isSentOtherwise({ lines, place }: Pick<Purchase, 'lines' | 'place'>): boolean {
  const sent = purchaseOf(lines);
  return sent?.stage === 'sent' && !(areSame(sent.lines, lines) && sent.place === place);
}

export const isPlaced = (lines: string[]): boolean => ['placed', 'told'].includes(purchaseOf(lines)?.stage ?? '');

/** What the buyer has paid, and got nothing for yet: the same amount, or for some of the same lines. */
export function keptPayment(lines: string[], total: number): Payment | undefined {
  const isSame = (purchase: Purchase) => overlap(purchase.lines, lines);
  const paid = ownPurchases('paid', 'sent', 'failed').filter(
    (purchase) => purchase.payment && (purchase.stage !== 'sent' || isSame(purchase)),
  );
  return (paid.findLast(({ payment }) => payment?.total === total) ?? paid.findLast(isSame))?.payment;
}
