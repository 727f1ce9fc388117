import type { Locator } from '@playwright/test';
import { vehicleNamed } from '../sandbox/tables/vehicles';
import { type App, expect, signedIn, test } from './app';
import { choose, closed, field, picture, sheet } from './forms';
import { buyersDevice, total } from './shopping';

const shop = signedIn('seller', 101);

async function addFiles(app: App, tile: Locator, ...names: string[]) {
  const picker = app.page.waitForEvent('filechooser');
  await tile.click();
  await (await picker).setFiles(names.map((name) => picture(name)));
}

async function pick(app: App, row: RegExp, option: string) {
  await app.button(row).click();
  await sheet(app).getByRole('radio', { name: option, exact: true }).click();
  await closed(app);
}

test('a product for one vehicle is made once, found, bought, and changed without losing anything', async ({
  app,
  sandbox,
  morePhones,
}) => {
  test.setTimeout(120_000);
  const { market, trouble } = sandbox;
  const before = market.products.length;
  await app.open('/sellerlistproduct1', shop);
  await app.button('Thêm').click();
  await sheet(app).getByRole('button', { name: 'Thêm sản phẩm' }).click();
  await app.expectAt('/addnewproduct1');

  await addFiles(app, app.button('Ảnh đại diện'), 'avatar');
  await addFiles(app, app.button('Thêm hình ảnh'), 'one', 'two');
  await app.button('Xóa hình ảnh 2').click();
  await app.answer('Bạn muốn xóa ảnh này khỏi danh sách ?', 'Đồng ý');
  await field(app, 'Tên sản phẩm').fill('Bugi bạch kim cho Vision');
  await field(app, 'Mô tả').fill('Đánh lửa đều.\nBảo hành 6 tháng.');
  await pick(app, /^Loại phương tiện/, 'Ô tô');
  await pick(app, /^Hãng sản xuất/, 'Toyota');
  await expect(app.button(/^Model/)).toBeEnabled();
  // Another type takes with it all that was chosen below the first.
  await pick(app, /^Loại phương tiện/, 'Xe máy');
  await expect(app.button(/^Model/)).toBeDisabled();
  await pick(app, /^Hãng sản xuất/, 'Honda');
  await pick(app, /^Model/, 'Vision');
  await pick(app, /^Loại phụ tùng/, 'Bugi');
  await choose(app, /^Dịch vụ đi kèm/, /Thay bugi/, /Thay má phanh/);
  await choose(app, /^Dịch vụ đi kèm/, /Thay má phanh/);
  await expect(app.screen.getByRole('listitem')).toHaveText(/Thay bugi.* \(\d+ đ\)/);

  await field(app, 'Giá:').pressSequentially('185000');
  await expect(field(app, 'Giá:')).toHaveValue('185.000');
  await app.button('Thêm sản phẩm').click();
  await app.answer('Vui lòng chọn năm sản xuất!');
  await pick(app, /^Năm sản xuất/, '2024');
  await app.button('Thêm sản phẩm').click();
  await app.answer('Vui lòng nhập số lượng sản phẩm!');
  await field(app, 'Số lượng:').pressSequentially('1200');
  await app.button('Trạng thái hoạt động').click();
  await sheet(app).getByRole('radio', { name: 'Đang bán' }).click();
  await sheet(app).getByRole('button', { name: 'Okay' }).click();
  await closed(app);

  trouble.set('AddProductSeller.php', { late: 1000 });
  await app.button('Thêm sản phẩm').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect.poll(() => market.products.length).toBe(before + 1);
  await app.button('Thêm sản phẩm').click();
  await app.expectAt('/sellerlistproduct1');
  expect(market.products).toHaveLength(before + 1);
  const made = structuredClone(market.products[0]);
  expect(made).toMatchObject({ price: 185_000, amount: 1200, discount: 0, role: 0, Files: { length: 1 } });
  expect(made?.services_other).toHaveLength(1);

  const buyer = await morePhones();
  await buyer.open('/vehicleservice', { ...buyersDevice, service_nguoilienhe: vehicleNamed('Honda Vision 2024', 1) });
  await buyer.screen.getByText('Bugi bạch kim cho Vision').first().click();
  await buyer.button('Mua ngay').click();
  await buyer.expectAt('/cart1');
  await expect(total(buyer)).toHaveText('185.000 đ');

  // The next product begins with nothing of this one.
  await app.goTo('/addnewproduct1');
  await expect(field(app, 'Tên sản phẩm')).toHaveValue('');
  await expect(app.screen.getByRole('img')).toHaveCount(0);
  await app.button('Quay lại').click();

  await app.screen.getByRole('article').first().getByText('Sửa').click();
  await expect(field(app, 'Giá:')).toHaveValue('185.000');
  for (const [row, name] of [
    [/^Loại phương tiện/, 'Xe máy'],
    [/^Năm sản xuất/, '2024'],
    [/^Loại phụ tùng/, 'Bugi'],
  ] as const) {
    await expect(app.button(row)).toContainText(name);
  }
  await field(app, 'Giá:').fill('199000');
  await field(app, 'Gỉam giá:').fill('101');
  await app.button('Cập nhật sản phẩm').click();
  await app.answer('Giảm giá không được quá 100%!');
  await field(app, 'Gỉam giá:').fill('');
  trouble.set('UpdateProductSeller.php', { late: 1000 });
  await app.button('Cập nhật sản phẩm').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect.poll(() => market.products[0]?.price).toBe(199_000);
  await app.button('Cập nhật sản phẩm').click();
  await app.expectAt('/sellerlistproduct1');
  expect(market.products[0]).toEqual({ ...made, price: 199_000, description: expect.stringContaining('Bảo hành') });
});

test('the form for one vehicle takes nothing from a product, and leaves alone what it can not hold', async ({
  app,
  sandbox,
}) => {
  const { products, programmes } = sandbox.market;
  const untouched = products.find(({ id }) => id === 2291);
  // For these days only.
  programmes[0]?.items.push(2291);
  // It is sold out.
  Object.assign(untouched ?? {}, { amount: 0 });
  const now = () => ({ ...structuredClone(untouched), description: untouched?.description.replaceAll('\r', '') });
  const before = now();
  await app.open('/sellerlistproduct1', shop);

  // The reply for a product that belongs elsewhere comes late, and leads nobody there.
  sandbox.trouble.set('Detail-service.php', { wait: 1500 });
  await app.goTo('/editproduct1?id=1011');
  await app.goTo('/sellerlistproduct1');
  // Nor does a list without anything say that there was no choice.
  sandbox.trouble.set('getComboDanhmucSanPham.php', { reply: { status: 1, data: [] }, times: 3 });
  await app.goTo('/editproduct1?id=2291');
  await expect(field(app, 'Tên sản phẩm')).toHaveValue(String(before.title));
  await expect(field(app, 'Gỉam giá:')).toHaveValue('12');
  // Not the one of the description, which comes later.
  await app.screen.getByRole('button', { name: 'Thêm hình ảnh', exact: true }).click();
  await app.answer('Chức năng đang được phát triển');
  await expect(field(app, 'Tên sản phẩm')).toHaveValue(String(before.title));
  await app.button('Cập nhật sản phẩm').click();
  await app.expectAt('/sellerlistproduct1');
  expect(now()).toEqual(before);

  await app.screen.getByRole('article').filter({ hasText: 'Má phanh gốm Toyota Vios' }).getByText('Sửa').click();
  await app.expectAt('/editproduct?id=1011');
  await expect(app.button('Xóa Bộ sau')).toBeVisible();

  // Buyers aren't shown this one any more, but its shop can still change it.
  if (untouched) untouched.state = 'hidden';
  await app.goTo('/editproduct1?id=2291');
  await app.expectAt('/editproduct?id=2291');
  await expect(field(app, 'Tên sản phẩm')).toHaveValue(String(before.title));
});
