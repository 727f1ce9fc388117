import type { Sandbox } from '../sandbox/server';
import { type App, expect, test } from './app';
import { buyersDevice, checkOut, NOT_PLACED, order, pay, payBy, placed, selectAll, total } from './shopping';

const requests = ({ calls }: Sandbox) => calls.filter(({ name }) => name === 'CheckOut_Cart.php').length;
const back = (app: App) => app.page.evaluate(() => window.history.back());

test('an order that nobody answers is found among the buyer’s orders, though the app was closed', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  const before = market.orders.length;
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  // Not made: the equal orders that are waiting there already are others.
  trouble.set('CheckOut_Cart.php', { fail: 0 });
  await order(app);
  await app.answer(NOT_PLACED);
  expect(market.orders).toHaveLength(before);

  // Made when the app is closed, and starts anew already.
  trouble.set('CheckOut_Cart.php', { wait: 3000 });
  const sent = app.page.waitForRequest(/CheckOut_Cart/);
  await order(app);
  await sent;
  await app.open('/selectrolestart5vi');
  await app.goTo('/tab41');
  await expect(placed(app)).toBeVisible();
  await expect
    .poll(() => market.orders.slice(before).map(({ qrcode }) => qrcode.slice(0, 5)))
    .toEqual(Array(3).fill('data:'));
  await app.page.getByRole('button', { name: 'Xem đơn hàng' }).click();
  await app.expectAt('/tab41');
  // They weren't there yet when the list was opened.
  for (const { code } of market.orders.slice(before)) await expect(app.screen.getByText(`#${code}`)).toBeVisible();
  expect(requests(sandbox)).toBe(2);
});

test('whoever closes the app before an order gets through hears that it failed', async ({ app, sandbox }) => {
  const before = sandbox.market.orders.length;
  const closeThenLook = async () => {
    await app.page.waitForRequest(/CheckOut_Cart/);
    await app.open('/vehicleservice');
    await app.putAway(20);
    await app.goTo('/cart1');
  };
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  await app.page.route(/CheckOut_Cart/, () => {});
  await Promise.all([closeThenLook(), order(app)]);
  await app.answer(NOT_PLACED);

  // Whoever has paid hears that the money is left, again if they close the app before they have read it.
  await checkOut(app);
  await payBy(app, 'VnPay');
  await order(app);
  await Promise.all([closeThenLook(), pay(app, 'Thanh toán')]);
  const unused = 'chưa được dùng cho đơn hàng nào';
  await expect(app.dialog).toContainText(unused);
  await app.open('/vehicleservice');
  await app.answer(unused);
  await app.goTo('/cart1');
  await selectAll(app);
  await expect(app.dialog).toHaveCount(0);
  expect(sandbox.market.orders).toHaveLength(before);
});

test('a failure that nobody has read is told again, with the money that is left', async ({ app, sandbox }) => {
  const { trouble } = sandbox;
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  const message = 'Sản phẩm đã hết hàng';
  const refused = { reply: { status: 2, message } };
  for (const [problem, told] of [
    [{ fail: 0 }, NOT_PLACED],
    [refused, message],
  ] as const) {
    trouble.set('CheckOut_Cart.php', problem);
    await order(app);
    await expect(app.dialog).toContainText(told);
    await app.open('/vehicleservice');
    await app.putAway(20);
    await app.goTo('/cart1');
    await app.answer(told);
    await checkOut(app);
  }

  await payBy(app, 'VnPay');
  await order(app);
  trouble.set('CheckOut_Cart.php', refused);
  await pay(app, 'Thanh toán');
  await expect(app.dialog).toContainText(message);
  await app.open('/vehicleservice');
  await app.answer(new RegExp(`${message}.*chưa được dùng cho đơn hàng nào`, 's'));
  await app.open('/vehicleservice');
  await app.goTo('/cart1');
  await selectAll(app);
  await expect(app.dialog).toHaveCount(0);
});

test('an order is found though the network fails wherever it is looked for, and isn’t taken for an earlier one', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  const before = market.orders.length;
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  trouble.set('List-Order-Pending.php', { fail: 500, times: 1000 });
  trouble.set('CheckOut_Cart.php', { lost: true });
  await order(app);
  await app.answer(NOT_PLACED);
  trouble.set('cart_info.php', { fail: 500, times: 1000 });
  trouble.delete('List-Order-Pending.php');
  const again = app.page.waitForRequest(/CheckOut_Cart/);
  await order(app);
  await again;
  trouble.clear();
  await expect(placed(app)).toBeVisible();
  expect(market.orders).toHaveLength(before + 3);
});

test('an order that the backend makes late is told with where it goes, and doesn’t pass for one to another address', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  const before = market.orders.length;
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  trouble.set('CheckOut_Cart.php', { late: 6000 });
  trouble.set('List-Order-Pending.php', { fail: 500 });
  await order(app);
  await app.answer(NOT_PLACED);
  await app.screen.getByText('18 Lê Lợi').click();
  await app.screen.getByText('52 Hùng Vương').click();
  await app.button('Đặt hàng').click();
  await expect(app.dialog).toContainText('Đang chờ kết quả của lần đặt hàng trước.');
  await expect(placed(app)).toBeVisible();
  await expect(app.page.locator('ion-modal')).toContainText('Địa chỉ: 18 Lê Lợi');
  expect(requests(sandbox)).toBe(1);
  expect(market.orders).toHaveLength(before + 3);
});

test('whoever orders more before the first try is answered hears what went through, and what didn’t', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  const before = market.orders.length;
  const [pads, oil] = ['Má phanh gốm Toyota Vios', 'Dầu nhớt tổng hợp 5W-30'];
  const choose = (name: string) => app.screen.getByRole('checkbox', { name, exact: true }).click();
  await app.open('/cart1', buyersDevice);
  await choose(pads);
  await app.button('Thanh toán').click();
  trouble.set('CheckOut_Cart.php', { late: 8000 });
  await order(app);
  await app.answer(NOT_PLACED);

  await app.button('Quay lại').click();
  await choose(pads);
  await choose(oil);
  await app.button('Thanh toán').click();
  await order(app);
  await expect(app.dialog).toContainText('Đang chờ kết quả của lần đặt hàng trước.');
  await expect(placed(app)).toBeVisible();
  const alert = app.page.locator('ion-modal');
  await expect(alert).toContainText(`Đã đặt: ${pads}`);
  await expect(alert).toContainText(`Chưa đặt, còn trong giỏ hàng: ${oil}`);
  expect(requests(sandbox)).toBe(1);
  expect(market.orders.slice(before).map(({ lines }) => lines.map(({ title }) => title))).toEqual([[pads]]);
});

test('an order under way is made once and told everywhere, whatever the buyer does meanwhile', async ({
  app,
  sandbox,
}) => {
  const before = sandbox.market.orders.length;
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  sandbox.trouble.set('CheckOut_Cart.php', { wait: 1500, fail: 500 });
  await order(app);
  await back(app);
  await app.expectAt(/cart1/);
  await app.answer(NOT_PLACED);

  await checkOut(app);
  sandbox.trouble.set('CheckOut_Cart.php', { wait: 3000 });
  await order(app);
  await back(app);
  await app.expectAt(/cart1/);
  await expect(app.button('Đặt hàng')).toHaveCount(0);
  await selectAll(app);
  await app.button('Thanh toán').click();
  await expect(placed(app)).toBeVisible();
  await expect(app.dialog).toHaveCount(0);
  expect([requests(sandbox), sandbox.market.orders.length]).toEqual([2, before + 3]);
});

test('a card is charged only for what the buyer has seen, and not once the buyer has left', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  const changed = 'Giỏ hàng đã thay đổi. Vui lòng kiểm tra lại';
  const [pads, oil] = [1011, 2021].map((id) => market.products.find((product) => product.id === id));
  await app.open('/cart1', buyersDevice);
  await selectAll(app);
  await app.button('Voucher của shop').first().click();
  await app.page.getByRole('button', { name: 'Giảm 10%' }).click();
  await expect(total(app)).toHaveText('1.827.000 đ');
  await app.button('Thanh toán').click();
  await payBy(app, 'VnPay');

  // The voucher ends, then two prices change that even out.
  for (const voucher of market.vouchers) if (voucher.id === 8002) voucher.ngayhethan = '2020-01-01';
  await order(app);
  await app.answer(changed);
  await expect(total(app)).toHaveText('2.008.000 đ');
  await expect(app.screen.getByText('Voucher của Phụ tùng Minh Long không còn áp dụng')).toBeVisible();
  for (const addOn of pads?.services_other ?? []) addOn.price -= 10_000;
  for (const variant of oil?.Capacity ?? []) variant.price += 10_000;
  await order(app);
  await app.answer(changed);
  await expect(total(app)).toHaveText('2.008.000 đ');

  trouble.set('get-distance.php', { wait: 1000 });
  const checked = app.page.waitForResponse(/get-distance/);
  await order(app);
  await back(app);
  await app.expectAt(/cart1/);
  await checked;
  await checkOut(app);
  await expect(total(app)).toHaveText('2.008.000 đ');
  expect(market.payments).toEqual([]);

  await payBy(app, 'VnPay');
  await order(app);
  await pay(app, 'Thanh toán');
  await expect(placed(app)).toBeVisible();
  expect(market.payments).toMatchObject([
    { amount: 2_008_000, orders: [expect.any(Number), expect.anything(), expect.anything()] },
  ]);
});

test('a checkout asks again for what didn’t come, for an address that nobody picked, and for a time that has passed', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  await app.open('/cart1', buyersDevice);
  trouble.set('delivery-address-map.php', { fail: 500 });
  await selectAll(app);
  await app.button('Thanh toán').click();
  await app.answer('Lỗi hệ thống. Vui lòng thử lại sau', 'Thử lại');
  await app.screen.getByText('18 Lê Lợi').click();
  await app.expectAt('/listplace?id=601');
  await app.button('Quay lại').click();

  const now = new Date(Date.now() + 5 * 3_600_000);
  await expect(app.button('Thời gian giao dự kiến').first()).toBeVisible();
  market.clock.set(now.toISOString());
  await app.page.clock.setFixedTime(now);
  await order(app);
  await expect(placed(app)).toBeVisible();
  const { day, time } = market.orders.findLast(({ provider }) => provider === 101) ?? {};
  expect(new Date(`${day}T${time}`).getTime()).toBeGreaterThan(now.getTime());
});
