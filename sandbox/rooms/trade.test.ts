import { expect, test } from 'vitest';
import { deriveOrderMoney } from '../../src/buyer/orders/money';
import type { NotificationItem } from '../../src/marketplace/notices/records';
import { Stage } from '../../src/marketplace/orders/records';
import { Market } from '../market';
import { cartGroups } from '../rules/cart';
import { providerFees } from '../rules/fees';
import { statementOf } from '../rules/figures';
import { findGoods } from '../rules/goods';
import { openMarket } from '../rules/openMarket';
import { addOrder, setStage } from '../rules/orders';
import { promotionOf, starsIn } from '../rules/standing';
import { usedProducts, usedServices } from '../rules/vehicles';
import type { Order } from '../tables/orders';
import { buyerOrders, detail } from './buyerOrders';
import { cart } from './cart';
import { checkout } from './checkout';
import { couriers } from './couriers';
import { earnings } from './earnings';
import { jobs } from './jobs';
import { notices } from './notices';
import { orderChanges } from './orderChanges';
import { product } from './product';
import { profiles } from './profiles';
import { reviews } from './reviews';
import { serviceEditors } from './serviceEditors';
import { services } from './services';
import { workerOrders } from './workerOrders';

const market = new Market();

test('what was sold, and how it was liked, shows on the product in its lists and with its shop', () => {
  const [boat, buyer] = [105, 13];
  const propeller = () => findGoods(market, market.products, { category: '5015' }).items.find(({ id }) => id === 2511);
  const [before, shopBefore] = [propeller(), starsIn(market)(boat)];
  const order = addOrder(market, {
    kind: 1,
    buyer,
    provider: boat,
    day: '',
    time: '',
    total: 0,
    vehicle: { name: '', type: 80 },
    receiver: { fullname: 'Lê Minh', phone: '', address: '', lat: 0, lng: 0 },
    lines: [{ id: 2511, soluong: 3, dongia: 0, discount: 0 }],
  });
  expect(propeller()?.sold).toBe(before?.sold);
  setStage(market, order, 3, { received: true });
  expect(propeller()?.sold).toBe(Number(before?.sold) + 3);

  const review = { nguoilienhe: String(buyer), banhang_id: String(order.id), star: '1', content: 'Cong' };
  reviews.scripts?.['ListReview.php']?.({ ...review, method: 'adddata', service_id: '2511' }, market);
  expect(propeller()?.star).toBeLessThan(Number(before?.star));
  // The account has no name of its own.
  expect(market.reviews[0]?.fullname).toBe('Lê Minh');
  const shopThen = starsIn(market)(boat);
  expect(shopThen).toBeLessThan(Number(shopBefore));
  reviews.scripts?.['AddReviewShop.php']?.({ ...review, nhacungcap: String(boat) }, market);
  expect(starsIn(market)(boat)).toBeLessThan(Number(shopThen));
});

test.each([
  ['hidden', { service_id: '2221', nhacungcap_id: '102' }, 'Sản phẩm này không còn được bán'],
  ['missing its variant', { service_id: '1011' }, 'Vui lòng chọn lại phân loại hàng'],
  ['ordered by nobody', { service_id: '2041', nguoilienhe: '99' }, 'Tài khoản không tồn tại'],
])('what is %s stays out of the cart, and the buyer hears why', (_, fields, message) => {
  const sent = { nguoilienhe: '11', nhacungcap_id: '101', CapacityId: '0', ...fields };
  expect(cart.scripts?.['Add_cart.php']?.(sent, market)).toEqual({ status: 0, message });
});

test('two lines that are ordered together get no more than there is', () => {
  const [pads] = market.cart;
  if (!pads || !('quantity' in pads)) throw new Error('No brake pads in the cart');
  // There are 24 of them.
  const others = { ...pads, id: 1, quantity: 23, addOn: 0 };
  const stocks = (together: boolean) =>
    cartGroups(market, [pads, others], together).flatMap(({ service }) =>
      service.map(({ soluongcon }) => Number(soluongcon)),
    );
  expect([stocks(false), stocks(true)]).toEqual([
    [24, 24],
    [24, 22],
  ]);
});

/** Orders three pieces of an air filter from the shop that has it in a promotion. */
function orderFilters() {
  const [way, nguoilienhe] = [{ lat: '16.47', lng: '107.6' }, '13'];
  const line = { nguoilienhe, service_id: '1033', nhacungcap_id: '101', soluong: '3' };
  cart.scripts?.['Add_cart.php']?.(line, market);
  const groups = cartGroups(market, market.cart.slice(-1));
  const [{ lat, lng, tongtien } = {}] = groups;
  const from = { lat: String(lat), lng: String(lng), clat: way.lat, clng: way.lng };
  const fee = Number(Object(checkout.scripts?.['get-distance.php']?.(from, market)).fee);
  const tongdonhang = Number(tongtien) + fee;
  const sent = groups.map((group) => ({ ...group, ngaygiao_dukien: '15:00, 12/01/2027', tongdonhang }));
  const order = { ...way, nguoilienhe, address: '{}', totalPrice: String(tongdonhang) };
  checkout.scripts?.['CheckOut_Cart.php']?.({ ...order, Service_Cart: JSON.stringify(sent) }, market);
  return { fee, order: market.orders.at(-1) as Order };
}

test('buyer and shop read the same sums of a reduced price with a fraction, until the promotion is used up', () => {
  const filter = market.products.find(({ id }) => id === 1033);
  Object.assign(filter ?? {}, { price: 45_990, discount: 0, amount: 50 });
  const [programme] = market.programmes;
  Object.assign(programme ?? {}, { percent: 13, limit: 1, first: market.clock.day(0).slice(0, 10) });
  const { fee, order } = orderFilters();
  const { phivanchuyen, tamtinh } = deriveOrderMoney(detail(market, order), true);
  expect(phivanchuyen).toBeCloseTo(fee);
  expect(tamtinh).toBeCloseTo(providerFees(order).tongtiensanpham);
  expect(promotionOf(market, 1033)).toBe(0);
});

test('a parcel whose courier is gone is offered to another one', () => {
  const order = market.orders.find(({ assigned, stage }) => assigned === 301 && stage === Stage.underWay);
  profiles.get?.uAccountShipper?.({ ShipID: '301' }, market);
  expect(order).toMatchObject({ stage: 1, assigned: 0, offered: [302] });
});

test('a repair that nobody has done along with its part isn’t paid', () => {
  const order = market.orders.find(({ id }) => id === 71) as Order;
  const { total, provider, buyer } = order;
  setStage(market, order, 2, { assigned: 302 });
  const handedOver = { banhang_id: '71', shipperID: '302', sellerID: String(provider), cus_id: String(buyer) };
  couriers.scripts?.['order-completion-shipper.php']?.({ ...handedOver, dalamdv: '0' }, market);
  expect(order).toMatchObject({ stage: 3, total: total - 250_000 });
  expect(deriveOrderMoney(detail(market, order), true)).toMatchObject({ phidichvu: 0, phivanchuyen: order.fee });
});

test('buyers find what a worker adds once the dossier is there', () => {
  const form = {
    nameService: 'Đánh bóng kính lái',
    textDescription: 'Một giờ',
    selectVehicleId: String(market.serviceCategories[0]?.id),
    selectVehicleTypeId: String(market.vehicles[0]?.id),
    hashtag: 'kính',
    priceService: '200000',
    rebookOption: '1',
    idCalendar: '["1"]',
    imageAvatarService: 'data:image/png;base64,AAAA',
  };
  const addedBy = (worker: number) => {
    serviceEditors.scripts?.['AddServiceRepairworker.php']?.({ ...form, repairworkerID: String(worker) }, market);
    return findGoods(market, market.services, {}, () => (one) => one.nhacungcap_id === worker).total;
  };
  expect([addedBy(205), addedBy(206)]).toEqual([1, 0]);
  expect(market.services[0]).toMatchObject({ nhacungcap_id: 206, state: 'hidden' });
});

test('a good without a gallery shows its main picture on its own page, and one with a gallery shows it once', () => {
  const [bare, full] = market.services.filter(({ id }) => id === 3011 || id === 3013);
  if (bare) bare.files = [];
  const filesOf = (good: typeof bare) => {
    const page = services.scripts?.['Detail-services-other-sub.php']?.({ service_other_id: String(good?.id) }, market);
    return Object(page).data.files;
  };
  expect(filesOf(bare)).toEqual([{ files: bare?.image, is_video: 0 }]);
  expect(filesOf(full)).toEqual(full?.files);
  const page = product.scripts?.['Detail-service.php']?.({ service_id: '2081' }, market);
  expect(Object(page).data.Files).toEqual([{ file_name: '/phoneHolder-Haivan.svg', is_video: 0 }]);
});

test('the way leads to what is due first, and whoever does it, not the company', () => {
  const known = market.orders.find(({ id }) => id === 423) as Order;
  addOrder(market, { ...known, id: 9001, code: 'DV9001', day: '2099-01-01' });
  const wayOf = (repairworkerID: string) => jobs.get?.gOrderRepairworkerShipper?.({ repairworkerID }, market);
  expect(wayOf('203')).toMatchObject({ data: [{ idbh: '423' }, { idbh: '9001' }] });
  expect([wayOf('212'), wayOf('201')]).toMatchObject([{ data: [{ idbh: '424' }] }, { data: [] }]);
});

test('what is added to a job under way is paid like it, ends with it, and leads nobody there again', () => {
  const market = new Market();
  const job = market.orders.find(({ id }) => id === 423) as Order;
  setStage(market, job, Stage.underWay, { paymentMethod: 3 });
  const fields = { repairworkerID: '203', order_id: '423', service: '[3013]' };
  jobs.scripts?.['DetailOrderAdditional.php']?.(fields, market);
  const added = market.orders.at(-1);
  expect(added).toMatchObject({ addedTo: 423, stage: Stage.underWay, paymentMethod: 3 });
  expect(jobs.get?.gOrderRepairworkerShipper?.(fields, market)).toMatchObject({ data: [{ idbh: '423' }] });
  jobs.scripts?.['CompleteOrderRepairworker.php']?.(fields, market);
  expect(added?.stage).toBe(Stage.done);
  expect(jobs.get?.gOrderRepairworkerShipper?.(fields, market)).toMatchObject({ data: [] });
});

test('a job that is handed over rings the colleague’s phone, and is out of reach for whoever had it', () => {
  const market = openMarket();
  const rung: unknown[] = [];
  market.push = ({ body }, token) => rung.push([token, body]) > 0;
  const handOver = { repairworkerID: '211', order_id: '422', selectWorker: '212' };
  jobs.scripts?.['ChangeRepairworkerOrder.php']?.(handOver, market);
  expect(rung).toEqual([['device-of-212', expect.stringContaining('#DV422')]]);
  const toldOf = (repairworkerID: string) => {
    const reply = notices.scripts?.['NotificationListRepairworker.php']?.({ repairworkerID }, market);
    const about = (Object(reply).data as NotificationItem[]).filter(({ noidung }) => noidung.includes('#DV422 '));
    return about.map(({ banhang_id }) => banhang_id);
  };
  expect([toldOf('211'), toldOf('212'), toldOf('201')]).toEqual([[undefined], [422], [422, 422]]);
});

test('a buyer reads who comes in place of the worker who was booked, and that phone rings when nobody has to', () => {
  const market = new Market();
  const rung: unknown[] = [];
  const handOver = { repairworkerID: '203', order_id: '423', selectWorker: '204' };
  jobs.scripts?.['ChangeRepairworkerOrder.php']?.(handOver, market);
  const fields = { nguoilienhe: '11', banhang_id: '423' };
  const list = Object(
    buyerOrders.scripts?.['List-Order-Pending.php']?.({ ...fields, nametab: 'waitConfirmOrder' }, market),
  );
  const card = list.data.find(({ idbh }: { idbh: string }) => idbh === '423');
  const { data } = Object(services.scripts?.['Order-DichVu-Detail.php']?.(fields, market));
  expect([card.giaidoan, data.giaidoan]).toEqual(Array(2).fill('Thợ Lê Minh Tuấn đến thay'));

  market.push = ({ body }, token) => rung.push([token, body]) > 0;
  const sent = { ...fields, baogia_id: data.id, shopID: String(data.id_tsc), Madh: data.ten, is_product: '0' };
  expect(orderChanges.scripts?.['Cancel-Order.php']?.(sent, market)).toMatchObject({ status: 1 });
  expect(rung).toEqual([['device-of-204', 'Đơn hàng #DV423 vừa bị hủy.']]);
});

test('a job counts for whoever has done it', () => {
  const market = new Market();
  const job = market.orders.find(({ id }) => id === 423) as Order;
  const starsOf = () => [203, 204].map(starsIn(market));
  const [first, second] = starsOf();
  jobs.scripts?.['ChangeRepairworkerOrder.php']?.(
    { repairworkerID: '203', order_id: '423', selectWorker: '204' },
    market,
  );
  setStage(market, job, Stage.done, { received: true });
  const review = { nguoilienhe: '11', banhang_id: '423', tsc_id: '204', content: 'Đến trễ', star: '1' };
  reviews.scripts?.['AddReviewTSC.php']?.(review, market);
  expect(starsOf()).toEqual([first, expect.not.closeTo(Number(second))]);
});

test('what an employee cancels is news to the company until somebody there has looked', () => {
  const market = new Market();
  const fields = { repairworkerID: '211', order_id: '422' };
  const { scripts } = workerOrders;
  const newsFor = (repairworkerID: string) =>
    Object(scripts?.['ListOrderRepairworker.php']?.({ repairworkerID, nametab: 'cancelOrder' }, market)).numOrderCancel;
  const before = [newsFor('201'), newsFor('211')];
  scripts?.['RepairworkerCancelOrder.php']?.({ ...fields, reasonCancelOrder: 'Khách không nghe máy' }, market);
  scripts?.['DetailCancelOrderRepairworker.php']?.(fields, market);
  expect([newsFor('201'), newsFor('211')]).toEqual([before[0] + 1, before[1]]);
  scripts?.['DetailCancelOrderRepairworker.php']?.({ ...fields, repairworkerID: '201' }, market);
  expect(newsFor('201')).toBe(before[0]);
});

test('a repair is paid to the company whose people have done it, or to who works alone and has done it', () => {
  const paidTo = (repairworkerID: string) =>
    earnings.scripts?.['ListAccountStatementRepairworker.php']?.({ repairworkerID, nametab: 'success' }, market);
  expect(paidTo('211')).toMatchObject({ data: { total_payment: '0' } });
  for (const earner of ['201', '203']) {
    expect(paidTo(earner)).toMatchObject({ data: { total_payment: expect.stringMatching(/^[1-9]/) } });
  }
  const handedOver = new Market();
  for (const order of handedOver.orders) if (order.provider === 203) order.assigned = 204;
  expect(statementOf(handedOver, '203')).toEqual({ waiting: '0', under: '0', paid: '0' });
});

test('a part shows among what was bought for its vehicle, and the repair that came with it, once they are there', () => {
  const known = market.orders.find(({ id }) => id === 406) as Order;
  const vehicle = { name: 'Vios 2021 | 75A-123.45', type: 1 };
  const lines = [{ id: 2511, soluong: 1, dongia: 0, discount: 0, services_other_id: '3191' }];
  const order = addOrder(market, { ...known, id: 9002, stage: Stage.underWay, vehicle, lines });
  const used = () =>
    [usedProducts(market, '11', '501'), usedProducts(market, '11', '502'), usedServices(market, '11', '1')].map(
      (goods) => goods.some(({ id }) => id === 2511 || id === 3191),
    );
  expect(used()).toEqual([false, false, false]);
  setStage(market, order, Stage.done);
  expect(used()).toEqual([true, false, true]);
});
