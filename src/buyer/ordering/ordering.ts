import { logFailure } from '~/core/backend/http';
import { Refused } from '~/core/backend/reply';
import { tryAgain } from '~/core/backend/tryAgain';
import { isShown } from '~/core/screen/frame';
import { link, open, replace } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { choose } from '~/core/screen/useDialogs';
import { type CreatedOrder, notifyCreatedOrders } from '~/marketplace/orders/created';
import { showOrderPlaced } from './OrderPlacedAlert';
import { findOrders, forgetOrder, keepOrder, overlap, type SentOrder, sentOrders } from './sentOrders';
import { forgetPayment } from './unusedPayments';

// An order under way belongs to the app, not to the screen that it was made on: it costs money, so it is made once, and
// its buyer hears how it ended, wherever he or she is by then.

export const ORDER_FAILED = 'Đặt hàng thất bại. Vui lòng kiểm tra đường truyền internet!';

/** As `ItemKind`. A rescue has screens of its own. */
const RESCUE = 2;

export type OrderResult = 'placed' | 'refused' | 'failed';

const underWay = new Map<string[], Promise<OrderResult>>();
/** The lines that have become orders since the app was started. */
const ordered: string[] = [];

/** Two orders of the same lines are one: the second to come hears how the first one ends. */
async function follow(lines: string[], work: () => Promise<OrderResult>): Promise<OrderResult> {
  const before = [...underWay].find(([taken]) => overlap(taken, lines));
  if (before) return before[1];
  const result = work();
  underWay.set(lines, result);
  try {
    return await result;
  } finally {
    underWay.delete(lines);
  }
}

/** For what costs money: it is told on whichever screen the buyer has gone to. */
export const tellBuyer = (message: string): void =>
  void choose({ header: 'Thông Báo', message, buttons: [{ text: 'Đóng', value: true }] });

/**
 * Sends an order. Without an answer, the buyer's orders tell whether it was made; as long as they can't be read, it is
 * kept on the device, and `isOrdered` looks again.
 */
export const sendOrder = (order: SentOrder, create: () => Promise<CreatedOrder[]>): Promise<OrderResult> =>
  follow(order.lines, async () => {
    keepOrder(order);
    try {
      return placed(order, await create());
    } catch (error) {
      if ((await settle(order).catch(() => 'failed')) === 'placed') return 'placed';
      const refusal = error instanceof Refused && error.status === 2 && error.message;
      if (refusal) forgetOrder(order);
      tellBuyer(refusal || ORDER_FAILED);
      return refusal ? 'refused' : 'failed';
    }
  });

/** Finds out what became of an order that nobody has answered; fails when that can't be told yet. */
async function settle(order: SentOrder): Promise<OrderResult> {
  // Where an answer got lost, the next one may too.
  const made = await tryAgain(() => findOrders(order), [1000, 3000]);
  if (made) return placed(order, made);
  forgetOrder(order);
  return 'failed';
}

/** Whether the lines were ordered before, once that order's end is known. */
export const isOrdered = async (lines: string[]): Promise<boolean> => overlap(ordered, lines) || wasMade(lines);

/** Whether an order of the lines was made that nobody has answered. Its buyer hears of it. */
export async function wasMade(lines: string[]): Promise<boolean> {
  const earlier = sentOrders().find((order) => overlap(order.lines, lines));
  return earlier !== undefined && (await follow(earlier.lines, () => settle(earlier))) === 'placed';
}

/** The same for all that the buyer has ordered: the app may have been closed, or offline, when the answers came. */
export async function settleOrders(): Promise<void> {
  const buyer = signedInId('buyer');
  for (const { nguoilienhe, lines } of sentOrders()) {
    if (nguoilienhe === buyer) await isOrdered(lines).catch((error) => logFailure('Order still not known', error));
  }
}

function placed(order: SentOrder, created: CreatedOrder[]): OrderResult {
  forgetOrder(order);
  ordered.push(...order.lines);
  if (order.transaction_ref) forgetPayment(order.transaction_ref);
  notifyCreatedOrders(created);
  void tellPlaced(order, created);
  return 'placed';
}

async function tellPlaced({ orders: [ordered] }: SentOrder, [created]: CreatedOrder[]): Promise<void> {
  const next = await showOrderPlaced();
  if (!next) return;
  if (next === 'orders' && ordered?.kind === RESCUE) {
    const form = link('servicedetailhelp', { id: ordered.goods[0] });
    return open(link('/servicedetailhelpsteptwo', { banhang_id: created?.banhang_id }), { linknavigate: form });
  }
  const go = ['/checkout1', '/servicedetailhelp'].some(isShown) ? replace : open;
  go(next === 'orders' ? '/tab41' : '/vehicleservicefreeshopping');
}
