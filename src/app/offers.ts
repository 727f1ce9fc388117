import { get, requestUrl } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { accepted, answered, equals, Refused, succeeded } from '~/core/backend/reply';
import { tryAgain } from '~/core/backend/tryAgain';
import { within } from '~/core/backend/within';
import { link, reloadAt } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { announce, choose } from '~/core/screen/useDialogs';
import { loadTaken } from '~/shipper/taken';

/** An order that a courier may take. */
export interface Offer {
  id: string;
  address: string;
  note: string;
  confirmed: boolean;
}

const FAILED = 'Xác nhận thất bại. Vui lòng kiểm tra đường truyền internet';

/** Undefined for an order that the backend doesn't tell of: it isn't to be had any more. */
export async function loadOffer(banhang_id: string): Promise<Offer | undefined> {
  type Order = { diachi?: string; is_dichvu?: number | string };
  const reply = answered(await get<Order[]>({ func: 'ginfoOrderbyId', banhang_id }));
  const order = succeeded(reply) ? reply.data?.[0] : undefined;
  if (!order) return undefined;
  return {
    id: banhang_id,
    address: order.diachi ?? '',
    note: equals(order.is_dichvu, 1) ? 'kèm dịch vụ' : '',
    confirmed: false,
  };
}

/** Lets the backend offer the order to somebody else. */
export const passOn = ({ id }: Pick<Offer, 'id'>) =>
  requestUrl('push-order-to-shipper-other.php', 'post', { banhang_id: id }).catch((error) =>
    logFailure('Offer not passed on', error),
  );

/** The ids of the orders that are offered here and that nobody has decided about yet. */
export const undecided = new Set<string>();

/** Passes on what nobody has decided about, and what is offered meanwhile. */
async function passOnOthers(): Promise<void> {
  while (undecided.size) {
    const others = [...undecided];
    undecided.clear();
    await Promise.all(others.map((id) => passOn({ id })));
  }
}

/** The app starts anew at the order. What is offered behind it would be lost with that, so it is passed on first. */
async function openOrder({ id }: Offer): Promise<void> {
  // The push service may have brought the offer of this order twice.
  undecided.delete(id);
  await within(3000, passOnOthers()).catch(() => undefined);
  reloadAt(link('/shipperorderdetail', { banhang_id: id }));
}

/** Looks until the courier has the order, at first and after each pause; whether that has come true. */
const hasGot = ({ id }: Offer, pauses: number[]): Promise<boolean> =>
  tryAgain(async () => {
    if ((await loadTaken(id))?.by !== 'me') throw new Error('Not taken');
    return true;
  }, pauses).catch(() => false);

/** Takes the order, and opens it. Says so when that failed, and sees to it that somebody gets the order. */
export async function take(offer: Offer): Promise<void> {
  const shipperID = signedInId('shipper');
  undecided.delete(offer.id);
  try {
    accepted(await within(30_000, requestUrl('Submit-Order-shipper.php', 'post', { shipperID, banhang_id: offer.id })));
    await openOrder(offer);
  } catch (error) {
    logFailure('Offer not confirmed', error);
    const refused = error instanceof Refused;
    // The answer may be lost, and the backend at work on what nobody waits for any more.
    const found = within(15_000, hasGot(offer, refused ? [] : [1000, 3000])).catch(() => false);
    if (await found) return openOrder(offer);
    announce((refused && error.status === 2 && error.message) || FAILED);
    void lookLater(offer, refused ? [] : [10_000, 30_000]);
  }
}

async function lookLater(offer: Offer, pauses: number[]): Promise<void> {
  if (await hasGot(offer, pauses)) {
    const message = 'Đơn hàng vừa xác nhận đã được giao cho bạn.';
    const buttons = [
      { text: 'Đóng', value: false },
      { text: 'Xem đơn hàng', value: true },
    ];
    if (await choose({ header: 'Thông báo', message, buttons })) await openOrder(offer);
  } else if ((await loadTaken(offer.id).catch(() => undefined))?.by === 'nobody') await passOn(offer);
}
