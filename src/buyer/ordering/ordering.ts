import { logFailure, RequestFailed } from '~/core/backend/http';
import { Refused } from '~/core/backend/reply';
import { tryAgain } from '~/core/backend/tryAgain';
import { within } from '~/core/backend/within';
import { formatDate, marketTime } from '~/core/format/dates';
import { pause } from '~/core/pause';
import { choose } from '~/core/screen/useDialogs';
import { type CreatedOrder, notifyCreatedOrders } from '~/marketplace/orders/created';
import { findOrders, newestOrder } from './findOrders';
import { begin, drop, dropLost, isPlaced, note, overlap, ownPurchases, type Purchase, purchaseOf } from './purchases';
import {
  adviseOnUnused,
  describeOpen,
  describeUnused,
  ORDER_FAILED,
  RESCUE,
  tellBuyer,
  tellFailed,
  tellLost,
  tellPlaced,
  tellUnused,
} from './telling';

// The app keeps track of an order that was sent, not the screen on which it was made: it costs money, so it must not be
// sent twice, and the buyer must hear how it ended, on whichever screen. The stages of its purchase, and what leads on:
//
//   paid ──sendOrder──► sent ──an answer, or found among the buyer's orders──► placed ──its buyer has seen that──► told
//                        │
//                        └──refused, or not found for LONGEST──► failed, while a payment is left; otherwise it is dropped
//                                                                once its buyer has read that
//
// Without a response, nobody knows at first whether a `sent` purchase was ordered. `settle` looks for it among the buyer's
// orders, and `lookLater` repeats that, also after a restart of the app.

/** The running task of each purchase, true if it was ordered. A second caller gets the same promise. */
const underWay = new Map<Purchase, Promise<boolean>>();

function once(purchase: Purchase, task: () => Promise<boolean>): Promise<boolean> {
  const end = underWay.get(purchase) ?? task().finally(() => underWay.delete(purchase));
  underWay.set(purchase, end);
  return end;
}

/** How long after the request the backend may still create the order, although the response got lost. */
const LONGEST = 60_000; // ms

/** Whether the backend has stopped working on the request. A timeout or a gateway's error (above 500) doesn't tell. */
const hasEnded = (error: unknown): boolean =>
  error instanceof Refused || (error instanceof RequestFailed && Number(error.status) <= 500);

/**
 * Sends an order, and tells the buyer if it fails. Without a response, it looks for the order among the buyer's orders. If
 * that can't tell either, the purchase stays on the device and is looked for again later. Resolves with the refusal, if
 * the backend refused the order, once the buyer has read it.
 */
export async function sendOrder(
  order: Pick<Purchase, 'nguoilienhe' | 'lines' | 'names' | 'address' | 'orders' | 'payment'>,
  create: () => Promise<CreatedOrder[]>,
): Promise<Refused | undefined> {
  const { nguoilienhe, lines, payment } = order;
  // An earlier request for the same cart lines, without a response, may still create the order.
  const earlier = purchaseOf(lines);
  const purchase: Purchase = { ...order, stage: 'sent', sentAt: Date.now(), day: formatDate(marketTime()) };
  begin(purchase);
  let problem: unknown;
  let isLost = false;
  const isMade = await once(purchase, async () => {
    // The newest order before this one helps to recognise the new one later. The order is sent even if it can't be loaded.
    const newest = () =>
      within(
        3000,
        tryAgain(() => newestOrder(nguoilienhe), [500]),
      ).catch(() => undefined);
    // With an earlier request, the newest order may already be the one that it has created.
    const after = earlier ? earlier.after : await newest();
    note(purchase, { after, sentAt: Date.now() });
    try {
      const created = await within(30_000, create());
      // The buyer hears of it at once, and needn't be told the address.
      note(purchase, { address: undefined });
      return markPlaced(purchase, created);
    } catch (error) {
      problem = error;
      if (!earlier && hasEnded(error)) note(purchase, { sentAt: 0 });
      const lose = () => {
        isLost = true;
      };
      const look = (purchase: Purchase) => within(10_000, settle(purchase, lose)).catch(() => false);
      if (!payment || !(error instanceof Refused)) return look(purchase);
      // A refused order has not used its payment. The same lines may have been ordered without it, though.
      note(purchase, { stage: 'failed' });
      return look({ ...purchase, stage: 'sent', payment: undefined });
    }
  });
  lookLater();
  if (await tellIfOpen(purchase)) return undefined;
  const refusal = problem instanceof Refused ? problem : undefined;
  const unused = refusal || !isMade ? payment : undefined;
  const failure = isMade ? undefined : (refusal?.status === 2 && refusal.message) || ORDER_FAILED;
  const news = [failure, unused && (failure ? describeUnused : adviseOnUnused)(unused)].filter(Boolean).join('\n');
  if (news) {
    // It is kept until its buyer has read that: the app may be closed before.
    note(purchase, { failure });
    await tellFailed(purchase, news);
  }
  if (isLost) dropLost(purchase);
  return isMade ? undefined : refusal;
}

/** Whoever has paid isn't told that it failed before that is known. `settleOrders` tells them how it ended. */
async function tellIfOpen({ payment, stage }: Purchase): Promise<boolean> {
  if (!payment || stage !== 'sent') return false;
  await tellBuyer(describeOpen(payment));
  return true;
}

/**
 * Looks whether a purchase without a response was ordered. Throws when that can't be found out yet. `lose` gets one that
 * never got through, and whose buyer hasn't heard of that.
 */
async function settle(purchase: Purchase, lose: (purchase: Purchase) => unknown): Promise<boolean> {
  const newest = purchase.after ?? (await newestOrder(purchase.nguoilienhe).catch(() => undefined));
  // The network that lost the first response may lose the next one, too.
  const found = await tryAgain(() => findOrders(purchase), [1000, 3000]);
  if (purchase.stage !== 'sent') return isPlaced(purchase.lines);
  if (found?.length) return markPlaced(purchase, found);
  // Its lines are still in the cart, so all orders until now are others.
  if (!found) note(purchase, { after: newest });
  // `abs`, since the device's clock may have been set back.
  const isOver = Math.abs(Date.now() - (purchase.sentAt ?? 0)) > LONGEST;
  if (isOver && purchase.payment) note(purchase, { stage: 'failed' });
  else if (isOver) {
    // The app was closed before it got through: its lines are still in the cart, or nobody was called for help.
    const isLost = !found || purchase.orders.some(({ kind }) => kind === RESCUE);
    void (isLost && !purchase.isToldUnused ? lose : drop)(purchase);
  }
  return false;
}

/**
 * Whether these cart lines were ordered already, as far as that can be found out. If so, the buyer is told. Whoever is
 * ordering them `again` isn't told that the earlier order failed: it would seem to be about the new one.
 */
export async function isOrdered(lines: string[], again = false): Promise<boolean> {
  const purchase = purchaseOf(lines);
  if (purchase?.stage !== 'sent') return purchase !== undefined;
  return once(purchase, () =>
    settle(purchase, again ? drop : tellLost).catch((error) => {
      logFailure('Order still not known', error);
      return false;
    }),
  );
}

/**
 * Whether some of these lines are in a paid order that nobody has answered. If so, the buyer is told what has come of it by
 * now: until that is known, the lines are neither paid nor sent again.
 */
export async function isPaidFor(lines: string[]): Promise<boolean> {
  const paid = ownPurchases('sent').find((purchase) => purchase.payment && overlap(purchase.lines, lines));
  if (!paid) return false;
  await settleOrders();
  await tellIfOpen(paid);
  return true;
}

/**
 * Whether an order for these lines may be sent, or paid, now. While an earlier request without a response may still create
 * one, a dialog says so until that is settled. With the button `anyway`, the buyer can go on without waiting.
 */
export async function isFree(lines: string[], message: string, anyway?: string): Promise<boolean> {
  const isOpen = () => purchaseOf(lines)?.stage === 'sent';
  if (!isOpen()) return !purchaseOf(lines);
  let isAsked = true;
  const untilKnown = async () => {
    while (isAsked && isOpen()) {
      await isOrdered(lines, true);
      if (isOpen()) await pause(3000);
    }
  };
  const buttons = [{ text: 'Đóng', value: false }, ...(anyway ? [{ text: anyway, value: true }] : [])];
  const question = { header: 'Thông Báo', message, buttons, backdrop: false, until: untilKnown() };
  const goesOn = await choose(question, true);
  isAsked = false;
  return goesOn ?? !purchaseOf(lines);
}

/** Settles all open purchases of the buyer, and tells how they ended: the app may have been closed or offline meanwhile. */
export async function settleOrders(): Promise<void> {
  for (const purchase of ownPurchases('placed')) void tellPlaced(purchase);
  for (const { lines } of ownPurchases('sent')) await isOrdered(lines);
  for (const purchase of ownPurchases('failed')) if (!underWay.has(purchase)) void tellUnused(purchase);
  lookLater();
}

let nextLook = 0;

/** Schedules the next look at open purchases. The older the newest one is, the longer the wait. */
function lookLater(): void {
  window.clearTimeout(nextLook);
  const newest = ownPurchases('sent').at(-1);
  if (!newest) return;
  const age = Math.abs(Date.now() - (newest.sentAt ?? 0));
  nextLook = window.setTimeout(settleOrders, Math.min(Math.max(age, 2000), LONGEST));
}

function markPlaced(purchase: Purchase, created: CreatedOrder[]): true {
  // Meanwhile, `findOrders` may have found the order, or a newer request replaced this purchase.
  if (purchase.stage === 'sent') {
    note(purchase, { stage: 'placed', banhang_id: created[0]?.banhang_id });
    notifyCreatedOrders(created);
    void tellPlaced(purchase);
  }
  return true;
}
