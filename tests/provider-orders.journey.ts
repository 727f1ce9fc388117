import type { Sandbox } from '../sandbox/server';
import { type App, expect, signedIn, test } from './app';

const orderOf = ({ market }: Sandbox, id: number) => market.orders.find((order) => order.id === id);
const requests = ({ calls }: Sandbox, script: string) =>
  calls.filter(({ name }) => name === script).map((c) => c.fields);
const tab = (app: App, name: string) => app.screen.getByRole('tab', { name });
const sheet = (app: App) => app.page.locator('ion-modal');
const doneBefore = 'Đơn hàng đã thay đổi theo một yêu cầu gửi trước đó.';
const network = 'Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!';

test('a shop takes a new order once, also when the answer gets lost, and a courier is asked to fetch it', async ({
  app,
  sandbox,
}) => {
  Object.assign(orderOf(sandbox, 401)?.lines[0] ?? {}, { product_code: 'Đen', service_capacitor_id: 9, soluong: 2 });
  await app.open('/sellerstoremanager', { ...signedIn('seller', 101), ...signedIn('buyer', 11) });
  await app.goTo('/sellerorderlist?pageName=sellerstoremanager');
  await expect(tab(app, 'Chờ xác nhận')).toContainText('2');
  await app.screen.getByText('DV401').click();
  await app.expectAt('/sellerneworderdetail?order_id=401');
  // What is left of the price once the market has kept its share.
  await expect(app.screen.getByText('Doanh thu').locator('..')).toContainText('2.351.740 đ');
  await expect(app.screen.getByText('Đen', { exact: true })).toBeVisible();

  sandbox.trouble.set('deliverOrderToShipper.php', { fail: 500 });
  await app.button('Chuẩn bị hàng').click();
  await app.answer('Đồng ý xác nhận đơn hàng này ?', 'Đồng ý');
  await app.answer(network);
  expect(orderOf(sandbox, 401)?.stage).toBe(0);

  sandbox.trouble.set('deliverOrderToShipper.php', { lost: true, wait: 300 });
  await app.button('Chuẩn bị hàng').click();
  await app.page.getByRole('button', { name: 'Đồng ý' }).dblclick();
  await app.expectAt('/sellerorderlist?type=waitGetOrder');
  await expect(app.screen.getByText('DV401')).toBeVisible();
  await expect(tab(app, 'Chờ xác nhận')).toContainText('1');
  expect(requests(sandbox, 'deliverOrderToShipper.php')).toHaveLength(2);
  expect(orderOf(sandbox, 401)).toMatchObject({ stage: 1, offered: [301] });
  await app.screen.getByText('DV401').click();
  await expect(app.screen.getByRole('listitem').first()).toContainText(/x2\s*Đen/);
  await app.button('Quay lại').click();
  await app.expectAt('/sellerorderlist?type=waitGetOrder');
  // Nothing of the order that was taken lies behind the list.
  await app.page.goBack();
  await app.expectAt(/sellerstoremanager/);
  await app.goTo('/tab41?tab=waitGetOrder');
  await expect(app.screen.getByText('DV401')).toBeVisible();
});

test('a phone that comes out of the pocket or gets a notice shows the orders as they are now, and disturbs nobody who types', async ({
  app,
  sandbox,
}) => {
  const asked = () => requests(sandbox, 'ListOrderSeller.php').length;
  // The closed sheet of the screen behind is in nobody's way.
  await app.open('/selectvehicletype1', signedIn('seller', 101));
  await app.goTo('/sellerorderlist');
  await expect(tab(app, 'Chờ xác nhận')).toContainText('2');
  Object.assign(orderOf(sandbox, 401) ?? {}, { stage: 5 });
  await app.putAway(1);
  // The network takes its time, too.
  sandbox.trouble.set('ListOrderSeller.php', { fail: 0 });
  await app.putAway(10);
  await expect(tab(app, 'Chờ xác nhận')).toContainText('1');
  expect(asked()).toBe(3);
  // Whoever is told of an order sees it in the list that is open.
  Object.assign(orderOf(sandbox, 401) ?? {}, { stage: 0 });
  const notice = { body: 'Bạn vừa có một đơn hàng mới', data: { role: '' } };
  await expect.poll(() => sandbox.deliver({ event: 'received', notice })).toBe(1);
  await expect(app.screen.getByText('DV401')).toBeVisible();
  expect(asked()).toBe(4);

  await app.screen.getByText('DV402').click();
  await app.button('Hủy đơn').click();
  await app.answer('Bạn muốn hủy đơn hàng này ?', 'Đồng ý');
  await sheet(app).getByRole('radio', { name: 'Khác' }).click();
  await sheet(app).getByRole('textbox').fill('Hết hàng');
  const { length } = sandbox.calls;
  await app.putAway(10);
  sandbox.deliver({ event: 'received', notice });
  await expect(app.page.locator('ion-toast').last()).toContainText(notice.body);
  await expect(sheet(app).getByRole('textbox')).toHaveValue('Hết hàng');
  expect(sandbox.calls).toHaveLength(length);
});

test('what becomes of an order is told over no other one, and closes none', async ({ app }) => {
  const see = async (order: string, among: string) => {
    await tab(app, among).click();
    await app.screen.getByText(order, { exact: true }).click();
    await expect(app.screen.getByText('Doanh thu')).toBeVisible();
  };
  await app.open('/sellerorderlist', signedIn('seller', 101));
  for (const reply of [{ status: 0, message: 'Không còn hàng' }, { status: 1 }]) {
    await see('DV401', 'Chờ xác nhận');
    let answer = () => {};
    const held = new Promise<void>((resolve) => (answer = resolve));
    await app.page.route(/deliverOrderToShipper/, (route) => held.then(() => route.fulfill({ json: reply })));
    const answered = app.page.waitForResponse(/deliverOrderToShipper/);
    await app.button('Chuẩn bị hàng').click();
    await app.answer('Đồng ý xác nhận đơn hàng này ?', 'Đồng ý');
    await app.button('Quay lại').click();
    await see('DV405', 'Chờ lấy hàng');
    await app.button('Quay lại').click();
    await see('DV402', 'Chờ xác nhận');
    answer();
    await (await answered).finished();
    await app.button('Hủy đơn').click();
    await expect(app.dialog).toHaveCount(1);
    await app.answer('Bạn muốn hủy đơn hàng này ?', 'Hủy');
    await app.expectAt('/sellerneworderdetail?order_id=402');
    if (reply.message) await expect(app.page.getByText(`Thay đổi trước đó: ${reply.message}`)).toBeVisible();
    await app.page.unroute(/deliverOrderToShipper/);
    await app.button('Quay lại').click();
  }
});

test('an order is cancelled for the reason that its shop gave, and the buyer may have been faster', async ({
  app,
  sandbox,
}) => {
  const cancel = async () => {
    await app.button('Hủy đơn').click();
    await app.answer('Bạn muốn hủy đơn hàng này ?', 'Đồng ý');
  };
  const confirm = () => sheet(app).getByRole('button', { name: 'Xác nhận' }).click();
  await app.open('/sellerneworderdetail?order_id=401', signedIn('seller', 101));
  await cancel();
  await confirm();
  await app.answer('Vui lòng chọn lý do hủy đơn hàng!');
  await sheet(app).getByRole('radio', { name: 'Khác' }).click();
  await sheet(app).getByRole('textbox').fill('Hết hàng');
  await sheet(app).getByRole('button', { name: 'Đóng' }).click();
  await expect(sheet(app)).toHaveCount(0);

  // What was typed belongs to that order alone.
  await app.goTo('/sellerneworderdetail?order_id=402');
  await expect(app.screen.getByText('DV402')).toBeVisible();
  await cancel();
  await confirm();
  await app.answer('Vui lòng chọn lý do hủy đơn hàng!');
  await sheet(app).getByRole('radio', { name: 'Người mua đặt trùng đơn hàng' }).click();
  sandbox.trouble.set('SellerCancelOrder.php', { fail: 0 });
  await confirm();
  await app.answer(network);
  // It isn't the shop's own try that has come through since.
  Object.assign(orderOf(sandbox, 402) ?? {}, { stage: 5, ended: { by: 'buyer', reason: 'Đặt nhầm' } });
  await confirm();
  await app.answer('Đơn hàng đã bị hủy');
  expect(orderOf(sandbox, 402)?.ended?.by).toBe('buyer');

  Object.assign(orderOf(sandbox, 402) ?? {}, { stage: 0, ended: undefined });
  sandbox.trouble.set('SellerCancelOrder.php', { lost: true });
  await confirm();
  // The buyer had paid by card.
  await app.expectAt('/sellerorderlist?type=refundOrder');
  const told = app.page.getByText('Hủy đơn hàng thành công');
  await expect(told).toBeVisible();
  await expect(sheet(app)).toHaveCount(0);
  // It stands in nobody's way.
  await tab(app, 'Chờ xác nhận').click();
  await tab(app, 'Trả hàng / hoàn tiền').click();
  await expect(told).toBeVisible();
  expect(orderOf(sandbox, 402)).toMatchObject({ stage: 4, ended: { reason: 'Người mua đặt trung đơn hàng' } });
  await app.screen.getByText('DV402').click();
  await expect(app.screen.getByText('Người bán')).toBeVisible();

  // Nothing tells which list the next one is in; it is cancelled all the same.
  await app.page.route('**/get.php?func=ginfoOrderbyId*', () => {});
  await app.goTo('/sellerneworderdetail?order_id=401');
  await cancel();
  await sheet(app).getByRole('radio', { name: 'Người mua đặt trùng đơn hàng' }).click();
  await confirm();
  await app.expectAt('/sellerorderlist?type=cancelOrder');
  // Nobody had paid it.
  await app.screen.getByText('DV401').click();
  await expect(app.screen.getByText('Số tiền hoàn lại').locator('..')).toHaveText('Số tiền hoàn lại0 đ');

  // An order that the backend won't show has not succeeded.
  await app.goTo('/sellershippedorderdetail?order_id=410');
  await expect(app.screen.getByText('Đơn hàng thành công')).toBeVisible();
  await app.goTo('/sellershippedorderdetail?order_id=421');
  await expect(app.screen.getByText('Đơn hàng thành công')).toHaveCount(0);
});

test('whoever looks at the fees of an order sees those of the next one, too', async ({ app }) => {
  await app.open('/sellerorderlist?type=shippedOrder', signedIn('seller', 101));
  await app.screen.getByText('DV410').click();
  await app.button('Chi tiết: Phí giao dịch').click();
  await expect(app.screen.getByText('Phí cố định')).toBeVisible();
  await app.button('Quay lại').click();
  await app.expectAt(/sellerorderlist/);
  // The way to another screen throws the order's page away.
  await app.goTo('/sellerchat');
  await expect(app.page.locator('[data-screen="/sellershippedorderdetail"]')).toHaveCount(0);
  await app.goTo('/sellershippedorderdetail?order_id=2107');
  await expect(app.screen.getByText('Phí cố định')).toBeVisible();
});

test('a company puts a worker on the order in view, and never on another one', async ({ app, sandbox }) => {
  const second = orderOf(sandbox, 422);
  Object.assign(second ?? {}, { stage: 0, assigned: 0 });
  sandbox.trouble.set('ListRepairworker.php', { fail: 500, times: 2 });
  await app.open('/repairworkerneworderdetail?order_id=421', signedIn('worker', 201));
  await expect(app.screen.getByText('DV421')).toBeVisible();

  const choose = app.button('Nhân viên sửa chữa');
  await choose.click();
  await sheet(app).getByRole('button', { name: 'Thử lại' }).click();
  await sheet(app).getByPlaceholder('Tìm theo tên').fill('NGHĨA');
  await expect(sheet(app).getByRole('radio')).toHaveCount(1);
  await sheet(app).getByRole('radio', { name: 'Nguyễn Hữu Nghĩa' }).click();
  await expect(choose).toContainText('Nguyễn Hữu Nghĩa');

  // The first order's reply comes under the second one.
  sandbox.trouble.set('DetailOrderRepairworker.php', { wait: 1500 });
  await app.goTo('/repairworkerneworderdetail?order_id=422');
  await expect(choose).toContainText('Thêm người');
  await app.goTo('/repairworkerneworderdetail?order_id=421');
  await expect(app.screen.getByText('DV421')).toBeVisible();
  await app.goTo('/repairworkerneworderdetail?order_id=422');
  await expect(app.screen.getByText('DV422')).toBeVisible();

  await app.button('Xác nhận').click();
  await app.answer('Đồng ý xác nhận đơn này ?', 'Đồng ý');
  await app.answer('Vui lòng chọn thợ sửa chữa!');
  await choose.click();
  await sheet(app).getByRole('radio', { name: 'Trần Văn Lộc' }).click();
  await app.button('Xác nhận').click();
  await app.answer('Đồng ý xác nhận đơn này ?', 'Đồng ý');
  await app.expectAt('/repairworkerorderlist?type=repairWorkerConfirm');
  await expect(app.page.getByText('Chuyển đơn hàng thành công')).toBeVisible();
  expect(requests(sandbox, 'PreparingOrderRepairworker.php')).toMatchObject([{ order_id: '422', selectWorker: '211' }]);
  expect([orderOf(sandbox, 421)?.stage, second?.stage]).toEqual([0, 1]);
});

test('a company hears which of two choices counts, made on one phone or on two', async ({
  app,
  sandbox,
  morePhones,
}) => {
  const assign = async (phone: App, name: string) => {
    await phone.button('Nhân viên sửa chữa').click();
    await sheet(phone).getByRole('radio', { name }).click();
    await phone.button('Xác nhận').click();
    await phone.answer('Đồng ý xác nhận đơn này ?', 'Đồng ý');
  };
  const job = orderOf(sandbox, 421);
  const other = await morePhones();
  for (const phone of [app, other]) {
    await phone.open('/repairworkerneworderdetail?order_id=421', signedIn('worker', 201));
    await expect(phone.screen.getByText('DV421')).toBeVisible();
  }
  // Nobody can tell what came of the first choice, and the second one comes too late.
  sandbox.trouble.set('PreparingOrderRepairworker.php', { lost: true });
  sandbox.trouble.set('DetailOrderRepairworker.php', { fail: 0 });
  await assign(app, 'Trần Văn Lộc');
  await app.answer(network);
  await assign(app, 'Nguyễn Hữu Nghĩa');
  await app.expectAt('/repairworkerorderlist?type=repairWorkerConfirm');
  await app.answer(doneBefore);
  expect(job).toMatchObject({ stage: 1, assigned: 211 });

  sandbox.trouble.set('PreparingOrderRepairworker.php', { fail: 0 });
  await assign(other, 'Lê Thị Hồng Nhung');
  await other.answer(doneBefore);
  await other.screen.getByText('DV421').click();
  await expect(other.screen.getByText('Trần Văn Lộc')).toBeVisible();
});

test('a company’s list grows to its end, past a page that fails and one that is refused', async ({ app, sandbox }) => {
  const done = sandbox.market.orders.filter(({ provider, stage }) => provider === 201 && stage === 3);
  for (const { id } of done.slice(10))
    sandbox.market.orders.splice(
      sandbox.market.orders.findIndex((o) => o.id === id),
      1,
    );
  const cards = app.screen.locator('.order-card');
  const last = () => cards.last().scrollIntoViewIfNeeded();
  await app.open('/repairworkerorderlist?type=shippedOrder', signedIn('worker', 201));
  await expect(cards).toHaveCount(4);
  sandbox.trouble.set('ListOrderRepairworker.php', { fail: 500 });
  await last();
  await app.answer(network);
  await expect(cards).toHaveCount(4);
  await cards.first().scrollIntoViewIfNeeded();
  await last();
  await expect(cards).toHaveCount(8);
  await last();
  await expect(cards).toHaveCount(10);

  await tab(app, 'Đã hủy').click();
  await expect(app.screen.getByText('DV429').or(app.screen.getByText('Chưa có dữ liệu'))).toBeVisible();
  // What isn't the backend's answer doesn't say that there are no orders.
  sandbox.trouble.set('ListOrderRepairworker.php', { reply: {} });
  await tab(app, 'Thợ xác nhận').click();
  await app.answer(network);
  await app.button('Thử lại').click();
  await expect(app.screen.getByText('DV422')).toBeVisible();
  // The phone's own way back from an order finds its list.
  await tab(app, 'Đã thực hiện').click();
  await cards.first().click();
  await app.expectAt(/repairworkershippedorderdetail/);
  await app.page.goBack();
  await expect(tab(app, 'Đã thực hiện')).toHaveAttribute('aria-selected', 'true');
  await expect(cards).toHaveCount(4);
  sandbox.trouble.set('ListOrderRepairworker.php', { reply: { status: 0 } });
  await last();
  await expect.poll(() => requests(sandbox, 'ListOrderRepairworker.php').at(-1)?.offset).toBe('4');
  await expect(cards).toHaveCount(4);
  await expect(tab(app, 'Đã thực hiện')).toContainText('10');
});
