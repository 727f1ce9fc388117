import type { Route } from '@playwright/test';
import type { Sandbox } from '../sandbox/server';
import { type App, expect, signedIn, test } from './app';

const orderOf = ({ market }: Sandbox, id: number) => market.orders.find((order) => order.id === id);
const callsOf = ({ calls }: Sandbox, name: string) => calls.filter((call) => call.name === name);

async function scan(app: App, code: string) {
  await app.button('Bấm để quét mã').click();
  await app.page.getByLabel('Mã vạch hoặc mã QR').fill(code);
  await app.page.getByRole('button', { name: 'Quét', exact: true }).click();
}

test('a worker sets out for a job, begins it by its own code alone, and adds what else was done', async ({
  app,
  sandbox,
}) => {
  const job = orderOf(sandbox, 423);
  await app.open('/repairworkershipper', signedIn('worker', 203));
  await expect.poll(() => sandbox.market.reports.get(203)).toMatchObject({ lat: 16.4637 });
  await app.button('Đơn hàng hiện tại').click();
  await app.expectAt('/shipperorderdetailworker?id=423');
  await app.button('Lấy hàng').click();
  await scan(app, 'DV422');
  await app.answer('Mã QR không hợp lệ. Vui lòng thử lại sau!');
  expect(callsOf(sandbox, 'ScanQRcodeRepairworker.php')).toEqual([]);
  // The network fails for so long that nobody can tell what came of it. By the next scan the job has begun already.
  sandbox.trouble.set('ScanQRcodeRepairworker.php', { lost: true });
  sandbox.trouble.set('ginfoOrderbyId', { fail: 0 });
  await scan(app, 'DV423');
  await app.answer('Lấy hàng thất bại. Vui lòng kiểm tra đường truyền internet');
  await scan(app, 'DV423');
  await app.expectAt('/shipperordershippingworker?id=423');
  expect(job?.stage).toBe(2);

  await app.button('Đang thực hiện').click();
  sandbox.trouble.set('CompleteOrderRepairworker.php', { wait: 400 });
  await app.button('Kêt thúc').dblclick();
  await app.expectAt('/repairworkershippedorderdetailperson?order_id=423');
  expect(job?.stage).toBe(3);
  expect(callsOf(sandbox, 'CompleteOrderRepairworker.php')).toHaveLength(1);
  // Nothing leads back to what the job was before.
  await app.page.goBack();
  await app.expectAt(/repairworkershipper/);
  await app.page.goForward();

  await app.button('Thêm dịch vụ').click();
  const create = app.page.getByRole('button', { name: 'Tạo dơn hàng' });
  await create.click();
  await app.answer('Vui lòng chọn dịch vụ!');
  await app.page.getByRole('checkbox').first().click();
  await expect(app.page.getByText('Đã chọn : 1 dịch vụ')).toBeVisible();
  await create.click();
  await expect(app.screen).toContainText('Chi tiết dịch vụ bổ sung');
  const added = () => sandbox.market.orders.filter(({ addedTo }) => addedTo === 423);
  await expect.poll(() => added().length).toBe(1);
  // It takes the place of what was told of the job.
  await expect(app.page.locator('ion-toast')).toHaveText(['Thêm đơn hàng bổ sung thành công']);
  // Come back to, it shows what was ordered, and orders nothing.
  await app.goTo('/repairworkerorderlistperson');
  await app.page.goBack();
  await expect(app.screen).toContainText('Vá lốp không săm tận nơi');
  expect(added()).toHaveLength(1);
});

test('services are added to a job once, whatever becomes of the answer, and the worker hears of it', async ({
  app,
  sandbox,
}) => {
  const added = () => sandbox.market.orders.filter(({ addedTo }) => addedTo === 425);
  const add = async () => {
    await app.button('Thêm dịch vụ').click();
    await app.page.getByRole('checkbox').first().click();
    await app.page.getByRole('button', { name: 'Tạo dơn hàng' }).click();
    await expect(app.screen).toContainText('Chi tiết dịch vụ bổ sung');
  };
  await app.open('/repairworkershippedorderdetailperson?order_id=425', signedIn('worker', 203));
  sandbox.trouble.set('DetailOrderAdditional.php', { late: 3000 });
  await add();
  // Who doesn't wait, and asks again, asks for the same.
  await app.button('Quay lại').click();
  await add();
  await expect(app.page.getByText('Thêm đơn hàng bổ sung thành công')).toBeVisible();
  await expect(app.screen).toContainText('Vá lốp không săm tận nơi');
  expect(added()).toHaveLength(1);

  sandbox.trouble.set('DetailOrderAdditional.php', { fail: 500 });
  await app.button('Quay lại').click();
  await add();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  expect(added()).toHaveLength(1);
});

test('whoever steps back from a job that has begun goes on with it', async ({ app, sandbox }) => {
  Object.assign(orderOf(sandbox, 423) ?? {}, { stage: 2 });
  await app.open('/repairworkershipper', signedIn('worker', 203));
  for (const back of [() => app.button('Quay lại').click(), () => app.page.goBack()]) {
    await app.button('Đơn hàng hiện tại').click();
    await app.expectAt('/shipperordershippingworker?id=423');
    await back();
    await app.expectAt('/repairworkershipper');
  }
  for (const before of ['/shipperorderconfirmdetailworker?id=423', '/repairworkerneworderdetailperson?order_id=423']) {
    await app.goTo(before);
    await app.expectAt('/shipperordershippingworker?id=423');
  }
  Object.assign(orderOf(sandbox, 423) ?? {}, { stage: 3 });
  await app.goTo('/repairworkerdeliveringorderdetailperson?order_id=423');
  await app.expectAt('/repairworkershippedorderdetailperson?order_id=423');
  await app.goTo('/repairworkershipper');
  await app.button('Đơn hàng hiện tại').click();
  await app.answer('Bạn không có đơn hàng nào!');
  // One that has come since is found.
  Object.assign(orderOf(sandbox, 423) ?? {}, { stage: 1 });
  await app.button('Đơn hàng hiện tại').click();
  await app.expectAt('/shipperorderdetailworker?id=423');
  // The backend refuses to look for the jobs of a worker who has none.
  sandbox.trouble.set('gOrderRepairworkerShipper', { reply: { status: 0 }, times: 9 });
  await app.goTo('/repairworkershipper');
  await app.button('Đơn hàng hiện tại').click();
  await app.answer('Bạn không có đơn hàng nào!');
});

test('nobody is led back on the way to a job that they have cancelled', async ({ app, sandbox }) => {
  await app.open('/repairworkershipper', signedIn('worker', 203));
  await app.button('Đơn hàng hiện tại').click();
  await app.button('Lấy hàng').click();
  await app.button('Hủy').click();
  await app.answer('Bạn muốn hủy giao đơn hàng này ?', 'Đồng ý');
  await app.page.getByRole('radio', { name: 'Người mua không liên lạc được' }).click();
  await app.page.locator('ion-modal').getByRole('button', { name: 'Xác nhận' }).click();
  await app.expectAt('/repairworkerorderlistperson?type=cancelOrder');
  expect(orderOf(sandbox, 423)?.stage).toBe(5);
  await app.page.goBack();
  await app.expectAt(/repairworkershipper/);
});

test('a job goes to a colleague, unless it is cancelled for a reason', async ({ app, sandbox }) => {
  const slow = new Promise<Route>((resolve) => void app.page.route(/ListOrderRepairworker/, resolve, { times: 1 }));
  await app.open('/repairworkerorderlistperson', signedIn('worker', 211));
  await expect(app.screen.getByText('Đang tải...')).toBeVisible();
  await (await slow).continue();
  await app.screen.getByText('Nạp ga điều hòa').click();
  await app.expectAt('/repairworkerneworderdetailperson?order_id=422');
  await app.button('Đổi thợ').click();
  const confirm = app.page.locator('ion-modal').getByRole('button', { name: 'Xác nhận' });
  await confirm.click();
  await app.answer('Vui lòng chọn thợ cần đổi!');
  await app.page.getByRole('radio', { name: /Nguyễn Hữu Nghĩa/ }).click();
  sandbox.trouble.set('ChangeRepairworkerOrder.php', { lost: true });
  sandbox.trouble.set('DetailOrderRepairworker.php', { fail: 0 });
  await confirm.click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  // The first choice holds. Whom that was, the backend doesn't tell any more.
  await app.page.getByRole('radio', { name: /Lê Thị Hồng Nhung/ }).click();
  await confirm.click();
  await app.expectAt('/repairworkerorderlistperson');
  await app.answer('Đơn hàng đã thay đổi theo một yêu cầu gửi trước đó.');
  expect(orderOf(sandbox, 422)).toMatchObject({ stage: 1, assigned: 212 });
  await expect(app.screen).not.toContainText('Nạp ga điều hòa');
});
