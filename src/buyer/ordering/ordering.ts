import { logFailure, RequestFailed } from '~/core/backend/http';
import { Refused } from '~/core/backend/reply';
import { tryAgain } from '~/core/backend/tryAgain';
import { isShown } from '~/core/screen/frame';
import { link, open, replace } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { choose } from '~/core/screen/useDialogs';
import { type CreatedOrder, notifyCreatedOrders } from '~/marketplace/orders/created';
import { showOrderPlaced } from './OrderPlacedAlert';
import {
  findOrders,
  forgetOrder,
  type KeptOrder,
  keepOrder,
  keptOrder,
  overlap,
  type SentOrder,
  sentOrders,
} from './sentOrders';
import { forgetPayment } from './unusedPayments';

// An order under way belongs to the app, not to the screen that it was made on: it costs money, so it is made once, and
// its buyer hears how it ended, wherever he or she is by then.

export const ORDER_FAILED = 'Đặt hàng thất bại. Vui lòng kiểm tra đường truyền internet!';

/** As `ItemKind`. A rescue has screens of its own. */
const RESCUE = 2;

export type OrderResult = 'placed' | 'refused' | 'failed';

type Tasks = Map<string[], Promise<OrderResult>>;
const sending: Tasks = new Map();
const looking: Tasks = new Map();
/** The lines that have become orders since the app was started; a rescue's, until its buyer has heard of it. */
const ordered = new Set<string>();

const taskFor = (tasks: Tasks, lines: string[]): Promise<OrderResult> | undefined =>
  [...tasks].find(([taken]) => overlap(taken, lines))?.[1];

/** Two tasks about the same lines are one: the second to come hears how the first one ends. */
async function once(tasks: Tasks, lines: string[], task: () => Promise<OrderResult>): Promise<OrderResult> {
  const before = taskFor(tasks, lines);
  if (before) return before;
  const result = task();
  tasks.set(lines, result);
  try {
    return await result;
  } finally {
    tasks.delete(lines);
  }
}

/** For what costs money: it is told on whichever screen the buyer has gone to. */
export const tellBuyer = (message: string): void =>
  void choose({ header: 'Thông Báo', message, buttons: [{ text: 'Đóng', value: true }] });

/**
 * Sends an order. Without an answer, the buyer's orders tell whether it was made; as long as they don't, it is kept on
 * the device and looked for again.
 */
export const sendOrder = (order: SentOrder, create: () => Promise<CreatedOrder[]>): Promise<OrderResult> =>
  once(sending, order.lines, async () => {
    if ((await taskFor(looking, order.lines)?.catch(() => 'failed')) === 'placed') return 'placed';
    const earlier = keptOrder(order.lines);
    // Where an earlier try without this payment may be the one that is found, the buyer keeps the payment.
    const isSure = !earlier || earlier.transaction_ref === order.transaction_ref;
    const sent = { ...order, transaction_ref: isSure ? order.transaction_ref : undefined, sentAt: Date.now() };
    keepOrder(sent);
    try {
      return placed(order, await create());
    } catch (error) {
      const isOver = !earlier && hasEnded(error);
      if ((await settle({ ...sent, sentAt: isOver ? 0 : sent.sentAt }).catch(() => 'failed')) === 'placed')
        return 'placed';
      const refusal = error instanceof Refused && error.status === 2 && error.message;
      if (refusal && isOver) forgetOrder(sent);
      lookLater();
      tellBuyer(refusal || ORDER_FAILED);
      return refusal ? 'refused' : 'failed';
    }
  });

/** How long the backend may still be at work on an order though nobody hears of it any more. */
const LONGEST = 60_000; // ms

/** Whether it has stopped: no answer doesn't tell, nor does a gateway's. */
const hasEnded = (error: unknown): boolean =>
  error instanceof Refused || (error instanceof RequestFailed && Number(error.status) <= 500);

/** Finds out what became of an order that nobody has answered; fails when that can't be told yet. */
async function settle(order: KeptOrder): Promise<OrderResult> {
  // Where an answer got lost, the next one may too.
  const found = await tryAgain(() => findOrders(order), [1000, 3000]);
  if (typeof found !== 'number') return placed(order, found);
  if (Date.now() - order.sentAt > LONGEST) forgetOrder(order);
  else keepOrder({ ...order, orders: order.orders.map((expected) => ({ after: found, ...expected })) });
  return 'failed';
}

/** Whether the lines were ordered before, once that order's end is known. Its buyer hears of it. */
export async function isOrdered(lines: string[]): Promise<boolean> {
  if (lines.some((line) => ordered.has(line))) return true;
  const sent = taskFor(sending, lines);
  if (sent) return (await sent) === 'placed';
  const earlier = keptOrder(lines);
  return earlier !== undefined && (await once(looking, earlier.lines, () => settle(earlier))) === 'placed';
}

const PAUSE = 3000; // ms

/**
 * The same before something that can't be taken back, like a charge or a worker on the way: a try that nobody has
 * answered may still be at the backend, and this waits until it can't be any more.
 */
export async function wasOrdered(lines: string[]): Promise<boolean> {
  while (!(await isOrdered(lines))) {
    if (!keptOrder(lines)) return false;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  return true;
}

const ownOrders = () => sentOrders().filter(({ nguoilienhe }) => nguoilienhe === signedInId('buyer'));

/** The same for all that the buyer has ordered: the app may have been closed, or offline, when the answers came. */
export async function settleOrders(): Promise<void> {
  for (const { lines } of ownOrders()) {
    await isOrdered(lines).catch((error) => logFailure('Order still not known', error));
  }
  lookLater();
}

let nextLook = 0;

/** Goes on looking, less and less often, for as long as there is something to find out. */
function lookLater(): void {
  window.clearTimeout(nextLook);
  const newest = ownOrders().at(-1);
  if (!newest) return;
  const age = Date.now() - newest.sentAt;
  nextLook = window.setTimeout(settleOrders, Math.min(Math.max(age, 2000), LONGEST));
}

function placed(order: SentOrder, created: CreatedOrder[]): OrderResult {
  for (const line of order.lines) ordered.add(line);
  notifyCreatedOrders(created);
  void tellPlaced(order, created);
  return 'placed';
}

async function tellPlaced(order: SentOrder, [created]: CreatedOrder[]): Promise<void> {
  const { lines, transaction_ref, orders } = order;
  const [first] = orders;
  const rescue = first?.kind === RESCUE;
  // An app that is closed before finds the order again, and tells it then.
  const next = await showOrderPlaced(() => {
    forgetOrder(order);
    if (transaction_ref) forgetPayment(transaction_ref);
  });
  if (rescue && next === 'orders') {
    const form = link('servicedetailhelp', { id: first.goods[0] });
    await open(link('/servicedetailhelpsteptwo', { banhang_id: created?.banhang_id }), { linknavigate: form });
  } else if (next) {
    const go = ['/checkout1', '/servicedetailhelp'].some(isShown) ? replace : open;
    await go(next === 'orders' ? '/tab41' : '/vehicleservicefreeshopping');
  }
  // From now on, a call for the same help is another one.
  if (rescue) for (const line of lines) ordered.delete(line);
}
