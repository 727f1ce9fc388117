import { formatPrice } from '../../src/core/format/numbers';
import { type OrderStage, Stage } from '../../src/marketplace/orders/records';
import type { OfferedOrder, ShipperOrderSummary } from '../../src/shipper/deliveries/api';
import type { ShipperProfile } from '../../src/shipper/profile';
import { shownTime } from '../clock';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { repairsCost } from '../rules/fees';
import { addOnsOf } from '../rules/figures';
import { offerToCourier, tellOfOrder } from '../rules/notices';
import { moveOrder, orderById } from '../rules/orders';
import { type Order, sinceOf } from '../tables/orders';
import type { Shipper } from '../tables/people';

const courier = ({ shippers }: Market, id: string | undefined): Shipper | undefined =>
  shippers.find((one) => !one.gone && String(one.id) === id);

const withService = (order: Order) => (addOnsOf(order) ? 1 : 0);

function offered(market: Market, order: Order): OfferedOrder & { diachi?: string; is_dichvu: number } {
  const shop = market.providers.find(({ id }) => id === order.provider);
  return {
    status: order.stage,
    lat_ncc: String(shop?.lat),
    lng_ncc: String(shop?.lng),
    shop_name: shop?.name,
    ncc_sdt: shop?.phone,
    diachilayhang: shop?.address,
    diachi: shop?.address,
    is_dichvu: withService(order),
  };
}

function summary(market: Market, order: Order): ShipperOrderSummary {
  const { receiver } = order;
  const shop = market.providers.find(({ id }) => id === order.provider);
  return {
    banhang_id: String(order.id),
    status: String(order.stage),
    ten: order.code,
    date: shownTime(sinceOf(order)),
    is_dichvu: withService(order),
    fullname: receiver.fullname,
    phone: receiver.phone,
    diachi: receiver.address,
    shop_name: shop?.name ?? '',
    diachilayhang: shop?.address ?? '',
  };
}

/** Status 2 tells that the order is somebody else's, or no longer there to be fetched. */
function pickUp(market: Market, { shipperID }: Fields, order: Order | undefined): object {
  const by = courier(market, shipperID);
  if (!by) return refused('Tài khoản không tồn tại');
  if (order?.kind !== 1 || (order.assigned && order.assigned !== by.id)) {
    return refused('Không tìm thấy đơn hàng của bạn', 2);
  }
  const problem = moveOrder(market, order, { from: [Stage.accepted], to: Stage.underWay, assigned: by.id });
  return problem ? refused(problem, 2) : done(null, { banhang_id: String(order.id) });
}

const ofCourier =
  (handle: (order: Order, market: Market, fields: Fields) => string | undefined): Handler =>
  (fields, market) => {
    const order = orderById(market, fields.banhang_id);
    if (!order || String(order.assigned) !== fields.shipperID) return refused('Đơn hàng không phải của bạn', 2);
    const problem = handle(order, market, fields);
    return problem ? refused(problem, 2) : done();
  };

/** What couriers do with orders, and with their own account. */
export const couriers: Room = {
  scripts: {
    'Submit-Order-shipper.php': ({ banhang_id, shipperID }, market) => {
      const order = orderById(market, banhang_id);
      const by = courier(market, shipperID);
      if (!order || !by) return refused();
      if (order.stage !== Stage.accepted || (order.assigned && order.assigned !== by.id)) {
        return refused('Đơn hàng đã có người nhận', 2);
      }
      order.assigned = by.id;
      tellOfOrder(market, order, 'đã có người nhận giao');
      return done();
    },

    'push-order-to-shipper-other.php': ({ banhang_id }, market) => {
      const order = orderById(market, banhang_id);
      if (!order) return refused();
      if (order.stage === Stage.accepted && !order.assigned) offerToCourier(market, order);
      return done();
    },

    'scanQRCode-received-order-shipper.php': (fields, market) =>
      pickUp(
        market,
        fields,
        market.orders.find(({ code }) => code === fields.maDH),
      ),
    'submit-received-order-shipper.php': (fields, market) =>
      pickUp(market, fields, orderById(market, fields.banhang_id)),

    'Cancel-Order-Shipper.php': ofCourier((order, market) => {
      if (order.stage !== Stage.accepted) return 'Đơn hàng đang được giao';
      order.assigned = 0;
      tellOfOrder(market, order, 'đang chờ người giao khác');
      offerToCourier(market, order);
      return undefined;
    }),

    'order-completion-shipper.php': ofCourier((order, market, { sellerID, cus_id, dalamdv, chuky = '' }) => {
      if (sellerID !== String(order.provider) || cus_id !== String(order.buyer)) return 'Đơn hàng không hợp lệ';
      const handedOver = { service: dalamdv === '1', signature: chuky };
      const unpaid = handedOver.service ? 0 : repairsCost(order);
      const problem = moveOrder(market, order, { from: [Stage.underWay], to: Stage.done, handedOver });
      if (problem || !unpaid) return problem;
      // What nobody has done isn't paid.
      const none = { services_other_id: 0, services_other_name: '', price_services_other: 0 };
      Object.assign(order, { total: order.total - unpaid, lines: order.lines.map((line) => ({ ...line, ...none })) });
      tellOfOrder(market, order, `không tính ${formatPrice(unpaid)} đ của dịch vụ chưa làm`);
      return undefined;
    }),

    'history-order-shipping.php': ({ shipperID }, market) => {
      if (!courier(market, shipperID)) return refused();
      const own = market.orders.filter(({ kind, assigned }) => kind === 1 && String(assigned) === shipperID).reverse();
      const at = (stages: OrderStage[]) =>
        own.filter(({ stage }) => stages.includes(stage)).map((order) => summary(market, order));
      return done(null, { shipping: at([Stage.accepted, Stage.underWay]), delivered: at([Stage.done]) });
    },
  },
  get: {
    ginfoOrderbyId: ({ banhang_id }, market) => {
      const order = orderById(market, banhang_id);
      return order ? done([offered(market, order)]) : refused('Đơn hàng không tồn tại');
    },
    ginfoshipbyid: ({ ShipID }, market) => {
      const one = courier(market, ShipID);
      if (!one) return refused('Tài khoản không tồn tại');
      const { fullname, phone, avatar, online, complete, about } = one;
      const profile: ShipperProfile = {
        role: complete ? '1' : '0',
        hoten: fullname || 'null',
        sdt: phone,
        avatar,
        is_online: online ? 1 : 0,
        email: about.email || 'null',
        gioitinh: about.gender,
        ngaysinh: about.birthday,
      };
      return done([profile]);
    },
  },
  post: {
    uploactionShipper: ({ lat, lng, shipper_id }, market) => {
      if (!courier(market, shipper_id)) return refused();
      market.reports.set(Number(shipper_id), { lat: Number(lat), lng: Number(lng) });
      return done();
    },
    upis_onlineNguoigiaohang: ({ status, shipperID }, market) => {
      const one = courier(market, shipperID);
      if (!one) return refused();
      one.online = status === '1';
      return done();
    },
  },
};
