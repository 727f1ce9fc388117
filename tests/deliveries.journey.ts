import type { Sandbox } from '../sandbox/server';
import { type App, expect, signedIn, test } from './app';

const device = signedIn('shipper', 301);
const orderOf = ({ market }: Sandbox, id: number) => market.orders.find((order) => order.id === id);
const callsOf = ({ calls }: Sandbox, name: string) => calls.filter((call) => call.name === name);

async function scan(app: App, code: string) {
  await app.button(/quét mã/i).click();
  await app.page.getByLabel('Mã vạch hoặc mã QR').fill(code);
  await app.page.getByRole('button', { name: 'Quét', exact: true }).click();
}

async function refuse(app: App, sandbox: Sandbox, id: number) {
  Object.assign(orderOf(sandbox, id) ?? {}, { assigned: 301 });
  await app.button('Hủy').click();
  await app.answer('Từ chối nhận đơn hàng này ?', 'Đồng ý');
  await app.expectAt(/\/shipperhome/);
  expect(orderOf(sandbox, id)).toMatchObject({ stage: 1, assigned: 0 });
}

/** As far as the question whether the order has been handed over. */
async function agreeToIncome(app: App) {
  await app.button('Đã giao hàng').click();
  const confirm = app.page.getByRole('button', { name: 'Xác nhận' });
  await confirm.click();
  await expect(app.page.getByText('Tiền dịch vụ', { exact: true })).toBeVisible();
  await confirm.last().click();
}

test('a courier fetches an order by its code and hands it over once, though the answers get lost', async ({
  app,
  sandbox,
}) => {
  const order = orderOf(sandbox, 71);
  await app.open('/shipperhome', device);
  await app.goTo('/shipperorderdetail?banhang_id=71');
  await expect(app.screen).toContainText('Phụ tùng Minh Long | 0931000101');
  // Who can't look whether a colleague has it goes on.
  sandbox.trouble.set('checkreceivedshipper', { fail: 500 });
  await app.button('Lấy hàng').click();
  await expect(app.screen).toContainText('Má phanh gốm');
  await scan(app, 'DV406');
  // Another order of the same courier is on its way already.
  await app.answer('Đơn hàng đang được thực hiện');
  sandbox.trouble.set('scanQRCode-received-order-shipper.php', { lost: true });
  await scan(app, 'DV71');
  await app.expectAt('/shipperordershipping?banhang_id=71');
  expect(order).toMatchObject({ stage: 2, assigned: 301 });
  // The way to the shop is done with.
  await app.page.goBack();
  await app.expectAt(/shipperhome/);
  await app.page.goForward();

  await agreeToIncome(app);
  await expect(app.page.getByText('tiền dịch vụ sẽ không được tính')).toBeVisible();
  sandbox.trouble.set('order-completion-shipper.php', { lost: true });
  // While the question fades away, the second tap falls outside the sheet below it.
  await app.animate();
  await app.page.getByRole('button', { name: 'Đồng ý' }).dblclick();
  await app.expectAt('/shipperhistoryorder?type=success');
  await expect(app.screen).toContainText('#DV71');
  expect(order).toMatchObject({ stage: 3, handedOver: { service: false, signature: '' } });
  expect(callsOf(sandbox, 'order-completion-shipper.php')).toHaveLength(1);
});

test('a repair that was ticked too late isn’t told as handed in, and a colleague’s delivery isn’t shown', async ({
  app,
  sandbox,
}) => {
  const order = orderOf(sandbox, 71);
  Object.assign(order ?? {}, { stage: 2, assigned: 301, created: '2026-12-30 10:00:00', day: '2027-01-13' });
  const handOver = async () => {
    await agreeToIncome(app);
    await app.answer('Xác nhận giao đơn hàng thành công ?', 'Đồng ý');
  };
  await app.open('/shipperordershipping?banhang_id=71', device);
  sandbox.trouble.set('order-completion-shipper.php', { lost: true });
  sandbox.trouble.set('ginfoOrderbyId', { fail: 0 });
  await handOver();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await app.button('Đã giao hàng').click();
  await expect(app.page.getByText('13/01/2027')).toBeVisible();
  await app.page.getByText('Đã làm dịch vụ').click();
  await app.page.getByRole('button', { name: 'Đóng' }).click();
  await handOver();
  await app.expectAt('/shipperhistoryorder?type=success');
  await app.answer('Đơn hàng đã thay đổi theo một yêu cầu gửi trước đó.');
  expect(order).toMatchObject({ stage: 3, handedOver: { service: false } });

  // An order that a colleague was faster to take, on the way to the shop and at its counter.
  for (const step of ['/shipperorderdetail', '/shipperorderconfirmdetail']) {
    await app.goTo(`${step}?banhang_id=407`);
    await app.answer('Không tìm thấy đơn hàng. Vui lòng thử lại sau!');
    await app.expectAt('/shipperhistoryorder');
  }
});

test('a courier is reported while on the way, and leaves each step behind', async ({ app, sandbox }) => {
  const reported = () => sandbox.market.reports.get(301);
  await app.open('/shipperhome', device);
  await expect.poll(reported).toMatchObject({ lat: 16.4637 });
  // An order that is on its way needs no fetching, and the way back doesn't pass there again.
  await app.goTo('/shipperorderdetail?banhang_id=406');
  await app.expectAt('/shipperordershipping?banhang_id=406');
  await expect(app.screen).toContainText('Nguyễn Thị Lan Anh');
  // All that lies over the screen goes with it.
  await agreeToIncome(app);
  await expect(app.dialog).toBeVisible();
  await app.page.goBack();
  await app.expectAt(/\/shipperhome/);
  await app.button('Đơn hàng hôm nay').click();
  await app.page.getByText('Xem đơn hàng').click();
  await app.screen.getByText('#DV406').click();
  await app.expectAt('/shipperordershipping?banhang_id=406');

  // What the backend leaves out is left out.
  sandbox.trouble.set('get-info-erordershipping.php', {
    reply: { status: 1, data: { services: [{ title: 'Gạt mưa' }] } },
  });
  await app.goTo('/shipperorderconfirmdetailhome?banhang_id=406');
  await expect(app.screen).toContainText('Gạt mưa');
  await expect(app.screen).not.toContainText('undefined');

  // The home leads back to the order from which it was opened, unless the courier refuses that.
  await app.goTo('/shipperorderdetail?banhang_id=72');
  await app.button('Quay lại').click();
  await app.expectAt('/shipperhome');
  await app.button('Quay lại').click();
  await app.button('Lấy hàng').click();
  await expect(app.screen).toContainText('Dầu nhớt');
  await refuse(app, sandbox, 72);
  await expect(app.button('Quay lại')).toHaveCount(0);
  // Whoever takes an offer starts anew at its order. That doesn't lie behind the home either.
  await app.open('/shipperorderdetail?banhang_id=71');
  await app.button('Lấy hàng').click();
  await expect(app.screen).toContainText('Má phanh gốm');
  await refuse(app, sandbox, 71);
  await app.page.goBack();
  await app.expectAt(/\/shipperhome/);

  // Its buyer cancels an order that a courier drives for, with the phone in the pocket.
  await app.goTo('/shipperorderdetail?banhang_id=73');
  await expect(app.screen).toContainText('Địa chỉ lấy hàng');
  Object.assign(orderOf(sandbox, 73) ?? {}, { stage: 5 });
  await app.putAway(20);
  await app.expectAt('/shipperhistoryorder');
  await app.button('Quay lại').click();

  // Whose profile is refused still has notices, and can go online.
  sandbox.trouble.set('ginfoshipbyid', { reply: { status: 0 } });
  await app.button('Mở menu').click();
  const menu = app.page.getByRole('navigation', { name: 'Người giao hàng' });
  await expect(menu.getByRole('button', { name: /^Thông báo/ })).toContainText(/[1-9]/);
  await menu.getByRole('button', { name: 'Ngoại tuyến' }).click();
  await expect(menu.getByRole('button', { name: 'Trực tuyến' })).toBeVisible();
  // What was switched is known, though the profile can't be had again.
  sandbox.trouble.set('ginfoshipbyid', { fail: 500 });
  await menu.getByRole('button', { name: 'Trực tuyến' }).click();
  await expect(menu.getByRole('button', { name: 'Ngoại tuyến' })).toBeVisible();
  expect(sandbox.market.shippers[0]?.online).toBe(false);
  await menu.getByRole('button', { name: 'Lịch sử đơn hàng' }).click();
  await app.expectAt('/shipperhistoryorder');
});
