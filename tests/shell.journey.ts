import type { Route } from '@playwright/test';
import { offerToCourier } from '../sandbox/rules/notices';
import { orderById } from '../sandbox/rules/orders';
import { routes } from '../src/app/routes';
import { App, expect, signedIn, test } from './app';
import { sheet } from './forms';

async function expectScreens(app: App, addresses: string[]) {
  for (const address of addresses) {
    await app.goTo(address);
    await expect(app.screen, address).toHaveCount(1);
    await expect(app.screen, address).toContainText(/\S/);
  }
}

const paths = Object.keys(routes);
const AT_ONCE = 50;

for (let first = 0; first < paths.length; first += AT_ONCE) {
  const some = paths.slice(first, first + AT_ONCE);

  test(`every address from ${some[0]} to ${some.at(-1)} shows a screen`, async ({ app }) => {
    test.slow();
    await app.open('/selectrolestart5vi', signedIn('seller', 101));
    await expectScreens(app, some);
  });
}

test('an address that has moved or that nobody knows shows a screen, too', async ({ app }) => {
  await app.open('/', signedIn('seller', 101));
  await app.expectAt(/\/selectrolestart5vi/);
  await expectScreens(app, ['/selectrolestart2', '/nowhere', '/homeseller']);
  await app.goTo('/homeseller1');
  await app.expectAt('/homeseller');
});

test('a screen whose script doesn’t come leaves the others, and comes when tried again', async ({
  page,
  sandbox: _,
}) => {
  // Without the usual watch for errors: this one is in the console.
  const app = new App(page);
  await app.open('/selectrolestart5vi');
  await page.route(/CartPage/, (route) => route.abort());
  await app.goTo('/cart1');
  await expect(app.screen).toContainText('Đã có lỗi xảy ra');
  await app.button('Quay lại').click();
  await expect(app.button('Người mua')).toBeVisible();
  await app.goTo('/cart1');
  await page.unroute(/CartPage/);
  await app.button('Thử lại').click();
  await expect(app.screen).toContainText('Giỏ hàng');
});

test('a screen that can’t draw what it got is tried again at the next visit', async ({ page, sandbox }) => {
  const app = new App(page);
  await app.open('/sellerinfo', signedIn('seller', 101));
  const notice = { notifcation_seller_id: 1, content: { not: 'a text' }, noidung: '', time: '' };
  sandbox.trouble.set('NotificationListSeller.php', { reply: { status: 1, data: [notice], count: 1 } });
  await app.goTo('/sellerchat');
  await expect(app.screen).toContainText('Đã có lỗi xảy ra');
  await app.goTo('/sellerinfo');
  await app.goTo('/sellerchat');
  await expect(app.screen.getByRole('article')).toHaveCount(10);
});

test('whoever goes elsewhere while a screen’s script is on its way finds that in front', async ({ app }) => {
  await app.open('/selectrolestart5vi');
  await app.goTo('/cart1');
  await expect(app.screen).toContainText('Giỏ hàng');
  const late = app.page.waitForEvent('requestfinished', (request) => request.url().includes('Tab2Page'));
  await app.page.route(/Tab2Page/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 200));
    await route.continue();
  });
  await app.goTo('/tab2');
  await app.goTo('/selectrolestart5vi');
  await late;
  await app.button('Người bán').click();
  await app.expectAt('/loginseller');
});

test('however fast one goes on, one screen is in front', async ({ app }) => {
  await app.open('/selectrolestart5vi');
  const addresses = ['/tab2', '/tab31', '/loginseller'];
  // Afterwards their scripts are here, and of the pages only the last one.
  for (const address of [...addresses, '/selectrolestart5eng']) {
    await app.goTo(address);
    await app.page.goBack();
  }
  await app.page.evaluate(async (addresses) => {
    for (const address of addresses) {
      void window.openScreen(address);
      await new Promise((resolve) => setTimeout(resolve));
    }
  }, addresses);
  await app.expectAt('/loginseller');
  await expect(app.page.locator('[data-screen]:not(.ion-page-hidden, .ion-page-invisible)')).toHaveCount(1);
});

test('a screen reader finds the screen again when what lay over it closes at once', async ({ app }) => {
  await app.open('/sellerorderlist', signedIn('seller', 101));
  await app.screen.getByText('DV401').click();
  await app.animate();
  await app.button('Hủy đơn').click();
  await app.answer('Bạn muốn hủy đơn hàng này ?', 'Đồng ý');
  await app.page.locator('ion-modal').getByRole('button', { name: 'Xác nhận' }).click();
  await app.dialog.getByRole('button', { name: 'Đóng' }).click();
  await app.page.goBack();
  await expect(app.dialog.or(app.page.locator('ion-modal'))).toHaveCount(0);
  await expect(app.button('Quay lại')).toBeVisible();
});

test('the scripts of the likely next screens come before they are needed', async ({ app }) => {
  const home = app.page.waitForEvent('requestfinished', (request) => request.url().includes('BuyerHome'));
  await app.open('/selectrolestart5vi');
  await home;
});

test('each role tile opens its own home, or the way in', async ({ app }) => {
  const tap = async (tile: string) => {
    await app.goTo('/selectrolestart5vi');
    await app.button(tile).click();
  };
  await app.open('/selectrolestart5vi', { ...signedIn('worker', 203), ...signedIn('shipper', 301) });
  await tap('Người bán');
  await app.expectAt('/loginseller');
  await tap('Thợ bảo dưỡng, sửa chữa');
  await app.expectAt('/homerepairworkerperson');
  await tap('Người giao hàng');
  await app.expectAt('/shipperhome');
  await tap('Người mua');
  await app.expectAt('/selectvehicletype1');
});

test('a worker’s home that is found late opens over no other screen', async ({ app, sandbox }) => {
  await app.open('/selectrolestart5vi', signedIn('worker', 201));
  const answer = app.page.waitForResponse(/gRoleRepairworker/);
  const asked = new Promise<Route>((resolve) => void app.page.route(/gRoleRepairworker/, resolve, { times: 1 }));
  await app.button(/^Thợ bảo dưỡng/).click();
  await app.button(/^Người bán/).click();
  await (await asked).continue();
  await (await answer).finished();
  await app.expectAt('/loginseller');
  await app.button('Quay lại').click();
  await app.button(/^Thợ bảo dưỡng/).click();
  await app.expectAt('/homerepairworker');

  // A way back needs no answer to lead out.
  await app.goTo('/repairworkerchat');
  await app.goTo('/repairworkershipper');
  sandbox.trouble.set('gRoleRepairworker', { fail: 500 });
  await app.button('Quay lại').click();
  await app.expectAt('/repairworkerchat');
});

test('orders are offered one at a time, and passed on when nobody takes them', async ({ app, sandbox }) => {
  const offer = (id: number) => sandbox.deliver({ event: 'received', notice: { data: { role: '1', banhang_id: id } } });
  const passedOn = () =>
    sandbox.calls
      .filter(({ name }) => name === 'push-order-to-shipper-other.php')
      .map(({ fields }) => fields.banhang_id);
  await app.open('/selectrolestart5vi?ionic:hardwareBackButton=true', signedIn('shipper', 301));
  // The backend doesn't tell of this one, and isn't asked again.
  sandbox.trouble.set('ginfoOrderbyId', { reply: { status: 0 } });
  await expect.poll(() => offer(70)).toBe(1);
  await expect.poll(() => offer(71)).toBe(1);
  const window = app.page.getByRole('dialog', { name: 'Địa chỉ lấy hàng' });
  await expect(window).toContainText('112 Nguyễn Huệ, Phú Nhuận, Huếkèm dịch vụ');

  // A tap takes the offer that is shown, though another has come behind it.
  offer(72);
  const orderOf = (order: number) => sandbox.market.orders.find(({ id }) => id === order);
  Object.assign(orderOf(71) ?? {}, { assigned: 302 });
  await window.getByRole('button', { name: 'Xác nhận' }).click();
  await app.answer('Đơn hàng đã có người nhận');
  await expect(window).toHaveCount(0);
  await expect(window).toBeVisible({ timeout: 7000 });
  await expect.poll(passedOn, { timeout: 5000 }).toEqual(['72']);

  offer(73);
  await expect(window).toBeVisible();
  // The app starts anew at an order that was taken, and somebody else gets what has come behind it.
  offer(74);
  await window.getByRole('button', { name: 'Xác nhận' }).click();
  await app.expectAt('/shipperorderdetail?banhang_id=73');
  expect(orderOf(73)?.assigned).toBe(301);
  expect(passedOn()).toEqual(['72', '74']);

  // The phone's back button leaves an offer where it is: behind it, the app would start anew.
  await expect.poll(() => offer(72)).toBe(1);
  await expect(window).toBeVisible();
  await app.page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await expect.poll(passedOn, { timeout: 5000 }).toEqual(['72', '74', '72']);
  await app.expectAt('/shipperorderdetail?banhang_id=73');
});

test('an order that is offered again while a courier takes it isn’t passed on', async ({ app, sandbox }) => {
  const offer = () => sandbox.deliver({ event: 'received', notice: { data: { role: 1, banhang_id: 73 } } });
  await app.open('/shipperhome', signedIn('shipper', 301));
  // The answer comes when the offer has left the screen.
  sandbox.trouble.set('Submit-Order-shipper.php', { wait: 3500 });
  await expect.poll(offer).toBe(1);
  await app.page.getByRole('dialog', { name: 'Địa chỉ lấy hàng' }).getByRole('button', { name: 'Xác nhận' }).click();
  offer();
  await app.expectAt('/shipperorderdetail?banhang_id=73');
  expect(sandbox.calls.filter(({ name }) => name === 'push-order-to-shipper-other.php')).toEqual([]);
});

test('a courier who has signed out sees no order: the next one is asked', async ({ app, sandbox, morePhones }) => {
  const { market, calls } = sandbox;
  const next = await morePhones();
  const open = (phone: App, id: number) =>
    phone.open('/shipperhome', { ...signedIn('shipper', id), 'sandbox-device': `phone-${id}` });
  for (const courier of market.shippers) courier.device_identifier = `phone-${courier.id}`;
  await open(next, 302);
  await open(app, 301);
  await app.button('Mở menu').click();
  await app.page.getByRole('button', { name: 'Đăng xuất' }).click();
  await app.answer('Bạn muốn đăng xuất khỏi ứng dụng ?', 'Đồng ý');
  await expect(app.button('Người giao hàng')).toBeVisible();
  await expect.poll(() => sandbox.deliver({ event: 'received', notice: { data: {} } })).toBe(2);

  const order = orderById(market, '71');
  if (!order) throw new Error('Nothing waits for a courier');
  offerToCourier(market, order);
  await expect(next.page.getByRole('dialog', { name: 'Địa chỉ lấy hàng' })).toBeVisible();
  expect(order.offered).toEqual([301, 302]);
  // The phone that showed nothing hasn't even asked for the address.
  expect(calls.filter(({ name }) => name === 'ginfoOrderbyId')).toHaveLength(1);
});

test('an order that was taken opens, though the answer is lost; one that nobody got is passed on', async ({
  app,
  sandbox,
}) => {
  // It waits for what the backend does late.
  test.setTimeout(60_000);
  const offer = (id: number) => sandbox.deliver({ event: 'received', notice: { data: { role: '1', banhang_id: id } } });
  const take = () => app.page.getByRole('dialog', { name: 'Địa chỉ lấy hàng' }).getByRole('button').click();
  const courierOf = (order: number) => sandbox.market.orders.find(({ id }) => id === order)?.assigned;
  await app.open('/shipperhome', signedIn('shipper', 301));
  sandbox.trouble.set('Submit-Order-shipper.php', { lost: true });
  await expect.poll(() => offer(71)).toBe(1);
  await take();
  await app.expectAt('/shipperorderdetail?banhang_id=71');
  expect(courierOf(71)).toBe(301);

  // The backend may still be at work on it when the courier has long been told that it failed.
  sandbox.trouble.set('Submit-Order-shipper.php', { late: 8000 });
  await expect.poll(() => offer(72)).toBe(1);
  await take();
  await app.answer('Xác nhận thất bại. Vui lòng kiểm tra đường truyền internet');
  await app.dialog.getByRole('button', { name: 'Xem đơn hàng' }).click({ timeout: 20_000 });
  await app.expectAt('/shipperorderdetail?banhang_id=72');
  expect(courierOf(72)).toBe(301);

  sandbox.trouble.set('Submit-Order-shipper.php', { reply: { status: 0 } });
  await expect.poll(() => offer(73)).toBe(1);
  await take();
  await app.answer('Xác nhận thất bại. Vui lòng kiểm tra đường truyền internet');
  await expect
    .poll(
      () => sandbox.calls.filter(({ name }) => name === 'push-order-to-shipper-other.php').at(-1)?.fields.banhang_id,
    )
    .toBe('73');
});

test('a notice is shown where it comes, and leads to the notices when tapped', async ({ app, sandbox }) => {
  await app.open('/selectrolestart5vi');
  const notice = { body: 'Đơn hàng #12 đã được giao', data: { role: '' } };
  await expect.poll(() => sandbox.deliver({ event: 'received', notice })).toBe(1);
  await expect(app.page.locator('ion-toast')).toContainText(notice.body);
  sandbox.deliver({ event: 'tapped', notice });
  await app.expectAt('/tab31');
  await expect(app.dialog).toBeVisible();

  const offer = { data: { role: '1', banhang_id: '71' } };
  const lists: [object, string, object?][] = [
    [signedIn('seller', 101), '/sellerchat'],
    [signedIn('shipper', 301), '/shippernotification'],
    [signedIn('worker', 201), '/repairworkerchat'],
    [signedIn('worker', 203), '/repairworkerchatperson'],
    [{ ...signedIn('seller', 101), ...signedIn('buyer', 11) }, '/tab31'],
    [{ ...signedIn('shipper', 301), ...signedIn('buyer', 11) }, '/shippernotification', offer],
  ];
  for (const [device, address, tapped = notice] of lists) {
    await app.page.evaluate((device) => {
      localStorage.clear();
      Object.assign(localStorage, device);
    }, device);
    await expect.poll(() => sandbox.deliver({ event: 'tapped', notice: tapped })).toBe(1);
    await app.expectAt(address);
    await expect(app.screen.getByRole('article').or(app.screen.getByText('Chưa có thông báo')).first()).toBeVisible();
  }
});

for (const none of [null, false, '']) {
  test(`what the backend has nothing of takes no screen down, told by ${JSON.stringify(none)}`, async ({ app }) => {
    const texts = ['description', 'date'];
    const lists = ['Category', 'img', 'image_review', 'CategoryProcShop', 'shipping', 'notif'];
    await app.page.route('**/API_v1/**', async (route) => {
      const response = await route.fetch();
      const reply = JSON.parse(await response.text(), (name, value) =>
        texts.includes(name) ? null : lists.includes(name) ? none : value,
      );
      await route.fulfill({ response, json: reply });
    });
    await app.open('/productdetail2?id=1011', { ...signedIn('buyer', 11), ...signedIn('seller', 101) });
    await expect(app.screen.locator('.review').first()).toBeVisible();
    await app.goTo('/sellershowcustomerrate');
    await expect(app.screen.locator('.review').first()).toBeVisible();
    await app.goTo('/listcategoryshop1?shopID=101&is_product=1');
    await expect(app.screen).toContainText('GIẢM 20K');
    await app.goTo('/tab31');
    await expect(app.screen).toContainText('Chưa có thông báo');
    lists.push('label', 'value', 'SearchKey', 'services', 'products');
    await app.goTo('/sellerreportlist');
    await expect(app.screen).toContainText('Biểu đồ đơn hàng');
    await app.goTo('/selectvehicletype1');
    await expect(app.button('Tiếp tục')).toBeVisible();
    await app.page.evaluate((device) => Object.assign(localStorage, device), signedIn('worker', 201));
    texts.push('soluong');
    await app.goTo('/repairworkerorderlist');
    await expect(app.screen.getByText('1 dịch vụ', { exact: true }).first()).toBeVisible();
    await expect(app.screen).not.toContainText('undefined');
    await app.goTo('/repairworkerneworderdetail?order_id=421');
    await expect(app.screen).toContainText(/1x .*180\.000\sđ\s+Ghi chú/);
    lists.push('service');
    texts.push('voucher_name');
    await app.goTo('/cart1');
    await expect(app.screen).toContainText('Phụ tùng Minh Long');
    await app.page.evaluate((device) => Object.assign(localStorage, device), signedIn('shipper', 301));
    await app.goTo('/shipperhistoryorder');
    await expect(app.screen).toContainText('Chưa có dữ liệu');
    await app.goTo('/shipperordershipping?banhang_id=406');
    await app.button('Đã giao hàng').click();
    await expect(sheet(app)).toContainText('Xác nhận thông tin đơn đã giao');
  });
}
