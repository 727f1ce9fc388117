import type { Params } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { equals, messageOf, Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { within } from '~/core/backend/within';
import { useIsHere, type Visit } from '~/core/screen/frame';
import { keepSame } from '~/core/screen/keepSame';
import { link } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { announce, useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_SHORT } from '~/core/texts';
import { tellLateChange } from '~/marketplace/orders/lateChanges';
import { Stage } from '~/marketplace/orders/records';
import { type BuyerOrderDetail, cancelOrder, loadOrder } from './api';

/** Products are told by another script than repairs and rescues. */
export const scriptFor = (is_product: unknown): string =>
  equals(is_product, 1) ? 'Order-Detail.php' : 'Order-Dichvu-Detail.php';

/** Why there is nothing to show of an order: the backend has none for this buyer, or gave no answer. */
export type Missing = 'refused' | 'unheard' | undefined;

/** What a screen says in its own way: without an order to ask for, and when it couldn't be had. */
interface Words {
  header?: string;
  none?: string;
  failed?: string;
}

export interface Cancelled {
  /** The push token of the provider's device, empty where it isn't known. */
  device: string;
  /** The list in which the order is now: what was paid by card is paid back. */
  list: string;
}

/** The order that a visit names, asked for at each entry. Without an order or a buyer it only says that this failed. */
export function useBuyerOrder<
  Detail extends Pick<BuyerOrderDetail, 'id' | 'idbh' | 'ten' | 'status'> = BuyerOrderDetail,
>(
  { entry }: Visit,
  id: string | undefined,
  script: string,
  { header = 'Thông Báo', none = NETWORK_SHORT, failed: words }: Words = {},
) {
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const isHere = useIsHere();
  const tell = (error: unknown) => void dialogs.message(messageOf(error, NETWORK_SHORT), header);

  const load = async (): Promise<Detail> => {
    if (!buyer || !id) throw new Error('No order to ask for');
    return loadOrder<Detail>(script, buyer, id);
  };
  const record = useRecord<Detail>({
    key: entry ? `${script} ${buyer} ${id}` : null,
    revision: entry,
    load,
    failed(error) {
      if (!buyer || !id) void dialogs.message(none, header);
      else if (words) void dialogs.message(words, header);
      else tell(error);
    },
    covered: true,
  });
  const { data: order, update } = record;

  /** What has become of the order, unless another one is in view by now. */
  const show = (now: Detail): void =>
    // An order that hasn't changed isn't drawn again: its map would go back to where it began.
    update((shown) => (equals(shown.idbh, now.idbh) ? keepSame(shown, now) : shown));

  /** Asks again, after a change of which only the backend knows what it has come to. */
  const readAgain = async (): Promise<Detail> => {
    const now = await load();
    show(now);
    return now;
  };

  /** Changes the order; `made` tells by the order as it is now what the change would have answered, or false. */
  const change = async <T>(send: () => Promise<T>, made: (now: Detail) => T | false, name?: string): Promise<T> => {
    try {
      return await sure(send, async () => made(await readAgain()), name);
    } catch (error) {
      // Whoever was quicker has changed it, too.
      if (error instanceof Refused) readAgain().catch((error) => logFailure('Order not read again', error));
      throw error;
    } finally {
      if (!isHere()) tellLateChange();
    }
  };

  const missing: Missing = record.missing ? (record.error instanceof Refused ? 'refused' : 'unheard') : undefined;

  return {
    order,
    missing,
    show,
    readAgain,
    change,

    /** False when it isn't cancelled. */
    async cancel({ id, idbh, ten }: Detail, fields: Params = {}): Promise<Cancelled | false> {
      try {
        const device = await change<string>(
          async () => (await cancelOrder({ baogia_id: id, banhang_id: idbh, ...fields })) ?? '',
          ({ status }) => (equals(status, Stage.cancelled) || equals(status, Stage.refunded)) && '',
          `cancel ${idbh}`,
        );
        const isRefunded = await within(10_000, readAgain()).then(
          ({ status }) => equals(status, Stage.refunded),
          () => false,
        );
        return { device, list: link('/tab41', { tab: isRefunded ? 'refundOrder' : 'cancelOrder' }) };
      } catch (error) {
        // Also to whoever has left: the order comes, and is to be paid. Another one may be in view by then.
        announce(messageOf(error, NETWORK_SHORT), isHere() ? header : `Đơn hàng #${ten}`);
        return false;
      }
    },
  };
}
