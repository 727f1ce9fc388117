import { type OrderCounts, type OrderStage, type OrderTab, Stage } from '../../src/marketplace/orders/records';
import type { DoneService } from '../../src/worker/home/RepairworkerStoreManagerPersonPage';
import { shownTime } from '../clock';
import type { Market } from '../market';
import { done, type Fields, pageOf, refused } from '../protocol';
import { type Order, sinceOf } from '../tables/orders';
import { holderOf } from './people';

/** What shops and repair workers call the list for the orders of each stage, and what its counters are called. */
const lists: Record<OrderStage, { tabs: OrderTab[]; counters: string[] }> = {
  [Stage.waiting]: { tabs: ['waitConfirmOrder'], counters: ['numOrderWaitConfirm'] },
  [Stage.accepted]: {
    tabs: ['waitGetOrder', 'repairWorkerConfirm'],
    counters: ['numOrderWaitDelivery', 'numRepairWorkerConfirm'],
  },
  [Stage.underWay]: { tabs: ['deliveryingOrder'], counters: ['numOrderDelivery'] },
  [Stage.done]: { tabs: ['shippedOrder'], counters: ['numOrder'] },
  [Stage.refunded]: { tabs: ['refundOrder'], counters: ['numOrderRefund'] },
  [Stage.cancelled]: { tabs: ['cancelOrder'], counters: ['numOrderCancel'] },
};
const stages = Object.values(Stage);

/** Whether someone does repairs, alone or for a company, and doesn't only give them out. */
const isPerson = ({ providers, staff }: Market, id: string | undefined): boolean =>
  staff.some((one) => !one.gone && String(one.id) === id) ||
  providers.some((one) => String(one.id) === id && !one.is_product && one.role === 1);

/** The orders of a shop, of a repair company, or those that a worker does. Newest first; undefined for nobody known. */
export function ordersOf(market: Market, id: string | undefined): Order[] | undefined {
  const person = isPerson(market, id);
  if (!person && !market.providers.some((one) => String(one.id) === id)) return undefined;
  return market.orders.filter((order) => String(person ? order.assigned : order.provider) === id).reverse();
}

/** Whether an order was cancelled: then it may also have been paid back. */
export const isCancelled = ({ stage, ended }: Order): boolean =>
  stage === Stage.cancelled || (stage === Stage.refunded && Boolean(ended));

/** What someone has repaired so far, and how often; most often first. */
export function servicesDone(market: Market, id: string | undefined): DoneService[] {
  const times = new Map<string, number>();
  for (const { stage, lines } of ordersOf(market, id) ?? []) {
    for (const { name = '' } of stage === Stage.done ? lines : []) times.set(name, (times.get(name) ?? 0) + 1);
  }
  return [...times]
    .map(([name, total]) => ({ name, total: String(total) }))
    .sort((one, other) => Number(other.total) - Number(one.total));
}

/** Which orders a list shows. Those who do the repairs have none for what was paid back. */
const listedAt = (market: Market, id: string | undefined, stage: OrderStage) =>
  stage === Stage.cancelled && isPerson(market, id) ? isCancelled : (order: Order) => order.stage === stage;

/**
 * How many orders each list has. What was cancelled or paid back is told until the provider has looked at it; an employee
 * is the one who cancelled it, and isn't told.
 */
export const countsOf = (market: Market, id: string | undefined): OrderCounts =>
  Object.fromEntries(
    stages.flatMap((stage) => {
      const all = (ordersOf(market, id) ?? []).filter(listedAt(market, id, stage));
      return lists[stage].counters.flatMap((counter) =>
        stage < Stage.refunded
          ? [[counter, all.length]]
          : [
              [counter, all.filter((order) => !order.seen.provider && String(holderOf(market, order)) === id).length],
              [`${counter}All`, all.length],
            ],
      );
    }),
  );

/** One list, whole or in pages, with the counts of all. */
export function listed<Row>(market: Market, provider: string | undefined, fields: Fields, row: (order: Order) => Row) {
  const orders = ordersOf(market, provider);
  const stage = stages.find((stage) => lists[stage].tabs.some((tab) => tab === fields.nametab));
  if (!orders || stage === undefined) return refused();
  const rows = orders
    .filter(listedAt(market, provider, stage))
    .sort((one, other) => sinceOf(other).localeCompare(sinceOf(one)));
  return done(pageOf(rows, fields).map(row), countsOf(market, provider));
}

/** An order of this provider; undefined for anyone else's. */
export const ownOrder = (market: Market, provider: string | undefined, id: string | undefined): Order | undefined =>
  ordersOf(market, provider)?.find((order) => String(order.id) === id);

/** Who ended an order, why and when. What was paid back was asked for by its buyer. */
export function endingOf(order: Order) {
  const { by, reason } = order.ended ?? { by: 'buyer', reason: 'Yêu cầu trả hàng / hoàn tiền' };
  return {
    byBuyer: by === 'buyer',
    lydohuy: reason,
    thoigianhuy: shownTime(sinceOf(order)),
    tongtienbaogia: String(order.total),
  };
}

export const paymentNames = ['', 'Napas', 'Momo', 'VnPay'];
