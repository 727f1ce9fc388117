import { forget, store, storedList } from '~/core/device/storage';
import { signedInId } from '~/core/screen/session';
import type { CreatedOrder } from '~/marketplace/orders/created';
import type { ExpectedOrder } from './findOrders';

/** A VnPay payment that succeeded. */
export interface Payment {
  transaction_ref: string;
  total: number;
}

/** An order that was sent or paid for. It is kept until the app closes, so that its lines aren't ordered twice. */
export interface Purchase {
  nguoilienhe: string;
  /** The ids of its cart lines. For a rescue, which isn't in the cart, another key that must not be ordered twice. */
  lines: string[];
  /** The names of the goods, to tell a buyer who has gone on to another order. */
  names?: string[];
  /** The delivery address, to tell a buyer who may have chosen another one since. */
  address?: string | undefined;
  orders: ExpectedOrder[];
  payment?: Payment | undefined;
  /**
   * 'paid': paid by card, not sent yet. 'sent': sent, without a known result. 'failed': not ordered, but its payment is
   * left. 'placed': ordered. 'told': the buyer has seen that, or it was dropped. It never goes back to an earlier stage.
   */
  stage: 'paid' | 'sent' | 'failed' | 'placed' | 'told';
  /** When it was sent, in ms since 1970. */
  sentAt?: number;
  /** The day on which it was sent, in Vietnam, "DD/MM/YYYY". */
  day?: string | undefined;
  /** Why it failed, for a buyer who has closed the app before they have read that. */
  failure?: string | undefined;
  /** The buyer has been told that it failed, and that its payment isn't used yet. */
  isToldUnused?: boolean;
  /** The id of the buyer's newest order before it was sent: its own orders have higher ids. Undefined if not known. */
  after?: number | undefined;
  /** The id of the first order that was created from it, if the backend tells it. */
  banhang_id?: CreatedOrder['banhang_id'];
}

const isPurchase = (entry: unknown): entry is Purchase => {
  const { nguoilienhe, lines, orders, payment } = Object(entry);
  const isExpected = (order: unknown) => Array.isArray(Object(order).goods);
  const isPaid = payment === undefined || (payment?.transaction_ref && payment.total > 0);
  return nguoilienhe && isPaid && Array.isArray(lines) && Array.isArray(orders) && orders.every(isExpected);
};

/** The key on the device. At its start, the app looks whether anything is stored there. */
const Purchases = 'purchases';

let purchases = storedList(Purchases, isPurchase);
// The app was closed right after the payment. As 'sent', it is looked for, and the buyer hears the result.
for (const purchase of purchases) if (purchase.stage === 'paid') purchase.stage = 'sent';

/** Stores the purchases on the device, but for those that are 'told': the app may be closed at any time. */
function write(): void {
  const open = purchases.filter(({ stage }) => stage !== 'told');
  if (open.length) store(Purchases, JSON.stringify(open));
  else forget(Purchases);
}

/** Changes a purchase and stores it. */
export function note(purchase: Purchase, news: Partial<Purchase>): void {
  Object.assign(purchase, news);
  write();
}

/** Adds a purchase. It replaces one with the same payment, or an unpaid request for some of the same lines. */
export function begin(purchase: Purchase): void {
  const { lines, payment } = purchase;
  const isReplaced = (other: Purchase) =>
    other.payment?.transaction_ref === payment?.transaction_ref &&
    (payment !== undefined || (other.stage === 'sent' && overlap(other.lines, lines)));
  purchases.filter(isReplaced).forEach(drop);
  purchases.push(purchase);
  write();
}

/** Removes a purchase, of which the buyer needn't be told any more. */
export function drop(purchase: Purchase): void {
  purchase.stage = 'told';
  purchases = purchases.filter((other) => other !== purchase);
  write();
}

/** Removes a purchase that failed, unless it was found among the buyer's orders meanwhile. */
export function dropLost(purchase: Purchase): void {
  if (purchase.stage === 'sent') drop(purchase);
}

export const overlap = (one: string[], other: string[]): boolean => one.some((line) => other.includes(line));

export const areSame = (one: string[], other: string[]): boolean =>
  one.length === other.length && one.every((line) => other.includes(line));

/** The signed-in buyer's, oldest first. */
export const ownPurchases = (...stages: Purchase['stage'][]): Purchase[] =>
  purchases.filter(({ nguoilienhe, stage }) => nguoilienhe === signedInId('buyer') && stages.includes(stage));

/** The newest purchase with some of these lines, if it was ordered or may still be. */
export const purchaseOf = (lines: string[]): Purchase | undefined =>
  ownPurchases('sent', 'placed', 'told').findLast((purchase) => overlap(purchase.lines, lines));

/**
 * Whether an earlier request without a response may still create an order that has some of these lines, but not exactly
 * the same lines and address.
 */
export function isSentOtherwise({ lines, address }: Pick<Purchase, 'lines' | 'address'>): boolean {
  const sent = purchaseOf(lines);
  return sent?.stage === 'sent' && !(areSame(sent.lines, lines) && sent.address === address);
}

export const isPlaced = (lines: string[]): boolean => ['placed', 'told'].includes(purchaseOf(lines)?.stage ?? '');

/** A card payment that wasn't used for an order: of the same amount, or for some of the same lines. */
export function keptPayment(lines: string[], total: number): Payment | undefined {
  const paid = ownPurchases('paid', 'failed');
  const isSame = (purchase: Purchase) => overlap(purchase.lines, lines);
  return (paid.findLast(({ payment }) => payment?.total === total) ?? paid.findLast(isSame))?.payment;
}
