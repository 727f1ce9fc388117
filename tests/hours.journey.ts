import { type App, expect, signedIn, test } from './app';
import { sheet } from './forms';

// They name days.
test.use({ now: '2027-01-12T09:00' });

const day = (app: App, name: string) => app.screen.locator('section').filter({ hasText: name });
const times = (app: App, name: string) => day(app, name).getByRole('button', { name: /^\d|^Giờ/ });

async function choose(app: App, name: string, at: number, range: string) {
  await times(app, name).nth(at).click();
  await sheet(app).getByRole('button', { name: range }).click();
  await expect(sheet(app)).toHaveCount(0);
  await expect(times(app, name).nth(at)).toHaveText(range);
}

test('a shop closes on Mondays, and no buyer can choose one', async ({ app, sandbox, morePhones }) => {
  const shop = sandbox.market.providers.find(({ id }) => id === 101);
  if (shop) shop.week = shop.week.filter(({ day, timing }) => day > 1 || timing < 3);
  await app.open('/sellerinfo', signedIn('seller', 101));
  await app.button('Ngày giờ làm việc').click();
  // What is gone without an answer is gone; what the backend never heard of, or refuses to delete, stays.
  sandbox.trouble.set('dTimeWorkingHourSeller', { lost: true });
  for (let left = 2; left > 0; left--) {
    await expect(times(app, 'Thứ Hai')).toHaveCount(left);
    await day(app, 'Thứ Hai').getByRole('button', { name: 'Xóa' }).first().click();
    await app.answer('Bạn muốn xóa ngày giờ làm việc này?', 'Đồng ý');
  }
  await expect(times(app, 'Thứ Hai')).toHaveCount(0);
  for (const trouble of [{ fail: 0 }, { reply: { status: 0 } }]) {
    sandbox.trouble.set('dTimeWorkingHourSeller', trouble);
    await day(app, 'Thứ Ba').getByRole('button', { name: 'Xóa' }).first().click();
    await app.answer('Bạn muốn xóa ngày giờ làm việc này?', 'Đồng ý');
    await app.answer('Xóa không thành công. Vui lòng thử lại!');
    await expect(times(app, 'Thứ Ba')).toHaveCount(6);
  }
  await app.button('Xác nhận').click();
  await expect(app.page.getByText('Cập nhật ngày giờ làm việc thành công')).toBeVisible();
  await app.expectAt('/sellerinfo');

  const buyer = await morePhones();
  await buyer.open('/cart1', signedIn('buyer', 11));
  await buyer.screen.getByRole('checkbox', { name: 'Má phanh gốm Toyota Vios' }).click();
  await buyer.button('Thanh toán').click();
  await buyer.button('Thời gian giao dự kiến').click();
  const days = buyer.page.locator('ion-picker-column').first().locator('ion-picker-column-option');
  await expect(days).toHaveText(['Hôm nay', /Thứ Tư/, /Thứ Năm/, /Thứ Sáu/, /Thứ Bảy/]);
});

test('new times are stored once, as they stand at last, however often they had to be sent', async ({
  app,
  sandbox,
}) => {
  const { week } = sandbox.market.providers.find(({ id }) => id === 201) ?? { week: [] };
  const timesOn = (day: number) => week.filter((time) => time.day === day).map(({ timing }) => timing);
  week.splice(week.findIndex(({ day }) => day === 7));
  const add = app.button('Thêm giờ làm việc Chủ Nhật');
  const save = app.button('Xác nhận');
  await app.open('/editserviceworkinghour', signedIn('worker', 201));
  await add.click();
  await save.click();
  await app.answer('Vui lòng chọn giờ bắt đầu và giờ kết thúc');
  await choose(app, 'Chủ Nhật', 0, '08:00 - 10:00');
  await add.click();
  await choose(app, 'Chủ Nhật', 1, '13:00 - 15:00');

  // They arrive, but neither the answer nor the look for them does.
  sandbox.trouble.set('UpdateWorkingHourRepairworker.php', { lost: true });
  sandbox.trouble.set('DetailWorkingHourRepairworker.php', { fail: 0 });
  await save.click();
  await app.answer(/đường truyền internet/);
  expect(timesOn(7)).toEqual([1, 3]);

  await choose(app, 'Chủ Nhật', 0, '10:00 - 12:00');
  await day(app, 'Chủ Nhật').getByRole('button', { name: 'Xóa' }).last().click();
  await app.answer('Bạn muốn xóa ngày giờ làm việc này?', 'Đồng ý');
  await add.click();
  await choose(app, 'Chủ Nhật', 1, '19:00 - 21:00');
  await save.click();
  await app.expectAt('/repairworkerinfo');
  expect(timesOn(7)).toEqual([2, 6]);
});

test('who works alone names their own hours, unlike a company’s people', async ({ app, sandbox, morePhones }) => {
  const { week } = sandbox.market.providers.find(({ id }) => id === 203) ?? { week: [] };
  week.splice(week.findIndex(({ day }) => day === 7));
  await app.open('/repairworkerinfoperson', signedIn('worker', 203));
  await app.button('Ngày giờ làm việc').click();
  await app.button('Thêm giờ làm việc Chủ Nhật').click();
  await choose(app, 'Chủ Nhật', 0, '08:00 - 10:00');
  await app.button('Xác nhận').click();
  await app.expectAt('/repairworkerinfoperson');
  expect(week.filter(({ day }) => day === 7)).toHaveLength(1);

  const employee = await morePhones();
  const role = employee.page.waitForResponse(/gRoleRepairworker/);
  await employee.open('/repairworkerinfoperson', signedIn('worker', 211));
  await (await role).finished();
  await expect(employee.button('Sao kê tài khoản')).toBeVisible();
  await expect(employee.button('Ngày giờ làm việc')).toHaveCount(0);
});

test('a week is stored as it was confirmed, whatever another phone has deleted meanwhile', async ({ app, sandbox }) => {
  const { week } = sandbox.market.providers.find(({ id }) => id === 101) ?? { week: [] };
  week.splice(week.findIndex(({ day }) => day === 7));
  await app.open('/editsellerworkinghour', signedIn('seller', 101));
  await expect(times(app, 'Thứ Hai')).toHaveCount(6);
  week.shift();
  await app.button('Xác nhận').click();
  await app.answer(/đường truyền internet/);
  const sent = sandbox.calls.find(({ name }) => name === 'UpdateWorkingHourSeller.php')?.fields.listCalendar;
  expect(JSON.parse(sent ?? '').at(-1)).toMatchObject({ ngay: 'Chủ Nhật', time: null });
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerinfo');
  expect(week.filter(({ day }) => day === 1)).toHaveLength(6);
});
