import { logFailure } from '~/core/backend/http';
import { equals, type Id, messageOf, Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { open } from '~/core/screen/navigation';
import { announce, type Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import { NETWORK_SHORT } from '~/core/texts';
import type { OrderLine, OrderTab } from '~/marketplace/orders/records';
import { addToCart } from '../addToCart';
import { loadCart } from '../cart/api';
import { type BuyerOrderSummary, markOrderViewed, requestRefund } from './api';
import type { OrderActions } from './OrderActionsRow';
import { rateOrder } from './RatingSheet';
import { close, receive } from './receipts';

/** The lines of orders that are in the cart again, by order and by place: a second try adds only what is missing. */
export type Reordered = Map<Id, Map<number, Id>>;

interface Options {
  buyer: string | null;
  tab: OrderTab;
  /** Brings the delivered orders anew. */
  reload: () => Promise<BuyerOrderSummary[] | undefined>;
  reordered: Reordered;
  /** Asks again how much is in the cart. */
  countCart: () => Promise<void>;
  work: Work;
  dialogs: Dialogs;
}

interface Change {
  name: string;
  make: () => Promise<void>;
  /** Whether the order shows that it was made. */
  isMade: (now: BuyerOrderSummary) => boolean;
  after?: () => Promise<void>;
  /** What the buyer reads when it wasn't. */
  why: (error: unknown) => string;
}

/** What a buyer does with the orders in the lists. Each change ends with the list as the backend then has it. */
export function orderActions({ buyer, tab, reload, reordered, countCart, work, dialogs }: Options): OrderActions {
  const change = (order: BuyerOrderSummary, { name, make, isMade, after, why }: Change) =>
    work.run(async (isHere) => {
      const made = async () => {
        const now = (await reload())?.find(({ idbh }) => equals(idbh, order.idbh));
        if (!now) throw new Error('Nobody knows what has become of the order');
        return isMade(now) && undefined;
      };
      try {
        await sure<void>(make, made, `${name} ${order.idbh}`);
        await after?.();
        await reload();
      } catch (error) {
        // Refused, since another phone of the buyer's was quicker: then it is as was wanted.
        if (error instanceof Refused && (await made().catch(() => false)) !== false) return;
        // Also to whoever has left: their money, or their order, isn't where they believe it.
        announce(why(error), isHere() ? 'Thông Báo' : `Đơn hàng #${order.ten}`);
      }
    });

  return {
    seen: ({ id }) => void markOrderViewed(id).catch((error) => logFailure('Order not marked as seen', error)),

    async rate({ idbh, is_product }) {
      await rateOrder({ banhang_id: idbh, is_product }, work);
      await reload();
    },

    confirmReceipt: (order) =>
      void change(order, {
        name: 'receive',
        make: () => receive(order),
        isMade: ({ danhan }) => equals(danhan, 1),
        // The order is received, whatever becomes of its closing date.
        after: () => close(order).catch((error) => logFailure('Closing date of an order not stored yet', error)),
        why: () => NETWORK_SHORT,
      }),

    requestRefund: (order) =>
      void change(order, {
        name: 'refund',
        make: () => requestRefund(order, buyer),
        isMade: ({ yeucau_trahang }) => equals(yeucau_trahang, 1),
        why: (error) => messageOf(error, NETWORK_SHORT),
      }),

    reorder: (order) =>
      void work.run(async (isHere) => {
        const { idbh, is_product, service: lines = [] } = order;
        if (!lines.length) return;
        const added = reordered.get(idbh) ?? new Map<number, Id>();
        reordered.set(idbh, added);
        const before = await loadCart(buyer).catch(() => undefined);
        const problems: string[] = [];
        for (const [place, line] of lines.entries()) {
          if (added.has(place)) continue;
          await addToCart(additionOf(line, is_product, buyer), before)
            .then((id) => added.set(place, id))
            .catch((error) => {
              logFailure('Line of an order not added', error);
              const reason = messageOf(error, '');
              if (reason) problems.push(`${line.title ?? line.name}: ${reason}`);
            });
        }
        if (added.size < lines.length) {
          void countCart();
          const failed = 'Đặt lại thất bại';
          return void (problems.length
            ? dialogs.message([failed, ...problems].join('\n'), 'Thông Báo')
            : dialogs.toast(failed));
        }
        reordered.delete(idbh);
        const CartChecked = lines.map((_, place) => added.get(place));
        if (isHere()) void open('/cart1', { linknavigate: 'tab41', tab, CartChecked });
      }),
  };
}

const additionOf = (line: OrderLine, is_product: Id, buyer: string | null) => ({
  service_id: line.id,
  nguoilienhe: buyer ?? '',
  CapacityId: line.service_capacitor_id ?? 0,
  servicesOtherId: line.services_other_id ?? 0,
  is_product,
  nhacungcap_id: (equals(is_product, 1) ? line.nhacungcap_id : line.thosuachua_id) ?? 0,
  soluong: Number(line.soluong) > 0 ? line.soluong : 1,
});
