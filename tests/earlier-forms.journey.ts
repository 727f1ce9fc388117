import { expect, signedIn, test } from './app';
import { closed, sheet } from './forms';
import { buyersDevice, order, placed, selectAll, total } from './shopping';

const shop = signedIn('seller', 101);

test('a voucher for three products is made once, used by a buyer, and shown as it was made', async ({
  app,
  sandbox,
  morePhones,
}) => {
  test.setTimeout(120_000);
  const { market } = sandbox;
  await app.open('/sellercreatevoucher1', shop);
  await app.button('Thêm voucher').click();
  await app.button('Thêm mới').click();
  await app.answer('Vui lòng chọn hình thức của voucher!');
  await app.button('Chọn hình thức').click();
  await sheet(app).getByRole('button', { name: 'Tri ân khách quen' }).click();
  await closed(app);
  await app.button('Chọn loại voucher').click();
  await sheet(app).getByRole('button', { name: 'Voucher sản phẩm' }).click();
  await closed(app);

  await app.button(/Thêm sản phẩm/).click();
  for (const name of [
    'Má phanh gốm Toyota Vios',
    'Camera hành trình 2K',
    'Bugi Iridium Toyota Vios',
    'Dầu nhớt tổng hợp',
  ]) {
    await sheet(app).getByRole('checkbox', { name }).click();
  }
  await sheet(app).getByRole('checkbox', { name: 'Camera hành trình 2K' }).click();
  await expect(sheet(app).getByText('Đã chọn : 3 sản phẩm')).toBeVisible();
  await sheet(app).getByRole('button', { name: 'Xác nhận' }).click();
  await app.answer('Chức năng đang được phát triển');
  await sheet(app).getByRole('button', { name: 'Đóng' }).click();
  await closed(app);

  await app.screen.getByLabel('Tên chương trình').fill('Quà cho khách quen');
  await app.screen.getByPlaceholder('Tối đa 7 ký tự').pressSequentially('QUENTHUOC');
  for (const label of ['Bắt đầu', 'Kết thúc']) {
    await app.button(label).click();
    await sheet(app).locator('[data-month="1"][data-day="12"]').click();
    await sheet(app).getByRole('button', { name: 'Xong' }).click();
    await closed(app);
  }
  await app.button(/^Loại giảm giá/).click();
  await sheet(app).getByRole('radio', { name: 'Giảm theo số tiền' }).click();
  await closed(app);
  await app.screen.getByPlaceholder('Giá trị tối thiểu (đ)').fill('100000');
  await app.screen.getByPlaceholder('Mức khuyến mãi (đ)').fill('30000');
  await app.screen.getByPlaceholder('Tổng số mã giảm giá').fill('5');

  // The backend takes it after the phone has given up; the second tap finds it.
  sandbox.trouble.set('AddVoucherSeller.php', { late: 1000 });
  await app.button('Thêm mới').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  const made = () => market.vouchers.filter(({ ma_giam_gia }) => ma_giam_gia === 'QUENTHU');
  await expect.poll(() => made().length).toBe(1);
  await app.button('Thêm mới').click();
  await app.expectAt('/sellercreatevoucher1');
  expect(made()).toMatchObject([{ voucher_type_id: 2, items: [1011, 1021, 2021], muc_gia_km: 30_000, ma_kha_dung: 5 }]);

  const buyer = await morePhones();
  market.cart = [{ id: 9100, buyer: 11, product: 1011, variant: 1, addOn: 0, quantity: 1 }];
  await buyer.open('/cart1', buyersDevice);
  await selectAll(buyer);
  await buyer.button('Voucher của shop').click();
  await buyer.page.getByRole('button', { name: 'Giảm 30K' }).click();
  await expect(total(buyer)).toHaveText('255.000 đ');
  await buyer.button('Thanh toán').click();
  await order(buyer);
  await expect(placed(buyer)).toBeVisible();
  expect(made()).toMatchObject([{ ma_kha_dung: 4 }]);

  // Another voucher's reply comes late and belongs to nobody.
  sandbox.trouble.set('gVoucherWithId', { wait: 1500 });
  await app.goTo('/editvoucher1?id=8001');
  await app.goTo('/sellercreatevoucher1');
  await app.screen.locator('ion-segment-button', { hasText: 'Đang diễn ra' }).click();
  await app.screen.getByRole('article').filter({ hasText: 'QUENTHU' }).getByText('Chỉnh sửa').click();
  await expect(app.screen.getByPlaceholder('Tối đa 7 ký tự')).toHaveValue('QUENTHU');
  for (const text of ['Tri ân khách quen', 'Voucher sản phẩm', '2027-01-12', 'Giảm theo số tiền', 'Thêm sản phẩm']) {
    await expect(app.screen.getByText(text).first()).toBeVisible();
  }
  await expect(app.screen.getByPlaceholder('Mức khuyến mãi (đ)')).toHaveValue('30.000');
  await app.button('Lưu thay đổi').click();
  await app.answer('Chức năng đang được phát triển');
});
