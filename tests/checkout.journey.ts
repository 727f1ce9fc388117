import type { Sandbox } from '../sandbox/server';
import { expect, test } from './app';
import { buyersDevice, checkOut, NOT_PLACED, order, pay, payBy, placed, selectAll, total } from './shopping';

const requests = ({ calls }: Sandbox) => calls.filter(({ name }) => name === 'CheckOut_Cart.php').length;
const sum = (numbers: number[]) => numbers.reduce((sum, number) => sum + number, 0);

// Only what is ordered here.
test.beforeEach(({ sandbox }) => void sandbox.market.orders.splice(0));

test('two shops and a repair worker are ordered for what cart and checkout show', async ({ app, sandbox }) => {
  const { market } = sandbox;
  for (const row of market.cart) if (row.id === 9005) Object.assign(row, { service: 3013, worker: 203 });
  // The worker's position isn't known, and nobody needs it to book a repair.
  Object.assign(market.providers.find(({ id }) => id === 203) ?? {}, { lat: 0, lng: 0 });
  await app.open('/cart1', buyersDevice);
  await selectAll(app);
  await app.button('Voucher của shop').first().click();
  await app.page.getByRole('button', { name: 'Giảm 10%' }).click();
  // 1.510.000 less 10 %, 288.000 and 150.000.
  await expect(total(app)).toHaveText('1.797.000 đ');
  const loaded = app.page.waitForResponse((reply) => /"cart_id"/.test(reply.request().postData() ?? ''));
  await app.button('Thanh toán').click();
  // With two deliveries.
  await expect(total(app)).toHaveText('1.827.000 đ');
  // Which is what the bill adds up to.
  const bill = ['1.548.000 đ', '150.000 đ', '+ 30.000 đ', '+ 250.000 đ', '- 151.000 đ'];
  await expect(app.screen.locator('.checkout-sums dd')).toHaveText(bill);
  await order(app);
  await expect(placed(app)).toBeVisible();
  // The groups go back as the cart gave them, null included.
  const sent = sandbox.calls.find(({ name }) => name === 'CheckOut_Cart.php')?.fields.Service_Cart;
  expect(JSON.parse(sent ?? '')).toMatchObject((await (await loaded).json()).data);

  expect(market.orders).toMatchObject([
    { provider: 101, kind: 1, stage: 0, discount: 151_000, fee: 15_000, total: 1_374_000 },
    { provider: 102, kind: 1, stage: 0, discount: 0, fee: 15_000, total: 303_000 },
    { provider: 203, kind: 0, stage: 1, assigned: 203, fee: 0, total: 150_000 },
  ]);
  expect(market.orders[0]).toMatchObject({ buyer: 11, vehicle: { name: 'Vios 2021 | 75A-123.45', type: 1 } });
  expect(sum(market.orders.map(({ total }) => total))).toBe(1_827_000);
  expect(market.cart.map(({ id }) => id)).toEqual([9004, 9006]);
  // Each provider hears of its own order, whose code can be scanned.
  await expect.poll(() => market.orders.every(({ qrcode }) => qrcode.startsWith('data:image/png'))).toBe(true);
  await expect
    .poll(() => market.pushes.map(({ to }) => to))
    .toEqual(['device-of-101', 'device-of-102', 'device-of-203']);
  expect(market.pushes[2]?.body).toContain(`#${market.orders[2]?.code}`);
  await app.page.getByRole('button', { name: 'Xem đơn hàng' }).click();
  await app.expectAt('/tab41');
});

test('a card is charged once, though the order fails after it', async ({ app, sandbox }) => {
  const { market } = sandbox;
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  await payBy(app, 'VnPay');
  await order(app);
  await pay(app, 'Hủy giao dịch');
  await app.answer('Nạp tiền thất bại do: Khách hàng hủy giao dịch');
  expect(requests(sandbox)).toBe(0);

  sandbox.trouble.set('CheckOut_Cart.php', { fail: 500 });
  await order(app);
  // Whoever looks up the bank's code may come back by a notice.
  await expect(app.page.locator('iframe')).toBeVisible();
  for (const event of ['tapped', 'received'] as const) {
    expect(sandbox.deliver({ event, notice: { body: 'Mã của bạn: 123456', data: {} } })).toBe(1);
  }
  await expect(app.page.locator('ion-toast')).toBeAttached();
  await pay(app, 'Thanh toán');
  const [, paid] = market.payments;
  const unused = `Khoản đã thanh toán 2.008.000 đ (mã giao dịch ${paid?.id}) chưa được dùng cho đơn hàng nào.`;
  await app.answer(`${NOT_PLACED}\n${unused}`);
  expect(market.orders).toEqual([]);

  // Farther away it costs more, and what was paid isn't for that.
  await app.screen.getByText('18 Lê Lợi').click();
  await app.screen.getByText('Thuận An').click();
  await expect(total(app)).toHaveText('2.096.000 đ');
  await app.button('Đặt hàng').click();
  await app.answer(`${unused}\nĐơn hàng này cần thanh toán riêng 2.096.000 đ.`, 'Thanh toán khoản mới');
  await expect(app.page.frameLocator('iframe').getByText('2.096.000 đ')).toBeVisible();
  // The second of two taps reaches what lies below, and opens no second page.
  await app.button('Đặt hàng').dispatchEvent('click');
  await app.page.getByRole('button', { name: 'Đóng trình duyệt' }).click();

  // From the cart again, where another way to pay is the usual one.
  await app.button('Quay lại').click();
  await checkOut(app);
  await expect(total(app)).toHaveText('2.008.000 đ');
  // This time the orders are made, but nobody hears of it.
  sandbox.trouble.set('CheckOut_Cart.php', { lost: true });
  await order(app);
  await app.answer(`${unused}\nBạn có muốn dùng khoản này để thanh toán không?`, 'Dùng khoản này');
  await expect(placed(app)).toBeVisible();
  const charged = market.payments.filter(({ code }) => code === '00');
  expect(charged).toMatchObject([{ amount: 2_008_000, orders: market.orders.map(({ id }) => id) }]);
  expect(sum(market.orders.map(({ total }) => total))).toBe(2_008_000);
  expect(await app.page.evaluate(() => localStorage.getItem('purchases'))).toBe(null);
});

test('a paid order that nobody answers is neither told as failed nor sent again before that is known', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  await payBy(app, 'VnPay');
  trouble.set('List-Order-Pending.php', { fail: 500, times: 1000 });
  trouble.set('CheckOut_Cart.php', { lost: true });
  await order(app);
  await pay(app, 'Thanh toán');
  await app.answer('chưa rõ đơn hàng đã được đặt hay chưa');
  await order(app);
  await app.answer('chưa rõ đơn hàng đã được đặt hay chưa');
  trouble.clear();
  await app.goTo('/cart1');
  await expect(placed(app)).toBeVisible();
  expect(requests(sandbox)).toBe(1);
  expect(market.payments.map(({ orders }) => orders.length)).toEqual([3]);
});

test('what the buyer has chosen outlasts another address and another time, and is ordered once', async ({
  app,
  sandbox,
}) => {
  const { market } = sandbox;
  const choose = app.page.getByRole('button', { name: 'Chọn', exact: true });
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  await app.screen.getByPlaceholder('Nhập ghi chú').fill('Gọi trước khi giao');
  await payBy(app, 'Momo');
  const shop = app.button('Thời gian giao dự kiến').first();
  await shop.click();
  const [days, times] = [app.page.locator('ion-picker-column').first(), app.page.locator('ion-picker-column').last()];
  const day = days.locator('ion-picker-column-option').nth(1);
  const date = (await day.textContent()) ?? '';
  await day.click();
  await expect(days.locator('.option-active')).toHaveText(date);
  await times.getByText('15:00').click();
  await expect(times.locator('.option-active')).toHaveText('15:00');
  await choose.click();
  await expect(shop).toContainText(`15:00, ${date}`);
  await app.screen.getByText('18 Lê Lợi').click();
  await app.screen.getByText('52 Hùng Vương').click();
  await app.expectAt('/checkout1?id=602');
  // Looking at the addresses again changes nothing, nor does a new one that is given up.
  await app.screen.getByText('52 Hùng Vương').click();
  await app.button('Thêm địa chỉ').click();
  await app.expectAt('/addnewplacemap');
  await app.button('Quay lại').click();
  await app.expectAt('/listplace?id=602');
  await app.button('Giỏ hàng').click();
  await app.expectAt('/cart1');
  await app.button('Quay lại').click();
  await app.expectAt('/listplace?id=602');
  await app.button('Quay lại').click();
  await app.expectAt('/checkout1?id=602');

  await app.button('Thời gian giao: 10:00 - 12:00').click();
  await times.getByText('13:00 - 15:00').click();
  await expect(times.locator('.option-active')).toHaveText('13:00 - 15:00');
  sandbox.trouble.set('Update-calendar-cart.php', { lost: true });
  await choose.click();
  await expect(app.button('Thời gian giao: 13:00 - 15:00')).toBeVisible();
  await expect(shop).toContainText(`15:00, ${date}`);

  sandbox.trouble.set('CheckOut_Cart.php', { wait: 200 });
  await app.button('Đặt hàng').dblclick();
  await expect(placed(app)).toBeVisible();
  expect(requests(sandbox)).toBe(1);
  const common = {
    note: 'Gọi trước khi giao',
    paymentMethod: 2,
    receiver: { address: expect.stringContaining('52 Hùng Vương') },
  };
  expect(market.orders).toMatchObject([{ ...common, time: '15:00' }, common, { ...common, time: '13:00 - 15:00' }]);
  await app.page.getByRole('button', { name: 'Tiếp tục mua hàng' }).click();
  await app.expectAt('/vehicleservicefreeshopping');
});

test('whoever has no address yet adds one at the checkout, and sees one that is saved late', async ({
  app,
  sandbox,
}) => {
  const { market } = sandbox;
  const add = async (name: string) => {
    await app.button('Chọn loại địa chỉ').click();
    await app.page.locator('ion-modal').getByRole('button', { name: 'Nhà riêng' }).click();
    await app.screen.getByRole('textbox', { name: 'Họ tên người nhận' }).fill(name);
    await app.screen.getByRole('textbox', { name: 'Số điện thoại' }).fill('0901234567');
    await app.button('Hoàn thành').click();
  };
  market.addresses.splice(0);
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  await app.button('Đặt hàng').click();
  await app.answer('Vui lòng thêm địa chỉ giao hàng!');
  await app.screen.getByText('Thêm Địa chỉ').click();
  await add('Lê Minh');

  await app.screen.getByText('Lê Minh').click();
  await app.button('Thêm địa chỉ').click();
  let save = () => {};
  const saving = new Promise<void>((resolve) => {
    save = resolve;
  });
  await app.page.route(/delivery-address-map/, (route) => saving.then(() => route.continue()), { times: 1 });
  const sent = app.page.waitForRequest(/delivery-address-map/);
  await add('Trần Lan');
  await sent;
  await app.page.goBack();
  await app.expectAt(/listplace/);
  await app.page.goBack();
  await app.button('Đặt hàng').click();
  await expect(app.dialog).toBeVisible();
  save();
  await expect(app.screen.getByText('Trần Lan')).toBeVisible();
  await app.answer('Xác nhận giao đơn hàng đến địa chỉ đã chọn ?', 'Đồng ý');
  await app.answer('Địa chỉ giao hàng đã thay đổi. Vui lòng kiểm tra lại!');
  await order(app);
  await expect(placed(app)).toBeVisible();
  expect(market.orders).toMatchObject(Array(3).fill({ receiver: { fullname: 'Trần Lan' } }));
});

test('nothing is ordered without its fee, nor what has gone meanwhile', async ({ app, sandbox }) => {
  const { market } = sandbox;
  const [pads, service] = [9001, 9005].map((line) => market.cart.find(({ id }) => id === line));
  const note = app.screen.getByPlaceholder('Nhập ghi chú');
  await app.open('/cart1', buyersDevice);
  // A repair worker has no fee anyway.
  await app.page.route('**/get-distance.php', (route) => route.fulfill({ json: { time_value: 9 } }));
  await checkOut(app);
  await expect(app.button('Thử lại')).toHaveCount(2);
  await expect(total(app)).toHaveText('…');
  await expect(app.button('Đặt hàng')).toBeDisabled();
  await app.page.unroute('**/get-distance.php');
  await app.button('Thử lại').first().click();
  await expect(total(app)).toHaveText('2.008.000 đ');
  await note.fill('Gọi trước khi giao');
  // Another device takes one more for 285.000; the backend refuses the order, and the new total is shown.
  Object.assign(pads ?? {}, { quantity: 3 });
  await order(app);
  await app.answer('Giá đã thay đổi. Vui lòng kiểm tra lại');
  await expect(total(app)).toHaveText('2.293.000 đ');
  await expect(note).toHaveValue('Gọi trước khi giao');
  // A card would be charged before the backend could refuse.
  await payBy(app, 'VnPay');
  Object.assign(pads ?? {}, { quantity: 2 });
  await order(app);
  await app.answer('Giỏ hàng đã thay đổi. Vui lòng kiểm tra lại');
  await expect(total(app)).toHaveText('2.008.000 đ');
  Object.assign(service ?? {}, { slot: 0 });
  await order(app);
  await app.answer('Vui lòng chọn thời gian giao');
  await expect(app.screen.getByText('Vui lòng chọn thời gian giao')).toBeVisible();
  await expect(app.button('Đặt hàng')).toBeDisabled();
  expect([market.payments, market.orders]).toEqual([[], []]);

  await app.button('Quay lại').click();
  await checkOut(app);
  await expect(note).toHaveValue('');
});

test('nothing goes without a word between cart and checkout', async ({ app, sandbox }) => {
  await app.open('/selectrolestart5vi', buyersDevice);
  await app.goTo('/cart1', { CartChecked: [9001, 9002] });
  await app.button('Voucher của shop').first().click();
  const reloaded = app.page.waitForResponse(/cart_info/);
  await app.page.getByRole('button', { name: 'Giảm 10%' }).click();
  await reloaded;
  sandbox.market.cart.shift();
  await app.button('Thanh toán').click();
  await expect(app.screen.getByText('1 mục đã chọn không còn trong giỏ hàng')).toBeVisible();

  await expect(total(app)).not.toHaveText('…');
  await app.putAway(24 * 60);
  await expect(app.button('Thời gian giao dự kiến')).not.toContainText('Hôm nay');

  // The cart has forgotten the voucher, so it doesn't choose its goods again without it.
  await app.button('Quay lại').click();
  await expect(app.screen.getByRole('listitem').first()).toBeVisible();
  await expect(app.screen.getByRole('checkbox', { checked: true })).toHaveCount(0);
});

test('a payment stays its buyer’s until there is an order for it, whatever becomes of the cart', async ({
  app,
  sandbox,
  morePhones,
}) => {
  const { market } = sandbox;
  const inCart = structuredClone(market.cart);
  await app.open('/cart1', buyersDevice);
  await checkOut(app);
  await payBy(app, 'VnPay');
  await order(app);
  await expect(app.page.frameLocator('iframe').getByText('2.008.000 đ')).toBeVisible();

  // Meanwhile the same is ordered on the buyer's other phone.
  const other = await morePhones();
  await other.open('/cart1', buyersDevice);
  await checkOut(other);
  await order(other);
  await expect(placed(other)).toBeVisible();
  await pay(app, 'Thanh toán');
  const unused = `Khoản đã thanh toán 2.008.000 đ (mã giao dịch ${market.payments[0]?.id}) chưa được dùng cho đơn hàng nào.`;
  await app.answer(`Giỏ hàng đã thay đổi. Vui lòng kiểm tra lại\n${unused}`);
  await expect(placed(app)).toHaveCount(0);

  // Weeks later, the same again.
  market.cart.splice(0, Number.POSITIVE_INFINITY, ...inCart.map((row) => ({ ...row, id: row.id + 500 })));
  await app.open('/cart1');
  await checkOut(app);
  await order(app);
  await app.answer(`${unused}\nBạn có muốn dùng khoản này để thanh toán không?`, 'Dùng khoản này');
  await expect(placed(app)).toBeVisible();
  expect(market.payments).toMatchObject([{ code: '00', orders: market.orders.slice(3).map(({ id }) => id) }]);
  expect(market.orders.map(({ paymentMethod }) => paymentMethod)).toEqual([1, 1, 1, 3, 3, 3]);
});
