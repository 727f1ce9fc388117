import { type OrderStage, Stage } from '../../src/marketplace/orders/records';
import type {
  WorkerCancelInfo,
  WorkerOrderDetail,
  WorkerOrderSummary,
  WorkerStaff,
} from '../../src/marketplace/provider/workerOrders';
import { shownDate } from '../clock';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { providerFees } from '../rules/fees';
import { ring } from '../rules/notices';
import { moveOrder } from '../rules/orders';
import { customerOf, holderOf, personOf } from '../rules/people';
import { endingOf, isCancelled, listed, ownOrder, paymentNames } from '../rules/providerOrders';
import { type Order, sinceOf } from '../tables/orders';
import type { Person } from '../tables/people';

const orderOf = ({ order_id, repairworkerID }: Fields, market: Market) => ownOrder(market, repairworkerID, order_id);

const booked = ({ time, day }: Order) => ({ delivery_time: time, delivery_date: shownDate(day) });
const doneOn = (order: Order) => (order.stage === Stage.done ? shownDate(sinceOf(order)) : '');

function summary(market: Market, order: Order): WorkerOrderSummary {
  return {
    idbh: order.id,
    ten: order.code,
    date: shownDate(order.created),
    ngaygiaohang: doneOn(order),
    tenkhachhangcanhan: customerOf(market, order).fullname,
    hotenthosuachua: personOf(market, order.assigned)?.name ?? '',
    vehicle_name: order.vehicle.name,
    ...booked(order),
    sotien: String(order.total),
    service: order.lines,
  };
}

function detail(market: Market, order: Order): WorkerOrderDetail {
  const { receiver } = order;
  const buyer = customerOf(market, order);
  const shop = market.providers.find(({ id }) => id === order.provider);
  const worker = personOf(market, order.assigned);
  return {
    ten: order.code,
    tennguoinhan: receiver.fullname,
    sdt_nguoinhan: receiver.phone,
    diachi: receiver.address,
    lat_khachhang: String(receiver.lat),
    lng_khachhang: String(receiver.lng),
    tenkhachhangcanhan: buyer.fullname,
    sdt_khachhang: buyer.phone,
    tenloaithanhtoan: paymentNames[order.paymentMethod] ?? '',
    vehicle_name: order.vehicle.name,
    ...booked(order),
    ngaygiaohang: doneOn(order),
    mota: order.note || 'undefined',
    qrcode: order.qrcode,
    shop_name: shop?.name ?? '',
    diachishop: shop?.address ?? '',
    sdt_shop: shop?.phone ?? '',
    lat_shop: String(shop?.lat),
    lng_shop: String(shop?.lng),
    tsc_shipname: worker?.name,
    tsc_sodienthoai: worker?.phone,
    avatar: worker?.avatar,
    service: order.lines.map((line) => ({ ...line, vehicle: order.vehicle.name })),
    ...providerFees(order),
  };
}

/** To whom an order can be given: a company's staff, a worker's colleagues, or others who work alone. */
function staffFor({ providers, staff }: Market, id: string | undefined): Person[] {
  const company = staff.find((one) => String(one.id) === id)?.company ?? Number(id);
  const colleagues = staff.filter((one) => !one.gone && one.company === company && String(one.id) !== id);
  if (colleagues.length) return colleagues;
  const alone = providers.filter(({ is_product, role, gone }) => is_product === 0 && role === 1 && !gone);
  if (!alone.some((one) => String(one.id) === id)) return [];
  return alone.filter((one) => String(one.id) !== id).map((one) => ({ ...one, avatar: `/${one.files}` }));
}

const staffRows: Handler = ({ repairworkerID }, market) =>
  done(
    staffFor(market, repairworkerID).map(
      ({ id, name, phone, avatar }): WorkerStaff => ({ id: String(id), hoten: name, sdt: phone, image: avatar }),
    ),
  );

/** Tells how an order ended; once it has asked, the company knows. */
const ending =
  (stage: OrderStage): Handler =>
  (fields, market) => {
    const order = orderOf(fields, market);
    if (!order || !(stage === Stage.cancelled ? isCancelled(order) : order.stage === stage)) return refused();
    order.seen.provider ||= String(holderOf(market, order)) === fields.repairworkerID;
    const { byBuyer, ...facts } = endingOf(order);
    const info: WorkerCancelInfo = { ...facts, id_thosuachua: byBuyer ? undefined : order.assigned || order.provider };
    // What was paid by card is paid back, and its order then counts as refunded.
    return done(stage === Stage.cancelled && order.stage === stage ? { ...info, tongtienbaogia: 0 } : info);
  };

/** The repairs as companies and workers see them. */
export const workerOrders: Room = {
  scripts: {
    'ListOrderRepairworker.php': (fields, market) =>
      listed(market, fields.repairworkerID, fields, (order) => summary(market, order)),
    'DetailOrderRepairworker.php': (fields, market) => {
      const order = orderOf(fields, market);
      return order ? done(detail(market, order)) : refused();
    },
    'DetailCancelOrderRepairworker.php': ending(Stage.cancelled),
    'DetailRefundOrderRepairworker.php': ending(Stage.refunded),
    'ListRepairworker.php': staffRows,
    'PreparingOrderRepairworker.php': (fields, market) => {
      const worker = staffFor(market, fields.repairworkerID).find(({ id }) => String(id) === fields.selectWorker);
      if (!worker) return refused('Thợ sửa chữa không tồn tại');
      const job = orderOf(fields, market);
      const problem = moveOrder(market, job, { from: [Stage.waiting], to: Stage.accepted, assigned: worker.id });
      if (!job || problem) return refused(problem);
      ring(market, job, worker.id);
      return done();
    },
    // The company until it has chosen a worker, and then that worker.
    'RepairworkerCancelOrder.php': (fields, market) => {
      if (!fields.reasonCancelOrder) return refused('Thiếu lý do hủy dịch vụ');
      const order = orderOf(fields, market);
      const ended = { by: 'provider' as const, reason: fields.reasonCancelOrder };
      const assigned = String(order?.assigned) === fields.repairworkerID;
      const problem = moveOrder(market, order, { from: assigned ? [0, 1] : [0], to: 5, ended });
      return problem ? refused(problem) : done();
    },
  },
  get: { gListRepairworker: staffRows },
};
