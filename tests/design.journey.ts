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

test('the design leads from a home through the cart to each order, and back', async ({ app }) => {
  await app.open('/vehicleserviceeng');
  await app
    .button(/Lubrano Syntra/)
    .first()
    .click();
  await app.button('Thêm vào giỏ').click();
  await app.expectAt('/cart');
  await app.button('Phân loại hàng: 4L').first().click();
  await app.page.getByRole('radio', { name: '5 L', exact: true }).click();
  await app.page.getByRole('button', { name: 'Xác nhận' }).click();
  await app.button(/^Xóa Dầu nhớt ô tô tổng hợp/).click();
  await app.answer('Bạn muốn xóa sản phẩm này khỏi giỏ hàng', 'Đồng Ý');
  await app.answer('Chức năng đang được phát triển');

  await app.button('Thanh toán').click();
  // The cart shows the same vouchers.
  await expect(app.button('Đặt hàng')).toBeVisible();
  await app
    .button(/Voucher của shop/)
    .first()
    .click();
  await app.button('Chọn voucher 2').click();
  await expect(app.screen.getByRole('button', { pressed: true })).toHaveCount(1);
  await app.button('Quay lại').click();
  await app.expectAt('/checkout');
  await app.button('Đặt hàng').click();

  const orders = [
    ['Chờ xác nhận', /#VELMORA20220501/, '/waitconfirmorderdetail'],
    ['Đang giao', /#VELMORA20220501/, '/orderdelivering'],
    ['Đã giao', 'Đặt lại', '/orderdetail'],
    ['Đã hủy', /Vantaro/, '/orderdetailcancel'],
  ] as const;
  for (const [tab, card, address] of orders) {
    await app.screen.getByRole('tab', { name: tab }).click();
    await app.button(card).click();
    await app.expectAt(address);
    await app.button('Quay lại').click();
    await app.expectAt('/tab4');
  }

  // The cart returns to whoever opened it.
  await app.button(/^Giỏ hàng/).click();
  await app.button('Quay lại').click();
  await app.expectAt('/tab4');
});
