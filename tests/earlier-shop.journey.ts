import { expect, signedIn, test } from './app';
import { picture } from './forms';

const network = 'Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!';
const inDevelopment = 'Chức năng đang được phát triển';

test('a shop finds the same order in its earlier lists, and nothing there changes it', async ({ app, sandbox }) => {
  const tab = (name: string) => app.screen.getByRole('tab', { name });
  const order = sandbox.market.orders.find(({ id }) => id === 401);
  await app.open('/homeseller', signedIn('seller', 101));

  await app.goTo('/sellerorderlist1');
  await expect(tab('Chờ xác nhận')).toHaveText('Chờ xác nhận');
  const card = app.screen.locator('.order-card').filter({ hasText: 'DV401' });
  await expect(card).toContainText('(3 sản phẩm)');
  await expect(card).not.toContainText('x1');
  await tab('Đang giao').click();
  await expect(app.screen.locator('.order-card')).toContainText('2.150.000 đ x1');
  await app.screen.getByText('DV406').click();
  await expect(app.screen.getByRole('heading', { level: 1 })).toHaveText('Chi tiết đơn hàngĐang giao');
  await expect(app.button('Chuẩn bị hàng')).toBeDisabled();
  // The order leads on to what can be done with it, and back again to the list in which it is.
  await app.screen.getByText('DV406').click();
  await app.expectAt('/sellerdeliveringorderdetail?order_id=406');
  await app.button('Quay lại').click();
  await app.expectAt('/sellerneworderdetail1?order_id=406');
  await app.button('Quay lại').click();
  await expect(tab('Đang giao')).toHaveAttribute('aria-selected', 'true');
  await expect(app.screen.getByText('DV406')).toBeVisible();

  sandbox.trouble.set('CountOrder.php', { reply: { status: 0 } });
  await app.goTo('/sellerorderlist2');
  await expect(app.screen.getByText('DV401')).toBeVisible();
  await expect(app.screen.locator('.tab-badge')).toHaveText(Array(6).fill('0'));
  await app.screen.getByText('DV401').click();
  await expect(app.screen.getByText('- 15.000 đ')).toBeVisible();
  await app.button('Chuẩn bị hàng').click();
  await app.answer('Đồng ý xác nhận đơn hàng này ?', 'Đồng ý');
  await app.answer(inDevelopment);
  await app.button('Hủy đơn').click();
  await app.answer('Bạn muốn hủy đơn hàng này ?', 'Đồng ý');
  const sheet = app.page.locator('ion-modal');
  await sheet.getByRole('radio', { name: 'Người mua đặt trung đơn hàng' }).click();
  await sheet.getByRole('button', { name: 'Xác nhận' }).click();
  await app.answer(inDevelopment);
  await expect(sheet).toHaveCount(0);
  expect(order?.stage).toBe(0);
  await app.button('Quay lại').click();
  await app.expectAt('/sellerorderlist');
});

test('a shop goes through the tools that it had before, and home', async ({ app, sandbox }) => {
  sandbox.trouble.set('SellerInfo.php', { fail: 500 });
  await app.open('/sellerorderreport1', signedIn('seller', 101));
  await app.goTo('/sellerstoremanager1');
  await app.answer(network);
  await app.button('Thử lại').click();
  await expect(app.screen.getByText('0931000101')).toBeVisible();

  await app.screen.getByRole('link', { name: 'Mã giảm giá' }).click();
  const voucher = app.screen.locator('article').first();
  await expect(voucher).toContainText(/\d\d\/\d\d\/\d{4} - \d\d\/\d\d\/\d{4}/);
  await voucher.getByRole('button', { name: 'Chỉnh sửa' }).click();
  await app.expectAt(/\/editvoucher\?id=/);
  await app.page.goBack();
  await app.screen.getByText('Đang diễn ra').click();
  await voucher.getByRole('button', { name: 'Chỉnh sửa' }).click();
  await app.expectAt(/\/editvoucher1\?id=/);
  await app.page.goBack();
  await app.button('Quay lại').click();
  await app.expectAt('/sellerstoremanager');

  await app.goTo('/sellerstoremanager1');
  await app.button('Tin nhắn').click();
  await app.expectAt('/sellerorderreport1');
  await app.button('Trang chủ').click();
  await app.expectAt('/homeseller');
});

test('what a shop changes in its earlier profile is in the present one, too', async ({ app, sandbox }) => {
  const row = (label: string) => app.button(new RegExp(`^${label}`));
  const [shop] = sandbox.market.providers;
  sandbox.trouble.set('SellerInfo.php', { fail: 500 });
  await app.open('/sellerinfo1', signedIn('seller', 101));
  await app.answer(network);
  // An editor would take what is missing for empty.
  await expect(row('Email')).toHaveCount(0);
  await app.button('Thử lại').click();

  await row('Người đại diện').click();
  await app.screen.getByPlaceholder('Nhập tên người đại diện').fill('Trần Thị Minh');
  await app.button('Lưu thay đổi').click();
  await app.expectAt('/sellerinfo1');
  await expect(row('Người đại diện')).toContainText('Trần Thị Minh');

  sandbox.trouble.set('ChangeAvatarShop.php', { lost: true });
  const picker = app.page.waitForEvent('filechooser');
  await app.button('Sửa ảnh đại diện').click();
  await (await picker).setFiles(picture('shop'));
  await expect(app.page.locator('ion-toast')).toContainText('Cập nhật ảnh thành công.');
  expect(shop?.files).toMatch(/\.png$/);

  await app.goTo('/sellerinfo');
  await expect(row('Người đại diện')).toContainText('Trần Thị Minh');
  await expect(app.button('Sửa ảnh đại diện').getByRole('presentation')).toHaveAttribute(
    'src',
    new RegExp(shop?.files ?? ''),
  );
});

test('designs of a shop’s screens need nobody who is signed in, and ask for nothing', async ({ app, sandbox }) => {
  await app.open('/registersellereng');
  const { length } = sandbox.calls;
  await app.button('Tỉnh thành').click();
  const sheet = app.page.locator('ion-modal');
  await sheet.getByPlaceholder('Tìm kiếm tỉnh').fill('nothing like it');
  await sheet.getByRole('radio', { name: 'đà nẵng' }).click();
  await expect(app.button('đà nẵng')).toBeVisible();
  await app.button('Đăng ký').click();
  await app.expectAt('/homesellereng');
  await app.screen.getByRole('link', { name: 'Xem thêm' }).click();
  await app.screen.getByText('7 ngày').click();
  await expect(app.screen.getByText('Chưa có dữ liệu')).toBeVisible();
  await app.screen.getByText('Hiện tại').click();
  await expect(app.screen.getByText('26/03/2022')).toBeVisible();

  await app.goTo('/shipperprofilechecklist');
  await app.screen.getByRole('radio', { name: 'Không' }).first().click();
  await app.button('Quay lại').click();
  await app.goTo('/shipperprofilechecklist');
  await expect(app.screen.getByRole('radio', { name: 'Không' }).first()).toBeChecked();
  expect(sandbox.calls.slice(length).map(({ name }) => name)).not.toContainEqual(expect.stringMatching(/Seller/));
});
