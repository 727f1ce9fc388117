import { Refused } from '~/core/backend/reply';
import { loadBrowser } from '~/core/device/inAppBrowser';
import { hasRoom } from '~/core/device/storage';
import { inDong } from '~/core/format/numbers';
import { choose } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import { CartHandOff } from '../cart/records';
import { isFree, isOrdered, isPaidFor, sendOrder } from '../ordering/ordering';
import { paymentMethods } from '../ordering/paymentMethods';
import { isSentOtherwise, keptPayment, type Payment } from '../ordering/purchases';
import { describeUnused, tellBuyer } from '../ordering/telling';
import { createOrders } from './api';
import { PAYMENT_FAILED, payByCard } from './cardPayment';
import type { PreparedOrder } from './prepareOrder';

const WAITING = 'Đang chờ kết quả của lần đặt hàng trước. Đơn hàng này sẽ được đặt sau đó.';
const FULL = 'Bộ nhớ điện thoại đã đầy. Vui lòng giải phóng bộ nhớ hoặc chọn phương thức thanh toán khác.';

/** The checkout that an order is placed from. */
interface Checkout {
  /** Loads everything anew; a text tells what isn't as the buyer has seen it. */
  change: (isWanted: () => boolean) => Promise<string | undefined>;
  refused: () => Promise<void>;
}

/** Sends an order, after its card payment where there is one to make. */
export async function placeOrder(order: PreparedOrder, work: Work, checkout: Checkout): Promise<void> {
  const { total, byCard, fields, ...wanted } = order;
  const { info } = CartHandOff;

  await work.run(async (isHere) => {
    // Whoever comes back from the cart may have come with something else.
    const isWanted = () => isHere() && CartHandOff.info === info;
    // The payment of an earlier try may be used already.
    if (await isPaidFor(wanted.lines)) return;
    // The answer to an earlier try may have got lost.
    if (await isOrdered(wanted.lines, true)) return;
    const kept = keptPayment(wanted.lines, total);
    const answer = kept && (await askAbout(kept, total));
    if (kept && !answer) return;
    let payment = answer === 'use' ? kept : undefined;
    const isNew = !payment && (kept !== undefined || byCard);
    if (isNew || isSentOtherwise(wanted)) {
      if (!(await isFree(wanted.lines, WAITING)) || !isWanted()) return;
    }
    if (isNew && byCard) payment = await charge(order, isWanted, checkout);
    if (byCard && !payment) return;
    // Whatever has been paid is ordered, wherever the buyer is by now.
    const paid = payment && { paymentMethod: paymentMethods.find(({ isPaidAtOnce }) => isPaidAtOnce)?.code };
    const create = () => createOrders({ ...fields, ...paid }, payment?.transaction_ref);
    if (await sendOrder({ ...wanted, payment }, create)) await checkout.refused();
  });
}

/** Nothing is paid a second time unless the buyer knows of the first. */
function askAbout(kept: Payment, total: number): Promise<'use' | 'pay' | undefined> {
  const fits = kept.total === total;
  const question = fits
    ? 'Bạn có muốn dùng khoản này để thanh toán không?'
    : `Đơn hàng này cần thanh toán riêng ${inDong(total)}.`;
  return choose<'use' | 'pay' | undefined>(
    {
      header: 'Thông Báo',
      message: `${describeUnused(kept)}\n${question}`,
      buttons: [
        { text: 'Hủy', value: undefined },
        { text: 'Thanh toán khoản mới', value: 'pay' },
        ...(fits ? [{ text: 'Dùng khoản này', value: 'use' as const }] : []),
      ],
    },
    true,
  );
}

/** Charges the card for what the buyer has seen; tells why it didn't. */
async function charge(order: PreparedOrder, isWanted: () => boolean, checkout: Checkout): Promise<Payment | undefined> {
  try {
    // The backend looks at an order only when the card has been charged for it.
    const [problem] = await Promise.all([checkout.change(isWanted), loadBrowser()]);
    if (!isWanted()) return undefined;
    // Nor may a payment be forgotten when the app is closed.
    if (problem || !hasRoom()) return void tellBuyer(problem ?? FULL);
    const result = await payByCard(order);
    if (result && 'problem' in result) return void tellBuyer(result.problem);
    return result;
  } catch (error) {
    if (isWanted()) await (error instanceof Refused ? checkout.refused() : tellBuyer(PAYMENT_FAILED));
    return undefined;
  }
}
