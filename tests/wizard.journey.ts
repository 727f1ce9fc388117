import { expect, test } from './app';

test('from a phone number on, the design leads to a wizard that gathers what is chosen', async ({ app }) => {
  const path = app.screen.getByRole('navigation');
  await app.open('/otpstartedit3');
  await app.button('Tiếp tục').click();
  await app.expectAt('/otpentercode');
  await app.screen.getByRole('link', { name: /Gửi lại mã/ }).click();
  await app.expectAt('/selectrole');
  await app.button('Bán phụ tùng').click();
  await app.expectAt('/homestart3d');
  await app.button('Xe tải').click();
  await app.expectAt('/selectshoppinginfo');
  await expect(path).toHaveText('Xe 2 bánh');

  await app.goTo('/shoppingstep1');
  await app.button('Honda').click();
  await expect(path).toHaveText('Xe 2 bánhHonda');
  await app.goTo('/shoppingstepselectyear');
  await app.button('2015').click();
  await expect(path).toHaveText('Xe 2 bánhHonda2015');

  // Who looks at another maker and takes none finds everything again.
  await path.getByRole('link', { name: 'Honda' }).click();
  await app.expectAt('/shoppingstep1');
  await app.button('Quay lại').click();
  await expect(path).toHaveText('Xe 2 bánhHonda2015');
  await path.getByRole('link', { name: 'Honda' }).click();
  await app.button('Yamaha').click();
  await expect(path).toHaveText('Xe 2 bánhYamaha2015');

  await app.button('Quay lại').click();
  await app.expectAt('/homestart3d');
  await app.button('Xe 2 bánh').click();
  await expect(path).toHaveText('Xe 2 bánh');
});
