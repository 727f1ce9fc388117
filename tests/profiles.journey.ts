import { type App, expect, signedIn, test } from './app';
import { attach } from './papers';
import { buyersDevice } from './shopping';

const picture = {
  name: 'shop.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

const row = (app: App, label: string) => app.screen.getByRole('button', { name: new RegExp(`^${label}`) });

test('a shop’s new name, picture and address are what buyers find', async ({ app, sandbox, morePhones }) => {
  const [shop] = sandbox.market.providers;
  await app.open('/sellerinfo', signedIn('seller', 101));

  await row(app, 'Tên cửa hàng').click();
  const name = app.screen.getByPlaceholder('Nhập tên cửa hàng');
  await expect(name).toHaveValue('Phụ tùng Minh Long');
  await name.fill('   ');
  await app.button('Lưu thay đổi').click();
  await app.answer('Tên cửa hàng không được để trống.');
  await expect(name).toHaveValue('');
  await name.fill('Minh Long Auto');
  await app.button('Lưu thay đổi').click();
  await expect(row(app, 'Tên cửa hàng')).toContainText('Minh Long Auto');

  // Another shop has the address already; the answer to the next one gets lost.
  const other = sandbox.market.providers.find(({ id }) => id === 102);
  if (other) other.about.email = 'taken@shop.example';
  await row(app, 'Email').click();
  const email = app.screen.getByPlaceholder('Nhập email');
  await email.fill('taken@shop.example');
  await app.button('Lưu thay đổi').click();
  await app.answer('Email đã tồn tại trong hệ thống!');
  sandbox.trouble.set('UpshopEmail', { lost: true });
  await email.fill('new@shop.example');
  await app.button('Lưu thay đổi').click();
  await expect(row(app, 'Email')).toContainText('new@shop.example');

  sandbox.market.noticeRows.length = 0;
  // A picture that never arrives isn't a wrong file.
  sandbox.trouble.set('ChangeAvatarShop.php', { fail: 0 });
  await attach(app, picture, 'Sửa ảnh đại diện');
  await app.answer(/đường truyền internet/);
  await attach(app, picture, 'Sửa ảnh đại diện');
  await expect.poll(() => shop?.files).toMatch(/\.png$/);
  await expect(app.button(/Thông báo/)).toHaveText(/^0\D/);

  // No map knows it: that is told once, and then it is saved as it was written, where the shop was before.
  const { lat } = shop ?? {};
  await row(app, 'Địa chỉ').click();
  await app.screen.getByLabel('Nhập địa chỉ của bạn').fill('Ki-ốt 4, chợ đầu mối xyzzy');
  await app.button('Xác nhận').click();
  await app.dialog.getByRole('button', { name: 'Đóng' }).click();
  await expect(app.dialog).toHaveCount(0);
  sandbox.trouble.set('uAddressCompanySeller', { lost: true });
  await app.button('Xác nhận').click();
  await expect(row(app, 'Địa chỉ')).toContainText('Ki-ốt 4');
  expect(shop).toMatchObject({ address: 'Ki-ốt 4, chợ đầu mối xyzzy', lat });

  const buyer = await morePhones();
  await buyer.open('/productdetail2?id=1011', signedIn('buyer', 11));
  await expect(buyer.screen.getByRole('heading', { name: 'Minh Long Auto' })).toBeVisible();
});

test('an address is saved only once it stands there to be read', async ({ app, sandbox }) => {
  const shop = sandbox.market.providers.find(({ id }) => id === 101);
  const { address } = shop ?? {};
  await app.page.route('**/sandbox/geocode?latlng=*', () => {});
  await app.open('/editsellercompanyaddress', signedIn('seller', 101));
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng nhập địa chỉ của shop!');
  expect(shop?.address).toBe(address);
});

test('a shop finds the way to its money, though its profile can’t be loaded', async ({ app, sandbox }) => {
  sandbox.trouble.set('SellerInfo.php', { fail: 0 });
  await app.open('/sellerinfo', signedIn('seller', 101));
  await app.answer(/đường truyền internet/);
  // An editor would take what is missing for empty.
  await expect(row(app, '(Tên|Email|Người|Địa chỉ)')).toHaveCount(0);
  await row(app, 'Quản lý tài khoản ngân hàng').click();
  await app.expectAt('/bankinfomanage');
});

test('a buyer’s account tells what is stored, and is gone once it is deleted', async ({ app, sandbox }) => {
  const buyer = sandbox.market.buyers.find(({ id }) => id === 11);
  await app.open('/tab5', signedIn('buyer', 11));
  await row(app, 'Thanh toán').click();
  await app.page.getByRole('radio', { name: 'VnPay' }).click();
  await app.page.getByRole('button', { name: 'Xác nhận' }).click();
  await expect(row(app, 'Thanh toán')).toContainText('VnPay');
  expect(buyer?.paymentMethod).toBe(3);

  await row(app, 'Thông tin cá nhân').click();
  await row(app, 'Giới tính').click();
  sandbox.trouble.set('changegendercustomer', { lost: true });
  await app.page.getByRole('button', { name: 'Không xác định' }).click();
  await expect.poll(() => buyer?.about.gender).toBe('3');
  await row(app, 'Ngày sinh').click();
  await app.page.getByRole('button', { name: 'Chọn', exact: true }).click();
  await expect.poll(() => buyer?.about.birthday).toMatch(/^01\/01\/\d{4}$/);

  // A refusal is believed, whatever is told of the account. What was deleted unheard is deleted.
  sandbox.trouble.set('uAccountUser', { reply: { status: 0 } });
  sandbox.trouble.set('profile_customer.php', { reply: { status: 0 } });
  await row(app, 'Xóa tài khoản').click();
  await app.answer(/xóa vĩnh viễn/, 'Đồng ý');
  await app.answer(/thử lại sau/);
  sandbox.trouble.set('uAccountUser', { lost: true });
  await row(app, 'Xóa tài khoản').click();
  await app.answer(/xóa vĩnh viễn/, 'Đồng ý');
  await app.expectAt('/vehicleservice');
  expect(await app.page.evaluate(() => localStorage.getItem('admin_id'))).toBeNull();
});

test('a deleted shop is gone for buyers, and its number begins anew', async ({ app, sandbox, morePhones }) => {
  const shop = sandbox.market.providers.find(({ id }) => id === 101);
  const { phone = '' } = shop ?? {};
  await app.open('/sellerinfo', signedIn('seller', 101));
  const seen: string[] = [];
  app.page.on('framenavigated', (frame) => void seen.push(new URL(frame.url()).pathname));
  await row(app, 'Xóa tài khoản').click();
  await app.answer(/xóa vĩnh viễn/, 'Đồng ý');
  await app.expectAt(/selectrolestart5vi/);
  expect(seen).not.toContain('/loginseller');

  const buyer = await morePhones();
  await buyer.open('/listcategoryshop1?shopID=101&is_product=1', signedIn('buyer', 11));
  await buyer.answer(/Đã xảy ra lỗi/);
  await buyer.goTo('/productdetail2?id=1011');
  await buyer.answer(/Sản phẩm không tồn tại/);

  await app.goTo('/loginseller');
  await app.signIn(phone);
  await app.expectAt('/homeseller');
  await app.goTo('/sellerinfo');
  await expect(row(app, 'Tên cửa hàng')).not.toContainText('Minh Long');
  expect(shop).toMatchObject({ name: 'Phụ tùng Minh Long', gone: true });
});

test('couriers see what is stored of them, not what they chose', async ({ app, sandbox }) => {
  await app.open('/shipperpersoninfo', signedIn('shipper', 301));
  const choose = async (gender: string) => {
    await row(app, 'Giới tính').click();
    await app.page.getByRole('button', { name: gender, exact: true }).click();
  };
  sandbox.trouble.set('upgendershipper', { reply: { status: 0 } });
  await choose('Nữ');
  await app.answer('Cập nhật thất bại');
  await expect(row(app, 'Giới tính')).toContainText('Nam');
  sandbox.trouble.set('upgendershipper', { lost: true });
  await choose('Nữ');
  await expect(row(app, 'Giới tính')).toContainText('Nữ');
});

test('a worker who is online when the backend says so stays what it says, and offline isn’t called for help', async ({
  app,
  sandbox,
  morePhones,
}) => {
  const worker = sandbox.market.providers.find(({ id }) => id === 203);
  await app.open('/repairworkerinfoperson', signedIn('worker', 203));
  const online = app.screen.getByRole('switch', { name: 'Trực tuyến' });
  sandbox.trouble.set('uOnlineRepairworker', { reply: { status: 0 } });
  await online.click();
  await expect(online).toBeChecked();
  await online.click();
  await expect.poll(() => worker?.about.offline).toBe(1);

  const buyer = await morePhones();
  await buyer.open('/vehicleservice', buyersDevice);
  await buyer.screen.locator('ion-segment-button', { hasText: 'SOS' }).click();
  await buyer.button(/^Giá/).click();
  // Two who work alone change tyres on the road: this one for 180.000 đ.
  const tyre = (price: string) => buyer.button(`Thay lốp trên đường ${price} đ`);
  await expect(tyre('160.000')).toBeVisible();
  await expect(tyre('180.000')).toHaveCount(0);
});
