import type { BuyerOrderDetail, BuyerOrderSummary } from '../../src/buyer/orders/api';
import { type ItemKind, type OrderStage, type OrderTab, Stage } from '../../src/marketplace/orders/records';
import { shownDate, shownTime } from '../clock';
import type { Market } from '../market';
import { done, type Handler, type Room, refused } from '../protocol';
import { dueOf, forBuyer, orderById, stageName } from '../rules/orders';
import { holderOf, personOf } from '../rules/people';
import { paymentNames } from '../rules/providerOrders';
import { type Order, sinceOf } from '../tables/orders';

/** The buyer's list for the orders of each stage, and what its counter is called. */
const lists: Record<OrderStage, [tab: OrderTab, counter: string]> = {
  [Stage.waiting]: ['waitConfirmOrder', 'total_waitConfirm'],
  [Stage.accepted]: ['waitGetOrder', 'total_waitGet'],
  [Stage.underWay]: ['deliveryingOrder', 'total_deliverying'],
  [Stage.done]: ['shippedOrder', 'total_shipped'],
  [Stage.refunded]: ['refundOrder', 'total_refund'],
  [Stage.cancelled]: ['cancelOrder', 'total_cancel'],
};
const stages = Object.values(Stage);

const isRated = ({ kind, rated, lines }: Order) =>
  kind === 1
    ? ['shop', 'shipper', ...lines.map(({ id }) => `product ${id}`)].every((what) => rated.includes(what))
    : rated.includes('worker');

/** How far an order is, in words. They name whoever has taken a job over: the order still names who was booked. */
function stageFor(market: Market, order: Order): string {
  const holder = holderOf(market, order);
  return order.stage === Stage.waiting && holder !== order.provider
    ? `${personOf(market, holder)?.name} đến thay`
    : stageName(order);
}

function summary(market: Market, order: Order): BuyerOrderSummary {
  const { kind, stage, received, refundAsked } = order;
  const provider = market.providers.find(({ id }) => id === order.provider);
  const person = personOf(market, order.assigned);
  const who = { name: person?.name ?? '', phone: person?.phone ?? '' };
  return {
    id: order.quote,
    idbh: String(order.id),
    ten: order.code,
    is_product: String(kind),
    status: String(stage),
    ...(kind === 1
      ? {
          id_ctn: order.provider,
          shop_name: provider?.name,
          ngdk: dueOf(order),
          ship_name: who.name,
          ship_sdt: who.phone,
        }
      : { thosuachua_id: order.provider, thosuachua: provider?.name, delivery_time: dueOf(order) }),
    ...(kind !== 1 && { tsc_name: who.name, tsc_sdt: who.phone }),
    date: shownDate(order.created),
    giaidoan: stageFor(market, order),
    sotien: String(order.total),
    danhan: received ? '1' : '0',
    yeucau_trahang: refundAsked ? '1' : '0',
    ngaygiaohang: stage === Stage.done ? sinceOf(order) : '',
    ngayketthuc: order.closed.replaceAll('-', '/') || shownDate(sinceOf(order)),
    checkShowPreview: received && !isRated(order),
    service: order.lines,
  };
}

export function detail(market: Market, stored: Order): BuyerOrderDetail {
  const order = forBuyer(market, stored);
  const { kind, stage, receiver } = order;
  const provider = market.providers.find(({ id }) => id === order.provider);
  const { name = '', phone = '', avatar = '' } = personOf(market, order.assigned) ?? {};
  const ended = stage > Stage.underWay ? shownTime(sinceOf(order)) : '';
  return {
    id: String(order.quote),
    idbh: order.id,
    ten: order.code,
    status: String(stage),
    giaidoan: stageFor(market, order),
    qrcode: order.qrcode,
    fullname: receiver.fullname,
    phone: receiver.phone,
    diachi: receiver.address,
    tenloaithanhtoan: paymentNames[order.paymentMethod] ?? '',
    mota: order.note,
    date: ended,
    ngayketthuc: ended,
    sotien: String(order.total),
    voucher: order.voucher ? { muc_gia_km: String(order.discount) } : '',
    ...(kind === 1
      ? {
          shopid: order.provider,
          shop_name: provider?.name,
          ngdk: dueOf(order),
          ship_name: name,
          ship_sdt: phone,
          ship_avatar: avatar,
          service: order.lines,
        }
      : {
          id_tsc: order.provider,
          thosuachua: provider?.name,
          delivery_time: dueOf(order),
          tsc_name: name,
          tsc_sdt: phone,
          tsc_avatar: avatar,
          service: order.lines.map((line) => ({
            ...line,
            services_other_id: line.id,
            services_other_name: line.name,
          })),
        }),
  };
}

const ordersOf = (market: Market, buyer: string | undefined) =>
  market.orders
    .filter((order) => String(order.buyer) === buyer)
    .map((order) => forBuyer(market, order))
    .reverse();

function listed(market: Market, nguoilienhe: string | undefined, tab: string | undefined): object {
  const wanted = stages.find((stage) => lists[stage][0] === tab);
  if (wanted === undefined || !market.buyers.some(({ id }) => String(id) === nguoilienhe)) return refused();
  const all = ordersOf(market, nguoilienhe);
  const counts = stages.map((stage) => [
    lists[stage][1],
    all.filter((order) => order.stage === stage && (stage !== Stage.cancelled || !order.seen.buyer)).length,
  ]);
  const shown = all.filter(({ stage }) => stage === wanted);
  return done(
    shown.map((order) => summary(market, order)),
    Object.fromEntries(counts),
  );
}

/** Each of the detail scripts knows its own kinds of order. */
const detailed =
  (kinds: ItemKind[]): Handler =>
  ({ banhang_id, nguoilienhe }, market) => {
    const order = orderById(market, banhang_id);
    const known = order && kinds.includes(order.kind) && String(order.buyer) === nguoilienhe;
    return known ? done(detail(market, order)) : refused('Đơn hàng không tồn tại');
  };

/** The orders as their buyer sees them. */
export const buyerOrders: Room = {
  scripts: {
    'List-Order-Pending.php': ({ nguoilienhe, nametab }, market) =>
      nametab === 'cancelOrder' ? refused() : listed(market, nguoilienhe, nametab),
    'List-Order-Cancel.php': ({ nguoilienhe }, market) => listed(market, nguoilienhe, 'cancelOrder'),
    'Order-Detail.php': detailed([1]),
    'Order-Dichvu-Detail.php': detailed([0, 2]),
  },
};
