import { CODE, DEAD_NUMBER } from '../sandbox/tables/people';
import { type App, expect, signedIn, test } from './app';

const buyerId = (app: App) => app.page.evaluate(() => localStorage.getItem('admin_id'));
const box = (app: App, at: number) => app.screen.getByRole('textbox', { name: `Chữ số thứ ${at} của mã OTP` });

async function sendTo(app: App, phone: string, told = 'Mã OTP đã được gửi.') {
  await app.expectAt(/otpstart1/);
  await app.screen.getByPlaceholder('Số điện thoại').fill(phone);
  await app.button('Gửi mã OTP').click();
  await app.expectAt(/otpentercode1/);
  await app.answer(told);
}

test('a code signs in only the number that it was sent to, in the country that it belongs to', async ({
  app,
  sandbox,
}) => {
  await app.open('/otpstart1');
  await app.button('Gửi mã OTP').click();
  await app.answer('Vui lòng nhập số điện thoại!');
  await app.screen.getByPlaceholder('Số điện thoại').fill('9012345678');
  await app.button('Gửi mã OTP').click();
  await app.answer('Số điện thoại không đúng định dạng');

  await sendTo(app, '0901234567');
  await expect(app.screen).toContainText(/00:\d/);
  await app.button('Quay lại').click();
  await sendTo(app, DEAD_NUMBER, 'Không thể gửi mã OTP, vui lòng thử lại.');
  await box(app, 1).fill(CODE);
  await app.answer('Hệ thống lỗi. Vui lòng thử lại sau!');
  expect(await buyerId(app)).toBeNull();

  await app.page.goBack();
  await app.button('Vietnam').click();
  const sheet = app.page.locator('ion-modal.show-modal');
  await sheet.getByPlaceholder('VN or +84').fill('84');
  await expect(sheet.getByRole('radio')).toHaveCount(5);
  await sheet.getByPlaceholder('VN or +84').fill('th');
  await sheet.getByRole('radio', { name: 'Thailand' }).click();
  // Copied whole, for the country that is chosen.
  await sendTo(app, '+66 90 123 4567');
  await app.page.keyboard.type('123455');
  await app.answer('Mã OTP không chính xác.');
  await box(app, 6).fill('6');
  await app.expectAt('/selectvehicletype1');
  const buyer = sandbox.market.buyers.at(-1);
  expect(buyer?.phone).toBe('0066901234567');
  expect(await buyerId(app)).toBe(String(buyer?.id));
});

test('whoever corrects the number while its code is still on the way gets one for the new number', async ({ app }) => {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await app.page.route('**/sandbox/signin/send', (route) => held.then(() => route.continue()), { times: 1 });
  await app.open('/otpstart1');
  for (const phone of ['0901234567', '0912345678']) {
    await app.expectAt(/otpstart1/);
    await app.screen.getByPlaceholder('Số điện thoại').fill(phone);
    await app.button('Gửi mã OTP').click();
    await app.expectAt(/otpentercode1/);
    if (phone === '0901234567') await app.page.goBack();
  }
  const sent = app.page.waitForResponse(
    (answer) => answer.url().endsWith('/signin/send') && Boolean(answer.request().postData()?.includes('912345678')),
  );
  letGo();
  await sent;
  await app.answer('Mã OTP đã được gửi.');
  await expect(app.screen.getByRole('status')).toHaveCount(0);
  await box(app, 1).fill(CODE);
  await app.expectAt('/selectvehicletype1');
  expect(await buyerId(app)).toBe('12');
});

test('a sign-in that got no answer goes on with the same code, to where it was asked for', async ({ app, sandbox }) => {
  await app.open('/otpentercode1', signedIn('seller', 101));
  await app.expectAt(/otpstart1/);
  await app.goTo('/listwishlist');
  await app.answer('Vui lòng đăng nhập để sử dụng chức năng này!', 'Hủy');
  const needs = [{ id: 7002, name: 'Ắc quy' }];
  sandbox.market.needs.set('11', needs);
  await app.goTo('/otpstart1', { linknavigate: 'listwishlist' });
  await sendTo(app, '0901234567');
  sandbox.trouble.set('login_newbie.php', { fail: 0 });
  await box(app, 1).fill(CODE);
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await box(app, 6).press('Backspace');
  await app.page.keyboard.type('6');
  await app.expectAt('/listwishlist');
  expect(await buyerId(app)).toBe('11');
  // The phone now knows what the account needs.
  expect(await app.page.evaluate(() => localStorage.getItem('hashtag_nguoilienhe'))).toBe(JSON.stringify(needs));
});

test('a number can be tried without signing anybody in', async ({ app }) => {
  await app.open('/registercustomer');
  const [phone, code] = [app.screen.getByPlaceholder('Nhập số điện thoại'), app.screen.getByPlaceholder('Nhập mã')];
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn gửi mã OTP!');
  await phone.fill('901234567');
  await app.button('Gửi mã').click();
  await app.answer('Số điện thoại không đúng định dạng.');
  await phone.fill('+84 901 234 567');
  await app.button('Gửi mã').click();
  await app.answer('Mã OTP đã được gửi.');
  await expect(app.button('Gửi mã')).toHaveCount(0);
  await code.fill('12345');
  await app.button('Xác nhận').click();
  await app.answer('Mã OTP phải đủ 6 ký tự.');
  await code.fill(CODE);
  await app.button('Xác nhận').click();
  await app.answer('Nhập mã xác nhận thành công.');
  expect(await buyerId(app)).toBeNull();

  // The way back in finds empty fields, and the pause that still runs.
  await app.goTo('/selectrolestart5vi');
  await app.goTo('/registercustomer');
  await expect(phone).toHaveValue('');
  await expect(app.button('Gửi mã')).toBeVisible();
  await expect(app.screen).toContainText(/00:\d/);
});
