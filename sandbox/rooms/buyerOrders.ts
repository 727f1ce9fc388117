import type { BuyerOrderSummary } from '../../src/buyer/orders/api';
import type { OrderTab } from '../../src/marketplace/orders/records';
import type { Market } from '../market';
import { dueOf, type Order, shownDate, sinceOf } from '../orders';
import { personOf } from '../people';
import { done, type Room, refused } from '../protocol';

/** Which stage each of the buyer's lists shows, and what its counter is called. */
const lists: Partial<Record<OrderTab, [stage: number, counter: string]>> = {
  waitConfirmOrder: [0, 'total_waitConfirm'],
  waitGetOrder: [1, 'total_waitGet'],
  deliveryingOrder: [2, 'total_deliverying'],
  shippedOrder: [3, 'total_shipped'],
  cancelOrder: [5, 'total_cancel'],
  refundOrder: [4, 'total_refund'],
};

export const stageNames = [
  'Chờ xác nhận',
  'Đã xác nhận, chờ lấy hàng',
  'Đang giao',
  'Giao thành công',
  'Đã hoàn tiền',
  'Đã hủy',
];

const isRated = ({ kind, rated, lines }: Order) =>
  kind === 1
    ? ['shop', 'shipper', ...lines.map(({ id }) => `product ${id}`)].every((what) => rated.includes(what))
    : rated.includes('worker');

function summary(market: Market, order: Order): BuyerOrderSummary {
  const { kind, stage, received, refundAsked } = order;
  const provider = market.providers.find(({ id }) => id === order.provider);
  const person = personOf(market, order.assigned);
  const who = { name: person?.name ?? '', phone: person?.phone ?? '' };
  return {
    ...{ id: order.quote, idbh: String(order.id), ten: order.code, is_product: String(kind), status: String(stage) },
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
    ...{ date: shownDate(order.created), giaidoan: stageNames[stage] ?? '', sotien: String(order.total) },
    ...{ danhan: received ? '1' : '0', yeucau_trahang: refundAsked ? '1' : '0' },
    ...{ ngaygiaohang: stage === 3 ? sinceOf(order) : '', ngayketthuc: order.closed || shownDate(sinceOf(order)) },
    ...{ checkShowPreview: received && !isRated(order), service: order.lines },
  };
}

const ordersOf = ({ orders }: Market, buyer: string | undefined) =>
  orders.filter((order) => String(order.buyer) === buyer).reverse();

function listed(market: Market, nguoilienhe: string | undefined, tab: string | undefined): object {
  const list = lists[tab as OrderTab];
  if (!list || !market.buyers.some(({ id }) => String(id) === nguoilienhe)) return refused();
  const all = ordersOf(market, nguoilienhe);
  const counts = Object.values(lists).map(([stage, counter]) => [
    counter,
    all.filter((order) => order.stage === stage && (stage !== 5 || !order.seen.buyer)).length,
  ]);
  const shown = all.filter(({ stage }) => stage === list[0]);
  return done(
    shown.map((order) => summary(market, order)),
    Object.fromEntries(counts),
  );
}

/** The orders as their buyer sees them. */
export const buyerOrders: Room = {
  scripts: {
    'List-Order-Pending.php': ({ nguoilienhe, nametab }, market) =>
      nametab === 'cancelOrder' ? refused() : listed(market, nguoilienhe, nametab),
    'List-Order-Cancel.php': ({ nguoilienhe }, market) => listed(market, nguoilienhe, 'cancelOrder'),
  },
};
