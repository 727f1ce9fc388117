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

test('a courier fetches an order by its code and has it signed for, though the answers get lost', async ({
  app,
  sandbox,
}) => {
  const order = orderOf(sandbox, 71);
  await app.open('/shipperorderdetail?banhang_id=71', device);
  await expect(app.screen).toContainText('Phụ tùng Minh Long | 0931000101');
  await app.button('Lấy hàng').click();
  await scan(app, 'DV406');
  // Another order of the same courier is on its way already.
  await app.answer('Đơn hàng đang được thực hiện');
  sandbox.trouble.set('scanQRCode-received-order-shipper.php', { lost: true });
  await scan(app, 'DV71');
  await app.expectAt('/shipperordershipping?banhang_id=71');
  expect(order).toMatchObject({ stage: 2, assigned: 301 });

  await app.button('Đã giao hàng').click();
  await app.page.getByText('Đã làm dịch vụ').click();
  const pad = app.page.locator('canvas.signature');
  await pad.scrollIntoViewIfNeeded();
  const box = (await pad.boundingBox()) ?? { x: 0, y: 0 };
  await app.page.mouse.move(box.x + 30, box.y + 40);
  await app.page.mouse.down();
  await app.page.mouse.move(box.x + 150, box.y + 90, { steps: 6 });
  await app.page.mouse.up();
  const confirm = app.page.getByRole('button', { name: 'Xác nhận' });
  await confirm.click();
  await expect(app.page.getByText('Tiền dịch vụ')).toBeVisible();
  await confirm.last().click();
  sandbox.trouble.set('order-completion-shipper.php', { lost: true });
  await app.answer('Xác nhận giao đơn hàng thành công ?', 'Đồng ý');
  await app.expectAt('/shipperhistoryorder?type=success');
  await expect(app.screen).toContainText('#DV71');
  expect(order).toMatchObject({ stage: 3, handedOver: { service: true } });
  expect(order?.handedOver?.signature).toMatch(/^data:image\/png;base64,.{200}/);
  expect(callsOf(sandbox, 'order-completion-shipper.php')).toHaveLength(1);
});

test('a courier is reported while on the way, and leaves each step behind', async ({ app, sandbox }) => {
  const reported = () => sandbox.market.reports.get(301);
  await app.open('/shipperhome', device);
  await expect.poll(reported).toMatchObject({ lat: 16.4637 });
  // An order that is on its way needs no fetching, and the way back doesn't pass there again.
  await app.goTo('/shipperorderdetail?banhang_id=406');
  await app.expectAt('/shipperordershipping?banhang_id=406');
  await expect(app.screen).toContainText('Nguyễn Thị Lan Anh');
  await app.page.goBack();
  await app.expectAt(/\/shipperhome/);

  await app.goTo('/shipperorderconfirmdetail?banhang_id=72');
  await expect(app.screen).toContainText('Dầu nhớt');
  const order = orderOf(sandbox, 72);
  Object.assign(order ?? {}, { assigned: 301 });
  await app.button('Hủy').click();
  await app.answer('Từ chối nhận đơn hàng này ?', 'Đồng ý');
  await app.expectAt(/\/shipperhome/);
  expect(order).toMatchObject({ stage: 1, assigned: 0 });

  await app.button('Mở menu').click();
  const menu = app.page.getByRole('navigation', { name: 'Người giao hàng' });
  await menu.getByRole('button', { name: 'Trực tuyến' }).click();
  await expect(menu.getByRole('button', { name: 'Ngoại tuyến' })).toBeVisible();
  expect(sandbox.market.shippers[0]?.online).toBe(false);
  await menu.getByRole('button', { name: 'Lịch sử đơn hàng' }).click();
  await app.expectAt('/shipperhistoryorder');
});
