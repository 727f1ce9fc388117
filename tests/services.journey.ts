import { daysOf } from '../sandbox/rules/calendars';
import { vehicleNamed } from '../sandbox/tables/vehicles';
import { type OrderStage, Stage } from '../src/marketplace/orders/records';
import { type App, expect, signedIn, test } from './app';
import { buyersDevice, checkOut, NOT_PLACED, order, payBy, placed } from './shopping';

// They name days.
test.use({ now: '2027-01-12T09:00' });

/** Turns the wheels to another day, and takes a slot of it. */
async function pick(app: App, place: number, slot: string) {
  const [days, times] = [app.page.locator('ion-picker-column').first(), app.page.locator('ion-picker-column').last()];
  const day = days.locator('ion-picker-column-option').nth(place);
  const name = (await day.textContent()) ?? '';
  await day.click();
  await expect(days.locator('.option-active')).toHaveText(name);
  await times.getByText(slot).click();
  await expect(times.locator('.option-active')).toHaveText(slot);
  await app.page.getByRole('button', { name: 'Chọn', exact: true }).click();
  return name;
}

test('a repair is booked for the worker’s own time, paid, moved to another day and cancelled', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  Object.assign(market, { cart: [] });
  market.orders.splice(0);
  // Another service was opened just before, and its answer comes last.
  trouble.set('Detail-services-other-sub.php', { wait: 600 });
  await app.open('/servicedetail?id=3024', buyersDevice);
  await app.goTo('/servicedetail?id=3011');
  await expect(app.screen).toContainText('Gara Đại Phong');
  const time = app.button('Thời giao giao:');
  await time.click();
  const day = await pick(app, 2, '10:00 - 12:00');
  await expect(time).toContainText(`${day} , 10:00 - 12:00`);
  // The answer gets lost, the line doesn't.
  trouble.set('Add_cart_dichvu.php', { lost: true });
  await app.button('Thêm vào giỏ').click();
  await expect(app.button('Giỏ hàng')).toContainText('1');
  // Refused, it isn't that line once more.
  trouble.set('Add_cart_dichvu.php', { reply: { status: 0 } });
  await app.button('Thêm vào giỏ').click();
  await expect(app.page.locator('ion-toast').last()).toContainText('Thêm vào giỏ hàng thất bại');
  await time.click();
  await pick(app, 3, '10:00 - 12:00');
  await app.button('Mua ngay').click();
  await expect(app.screen.locator('.cart-total')).toHaveText('180.000 đ');
  await app.screen.getByRole('checkbox', { name: 'Chọn tất cả', exact: true }).click();
  await app.button('Thanh toán').click();
  await order(app);
  await expect(placed(app)).toBeVisible();
  // The worker comes twice.
  const [first, second] = market.orders;
  const days = daysOf(market, 201).map(({ date }) => date?.split('/').reverse().join('-'));
  const booked = { provider: 201, time: '10:00 - 12:00', total: 180_000 };
  expect(market.orders).toMatchObject([
    { ...booked, day: days[2] },
    { ...booked, day: days[3] },
  ]);

  await app.page.getByRole('button', { name: 'Xem đơn hàng' }).click();
  // The checkout names the service, too.
  await app.expectAt('/tab41');
  await app.screen.getByText('Thay dầu động cơ').first().click();
  await app.button(/^Thời gian giao:/).click();
  trouble.set('updeliveryTimeBanhangid', { lost: true });
  await pick(app, 4, '17:00 - 19:00');
  await expect(app.button(/^Thời gian giao:/)).toContainText('17:00 - 19:00');
  expect(second).toMatchObject({ day: days[4], time: '17:00 - 19:00' });
  await app.button('Hủy đơn').click();
  await app.answer('Bạn muốn hủy đơn hàng này.', 'Đống Ý');
  await app.expectAt('/tab41?tab=cancelOrder');
  expect([first?.stage, second?.stage]).toEqual([0, 5]);
});

test('help comes once for each call, to an address that was typed in a hurry, though nobody answers', async ({
  app,
  sandbox,
}) => {
  const { market, trouble, calls } = sandbox;
  const before = market.orders.length;
  market.position = undefined;
  await app.page.route('**/sandbox/geocode?address=*', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  await app.open('/servicedetailhelp?id=4012', buyersDevice);
  await app.answer('Không xác định được vị trí! Vui lòng nhập địa chỉ.');
  await app.button('Đặt ngay').click();
  await app.answer('Vui lòng thêm địa chỉ giao hàng!');

  // Made, but the network is gone, and was hardly there before.
  trouble.set('checkOut-Cuuho.php', { lost: true });
  trouble.set('List-Order-Pending.php', { fail: 0, times: 1000 });
  const address = app.screen.getByLabel('Địa chỉ');
  await address.fill('45 hung vuong');
  await app.button('Đặt ngay').click();
  await app.answer(NOT_PLACED);
  trouble.delete('List-Order-Pending.php');
  await app.button('Đặt ngay').click();
  await expect(placed(app)).toBeVisible();
  expect(market.orders.slice(before)).toMatchObject([
    {
      kind: 2,
      stage: 0,
      provider: 202,
      total: 220_000,
      paymentMethod: 1,
      vehicle: { name: 'Vios 2021 | 75A-123.45', type: 1 },
      receiver: { fullname: 'Nguyễn Thị Lan Anh', address: expect.stringMatching(/^45 Hùng Vương/), lat: 16.4612 },
    },
  ]);
  expect(calls.filter(({ name }) => name === 'checkOut-Cuuho.php')).toHaveLength(1);

  await app.page.getByRole('button', { name: 'Xem đơn hàng' }).click();
  await expect(app.screen).toContainText('1. Chờ xác nhận');
  await expect(app.screen).toContainText('Kích bình tận nơi');
  await app.button('Quay lại').click();
  await app.expectAt('/servicedetailhelp?id=4012');
  await expect(address).toHaveValue('');

  // Another one, whose call is cut off while the backend is still at work on it.
  const cutOff = app.page.waitForRequest(/checkOut-Cuuho/);
  await app.page.route('**/checkOut-Cuuho.php', (route) => route.abort(), { times: 1 });
  await app.answer('Không xác định được vị trí! Vui lòng nhập địa chỉ.');
  await address.fill('45 hung vuong');
  await app.button('Đặt ngay').click();
  await app.answer(NOT_PLACED);
  const looked = app.page.waitForResponse(/List-Order-Pending/);
  await app.button('Đặt ngay').click();
  await looked;
  await app.page.request.fetch(await cutOff);
  await expect(placed(app)).toBeVisible();
  expect(market.orders).toHaveLength(before + 2);
});

test('a trailer without model and plate is repaired, also by whom no map knows', async ({ app, sandbox }) => {
  const { market } = sandbox;
  Object.assign(market, { cart: [] });
  Object.assign(market.providers.find(({ id }) => id === 201) ?? {}, { lat: 0, lng: 0 });
  await app.open('/servicedetail?id=3011', { ...buyersDevice, service_nguoilienhe: vehicleNamed('Rơ moóc', 1) });
  await expect(app.button('Thời giao giao:')).toContainText('Hôm nay');
  await app.button('Mua ngay').click();
  await app.button('Thanh toán').click();
  await order(app);
  await expect(placed(app)).toBeVisible();
  expect(market.orders.at(-1)).toMatchObject({ provider: 201, vehicle: { name: 'Rơ moóc' } });
});

test('a page that was left open knows the new day and the new price once it is told', async ({ app, sandbox }) => {
  const { market } = sandbox;
  Object.assign(market, { cart: [] });
  await app.open('/servicedetail?id=3011', buyersDevice);
  const time = app.button('Thời giao giao:');
  await expect(time).toContainText('Hôm nay');
  const tomorrow = new Date(Date.now() + 24 * 3_600_000);
  market.clock.set(tomorrow.toISOString());
  await app.page.clock.setFixedTime(tomorrow);
  await app.button('Thêm vào giỏ').click();
  await app.answer('Vui lòng chọn thời gian giao dự kiến!');
  await expect(time).toContainText('Hôm nay');
  await app.button('Thêm vào giỏ').click();
  await expect.poll(() => market.cart).toMatchObject([{ service: 3011, day: daysOf(market, 201)[0]?.value }]);

  // By now the worker has no free day, and the network has no part in that.
  Object.assign(market.providers.find(({ id }) => id === 201) ?? {}, { week: [] });
  await time.click();
  await app.answer('Hiện chưa có thời gian trống. Vui lòng quay lại sau!');
  await app.refuseWhile(() => true, /get-thosuachua-calendar/);
  await time.click();
  await app.answer('Hiện chưa có thời gian trống. Vui lòng quay lại sau!');

  const rescue = market.services.find(({ id }) => id === 4012);
  await app.goTo('/servicedetailhelp?id=4012');
  await expect(app.screen.getByText('220.000')).toBeVisible();
  Object.assign(rescue ?? {}, { price: 250_000 });
  await app.button('Đặt ngay').click();
  await app.answer('Giá dịch vụ đã thay đổi thành 250.000 đ. Vui lòng kiểm tra lại!');
  await expect(app.screen.getByText('250.000')).toBeVisible();
  await app.button('Đặt ngay').click();
  await expect(placed(app)).toBeVisible();
  expect(market.orders.at(-1)).toMatchObject({ kind: 2, total: 250_000 });
});

test('help goes out though nobody knows whether the first call got through, and is told beside another order', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  market.orders.splice(0);
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  trouble.set('CheckOut_Cart.php', { wait: 9000 });
  const sent = app.page.waitForRequest(/CheckOut_Cart/);
  await order(app);
  await sent;
  await app.goTo('/servicedetailhelp?id=4012');
  await expect(app.screen.getByText('Kích bình tận nơi')).toBeVisible();
  trouble.set('List-Order-Pending.php', { fail: 500, times: 1000 });
  trouble.set('checkOut-Cuuho.php', { fail: 0 });
  await app.button('Đặt ngay').click();
  await app.answer(NOT_PLACED);
  await app.button('Đặt ngay').click();
  await app.answer('Đang kiểm tra xem yêu cầu trước đã được nhận chưa.', 'Vẫn đặt ngay');

  await expect.poll(() => market.orders.map(({ kind }) => kind).sort()).toEqual([0, 1, 1, 2]);
  const next = app.page.getByRole('button', { name: 'Xem đơn hàng' });
  await next.click();
  await app.expectAt(/servicedetailhelpsteptwo|tab41/);
  await next.click();
  await app.expectAt(/servicedetailhelpsteptwo|tab41/);
  await expect(placed(app)).toHaveCount(0);
});

test('whoever waits for help sees that somebody comes, and how far it is', async ({ app, sandbox }) => {
  const call = sandbox.market.orders.find(({ id }) => id === 433);
  const passTo = async (stage: OrderStage, text: string) => {
    Object.assign(call ?? {}, { stage });
    await expect(async () => {
      await app.page.clock.fastForward(10_000);
      await expect(app.screen).toContainText(text, { timeout: 500 });
    }).toPass();
  };
  Object.assign(call ?? {}, { stage: Stage.waiting });
  // The sandbox always knows a way: it is lost where the map turns its corners into places.
  await app.page.addInitScript(() => {
    const { map } = Array.prototype;
    Array.prototype.map = function (this: unknown[], ...how: Parameters<typeof map>) {
      if (Reflect.has(window, 'isLost') && String(this).startsWith('0,0,0.05,')) throw new Error('No way');
      return map.apply(this, how);
    } as typeof map;
  });
  await app.page.clock.install();
  await app.open('/servicedetailhelpsteptwo?banhang_id=433', buyersDevice);
  await expect(app.button('Hủy đơn')).toBeVisible();
  await passTo(Stage.accepted, '1. Chờ thợ xác nhận');
  await expect(app.button('Hủy đơn')).toHaveCount(0);
  await passTo(Stage.underWay, '2. Đang thực hiện');
  const drawn = app.screen.locator('.leaflet-marker-pane img, .leaflet-overlay-pane path');
  await expect(drawn).toHaveCount(3);
  const lost = app.page.waitForEvent('console', (line) => line.text().includes('No way'));
  await app.page.evaluate(() => Object.assign(window, { isLost: true }));
  sandbox.market.reports.set(222, { lat: 16.47, lng: 107.58 });
  await app.page.clock.fastForward(10_000);
  await lost;
  await passTo(Stage.done, '2. Đã hoàn thành');
  await expect(drawn).toHaveCount(3);
});

test('whoever has to sign in first calls help to where they wanted it, and the phone rings there, also when it is called off', async ({
  app,
  sandbox,
  morePhones,
}) => {
  const called = await morePhones();
  await called.open('/homerepairworkerperson', { ...signedIn('worker', 203), 'sandbox-device': 'device-of-203' });
  await app.open('/servicedetailhelp?id=4013', { service_nguoilienhe: buyersDevice.service_nguoilienhe });
  const address = app.screen.getByLabel('Địa chỉ');
  await expect(address).toHaveValue(/Lê Lợi/);
  await address.fill('45 hung vuong');
  await app.screen.getByLabel('Họ tên').fill('Anh Hải');
  await payBy(app, 'Momo');
  await app.button('Đặt ngay').click();
  await app.answer('Vui lòng đăng ký để sử dụng chức năng này.', 'Đồng ý');
  await app.signIn('0905777123');
  await app.expectAt('/servicedetailhelp?id=4013');
  await expect(address).toHaveValue(/^45 Hùng Vương/);
  const rung = expect(called.page.locator('ion-toast')).toContainText(/mã đơn hàng #DV\d/, { timeout: 20_000 });
  await app.button('Đặt ngay').click();
  await expect(placed(app)).toBeVisible();
  await rung;
  const order = sandbox.market.orders.at(-1);
  expect(order).toMatchObject({
    paymentMethod: 2,
    receiver: { fullname: 'Anh Hải', address: expect.stringMatching(/^45 Hùng Vương/), lat: 16.4612 },
  });

  // Whoever works alone is assigned at once, sets out, and hasn't begun yet.
  await called.goTo(`/shipperorderdetailworker?id=${order?.id}`);
  await expect(called.screen).toContainText('Địa chỉ lấy hàng');
  await app.page.getByRole('button', { name: 'Xem đơn hàng' }).click();
  await expect(app.screen).toContainText('1. Chờ xác nhận');
  const calledOff = expect(called.page.getByText(/#DV\d+ vừa bị hủy/)).toBeVisible({ timeout: 20_000 });
  await app.button('Hủy đơn').click();
  await app.answer('Bạn muốn hủy đơn hàng này.', 'Đống Ý');
  await app.expectAt('/tab41?tab=cancelOrder');
  await calledOff;
  await called.expectAt(`/repairworkercancelorderdetailperson?order_id=${order?.id}`);
});

test('help comes to where the phone is by now, and whoever leaves before it is called hears so', async ({
  app,
  sandbox,
}) => {
  const { market } = sandbox;
  const before = market.orders.length;
  const address = app.screen.getByLabel('Địa chỉ');
  await app.open('/servicedetailhelp?id=4012', buyersDevice);
  await expect(address).toHaveValue(/Lê Lợi/);
  await expect(app.screen.getByText('Kích bình tận nơi')).toBeVisible();
  await app.putAway(5);
  market.position = { lat: 16.4612, lng: 107.5993 };
  await app.button('Đặt ngay').click();
  await expect(placed(app)).toBeVisible();
  expect(market.orders.at(-1)?.receiver).toMatchObject({
    ...market.position,
    address: expect.stringMatching(/Hùng Vương/),
  });
  await app.page.getByRole('button', { name: 'Tiếp tục mua hàng' }).click();
  await app.expectAt('/vehicleservicefreeshopping');

  await app.goTo('/servicedetailhelp?id=4013');
  await expect(address).toHaveValue(/Hùng Vương/);
  const answers: (() => void)[] = [];
  await app.page.route('**/sandbox/geocode?address=*', (route) => void answers.push(() => route.continue()));
  await address.fill('18 le loi');
  await app.button('Đặt ngay').click();
  await expect.poll(() => answers.length).toBe(1);
  await app.page.goBack();
  await app.expectAt('/vehicleservicefreeshopping');
  answers[0]?.();
  await app.answer('Bạn đã rời khỏi trang, yêu cầu cứu hộ chưa được gửi!');
  expect(market.orders).toHaveLength(before + 1);
});
