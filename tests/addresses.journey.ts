import { type App, expect, signedIn, test } from './app';

const field = (app: App, name: string) => app.screen.getByRole('textbox', { name, exact: true });

/** Keeps the geocoding service from answering about a typed text until it is let go. */
async function holdLookups(app: App): Promise<() => void> {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await app.page.route('**/sandbox/geocode?address=*', async (route) => {
    await held;
    await route.continue();
  });
  return letGo;
}

async function pick(app: App, button: string | RegExp, what: string) {
  await app.button(button).click();
  await app.page.locator('ion-modal').getByRole('button', { name: what }).click();
}

test('an address that is typed and saved at once has its own position and becomes the default', async ({
  app,
  sandbox,
}) => {
  const { market } = sandbox;
  market.position = undefined;
  await app.open('/addnewplacemap', signedIn('buyer', 11));
  await pick(app, 'Chọn loại địa chỉ', 'Văn phòng');
  await field(app, 'Họ tên người nhận').fill('Lê Minh');
  await field(app, 'Số điện thoại').fill('901 234 567');
  await app.button('Hoàn thành').click();
  await app.answer('Vui lòng nhập địa chỉ!');

  await field(app, 'Địa chỉ').fill('Nowhere at all');
  await app.button('Hoàn thành').click();
  await app.answer('Dữ liệu không tìm thấy');
  await app.button('Hoàn thành').click();
  await app.answer('Dữ liệu không tìm thấy');
  expect(market.addresses.filter(({ buyer }) => buyer === 11)).toHaveLength(3);

  const letGo = await holdLookups(app);
  await field(app, 'Địa chỉ').fill('12 ba trieu');
  await app.button('Hoàn thành').dblclick();
  letGo();
  await app.expectAt('/checkout1');
  const book = market.addresses.filter(({ buyer }) => buyer === 11);
  expect(book.map(({ status }) => status)).toEqual([0, 0, 0, 1]);
  expect(book[3]).toMatchObject({
    address_type_id: 2,
    fullname: 'Lê Minh',
    phone: '0901234567',
    full_address: '12 Bà Triệu, Xuân Phú, Huế, Việt Nam',
    lat: 16.4688,
    lng: 107.6051,
  });
});

test('an address is edited from its stored position, and never with another one’s values', async ({ app, sandbox }) => {
  const before = structuredClone(sandbox.market.addresses);
  await app.open('/listplacetab5', signedIn('buyer', 11));
  await pick(app, /18 Lê Lợi/, 'Chỉnh sửa');
  await expect(field(app, 'Địa chỉ')).toHaveValue(/^18 Lê Lợi/);
  const letGo = await holdLookups(app);
  await field(app, 'Địa chỉ').fill('1 Điện Biên Phủ');
  await app.button('Quay lại').click();
  await app.expectAt('/listplacetab5');

  await pick(app, /^Tùy chọn cho Tầng 5/, 'Chỉnh sửa');
  await expect(field(app, 'Địa chỉ')).toHaveValue(/^Tầng 5, 52 Hùng Vương/);
  const answered = app.page.waitForResponse('**/sandbox/geocode?address=*');
  letGo();
  await answered;
  await field(app, 'Họ tên người nhận').fill('Phòng kỹ thuật');
  sandbox.trouble.set('delivery-address-map.php', { reply: { status: 0 } });
  await app.button('Hoàn thành').click();
  await app.answer('Lưu thất bại. Vui lòng thử lại sau!');
  await app.button('Hoàn thành').click();
  await expect(app.screen.getByText('Phòng kỹ thuật')).toBeVisible();
  await app.expectAt('/listplacetab5');
  expect(sandbox.market.addresses).toEqual(
    before.map((address) => (address.id === 602 ? { ...address, fullname: 'Phòng kỹ thuật' } : address)),
  );
});

test('whoever goes back while an address is looked up and saved hears that it failed', async ({ app, sandbox }) => {
  await app.open('/addnewplacemaptab5?id=602', signedIn('buyer', 11));
  const letGo = await holdLookups(app);
  await field(app, 'Địa chỉ').fill('12 ba trieu');
  sandbox.trouble.set('delivery-address-map.php', { reply: { status: 0 } });
  await app.button('Hoàn thành').click();
  await app.button('Quay lại').click();
  await app.expectAt('/listplacetab5');
  letGo();
  await expect(app.page.getByText('Thay đổi trước đó: Lưu thất bại.')).toBeVisible();
});

test('the checkout’s list marks the present address, deletes and picks', async ({ app, sandbox }) => {
  await app.open('/listplace?id=602', signedIn('buyer', 11));
  const marked = app.screen.locator('.card').filter({ has: app.page.getByRole('img', { name: 'Đang chọn' }) });
  await expect(marked).toHaveText(/Tầng 5/);

  const remove = async () => {
    await pick(app, /^Tùy chọn cho Tầng 5/, 'Xóa');
    await app.answer('Bạn có muốn xóa địa chỉ này khỏi danh sách ?', 'Đồng ý');
  };
  sandbox.trouble.set('deldeliveryaddress', { fail: 0 });
  await remove();
  await app.answer('Xóa thất bại. Vui lòng thử lại sau!');
  // It goes before the new list is there: the next tap is for another address.
  sandbox.trouble.set('gdeliveryadresslist', { wait: 3000 });
  await remove();
  await expect(marked).toHaveCount(0, { timeout: 2000 });
  await expect(app.page.locator('ion-toast')).toContainText('Địa chỉ đã được xóa');
  expect(sandbox.market.addresses.map(({ id }) => id)).toEqual([601, 603, 604]);

  await app.button(/Nguyễn Văn Phúc/).click();
  await app.expectAt('/checkout1?id=603');
});

test('an address that doesn’t load isn’t saved over, and one whose answer is lost is saved once', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  const [home] = market.addresses;
  // As the earlier forms saved it, in the buyer's own words.
  Object.assign(home ?? {}, { full_address: 'Nhà bà Sáu, 18 Lê Lợi', lat: 0, lng: 0 });
  await app.open('/listplacetab5', signedIn('buyer', 11));
  trouble.set('gdeliveryadressbyid', { fail: 500 });
  await pick(app, /Nhà bà Sáu/, 'Chỉnh sửa');
  await expect(app.button('Hoàn thành')).toHaveCount(0);
  const found = app.page.waitForResponse('**/sandbox/geocode?address=*');
  await app.button('Thử lại').click();
  await found;
  await app.button('Hoàn thành').click();
  await app.expectAt('/listplacetab5');
  expect(home).toMatchObject({ full_address: 'Nhà bà Sáu, 18 Lê Lợi', lat: 16.4637, lng: 107.5909, status: 1 });

  await app.button('Thêm địa chỉ').click();
  await pick(app, 'Chọn loại địa chỉ', 'Khác');
  await field(app, 'Họ tên người nhận').fill('Lê Minh');
  await field(app, 'Số điện thoại').fill('0901234567');
  trouble.set('delivery-address-map.php', { lost: true });
  await app.button('Hoàn thành').click();
  await app.expectAt('/listplacetab5');
  await expect(app.screen.getByText('Lê Minh')).toHaveCount(1);
  expect(market.addresses.filter(({ fullname }) => fullname === 'Lê Minh')).toHaveLength(1);

  // The same place of another kind, of which nobody can tell at first whether it was saved.
  await app.button('Thêm địa chỉ').click();
  await pick(app, 'Chọn loại địa chỉ', 'Văn phòng');
  await field(app, 'Họ tên người nhận').fill('Lê Minh');
  await field(app, 'Số điện thoại').fill('0901234567');
  trouble.set('delivery-address-map.php', { lost: true });
  trouble.set('gdeliveryadresslist', { fail: 500 });
  await app.button('Hoàn thành').click();
  await app.answer('Lưu thất bại. Vui lòng thử lại sau!');
  await app.button('Hoàn thành').click();
  await app.expectAt('/listplacetab5');
  await expect(app.screen.getByText('Lê Minh')).toHaveCount(2);
  expect(market.addresses.filter(({ fullname }) => fullname === 'Lê Minh')).toHaveLength(2);

  // Whoever has gone back before it is saved sees it all the same.
  await pick(app, /Nhà bà Sáu/, 'Chỉnh sửa');
  await field(app, 'Họ tên người nhận').fill('Trần Thị Sáu');
  trouble.set('delivery-address-map.php', { wait: 1500 });
  const sent = app.page.waitForRequest(/delivery-address-map/);
  await app.button('Hoàn thành').click();
  await sent;
  await app.page.goBack();
  await expect(app.screen.getByText('Trần Thị Sáu')).toBeVisible();
});

test('whoever signs in at the end of a form goes on with it', async ({ app, sandbox }) => {
  await app.open('/addnewplacemaptab5');
  await pick(app, 'Chọn loại địa chỉ', 'Khác');
  await field(app, 'Họ tên người nhận').fill('Lê Minh');
  await field(app, 'Số điện thoại').fill('0905111222');
  await app.button('Hoàn thành').click();
  await app.answer('Vui lòng đăng nhập để sử dụng chức năng này!', 'Đăng nhập');
  await app.expectAt('/registerbuyer');
  await app.signIn('0901234567');
  await app.button('Hoàn thành').click();
  await app.expectAt('/listplacetab5');
  expect(sandbox.market.addresses.at(-1)).toMatchObject({ buyer: 11, fullname: 'Lê Minh', status: 0 });
});

test('whoever leaves before the first address is saved finds it at the checkout', async ({ app, sandbox }) => {
  sandbox.market.addresses.length = 0;
  await app.open('/cart1', signedIn('buyer', 11));
  await app.screen.getByRole('checkbox', { name: 'Má phanh gốm Toyota Vios' }).click();
  await app.button('Thanh toán').click();
  await app.screen.getByText('Thêm Địa chỉ').click();
  await pick(app, 'Chọn loại địa chỉ', 'Khác');
  await field(app, 'Họ tên người nhận').fill('Lê Minh');
  await field(app, 'Số điện thoại').fill('0905111222');
  sandbox.trouble.set('delivery-address-map.php', { wait: 1000 });
  const sent = app.page.waitForRequest(/delivery-address-map/);
  await app.button('Hoàn thành').click();
  await sent;
  await app.page.goBack();
  await expect(app.screen.getByText('Thêm Địa chỉ')).toBeVisible();
  await expect(app.screen.getByText('Lê Minh')).toBeVisible();
});

test('a shop that leaves while its address is looked up keeps the one it had, with its position', async ({
  app,
  sandbox,
}) => {
  const shop = sandbox.market.providers.find(({ id }) => id === 101);
  const before = structuredClone(shop);
  await app.open('/sellerinfo', signedIn('seller', 101));
  await app.goTo('/editsellercompanyaddress', {
    companyAddress: before?.address,
    companyLat: before?.lat,
    companyLng: before?.lng,
  });
  const address = app.screen.getByRole('combobox');
  await expect(address).toHaveValue(before?.address ?? '');
  const letGo = await holdLookups(app);
  await address.fill('1 Điện Biên Phủ');
  await app.button('Xác nhận').click();
  await app.page.goBack();
  await app.expectAt(/sellerinfo/);
  const answered = app.page.waitForResponse('**/sandbox/geocode?address=*');
  letGo();
  await answered;
  await app.goTo('/sellerstoremanager');
  await expect(app.screen.getByRole('button').first()).toBeVisible();
  expect(sandbox.calls.filter(({ name }) => name === 'uAddressCompanySeller')).toEqual([]);
  expect(shop).toEqual(before);
});

test('an address by province, district and ward is saved once, found by the courier, and its delivery has a price', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  const choose = async (button: string, option: string) => {
    await app.button(button).click();
    await app.page.locator('ion-modal.show-modal').getByRole('radio', { name: option }).click();
    await expect(app.page.locator('ion-modal')).toHaveCount(0);
  };
  await app.open('/listplace1', signedIn('buyer', 11));
  await expect(app.screen.getByText('0987654321')).toBeVisible();
  await app.goTo('/addnewplace1');
  await pick(app, 'Chọn loại địa chỉ', 'Văn phòng');
  await field(app, 'Tên người nhận').fill('Lê Minh');
  await field(app, 'Số điện thoại').fill('+84 905 111 222');
  await field(app, 'Địa chỉ nhận hàng').fill('5 Hải Thượng');
  await choose('Chọn tỉnh / thành phố', 'Quảng Trị');
  await choose('Chọn quận / huyện', 'Thành phố Đông Hà');
  await app.button('Lưu địa chỉ').click();
  await app.answer('Vui lòng chọn phường / xã!');
  // Another province takes the district with it.
  await choose('Quảng Trị', 'Thừa Thiên Huế');
  await expect(app.button('Chọn quận / huyện')).toBeVisible();
  trouble.set('gcomboward', { fail: 500 });
  await choose('Chọn quận / huyện', 'Thị xã Hương Thủy');
  await app.button('Lưu địa chỉ').click();
  await app.answer('Vui lòng chọn phường / xã!');
  await app.button('Chọn phường / xã').click();
  await expect(app.screen.getByRole('status')).toHaveCount(0);
  await choose('Chọn phường / xã', 'Phú Bài');
  await app.screen.getByRole('checkbox', { name: 'Đặt làm mặc định' }).click();
  trouble.set('delivery-address.php', { lost: true });
  await app.button('Lưu địa chỉ').click();
  await app.answer('Lưu thành công', 'OK');
  await app.expectAt('/checkout1');
  const added = market.addresses.filter(({ fullname }) => fullname === 'Lê Minh');
  expect(added).toMatchObject([
    {
      full_address: '5 Hải Thượng, Phú Bài, Thị xã Hương Thủy, Thừa Thiên Huế, Việt Nam',
      status: 1,
      lat: 16.4012,
      phone: '0905111222',
    },
  ]);

  await app.goTo('/cart1');
  await app.screen.getByRole('checkbox', { name: 'Má phanh gốm Toyota Vios' }).click();
  await app.button('Thanh toán').click();
  await expect(app.screen).toContainText('5 Hải Thượng');
  await expect(app.screen.locator('dl')).toContainText(/Phí vận chuyển\+ [1-9]/);

  // An island has no wards.
  await app.goTo(`/addnewplace1?id=${added[0]?.id}`);
  await expect(field(app, 'Địa chỉ nhận hàng')).toHaveValue('5 Hải Thượng');
  await choose('Thừa Thiên Huế', 'Quảng Trị');
  await choose('Chọn quận / huyện', 'Huyện đảo Cồn Cỏ');
  await app.button('Xác nhận').click();
  await app.answer('Lưu thành công', 'OK');
  expect(added[0]).toMatchObject({ full_address: '5 Hải Thượng, Huyện đảo Cồn Cỏ, Quảng Trị, Việt Nam' });

  // What was found on the map has no parts yet.
  await app.goTo('/addnewplace1?id=602');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng nhập địa chỉ nhận hàng!');
  await field(app, 'Địa chỉ nhận hàng').fill('52 Hùng Vương');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn tỉnh / thành phố!');
});
