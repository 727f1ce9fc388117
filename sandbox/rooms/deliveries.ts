/*
 * Answers a courier's lookup of one order with a single flat record in the field names that the
 * courier's pages read. The room finds the order by its id, and `delivery` gathers the rest from
 * the market: receiver, shop, assigned person and fees, with `parcelOf` adding the pack size to
 * each line. Nothing is stored here; every call works the record out afresh from the tables.
 */
import { format } from 'date-fns';
import { Stage } from '../../src/marketplace/orders/records';
import type { ParcelLine, ShipperDelivery } from '../../src/shipper/delivery';
import { shownTime } from '../clock';
import type { Market } from '../market';
import { done, type Room, refused } from '../protocol';
import { courierFees } from '../rules/fees';
import { addOnsOf } from '../rules/figures';
import { orderById, stageName } from '../rules/orders';
import { personOf } from '../rules/people';
import { type Order, sinceOf } from '../tables/orders';

/**
 * A stored "2024-05-01 08:30" becomes "2024-05-01T08:30", the ISO form that `Date` is bound to
 * parse. A day without a time has no space and passes unchanged.
 */
const dayOf = (written: string, form: string) => format(new Date(written.replace(' ', 'T')), form);

/** Each line as its shop packs it. */
const parcelOf = ({ products }: Market, line: Order['lines'][number]): ParcelLine => {
  // A line whose id is no product's falls back to `{}`, so its sizes and weight are undefined
  // instead of the destructuring throwing.
  const { chieudai, chieurong, chieucao, weight } = products.find(({ id }) => id === Number(line.id)) ?? {};
  return {
    ...line,
    chieudai,
    chieurong,
    chieucao,
    khoiluong: weight,
    huongdan: Number(line.services_other_id) ? 'Tháo phụ tùng cũ, lắp phụ tùng mới, chạy thử cùng khách hàng.' : '',
  };
};

function delivery(market: Market, order: Order): ShipperDelivery {
  const { receiver } = order;
  const shop = market.providers.find(({ id }) => id === order.provider);
  const today = order.day === dayOf(market.clock.day(0), 'yyyy-MM-dd');
  return {
    latcus: String(receiver.lat),
    lngcus: String(receiver.lng),
    fullname: receiver.fullname,
    phone: receiver.phone,
    diachi: receiver.address,
    ngdk: `${order.time}, ${today ? 'hôm nay' : dayOf(order.day, 'dd/MM')}`,
    date: dayOf(order.created, 'dd-MM-yyyy'),
    ngaygiao: order.stage === Stage.done ? shownTime(sinceOf(order)) : '',
    is_dichvu: addOnsOf(order) ? 1 : 0,
    qrcode: order.qrcode,
    vehicle_name: order.vehicle.name,
    ship_name: personOf(market, order.assigned)?.name ?? '',
    ship_sdt: shop?.phone ?? '',
    shop_name: shop?.name ?? '',
    diachishop: shop?.address ?? '',
    giaidoan: stageName(order),
    id_ctn: order.provider,
    id_kh: order.buyer,
    services: order.lines.map((line) => parcelOf(market, line)),
    ...courierFees(order),
  };
}

/** The orders as their courier sees them. */
export const deliveries: Room = {
  scripts: {
    'get-info-erordershipping.php': ({ banhang_id }, market) => {
      const order = orderById(market, banhang_id);
      // An unknown id and an order of another kind get the same refusal.
      return order?.kind === 1 ? done(delivery(market, order)) : refused();
    },
  },
};
