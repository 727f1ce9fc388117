import { type App, expect, signedIn, test } from './app';
import { field, sheet } from './forms';

// They name days.
test.use({ now: '2027-01-12T09:00' });

const row = (app: App, label: string) => app.button(new RegExp(`^${label}`));

test('a buyer changes the phone, though the answer is lost, and signs in with the new one', async ({
  app,
  sandbox,
  morePhones,
}) => {
  const buyer = sandbox.market.buyers.find(({ id }) => id === 11);
  await app.open('/tab51', signedIn('buyer', 11));
  await row(app, 'Nguyễn Thị Lan Anh').click();
  await row(app, 'Số điện thoại').click();
  const phone = field(app, 'Đổi số điện thoại');
  await expect(phone).toHaveValue('0901234567');
  for (const [typed, told] of [
    ['84905111222', 'Số điện thoại không đúng định dạng.'],
    ['0912345678', 'Số điện thoại đã tồn tại trong hệ thống.'],
  ] as const) {
    await phone.fill(typed);
    await app.button('Xác nhận').click();
    await app.answer(told);
  }
  expect(buyer?.phone).toBe('0901234567');
  // One zero too many would be a number with which nobody signs in.
  await phone.fill('00905111222');
  sandbox.trouble.set('changePhonecustomer', { lost: true });
  await app.button('Xác nhận').click();
  await app.expectAt('/useraccountchangeinfo1');
  await expect(row(app, 'Số điện thoại')).toContainText('0905 111 222');
  expect(buyer?.phone).toBe('0905111222');

  const other = await morePhones();
  await other.open('/registerbuyer');
  await other.signIn('0905111222');
  await other.expectAt('/vehicleservice');
  expect(await other.page.evaluate(() => localStorage.getItem('admin_id'))).toBe('11');
});

test('the short account changes birthday, gender and e-mail address, and signs out', async ({ app, sandbox }) => {
  const about = sandbox.market.buyers.find(({ id }) => id === 12)?.about;
  await app.open('/tab51');
  await app.expectAt('/registerbuyer');
  await app.signIn('0912345678');
  await app.expectAt('/vehicleservice');
  await app.goTo('/tab51');
  await row(app, 'Email').click();
  await expect(field(app, 'Đổi email')).toHaveValue('');
  await field(app, 'Đổi email').fill('bao@thu.example');
  await app.button('Xác nhận').click();
  await app.expectAt('/tab51');
  await expect(row(app, 'Email')).toContainText('bao@thu.example');

  await row(app, 'Giới tính').click();
  await sheet(app).getByRole('button', { name: 'Khác' }).click();
  await expect(row(app, 'Giới tính')).toContainText('Khác');
  await row(app, 'Ngày sinh').click();
  await sheet(app)
    .getByRole('button', { name: /Hai, 4 tháng 1/ })
    .click();
  await sheet(app).getByRole('button', { name: 'Xong' }).click();
  await expect(row(app, 'Ngày sinh')).toContainText('04/01/2027');
  await expect.poll(() => about).toMatchObject({ gender: '3', birthday: '2027-01-04', email: 'bao@thu.example' });

  await app.button('Đăng xuất').click();
  await app.answer('Bạn muốn đăng xuất khỏi ứng dụng ?', 'Đồng ý');
  await app.expectAt(/vehicleservice/);
  expect(await app.page.evaluate(() => localStorage.getItem('admin_id'))).toBeNull();
});
