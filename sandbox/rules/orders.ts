import { type OrderStage, Stage } from '../../src/marketplace/orders/records';
import { shownDate, written } from '../clock';
import type { Market } from '../market';
import { type Order, untouched } from '../tables/orders';
import { offerToCourier, tellOfOrder } from './notices';
import { holderOf, isForOne } from './people';
import { moveStock } from './stock';
import { moveCode } from './vouchers';

type Facts = 'kind' | 'buyer' | 'provider' | 'day' | 'time' | 'receiver' | 'vehicle' | 'lines' | 'total';
export type Ordered = Pick<Order, Facts> & Partial<Order>;

/** When an order is to come, as people read it. */
export const dueOf = ({ time, day }: Order): string => `${time}, ${shownDate(day)}`;

/** How far an order is, in words. */
export const stageName = ({ kind, stage }: Order): string =>
  ({
    [Stage.waiting]: 'Chờ xác nhận',
    [Stage.accepted]: kind === 1 ? 'Đã xác nhận, chờ lấy hàng' : 'Chờ thợ xác nhận',
    [Stage.underWay]: kind === 1 ? 'Đang giao' : 'Đang thực hiện',
    [Stage.done]: kind === 1 ? 'Giao thành công' : 'Đã hoàn thành',
    [Stage.refunded]: 'Đã hoàn tiền',
    [Stage.cancelled]: 'Đã hủy',
  })[stage];

/** An order waits for its provider. A worker who works alone has nobody to choose, and is assigned at once. */
function waiting({ providers }: Market, provider: number): Pick<Order, 'stage' | 'assigned'> {
  const alone = providers.some((one) => one.id === provider && !one.gone && !one.is_product && one.role === 1);
  return alone ? { stage: Stage.accepted, assigned: provider } : { stage: Stage.waiting, assigned: 0 };
}

/** An order as its buyer sees it: whoever works alone was assigned at once, and accepts a job by beginning it. */
export const forBuyer = (market: Market, order: Order): Order =>
  order.stage === Stage.accepted && isForOne(market, order) ? { ...order, stage: Stage.waiting } : order;

/** Takes the goods and the voucher's code that an order needs (-1), or gives them back (1). */
function moveSupplies(market: Market, order: Order, by: 1 | -1): void {
  moveStock(market, order.lines, by);
  moveCode(market, order, by);
}

export function addOrder(market: Market, ordered: Ordered): Order {
  const id = market.nextId();
  const order: Order = {
    ...untouched(),
    id,
    quote: market.nextId(),
    code: `DV${id}`,
    created: written(market.clock.now()),
    ...waiting(market, ordered.provider),
    ...ordered,
  };
  market.orders.push(order);
  moveSupplies(market, order, -1);
  tellOfOrder(market, order);
  return order;
}

export const orderById = ({ orders }: Market, id: string | undefined): Order | undefined =>
  orders.find((order) => String(order.id) === id);

/**
 * Brings an order to another stage, whatever the present one: everyone concerned hears of it. What was added to a job
 * that isn't done yet goes with it.
 */
export function setStage(market: Market, order: Order, stage: OrderStage, changes: Partial<Order> = {}): void {
  const before = order.stage;
  const isCancelled = stage === Stage.cancelled && before < Stage.refunded;
  if (isCancelled) moveSupplies(market, order, 1);
  // Whoever has paid by card gets the money back.
  const reached = isCancelled && order.transaction_ref ? 4 : stage;
  // What an employee cancels is news to the company.
  const byHolder = !order.assigned || order.assigned === holderOf(market, order);
  const seen = { buyer: false, provider: changes.ended?.by === 'provider' && byHolder };
  Object.assign(order, changes, { stage: reached, seen });
  order.since[reached] = written(market.clock.now());
  tellOfOrder(market, order);
  if (before >= Stage.done) return;
  const { assigned, ended } = order;
  for (const added of market.orders) {
    if (added.addedTo === order.id && added.stage === before) setStage(market, added, stage, { assigned, ended });
  }
}

/** Whoever is gone does no job any more: what is left to do waits for its provider again, a parcel for another courier. */
export function giveJobsBack(market: Market, person: number): void {
  for (const order of market.orders) {
    if ((order.stage !== Stage.accepted && order.stage !== Stage.underWay) || order.assigned !== person) continue;
    if (order.kind === 1) {
      setStage(market, order, Stage.accepted, { assigned: 0 });
      offerToCourier(market, order);
    } else {
      const { stage, assigned } = waiting(market, order.provider);
      setStage(market, order, stage, { assigned });
    }
  }
}

const refusals: Record<OrderStage, string> = {
  [Stage.waiting]: 'Đơn hàng đang chờ xác nhận',
  [Stage.accepted]: 'Đơn hàng đã được xác nhận',
  [Stage.underWay]: 'Đơn hàng đang được thực hiện',
  [Stage.done]: 'Đơn hàng đã hoàn tất',
  [Stage.refunded]: 'Đơn hàng đã hoàn tiền',
  [Stage.cancelled]: 'Đơn hàng đã bị hủy',
};

/** As `setStage`, for someone who may do so only at some stages; the text of the refusal otherwise. */
export function moveOrder(
  market: Market,
  order: Order | undefined,
  { from, to, ...changes }: { from: OrderStage[]; to: OrderStage } & Partial<Order>,
): string | undefined {
  if (!order) return 'Đơn hàng không tồn tại';
  if (!from.includes(order.stage)) return refusals[order.stage];
  setStage(market, order, to, changes);
  return undefined;
}
