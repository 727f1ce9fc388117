import type { OrderStage } from '../../src/marketplace/orders/records';
import { shownDate, written } from '../clock';
import type { Market } from '../market';
import { type Order, untouched } from '../tables/orders';
import { tellOfOrder } from './notices';
import { moveStock } from './stock';

type Facts = 'kind' | 'buyer' | 'provider' | 'day' | 'time' | 'receiver' | 'vehicle' | 'lines' | 'total';
export type Ordered = Pick<Order, Facts> & Partial<Order>;

/** When an order is to come, as people read it. */
export const dueOf = ({ time, day }: Order): string => `${time}, ${shownDate(day)}`;

/** How far an order is, in words. */
export const stageName = ({ kind, stage }: Order): string =>
  ({
    0: 'Chờ xác nhận',
    1: kind === 1 ? 'Đã xác nhận, chờ lấy hàng' : 'Chờ thợ xác nhận',
    2: kind === 1 ? 'Đang giao' : 'Đang thực hiện',
    3: kind === 1 ? 'Giao thành công' : 'Đã hoàn thành',
    4: 'Đã hoàn tiền',
    5: 'Đã hủy',
  })[stage];

/** A new order waits for its provider. A worker who works alone has nobody to choose, and is assigned at once. */
export function addOrder(market: Market, ordered: Ordered): Order {
  const provider = market.providers.find(({ id }) => id === ordered.provider);
  const alone = provider?.is_product === 0 && provider.role === 1;
  const id = market.nextId();
  const order: Order = {
    ...untouched(),
    ...{ id, quote: market.nextId(), code: `DV${id}`, created: written(market.clock.now()) },
    ...(alone && { stage: 1 as const, assigned: ordered.provider }),
    ...ordered,
  };
  market.orders.push(order);
  if (order.kind === 1) moveStock(market, order.lines, -1);
  tellOfOrder(market, order);
  return order;
}

export const orderById = ({ orders }: Market, id: string | undefined): Order | undefined =>
  orders.find((order) => String(order.id) === id);

/** Brings an order to another stage, whatever the present one: everyone concerned hears of it. */
export function setStage(market: Market, order: Order, stage: OrderStage, changes: Partial<Order> = {}): void {
  if (order.kind === 1 && stage === 5 && order.stage !== 5) moveStock(market, order.lines, 1);
  const seen = { buyer: false, provider: changes.ended?.by === 'provider' };
  Object.assign(order, changes, { stage, seen });
  order.since[stage] = written(market.clock.now());
  tellOfOrder(market, order);
}

const refusals: Record<OrderStage, string> = {
  0: 'Đơn hàng đang chờ xác nhận',
  1: 'Đơn hàng đã được xác nhận',
  2: 'Đơn hàng đang được thực hiện',
  3: 'Đơn hàng đã hoàn tất',
  4: 'Đơn hàng đã hoàn tiền',
  5: 'Đơn hàng đã bị hủy',
};

/** The same for someone who may do so only at some stages; the text of the refusal otherwise. */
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
