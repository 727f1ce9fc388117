import { logFailure, RequestFailed } from '~/core/backend/http';
import { Refused } from '~/core/backend/reply';
import { tryAgain } from '~/core/backend/tryAgain';
import { within } from '~/core/backend/within';
import { formatDate, marketTime } from '~/core/format/dates';
import { choose } from '~/core/screen/useDialogs';
import { type CreatedOrder, notifyCreatedOrders } from '~/marketplace/orders/created';
import { findOrders, newestOrder } from './findOrders';
import { begin, drop, isPlaced, note, ownPurchases, type Purchase, purchaseOf } from './purchases';
import { adviseOnUnused, describeUnused, describeUsed, tellBuyer, tellPlaced } from './telling';

// An order under way belongs to the app, not to the screen that it was made on: it costs money, so it is made once, and
// its buyer hears how it ended, wherever he or she is by then. The stages of its purchase, and what leads on:
//
//   paid ──sendOrder──► sent ──an answer, or found among the buyer's orders──► placed ──its buyer has seen that──► told
//                        │
//                        └──refused, or not found for LONGEST──► failed, while a payment is left; otherwise it is dropped
//
// Nobody may know for a while what came of a `sent` one. `settle` looks, `lookLater` goes on looking, also after a restart.

export const ORDER_FAILED = 'Đặt hàng thất bại. Vui lòng kiểm tra đường truyền internet!';

/** What is being done about a purchase: whether it was placed. Whoever asks meanwhile hears the same end. */
const underWay = new Map<Purchase, Promise<boolean>>();

function once(purchase: Purchase, task: () => Promise<boolean>): Promise<boolean> {
  const end = underWay.get(purchase) ?? task().finally(() => underWay.delete(purchase));
  underWay.set(purchase, end);
  return end;
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** How long the backend may still be at work on an order though nobody hears of it any more. */
const LONGEST = 60_000; // ms

/** Whether it has stopped: no answer doesn't tell, nor does a gateway's. */
const hasEnded = (error: unknown): boolean =>
  error instanceof Refused || (error instanceof RequestFailed && Number(error.status) <= 500);

/**
 * Sends an order. Without an answer, the buyer's orders tell whether it was made; as long as they don't, it is kept on
 * the device and looked for again. Resolves with a refusal, once its buyer has read it.
 */
export async function sendOrder(
  order: Pick<Purchase, 'nguoilienhe' | 'lines' | 'names' | 'place' | 'orders' | 'payment'>,
  create: () => Promise<CreatedOrder[]>,
): Promise<Refused | undefined> {
  const { nguoilienhe, lines, payment } = order;
  // What an earlier try makes unheard is this one's, too.
  const earlier = purchaseOf(lines);
  const purchase: Purchase = { ...order, stage: 'sent', sentAt: Date.now(), day: formatDate(marketTime()) };
  begin(purchase);
  let problem: unknown;
  const isMade = await once(purchase, async () => {
    // It is good for telling a lost answer from a failure, no more: the order goes out without it, too.
    const newest = () =>
      within(
        3000,
        tryAgain(() => newestOrder(nguoilienhe), [500]),
      ).catch(() => undefined);
    // By now the newest may be what the earlier try has become.
    const after = earlier ? earlier.after : await newest();
    note(purchase, { after, sentAt: Date.now() });
    try {
      const created = await within(30_000, create());
      // Whoever hears it at once knows where it goes.
      note(purchase, { place: undefined });
      return place(purchase, created);
    } catch (error) {
      problem = error;
      if (!earlier && hasEnded(error)) note(purchase, { sentAt: 0 });
      const look = (purchase: Purchase) => within(10_000, settle(purchase)).catch(() => false);
      if (!payment || !(error instanceof Refused)) return look(purchase);
      // Whoever has ordered the same by now, it wasn't with this payment.
      note(purchase, { stage: 'failed' });
      return look({ ...purchase, stage: 'sent', payment: undefined });
    }
  });
  lookLater();
  const refusal = problem instanceof Refused ? problem : undefined;
  const unused = refusal || !isMade ? payment : undefined;
  const failure = isMade ? undefined : (refusal?.status === 2 && refusal.message) || ORDER_FAILED;
  const news = [failure, unused && (failure ? describeUnused : adviseOnUnused)(unused)].filter(Boolean).join('\n');
  if (unused) note(purchase, { isToldUnused: true });
  if (news) await tellBuyer(news);
  return isMade ? undefined : refusal;
}

/** Finds out whether an order was made that nobody has answered; fails when that can't be told yet. */
async function settle(purchase: Purchase): Promise<boolean> {
  const newest = purchase.after ?? (await newestOrder(purchase.nguoilienhe).catch(() => undefined));
  // Where an answer got lost, the next one may too.
  const found = await tryAgain(() => findOrders(purchase), [1000, 3000]);
  if (purchase.stage !== 'sent') return isPlaced(purchase.lines);
  if (found?.length) return place(purchase, found);
  // What there was while it still lay in the cart isn't its own.
  if (!found) note(purchase, { after: newest });
  // The clock may have been set back since.
  const isOver = Math.abs(Date.now() - (purchase.sentAt ?? 0)) > LONGEST;
  if (isOver && purchase.payment) note(purchase, { stage: 'failed' });
  else if (isOver) drop(purchase);
  return false;
}

/** Whether the lines were ordered before, as far as anybody can tell. Its buyer hears of it. */
export async function isOrdered(lines: string[]): Promise<boolean> {
  const purchase = purchaseOf(lines);
  if (purchase?.stage !== 'sent') return purchase !== undefined;
  return once(purchase, async () => {
    const isMade = await settle(purchase).catch((error) => {
      logFailure('Order still not known', error);
      return false;
    });
    const { payment, isToldUnused } = purchase;
    if (payment && isToldUnused && isMade) void tellBuyer(describeUsed(payment));
    return isMade;
  });
}

/**
 * Whether nothing stands in the way of what can't be taken back, like a charge or a worker on the way. A try that nobody
 * has answered may still be at the backend: its buyer is told so, and waits for its end, or goes on `anyway`.
 */
export async function isFree(lines: string[], message: string, anyway?: string): Promise<boolean> {
  const isOpen = () => purchaseOf(lines)?.stage === 'sent';
  if (!isOpen()) return !purchaseOf(lines);
  let isAsked = true;
  const untilKnown = async () => {
    while (isAsked && isOpen()) {
      await isOrdered(lines);
      if (isOpen()) await pause(3000);
    }
  };
  const buttons = [{ text: 'Đóng', value: false }, ...(anyway ? [{ text: anyway, value: true }] : [])];
  const question = { header: 'Thông Báo', message, buttons, backdrop: false, until: untilKnown() };
  const goesOn = await choose(question, true);
  isAsked = false;
  return goesOn ?? !purchaseOf(lines);
}

/** Finds out about all that the buyer has ordered: the app may have been closed, or offline, when the answers came. */
export async function settleOrders(): Promise<void> {
  for (const purchase of ownPurchases('placed')) void tellPlaced(purchase);
  for (const { lines } of ownPurchases('sent')) await isOrdered(lines);
  for (const purchase of ownPurchases('failed')) {
    if (!purchase.payment || purchase.isToldUnused || underWay.has(purchase)) continue;
    note(purchase, { isToldUnused: true });
    void tellBuyer(adviseOnUnused(purchase.payment));
  }
  lookLater();
}

let nextLook = 0;

/** Goes on looking, less and less often, for as long as there is something to find out. */
function lookLater(): void {
  window.clearTimeout(nextLook);
  const newest = ownPurchases('sent').at(-1);
  if (!newest) return;
  const age = Math.abs(Date.now() - (newest.sentAt ?? 0));
  nextLook = window.setTimeout(settleOrders, Math.min(Math.max(age, 2000), LONGEST));
}

function place(purchase: Purchase, created: CreatedOrder[]): true {
  // Another try may have taken its place.
  if (purchase.stage === 'sent') {
    note(purchase, { stage: 'placed', banhang_id: created[0]?.banhang_id });
    notifyCreatedOrders(created);
    void tellPlaced(purchase);
  }
  return true;
}
