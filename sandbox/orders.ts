import { format, parseISO } from 'date-fns';
import type { ItemKind, OrderLine, OrderStage } from '../src/marketplace/orders/records';
import type { Market } from './market';
import { tellOfOrder } from './notices';

/** One order, as the whole market has it: what buyer, provider and courier see of it are views of this row. */
export interface Order {
  /** What calls name as `idbh`, `banhang_id` or `order_id`. */
  id: number;
  /** Its quote, which some calls name in its place: `baogia_id`. */
  quote: number;
  /** What people call it by, and what its QR picture says. */
  code: string;
  kind: ItemKind;
  stage: OrderStage;
  buyer: number;
  provider: number;
  /** Who brings it or does the job: a courier's or a repair worker's id, 0 until there is one. */
  assigned: number;
  /** When it was ordered, as the backend writes it. */
  created: string;
  /** When it came to each later stage, in the same form. */
  since: Partial<Record<OrderStage, string>>;
  /** When the buyer expects it: yyyy-MM-dd, and "HH:mm" or a slot's "HH:mm - HH:mm". */
  day: string;
  time: string;
  receiver: { fullname: string; phone: string; address: string; lat: number; lng: number };
  /** Its name and, of the vehicle tree, its type. */
  vehicle: { name: string; type: number };
  lines: OrderLine[];
  /** 0 for none, and what it took off, in đồng. */
  voucher: number;
  discount: number;
  fee: number;
  total: number;
  paymentMethod: number;
  /** The card payment's, empty when it is paid on delivery. */
  transaction_ref: string;
  note: string;
  /** The picture's address, once the app has drawn it. */
  qrcode: string;
  /** The buyer has confirmed that it is there. */
  received: boolean;
  /** Its closing date, as the buyer's device sent it with that. */
  closed: string;
  /** The buyer wants the money back, and the provider hasn't agreed yet. */
  refundAsked: boolean;
  /** Who ended it, and why. */
  ended: { by: 'buyer' | 'provider'; reason: string } | undefined;
  /** Who has looked at it since it came to its stage. */
  seen: { buyer: boolean; provider: boolean };
  /** What the buyer has rated of it: "product 1011", "shop", "shipper", "worker". */
  rated: string[];
  /** What the courier handed in with it: whether the service was done, and the customer's signature. */
  handedOver: { service: boolean; signature: string } | undefined;
  /** The couriers who were asked to take it. */
  offered: number[];
  /** The order that this one adds services to, 0 for none. */
  addedTo: number;
}

type Facts = 'kind' | 'buyer' | 'provider' | 'day' | 'time' | 'receiver' | 'vehicle' | 'lines' | 'total';
export type Ordered = Pick<Order, Facts> & Partial<Order>;

/** What nobody has said about an order yet. */
export const untouched = () => ({
  ...{ stage: 0 as OrderStage, assigned: 0, since: {}, voucher: 0, discount: 0, fee: 0, paymentMethod: 1 },
  ...{ transaction_ref: '', note: '', qrcode: '', received: false, closed: '', refundAsked: false },
  ...{ ended: undefined, handedOver: undefined, seen: { buyer: true, provider: false }, rated: [], offered: [] },
  addedTo: 0,
});

export const written = (date: Date): string => format(date, 'yyyy-MM-dd HH:mm:ss');

/** What is written so, as people read it. */
export const shownDate = (written: string): string => format(parseISO(written.replace(' ', 'T')), 'dd/MM/yyyy');
export const shownTime = (written: string): string => format(parseISO(written.replace(' ', 'T')), 'HH:mm dd/MM/yyyy');

/** When an order is to come, as people read it. */
export const dueOf = ({ time, day }: Order): string => `${time}, ${shownDate(day)}`;

/** How far an order is, in words. */
export const stageName = ({ kind, stage }: Order): string =>
  ({
    0: 'Chờ xác nhận',
    1: kind === 1 ? 'Đã xác nhận, chờ lấy hàng' : 'Đã xác nhận, chờ thợ đến',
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
  tellOfOrder(market, order);
  return order;
}

export const orderById = ({ orders }: Market, id: string | undefined): Order | undefined =>
  orders.find((order) => String(order.id) === id);

/** When an order came to its present stage. */
export const sinceOf = ({ since, stage, created }: Order): string => since[stage] ?? created;

/** Brings an order to another stage, whatever the present one: everyone concerned hears of it. */
export function setStage(market: Market, order: Order, stage: OrderStage, changes: Partial<Order> = {}): void {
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
