import type { RescueOrderDetail, ServiceDetail, ServiceOrderDetail } from '../../src/buyer/services/api';
import type { CreatedOrder } from '../../src/marketplace/orders/created';
import { Stage } from '../../src/marketplace/orders/records';
import { shownDate } from '../clock';
import type { Market } from '../market';
import { done, type Fields, type Room, refused } from '../protocol';
import { daysOf, hasLapsed, slotsOf } from '../rules/calendars';
import { asSent, asSold, isOffered, seen, withMain } from '../rules/goods';
import { ring, tellOfOrder } from '../rules/notices';
import { dayIn } from '../rules/offers';
import { addOrder, dueOf, orderById } from '../rules/orders';
import { buyerWith, nameOf, personOf, whereabouts } from '../rules/people';
import { type Order, serviceLine } from '../tables/orders';
import { detail } from './buyerOrders';

function service(market: Market, fields: Fields): ServiceDetail | undefined {
  const found = market.services.find(({ id }) => String(id) === fields.service_other_id);
  if (!found || !isOffered(found)) return undefined;
  const { id, name, price, star, sold, kilomet, nhacungcap_id, tennhacungcap, mota } = seen(market, found, fields);
  const { files = '' } = market.providers.find((one) => one.id === nhacungcap_id) ?? {};
  return {
    info: {
      ...asSent({ id, name, price, star, dadung: sold, kilomet, ncc_id: nhacungcap_id, tennhacungcap, mota }),
      ...(files && { files: `/${files}` }),
    },
    files: withMain({ files: found.image, is_video: 0 }, found.files, 'files'),
  };
}

const ownOrder = ({ banhang_id, order_id, nguoilienhe }: Fields, market: Market) => {
  const order = orderById(market, banhang_id ?? order_id);
  return nguoilienhe === undefined || String(order?.buyer) === nguoilienhe ? order : undefined;
};

const booked = (market: Market, order: Order): ServiceOrderDetail => ({
  ...detail(market, order),
  vehicle_name: order.vehicle.name,
  order_date: shownDate(order.day),
  order_time: order.time,
  vehicle_icon: market.vehicles.find(({ id }) => id === order.vehicle.type)?.imgicon,
});

function rescue(market: Market, order: Order): RescueOrderDetail {
  const { id, idbh, ten, id_tsc, status, giaidoan, diachi, sotien, tenloaithanhtoan } = detail(market, order);
  const { lat, lng } = order.receiver;
  const [line] = order.lines;
  const found = market.services.find((one) => one.id === line?.id);
  const ordered = found && seen(market, found, { lat: String(lat), lng: String(lng) });
  const worker = order.stage > Stage.waiting ? personOf(market, order.assigned) : undefined;
  const at = worker && whereabouts(market, order);
  return {
    id,
    idbh,
    ten,
    id_tsc,
    status,
    giaidoan,
    diachi,
    sotien,
    tenloaithanhtoan,
    latcus: String(lat),
    lngcus: String(lng),
    servicename: line?.name ?? '',
    star: ordered?.star,
    dadung: ordered?.sold,
    kilomet: ordered?.kilomet,
    tsc_lat: at?.lat,
    tsc_lng: at?.lng,
    tsc_avatar: worker?.avatar,
    tsc_name: worker?.name,
    tsc_sdt: worker?.phone,
  };
}

/** Makes a rescue at once: nobody who has broken down fills a cart. */
function callRescue(fields: Fields, market: Market): object {
  const buyer = buyerWith(market, fields.nguoilienhe);
  const found = market.services.find(({ id }) => String(id) === fields.ServiceID);
  const wanted = found && asSold(market, found);
  const { Address = '', Fullname = '', Phone = '', lat, lng, vehicle_name = '', vehicle_id } = fields;
  if (!buyer || !wanted?.is_cuuho || !isOffered(wanted) || fields.thosuachua_id !== String(wanted.nhacungcap_id))
    return refused();
  if (![Address, Fullname, Phone, vehicle_name].every(Boolean) || !Number(lat) || !Number(lng)) return refused();
  if (Number(fields.totalPrice) !== wanted.price || !['1', '2', '3'].includes(fields.paymentMethod ?? '')) {
    return refused();
  }
  const order = addOrder(market, {
    kind: 2,
    buyer: buyer.id,
    provider: wanted.nhacungcap_id,
    day: fields.delivery_date ?? '',
    time: fields.delivery_time ?? '',
    receiver: { fullname: Fullname, phone: Phone, address: Address, lat: Number(lat), lng: Number(lng) },
    vehicle: { name: vehicle_name, type: Number(vehicle_id) },
    lines: [serviceLine(wanted)],
    total: wanted.price,
    paymentMethod: Number(fields.paymentMethod),
  });
  ring(market, order, order.provider);
  const created: CreatedOrder = { banhang_id: String(order.id), maSoDH: order.code };
  return { status: 1, ...created };
}

/** Repairs that are booked, and rescues that are called for. */
export const services: Room = {
  scripts: {
    'Detail-services-other-sub.php': (fields, market) => {
      const found = service(market, fields);
      return found ? done(found) : refused('Dịch vụ không tồn tại');
    },
    'Order-DichVu-Detail.php': (fields, market) => {
      const order = ownOrder(fields, market);
      return order && order.kind !== 1 ? done(booked(market, order)) : refused('Đơn hàng không tồn tại');
    },
    'Order-Cuuho-Detail.php': (fields, market) => {
      const order = ownOrder(fields, market);
      return order?.kind === 2 ? done(rescue(market, order)) : refused('Đơn hàng không tồn tại');
    },
    'checkOut-Cuuho.php': callRescue,
  },
  get: {
    ginfoCustomerbyid: ({ id }, market) => {
      const buyer = buyerWith(market, id);
      return buyer ? done([{ fullname: nameOf(market, buyer), didong: buyer.phone }]) : refused();
    },
  },
  post: {
    updeliveryTimeBanhangid: (fields, market) => {
      const { delivery_date = '', delivery_time = '' } = fields;
      const order = ownOrder(fields, market);
      if (!order || order.kind === 1 || order.stage > Stage.accepted) return refused('Không thể đổi thời gian');
      const day = daysOf(market, order.provider).find(({ date }) => date === delivery_date)?.value ?? 0;
      const slot = slotsOf(market, order.provider, day).find(({ text }) => text === delivery_time)?.value ?? 0;
      if (hasLapsed(market, order.provider, day, slot)) return refused('Thợ không làm việc vào thời gian này');
      Object.assign(order, { day: dayIn(delivery_date), time: delivery_time });
      tellOfOrder(market, order, `được hẹn lại lúc ${dueOf(order)}`);
      return done();
    },
  },
};
