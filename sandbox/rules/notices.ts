import type { Role } from '../../src/core/screen/session';
import { Stage } from '../../src/marketplace/orders/records';
import type { Market } from '../market';
import type { Notice } from '../tables/notices';
import type { Order } from '../tables/orders';
import { holderOf, personOf } from './people';

/** Who hears of what happens to an order. Who works alone and has given it away hears no more of it. */
function concerned(market: Market, order: Order): [role: Role, person: number][] {
  const { kind, buyer, assigned } = order;
  const holder = holderOf(market, order);
  return [
    ['buyer', buyer],
    [kind === 1 ? 'seller' : 'worker', holder],
    ...(assigned && assigned !== holder ? [[kind === 1 ? 'shipper' : 'worker', assigned] as [Role, number]] : []),
  ];
}

const news = (order: Order): string =>
  ({
    [Stage.waiting]: 'đang chờ xác nhận',
    [Stage.accepted]: order.kind === 1 ? 'đã được chuẩn bị, đang chờ lấy hàng' : 'đang chờ thợ xác nhận',
    [Stage.underWay]: order.kind === 1 ? 'đang được giao' : 'đang được thực hiện',
    [Stage.done]: order.kind === 1 ? 'đã được giao' : 'đã được thực hiện',
    [Stage.refunded]: order.ended ? 'đã bị hủy và được hoàn tiền' : 'đã được hoàn tiền',
    [Stage.cancelled]: 'đã bị hủy',
  })[order.stage];

interface Copies {
  time?: Date;
  seen?: boolean;
}

/** Leaves a notice for people, and nothing on their devices. */
export function tell(
  market: Market,
  notice: Omit<Notice, 'id' | 'time'>,
  people: [role: Role, person: number][],
  { time = market.clock.now(), seen = false }: Copies = {},
): void {
  const id = market.nextId();
  market.notices.push({ id, time: time.toISOString(), ...notice });
  for (const [role, person] of people) {
    market.noticeRows.push({ id: market.nextId(), notice: id, role, person, seen });
  }
}

/** Tells everyone concerned what has happened to an order: that it came to its stage, unless told. */
export function tellOfOrder(market: Market, order: Order, what = news(order), copies?: Copies): void {
  const content = `<p>Đơn hàng #${order.code} ${what}.</p>`;
  tell(market, { title: 'Thông báo đơn hàng', content, order: order.id }, concerned(market, order), copies);
}

/**
 * Rings the phone of whoever is to do a job, or needn't do it any more. Of what was ordered from a cart, and of parts that
 * were cancelled, the buyer's app tells by itself.
 */
export function ring(market: Market, { code, ended }: Order, worker: number): void {
  const [title, body] = ended
    ? ['Thông báo hủy đơn hàng', `Đơn hàng #${code} vừa bị hủy.`]
    : ['Bạn có 1 đơn hàng mới', `Bạn vừa có một đơn hàng mới với mã đơn hàng #${code}`];
  market.push({ title, body, data: {} }, personOf(market, worker)?.device_identifier);
}

/**
 * Offers an order to a courier who is online and hasn't been asked yet, if there is one: to whoever has the app open
 * before those who would find it among their notices.
 */
export function offerToCourier(market: Market, order: Order): void {
  const text = `Đơn hàng #${order.code} đang chờ người giao.`;
  const push = { title: 'Đơn hàng mới', body: text, data: { role: 1, banhang_id: order.id } };
  const free = market.shippers.filter(
    ({ id, online, complete, gone }) => online && complete && !gone && !order.offered.includes(id),
  );
  const courier = free.find(({ device_identifier }) => market.push(push, device_identifier)) ?? free[0];
  if (!courier) return;
  order.offered.push(courier.id);
  tell(market, { title: push.title, content: `<p>${text}</p>`, order: order.id }, [['shipper', courier.id]]);
}
