import { format, parse } from 'date-fns';
import type { AppliedVoucher, CartGroup, CartLine, DeliveryAddress } from '../../src/buyer/cart/records';
import type { CheckoutGroup } from '../../src/buyer/checkout/api';
import { distance, numberOf } from '../../src/core/format/numbers';
import type { CreatedOrder } from '../../src/marketplace/orders/created';
import type { OrderLine } from '../../src/marketplace/orders/records';
import type { Market } from '../market';
import { done, type Fields, listOf, type Room, refused } from '../protocol';
import { amountOf, cartGroups, linesById, takeOut } from '../rules/cart';
import { addOrder } from '../rules/orders';
import { buyerWith, NOBODY } from '../rules/people';
import { shopVouchers } from '../rules/vouchers';
import type { Order } from '../tables/orders';

const FIRST_KM = 3;

/** Roads are longer than the way a bird takes. Nobody can say anything about a place that isn't known. */
function estimate({ lat = '', lng = '', clat = '', clng = '' }: Fields) {
  if (![lat, lng, clat, clng].every(Number)) return {};
  const km = Math.round(Number.parseFloat(distance(lat, lng, clat, clng)) * 13) / 10;
  const fee = 15_000 + Math.max(0, Math.ceil(km - FIRST_KM)) * 4000;
  return { time_value: Math.ceil(5 + km * 2.5), distance_value: String(km), fee: String(fee) };
}

/** What a voucher takes off the order of its shop, reckoned from the shop's own record of it. */
function discountOn(market: Market, shop: number, amount: number, voucher: number): number {
  const known = market.vouchers.find(({ id, khomay_id }) => id === voucher && khomay_id === shop);
  const holds = shopVouchers(market, shop).some(({ id }) => Number(id) === voucher);
  if (!known?.ma_kha_dung || !holds || amount < known.gia_tri_don_hang) return 0;
  const off = { 1: known.muc_gia_km, 2: (amount * known.muc_gia_km) / 100, 3: 0, 4: 0 }[known.voucher_discount_type_id];
  return Math.min(off, amount);
}

/** A line of the cart as a line of an order. */
const orderLine = (line: CartLine, provider: number): OrderLine =>
  Number(line.is_product) === 1
    ? {
        id: Number(line.service_id),
        title: line.title,
        imageCourse: line.imageCourse,
        nhacungcap_id: provider,
        dongia: Number(line.giagoc),
        discount: Number(line.discount),
        soluong: Number(line.soluong),
        product_code: line.product_code,
        service_capacitor_id: Number(line.service_capacity_id),
        services_other_id: Number(line.services_other_id),
        services_other_name: line.services_other_name,
        price_services_other: numberOf(line.price_services_other),
      }
    : {
        id: Number(line.services_other_id),
        name: line.services_other_name,
        image: line.image,
        dongia: Number(line.price_services_other),
        price_services_other: Number(line.price_services_other),
        discount: 0,
        soluong: 1,
        thosuachua_id: provider,
      };

/** When a group is to come: as the app tells it for a shop, and as the cart has it for a repair. */
function dueOf(market: Market, sent: CheckoutGroup, [line]: CartLine[]) {
  const row = linesById(market, [line?.id ?? 0])[0];
  if (row && 'service' in row) {
    const day = format(parse(String(row.day), 'yyyyMMdd', new Date()), 'yyyy-MM-dd');
    return { day, time: line?.delivery_time ?? '' };
  }
  const [time = '', date = ''] = sent.ngaygiao_dukien.split(', ');
  return { day: date.split('/').reverse().join('-'), time };
}

/** A shop delivers everything at once; a repair worker comes for each of the times that were booked. */
function comingsOf({ is_product, service }: CartGroup): CartLine[][] {
  if (Number(is_product) === 1) return [service];
  const times = new Map<string | undefined, CartLine[]>();
  for (const line of service) times.set(line.delivery_name, [...(times.get(line.delivery_name) ?? []), line]);
  return [...times.values()];
}

const providerOf = ({ is_product, nhacungcap_id, thosuachua_id }: CartGroup): number =>
  Number(Number(is_product) === 1 ? nhacungcap_id : thosuachua_id);

/** Why a line can't be ordered any more. */
function problemWith({ service }: CartGroup): string | undefined {
  for (const { is_product, title, hethan, delivery_time, soluong, soluongcon } of service) {
    if (Number(is_product) === 1 && Number(soluong) > Number(soluongcon)) return `${title} không còn đủ hàng`;
    if (Number(is_product) !== 1 && (!delivery_time || Number(hethan)))
      return 'Vui lòng chọn lại thời gian giao phù hợp';
  }
  return undefined;
}

/** Makes an order of each group, or none at all: every amount must be what the market itself comes to. */
function placeOrders(fields: Fields, market: Market): object {
  const refuse = (message: string) => refused(message, 2);
  const buyer = buyerWith(market, fields.nguoilienhe);
  const address: DeliveryAddress = JSON.parse(fields.address || 'null');
  const sent = listOf<CheckoutGroup & { tongdonhang: number }>(fields.Service_Cart);
  if (!buyer) return refuse(NOBODY);
  if (!address || !sent.length) return refused();

  const payment = market.payments.find(({ id }) => id === fields.transaction_ref);
  const ids = sent.flatMap(({ service }) => service.map(({ id }) => id));
  const rows = linesById(market, ids).filter((row) => row.buyer === buyer.id);
  // Nothing of it is left in the cart, and it was paid with this: the same request again, whose answer got lost.
  if (!rows.length && payment?.orders.length) {
    return answer(
      market,
      market.orders.filter(({ id }) => payment.orders.includes(id)),
    );
  }
  if (rows.length !== ids.length) return refuse('Giỏ hàng đã thay đổi. Vui lòng kiểm tra lại');
  const groups = cartGroups(market, rows, true);
  const problem = groups.map(problemWith).find(Boolean);
  if (problem) return refuse(problem);

  const vouchers = listOf<AppliedVoucher>(fields.voucher_list);
  const isUsedUp = (voucher: AppliedVoucher) =>
    market.vouchers.some((one) => one.id === Number(voucher.id) && !one.ma_kha_dung);
  if (vouchers.some(isUsedUp)) return refuse('Mã giảm giá đã hết lượt sử dụng');
  const isForOthers = (voucher: AppliedVoucher) => {
    const items = market.vouchers.find(({ id }) => id === Number(voucher.id))?.items;
    return Boolean(items?.length) && !rows.some((row) => 'product' in row && items?.includes(row.product));
  };
  // The app isn't told which goods a voucher is for, so whoever has paid couldn't know it.
  if (!payment && vouchers.some(isForOthers)) return refuse('Mã giảm giá không dùng cho những sản phẩm này');
  const orders = groups.flatMap((group) => {
    const provider = providerOf(group);
    const told = sent.find((one) => providerOf(one) === provider);
    if (!told) return [];
    const amount = Number(group.tongtien);
    const voucher = Number(vouchers.find(({ shop_id }) => Number(shop_id) === provider)?.id ?? 0);
    const discount = discountOn(market, provider, amount, voucher);
    const way = { lat: String(group.lat), lng: String(group.lng), clat: fields.lat ?? '', clng: fields.lng ?? '' };
    const fee = Number(group.is_product) === 1 ? Number(estimate(way).fee) : 0;
    const total = amount - discount + fee;
    return { group, told, provider, voucher, discount, fee, total };
  });
  const agree = (one: number, other: unknown) => Math.abs(one - Number(other)) < 0.01;
  const total = orders.reduce((sum, order) => sum + order.total, 0);
  if (!agree(total, fields.totalPrice) || !orders.every((order) => agree(order.total, order.told.tongdonhang))) {
    return refuse('Giá đã thay đổi. Vui lòng kiểm tra lại');
  }

  const isPaid = payment?.code === '00' && payment.buyer === buyer.id && !payment.orders.length;
  if (fields.is_thanhtoan === '1' && !(isPaid && agree(total, payment.amount))) {
    return refuse('Không tìm thấy giao dịch thanh toán');
  }

  const created = orders.flatMap(({ group, told, provider, voucher, discount, fee }) =>
    comingsOf(group).map((lines) =>
      addOrder(market, {
        kind: Number(group.is_product) === 1 ? 1 : 0,
        buyer: buyer.id,
        provider,
        ...dueOf(market, told, lines),
        receiver: {
          fullname: address.fullname ?? '',
          phone: address.phone ?? '',
          address: address.full_address ?? '',
          lat: Number(address.lat),
          lng: Number(address.lng),
        },
        vehicle: { name: fields.vehicle_name ?? '', type: Number(fields.vehicle_id) },
        lines: lines.map((line) => orderLine(line, provider)),
        total: lines.reduce((sum, line) => sum + amountOf(line), fee - discount),
        voucher,
        discount,
        fee,
        paymentMethod: Number(fields.paymentMethod),
        transaction_ref: fields.transaction_ref ?? '',
        note: fields.ghichu ?? '',
      }),
    ),
  );
  payment?.orders.push(...created.map(({ id }) => id));
  takeOut(market, rows);
  return answer(market, created);
}

const answer = ({ providers }: Market, orders: Order[]) =>
  done(
    orders.map(({ code, provider }): CreatedOrder => {
      const { device_identifier = '' } = providers.find(({ id }) => id === provider) ?? {};
      return { maSoDH: code, device_identifier };
    }),
  );

export const checkout: Room = {
  scripts: {
    'get-distance.php': estimate,
    'CheckOut_Cart.php': placeOrders,
  },
  get: {
    gpaymentdefaultngl: ({ nguoilienhe }, { buyers }) => {
      const chosen = buyers.find(({ id }) => String(id) === nguoilienhe)?.paymentMethod;
      return done(chosen ? [{ loaithanhtoan_id: String(chosen) }] : []);
    },
  },
  post: {
    upqrcodeOrder: ({ code, masoDH }, { orders }) => {
      const order = orders.find((one) => one.code === masoDH);
      if (!order || !code?.startsWith('data:image/png')) return refused();
      order.qrcode = code;
      return done();
    },
  },
};
