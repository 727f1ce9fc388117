import { vehicleNamed } from '../sandbox/tables/vehicles';
import { expect, signedIn, test } from './app';
import { addPictures, choose, closed, field, film, picture, sheet } from './forms';
import { buyersDevice, order, placed, selectAll, total } from './shopping';

// They name days.
test.use({ now: '2027-01-12T09:00' });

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
  const pickDay = async (label: string, day: number) => {
    await app.button(label).click();
    await sheet(app).locator(`[data-month="1"][data-day="${day}"]`).click();
    await sheet(app).getByRole('button', { name: 'Xong' }).click();
    await closed(app);
  };
  await pickDay('Bắt đầu', 12);
  await pickDay('Kết thúc', 11);
  await app.button('Thêm mới').click();
  await app.answer('Vui lòng chọn ngày kết thúc!');
  await pickDay('Kết thúc', 12);
  const chooseType = async (name: string) => {
    await app.button(/^Loại giảm giá/).click();
    await sheet(app).getByRole('radio', { name }).click();
    await closed(app);
  };
  // 20.000 đ doesn't become 20.000 %, nor 7,5 % 75.
  await app.screen.getByPlaceholder('Mức khuyến mãi (đ)').fill('20000');
  await chooseType('Giảm theo phần trăm');
  const percentage = app.screen.getByPlaceholder('Mức khuyến mãi (%)');
  await expect(percentage).toHaveValue('');
  await percentage.pressSequentially('7,5');
  await expect(percentage).toHaveValue('7.5');
  await percentage.blur();
  await expect(percentage).toHaveValue('7');
  await chooseType('Giảm theo số tiền');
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

test('a product for several kinds of vehicles is made once, though its form was left meanwhile, and bought with a repair', async ({
  app,
  sandbox,
  morePhones,
}) => {
  test.setTimeout(120_000);
  const { market } = sandbox;
  const before = market.products.length;
  await app.open('/addnewproduct2?pageName=sellerstoremanager', shop);
  await addPictures(app, app.button('Thêm hình ảnh').first(), picture('avatar'));
  await addPictures(app, app.button('Thêm hình ảnh').first(), picture('one'), film);
  await field(app, 'Tên sản phẩm').fill('Bình xịt bảo dưỡng phanh');
  await field(app, 'Mô tả').fill('Không ăn mòn cao su.\nDùng được cho xe máy.');
  await choose(app, /^Danh mục sản phẩm/, 'Phanh', 'Dụng cụ, an toàn');
  await choose(app, /^Loại phương tiện/, 'Ô tô', 'Xe máy');
  // The answer for both types comes after that for one of them: it is the one that counts.
  sandbox.trouble.set('getComboCategory.php', { wait: 1000 });
  await choose(app, /^Loại phương tiện/, 'Xe máy');
  await choose(app, /^Loại phương tiện/, 'Xe máy');
  await choose(app, /^Hãng sản xuất/, 'Toyota', 'Yamaha');
  await choose(app, /^Model/, 'Vios', 'Janus');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn năm sản xuất!');
  await choose(app, /^Năm/, 'Vios 2021', 'Janus 2024');
  await expect(app.button(/^Hãng sản xuất/)).toContainText('Toyota, Yamaha,...');
  await choose(app, /^Dịch vụ/, /Thay má phanh/);
  await field(app, 'Giá bán').pressSequentially('120,000');
  await field(app, 'Giảm giá (%)').fill('120');
  await field(app, 'Số lượng').fill('1200');
  await app.button('Xác nhận').click();
  await app.answer('Giảm giá không được quá 100%!');
  await field(app, 'Giảm giá (%)').fill('');
  await field(app, 'Giảm giá (%)').pressSequentially('10,5');

  sandbox.trouble.set('AddProductSeller.php', { late: 1000 });
  await app.button('Xác nhận').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect.poll(() => market.products.length).toBe(before + 1);
  await app.button('Quay lại').click();
  await app.expectAt('/sellerstoremanager');
  await app.goTo('/addnewproduct2');
  await expect(field(app, 'Giá bán')).toHaveValue('120.000');
  await expect(app.screen.locator('video')).toHaveCount(1);
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct1');
  await expect(app.screen.getByRole('article').first()).toContainText('Bình xịt bảo dưỡng phanh');
  expect(market.products).toHaveLength(before + 1);
  expect(market.products[0]).toMatchObject({ price: 120_000, discount: 10, amount: 1200, Files: { length: 2 } });

  // The present editor knows one type and one category. Saved there untouched, the product keeps all it has.
  const made = structuredClone(market.products[0]);
  await app.goTo(`/editproduct?id=${made?.id}`);
  await expect(field(app, 'Tên sản phẩm')).toHaveValue('Bình xịt bảo dưỡng phanh');
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
  expect(market.products[0]).toEqual({ ...made, description: expect.stringContaining('Không ăn mòn cao su.') });

  const buyer = await morePhones();
  await buyer.open('/vehicleservice', { ...buyersDevice, service_nguoilienhe: vehicleNamed('Yamaha Janus 2024', 1) });
  await buyer.screen.getByText('Bình xịt bảo dưỡng phanh').first().click();
  await buyer.button('Mô tả sản phẩm').click();
  await expect(sheet(buyer).getByText('Dùng được cho xe máy.', { exact: true })).toBeVisible();
  await sheet(buyer).getByRole('button', { name: 'Đóng' }).click();
  await closed(buyer);
  await buyer.screen.getByRole('checkbox', { name: /Thay má phanh/ }).click();
  await buyer.button('Mua ngay').click();
  await buyer.expectAt('/cart1');
  // 120.000 đ less 10 %, and the repair.
  await expect(total(buyer)).toHaveText('358.000 đ');
});

test('the earlier lists and the form that saves nothing hold what was chosen and typed', async ({ app, sandbox }) => {
  await app.open('/sellerlistproduct2', shop);
  await app.button('Lọc theo danh mục sản phẩm').click();
  await sheet(app).getByRole('button', { name: 'Phanh' }).click();
  await closed(app);
  await expect(app.screen.getByRole('article').filter({ hasText: 'Camera' })).toHaveCount(0);
  await app.goTo('/addnewproduct3');

  await app.button('Thêm biến thể').click();
  await app.button('Thêm biến thể').click();
  await expect(field(app, 'Giá bán')).toBeDisabled();
  await field(app, 'Giá trị biến thể 1').fill('xanh');
  await field(app, 'Giá trị biến thể 2').fill('đỏ');
  await app.button('Xóa biến thể 1').click();
  await expect(field(app, 'Giá trị biến thể 1')).toHaveValue('đỏ');
  await app.button(/^Danh mục sản phẩm/).click();
  await sheet(app).getByPlaceholder('Tìm danh mục sản phẩm...').fill('lốp');
  await sheet(app).getByRole('checkbox', { name: 'Phanh' }).click();
  await sheet(app).getByRole('button', { name: 'Xong' }).click();
  await closed(app);
  await app.button(/^Sắp về/).click();
  await sheet(app).getByRole('button', { name: 'Chọn' }).click();
  await expect(app.button(/^Sắp về/)).toContainText('01/01/2027');
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
  expect(sandbox.calls.some(({ name }) => name === 'AddProductSeller.php')).toBe(false);

  await app.goTo('/sellerlistproduct2');
  await expect(app.button('Phanh')).toBeVisible();
  await app.goTo('/addnewproduct3');
  await expect(app.button(/^Danh mục sản phẩm/)).toContainText('Phanh, ');
  await expect(field(app, 'Giá trị biến thể 1')).toHaveValue('đỏ');

  await app.goTo('/sellerlistproduct1');
  await app.button('Thêm').click();
  await sheet(app).getByRole('button', { name: 'Thêm dịch vụ' }).click();
  await app.answer('Chức năng đang được phát triển');
});
