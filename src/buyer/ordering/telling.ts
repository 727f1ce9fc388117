import { within } from '~/core/backend/within';
import { inDong } from '~/core/format/numbers';
import { beginAnew, isShown } from '~/core/screen/frame';
import { link, open, replace } from '~/core/screen/navigation';
import { choose } from '~/core/screen/useDialogs';
import { loadCart } from '../cart/api';
import { linesOf, nameOf } from '../cart/chosen';
import { CartHandOff } from '../cart/records';
import { showOrderPlaced } from './OrderPlacedAlert';
import { areSame, drop, dropLost, note, overlap, type Payment, type Purchase } from './purchases';

export const ORDER_FAILED = 'Đặt hàng thất bại. Vui lòng kiểm tra đường truyền internet!';

let last: Promise<unknown> = Promise.resolve();

/** Shows messages about orders and payments one after the other, on whichever screen the buyer is. */
function inTurn(tell: () => Promise<unknown>): Promise<void> {
  const told = last.then(tell).then(() => undefined);
  last = told.catch(() => undefined);
  return told;
}

const show = (message: string) => choose({ header: 'Thông Báo', message, buttons: [{ text: 'Đóng', value: true }] });

/** Shows a message; resolves when the buyer has closed it. */
export const tellBuyer = (message: string): Promise<void> => inTurn(() => show(message));

/** The amount, and the reference with which the buyer can ask the support about it. */
const describe = ({ total, transaction_ref }: Payment) => `${inDong(total)} (mã giao dịch ${transaction_ref})`;

export const describeUnused = (payment: Payment): string =>
  `Khoản đã thanh toán ${describe(payment)} chưa được dùng cho đơn hàng nào.`;
/** `describeUnused` with advice on what to do, for a message without another text. */
export const adviseOnUnused = (payment: Payment): string =>
  `${describeUnused(payment)} Hãy đặt hàng lại để dùng khoản này, hoặc vào Tài khoản > Hỗ trợ.`;

/** Tells why an order failed. Only then does it count as told: whoever closes the app before hears of it at the next start. */
export const tellFailed = (purchase: Purchase, news: string): Promise<void> =>
  inTurn(async () => {
    await show(news);
    note(purchase, { isToldUnused: true });
  });

/** Tells once that an order never got through, and what it was for: the buyer may have ordered something else since. */
export const tellLost = (purchase: Purchase): Promise<void> =>
  inTurn(async () => {
    const { stage, failure = ORDER_FAILED, names = [], isToldUnused } = purchase;
    if (stage !== 'sent') return;
    // Read already, if the message of `tellFailed` was open for long.
    if (!isToldUnused) await show([failure, ...names].join('\n'));
    dropLost(purchase);
  });

/** Tells once that a payment is left. If the app is closed before the buyer has read it, it is told again. */
export const tellUnused = (purchase: Purchase): Promise<void> =>
  inTurn(async () => {
    const { stage, failure, payment, isToldUnused } = purchase;
    if (stage !== 'failed' || !payment || isToldUnused) return;
    await show([failure, adviseOnUnused(payment)].filter(Boolean).join('\n'));
    note(purchase, { isToldUnused: true });
  });

export const describeOpen = (payment: Payment): string =>
  `Đã thanh toán ${describe(payment)}, nhưng chưa rõ đơn hàng đã được đặt hay chưa. Ứng dụng sẽ báo cho bạn khi có kết quả, thường là sau khoảng một phút.`;

/**
 * What to add to the message that an order was placed, if that is found out late: the address and, for a buyer who has gone
 * on to another order, the goods, and which lines are still in the cart and not ordered.
 */
async function detailsOf({ nguoilienhe, lines, names = [], address }: Purchase): Promise<string[]> {
  const wanted = CartHandOff.info.map(String);
  const isOther = !areSame(wanted, lines) && (overlap(wanted, lines) || isShown('/checkout1'));
  const cart = isOther ? linesOf(await within(5000, loadCart(nguoilienhe)).catch(() => [])) : [];
  const left = cart.filter(({ id }) => wanted.includes(String(id))).map(nameOf);
  const told = [
    ['Đã đặt', isOther ? names : []],
    ['Địa chỉ', address ? [address] : []],
    ['Chưa đặt, còn trong giỏ hàng', left],
  ] as const;
  return told.flatMap(([label, facts]) => (facts.length ? [`${label}: ${facts.join(', ')}`] : []));
}

/** The `ItemKind` of a rescue, which has screens of its own. */
export const RESCUE = 2;

export const tellPlaced = (purchase: Purchase): Promise<void> =>
  inTurn(async () => {
    if (purchase.stage !== 'placed') return;
    const rescue = purchase.orders.find(({ kind }) => kind === RESCUE);
    // If the app is closed before the buyer has seen it, it is shown again at the next start.
    const next = await showOrderPlaced(await detailsOf(purchase), () => note(purchase, { stage: 'told' }));
    if (rescue && next === 'orders') {
      const { banhang_id } = purchase;
      const form = link('servicedetailhelp', { id: rescue.goods[0] });
      await open(link('/servicedetailhelpsteptwo', { banhang_id }), { linknavigate: form });
    } else if (next) {
      const go = ['/checkout1', '/servicedetailhelp'].some(isShown) ? replace : open;
      const isThere = isShown('/tab41');
      await go(next === 'orders' ? '/tab41' : '/vehicleservicefreeshopping');
      // The list that was loaded before lacks the order.
      if (isThere) beginAnew('/tab41');
    }
    // Dropped, so that the buyer can call for the same help again.
    if (rescue) drop(purchase);
  });
