import { type OrderStage, Stage } from '../../src/marketplace/orders/records';
import type {
  CancelInfo,
  SellerOrderDetail,
  SellerOrderSummary,
  SellerRefundDetail,
} from '../../src/seller/orders/api';
import { shownDate } from '../clock';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { providerFees, repairsCost } from '../rules/fees';
import { offerToCourier } from '../rules/notices';
import { dueOf, moveOrder, stageName } from '../rules/orders';
import { customerOf, personOf } from '../rules/people';
import { endingOf, isCancelled, listed, ownOrder, paymentNames } from '../rules/providerOrders';
import { type Order, sinceOf } from '../tables/orders';

const orderOf = ({ order_id, sellerID }: Fields, market: Market) => ownOrder(market, sellerID, order_id);

function summary(market: Market, order: Order): SellerOrderSummary {
  return {
    idbh: order.id,
    ten: order.code,
    date: shownDate(order.created),
    sotien: String(order.total),
    tenkhachhangcanhan: customerOf(market, order).fullname,
    ngaygiao_dukien: dueOf(order),
    ngaygiaohang: order.stage === Stage.done ? shownDate(sinceOf(order)) : '',
    shipper_name: personOf(market, order.assigned)?.name ?? '',
    seller_viewed: order.seen.provider ? 1 : 0,
    service: order.lines,
  };
}

/** What a courier has to carry, in kg. */
const weightOf = ({ products }: Market, { lines }: Order) =>
  lines.reduce((sum, line) => {
    const { weight = 0 } = products.find(({ id }) => id === Number(line.id)) ?? {};
    return sum + weight * Number(line.soluong);
  }, 0);

function detail(market: Market, order: Order): SellerOrderDetail {
  const { receiver, lines } = order;
  const [buyer, courier] = [customerOf(market, order), personOf(market, order.assigned)];
  const shop = market.providers.find(({ id }) => id === order.provider);
  return {
    ten: order.code,
    giaidoan: stageName(order),
    tennguoinhan: receiver.fullname,
    sdt_nguoinhan: receiver.phone,
    tenkhachhangcanhan: buyer.fullname,
    sdt_khachhang: buyer.phone,
    diachi: receiver.address,
    tenloaithanhtoan: paymentNames[order.paymentMethod] ?? '',
    ngaygiao_dukien: dueOf(order),
    shop_name: shop?.name ?? '',
    diachishop: shop?.address ?? '',
    qrcode: order.qrcode,
    weight: Number(weightOf(market, order).toFixed(2)),
    shipper_name: courier?.name,
    sdt_shipper: courier?.phone,
    avatar: courier?.avatar,
    sotien: String(order.total),
    service: lines,
    ...providerFees(order),
  };
}

/** Tells how an order ended; from then on the shop knows. */
const ending =
  (stage: OrderStage): Handler =>
  (fields, market) => {
    const order = orderOf(fields, market);
    if (!order || !(stage === Stage.cancelled ? isCancelled(order) : order.stage === stage)) return refused();
    order.seen.provider = true;
    const { byBuyer, ...facts } = endingOf(order);
    const info: CancelInfo = { ...facts, id_nguoilienhe: byBuyer ? order.buyer : undefined };
    // What was paid by card is paid back, and its order then counts as refunded.
    if (stage === Stage.cancelled) return done(order.stage === stage ? { ...info, tongtienbaogia: 0 } : info);
    const { tongtiensanpham, voucher, phivanchuyen } = providerFees(order);
    const refund: SellerRefundDetail = {
      ...info,
      // What was paid for them: the screen has no row for the voucher.
      tongtiensanpham: tongtiensanpham - voucher,
      phivanchuyen,
      price_service: repairsCost(order),
    };
    return done(refund);
  };

/** The orders as their shop sees them. */
export const sellerOrders: Room = {
  scripts: {
    'ListOrderSeller.php': (fields, market) =>
      listed(market, fields.sellerID, fields, (order) => summary(market, order)),
    'Order-Detail-Seller.php': (fields, market) => {
      const order = orderOf(fields, market);
      return order ? done(detail(market, order)) : refused();
    },
    'DetailCancelOrderSeller.php': ending(Stage.cancelled),
    'DetailRefundOrderSeller.php': ending(Stage.refunded),
    'deliverOrderToShipper.php': (fields, market) => {
      const order = orderOf(fields, market);
      const problem = moveOrder(market, order, { from: [Stage.waiting], to: Stage.accepted });
      if (problem || !order) return refused(problem);
      offerToCourier(market, order);
      return done();
    },
    'SellerCancelOrder.php': (fields, market) => {
      if (!fields.reasonCancelOrder) return refused('Thiếu lý do hủy đơn');
      const ended = { by: 'provider' as const, reason: fields.reasonCancelOrder };
      const problem = moveOrder(market, orderOf(fields, market), { from: [Stage.waiting], to: Stage.cancelled, ended });
      return problem ? refused(problem) : done();
    },
  },
};
