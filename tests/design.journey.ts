import { expect, test } from './app';

test('whoever looks at the design of the market finds each screen again as it was left', async ({ app }) => {
  await app.open('/listproductdeal');
  await app.button(/Lubrano Syntra/).click();
  await app.expectAt('/productdetail');
  await app.screen.getByRole('radio', { name: 'Thay nhớt tận nơi' }).click();
  await expect(app.screen.locator('.product-head .price')).toHaveText('900.000 đ');

  await app.button('Xem cửa hàng').click();
  await app.button(/Tham gia từ/).click();
  await app.expectAt('/shopdetailinfo');
  for (const path of ['/listcategoryshop', '/productdetail', '/listproductdeal']) {
    if (path === '/listproductdeal') await expect(app.screen.locator('.product-head .price')).toHaveText('900.000 đ');
    await app.button('Quay lại').click();
    await app.expectAt(path);
  }
});

test('what isn’t built yet says so over the sheet in front, which keeps what was written', async ({ app }) => {
  await app.open('/productdetaillist');
  const sheet = app.page.locator('ion-modal.show-modal');
  const text = sheet.getByPlaceholder('Nội dung đánh giá');
  await app.button(/^Đánh giá$/).click();
  await text.fill('Dầu tốt');
  await sheet.getByRole('button', { name: 'Đánh giá' }).click();
  await app.answer('Chức năng đang được phát triển');
  await sheet.getByRole('button', { name: 'Thêm hình ảnh' }).click();
  await app.page.getByRole('button', { name: 'Chụp hình' }).click();
  await app.answer('Chức năng đang được phát triển');
  await sheet.getByRole('button', { name: 'Đóng' }).click();
  await expect(sheet).toHaveCount(0);

  await app.button(/^Đánh giá$/).click();
  await expect(text).toHaveValue('Dầu tốt');
});
