import { vehiclesOf } from '../sandbox/rules/vehicles';
import { CODE, DEAD_NUMBER } from '../sandbox/tables/people';
import { vehicleNamed } from '../sandbox/tables/vehicles';
import { isActive } from '../src/marketplace/vehicles/vehicles';
import { type App, expect, signedIn, test } from './app';

const roles = [
  { role: 'buyer', route: '/registerbuyer', phone: '0901234567', home: '/vehicleservice', key: 'admin_id', id: '11' },
  { role: 'seller', route: '/loginseller', phone: '931000101', home: '/homeseller', key: 'sellerID', id: '101' },
  {
    role: 'shipper',
    route: '/shipperregister',
    phone: '+84951000301',
    home: '/shipperhome',
    key: 'ShipperID',
    id: '301',
  },
  {
    role: 'company',
    route: '/repairworker',
    phone: '0941000201',
    home: '/homerepairworker',
    key: 'repairworkerID',
    id: '201',
  },
  {
    role: 'person',
    route: '/repairworker',
    phone: '941000203',
    home: '/homerepairworkerperson',
    key: 'repairworkerID',
    id: '203',
  },
];

const NO_CODE = { '/registerbuyer': 'Vui lòng chọn gửi mã OTP', '/loginseller': 'Vui lòng gửi mã OTP' };
const active = JSON.stringify([{ level: 1, service_id: 1, name: 'Ô tô', role: 1, biensoxe: '' }]);

const storedKey = (app: App, key: string) => app.page.evaluate((key) => localStorage.getItem(key), key);

for (const { role, route, phone, home, key, id } of roles) {
  test(`a ${role} signs in`, async ({ app, sandbox }) => {
    await app.open(route, { service_nguoilienhe: active });
    await app.signIn(phone);
    await app.expectAt(home);
    expect(await storedKey(app, key)).toBe(id);
    const people = [...sandbox.market.buyers, ...sandbox.market.providers, ...sandbox.market.shippers];
    await expect.poll(() => people.find((person) => String(person.id) === id)?.device_identifier).toMatch(/^browser-/);
  });
}

test('a code counts only for the number that it was sent to', async ({ app, sandbox }) => {
  await app.open('/loginseller');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng nhập số điện thoại!');
  await app.screen.getByPlaceholder('Số điện thoại').fill('84901234567');
  await app.button('Gửi mã OTP').click();
  await app.answer('Số điện thoại không đúng định dạng');

  await app.signIn('0931000101', '12345');
  await app.answer('Mã OTP không được để trống và phải bao gồm 6 ký tự.');
  await app.screen.getByPlaceholder('Nhập mã OTP').fill('654321');
  await app.button('Xác nhận').click();
  await app.answer('Mã OTP không chính xác.');

  await app.screen.getByPlaceholder('Nhập mã OTP').fill(CODE.replace(/^.../, '$& '));
  await app.screen.getByPlaceholder('Số điện thoại').fill('0931000102');
  await app.button('Xác nhận').click();
  await app.answer(NO_CODE['/loginseller']);
  expect(sandbox.calls.filter(({ name }) => name === 'RegisterSeller.php')).toEqual([]);

  // A number that no code reaches leaves the earlier code in force for its own number.
  await app.screen.getByPlaceholder('Số điện thoại').fill(DEAD_NUMBER);
  await app.button('Gửi mã OTP').click();
  await app.answer('Không thể gửi mã OTP, vui lòng thử lại.');
  await app.screen.getByPlaceholder('Số điện thoại').fill('0931000101');
  await app.button('Xác nhận').click();
  await app.expectAt('/homeseller');
});

test('a refusal is told in the backend’s words, and a cut network in the app’s', async ({ app, sandbox }) => {
  // However the app was opened, a message is text.
  await app.open('/loginseller?ionic:innerHTMLTemplatesEnabled=true&ionic:sanitizerEnabled=');
  const message = '<b>Tài khoản</b> đã bị khóa';
  sandbox.trouble.set('RegisterSeller.php', { reply: { status: 2, message } });
  await app.signIn('0931000101');
  await app.answer(message);
  sandbox.trouble.set('RegisterSeller.php', { fail: 0 });
  await app.button('Xác nhận').click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  expect(await storedKey(app, 'sellerID')).toBeNull();
});

test('a buyer’s vehicles of device and account become one list', async ({ app, sandbox }) => {
  const vehicle = (id: number, role: number) => [
    { level: 1, service_id: id, name: `Loại ${id}`, avatar: '', role, biensoxe: '' },
  ];
  sandbox.trouble.set('get-list-your-vehicle.php', {
    reply: { status: 1, data: { yourVehicle: [vehicle(3, 1)], hashtag: [{ id: 9, name: 'Lốp' }] } },
    times: 2,
  });
  await app.open('/registerbuyer', {
    YourVehicles: [vehicle(1, 0), vehicle(2, 1)],
    service_nguoilienhe: vehicle(2, 1),
    hashtag_nguoilienhe: '{broken',
  });
  await app.signIn('0901234567');
  await app.expectAt('/vehicleservice');
  const [saved] = sandbox.calls.filter(({ name }) => name === 'Add-vehicle-nguoilienhe.php');
  expect(JSON.parse(saved?.fields.serarr ?? '')).toEqual([vehicle(1, 0), vehicle(2, 1), vehicle(3, 0)]);
  expect(JSON.parse(saved?.fields.hashtag ?? '')).toEqual([{ id: 9, name: 'Lốp' }]);
  expect(await storedKey(app, 'service_nguoilienhe')).toBe(JSON.stringify(vehicle(3, 1)));
});

test('vehicles that a sign-in could not join stay on the phone, and reach the account with the next choice', async ({
  app,
  sandbox,
}) => {
  const [car, motorbike] = [vehicleNamed('Kia Morning 2020', 1), vehicleNamed('Honda Vision 2020')];
  await app.open('/registerbuyer', { YourVehicles: [car, motorbike], service_nguoilienhe: car });
  sandbox.trouble.set('get-list-your-vehicle.php', { fail: 0 });
  await app.signIn('0912345678');
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await app.goTo('/vehicleservice');
  await app.screen.getByText('Morning 2020').click();
  await app.button('Vision').click();
  await expect(app.screen.locator('summary')).toHaveText('Vision 2020');
  const mine = vehiclesOf(sandbox.market, '12').map(({ vehicle }) => [vehicle[2]?.name, isActive(vehicle)]);
  expect(mine).toEqual([
    ['Accent', false],
    ['Morning', false],
    ['Vision', true],
  ]);
});

test('what a sign-in still owes the account reaches it before a plate is corrected', async ({ app, sandbox }) => {
  const mine = () => vehiclesOf(sandbox.market, '11').map(({ vehicle }) => vehicle);
  const [car] = mine();
  await app.open('/registerbuyer', { YourVehicles: [car], service_nguoilienhe: car });
  sandbox.trouble.set('get-list-your-vehicle.php', { fail: 0 });
  await app.signIn('0901234567');
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await app.goTo('/yourvehicle');
  await app.screen.getByText('Chỉnh sửa').click();
  await app.screen.getByLabel('Biển số').fill('75A-999.99');
  await app.button('Hoàn thành').click();
  await expect(app.screen).toContainText('Biển số: 75A-999.99');
  expect(mine().map(([type]) => type?.biensoxe)).toEqual(['75A-999.99', '75F1-678.90']);
  expect(await storedKey(app, 'service_nguoilienhe')).toContain('75A-999.99');
});

test('signing in over another account starts the app anew, and brings the pushes along', async ({ app, sandbox }) => {
  await app.open('/loginseller', signedIn('seller', 102));
  await app.page.evaluate(() => Object.assign(window, { kept: true }));
  // Until then the backend doesn't hear of the device.
  sandbox.trouble.set('uTokenSeller', { fail: 0, times: 99 });
  await app.signIn('0931000101');
  await app.expectAt('/homeseller');
  expect(await app.page.evaluate(() => 'kept' in window)).toBe(false);
  sandbox.trouble.clear();
  await app.page.reload();
  const shop = sandbox.market.providers.find(({ id }) => id === 101);
  await expect.poll(() => shop?.device_identifier).toMatch(/^browser-/);
});

test('signing in leads back to the screen that asked, as it was opened', async ({ app }) => {
  await app.open('/selectrolestart5vi');
  await app.goTo('/cart1', { linknavigate: 'productdetail2?id=1011' });
  await app.answer('Vui lòng đăng nhập để sử dụng chức năng này!', 'Đăng nhập');
  await app.signIn('0901234567');
  await app.expectAt('/cart1');
  await app.button('Quay lại').click();
  await app.expectAt('/productdetail2?id=1011');
});

test('whoever goes back during the sign-in is signed in and stays there, with the vehicle chosen meanwhile', async ({
  app,
  sandbox,
}) => {
  const [car, motorbike] = [vehicleNamed('Kia Morning 2020', 1), vehicleNamed('Honda Vision 2020')];
  await app.open('/vehicleservice', { YourVehicles: [car, motorbike], service_nguoilienhe: car });
  await app.goTo('/registerbuyer', { linknavigate: 'cart1' });
  sandbox.trouble.set('get-list-your-vehicle.php', { wait: 3000 });
  const joining = app.page.waitForRequest(/get-list-your-vehicle/);
  await app.signIn('0912345678');
  const account = (await joining).response();
  await app.page.goBack();
  await app.screen.getByText('Morning 2020').click();
  await app.button('Vision').click();
  await expect(app.screen.locator('summary')).toHaveText('Vision 2020');
  await account;
  await app.expectAt(/\/vehicleservice/);
  await app.goTo('/yourvehicle');
  await expect(app.screen).toContainText('Model: Vision');
});

test('reading the terms keeps what was typed and the code that was sent', async ({ app }) => {
  await app.open('/loginseller');
  await app.screen.getByPlaceholder('Số điện thoại').fill('0931000101');
  await app.page.keyboard.press('Enter');
  await app.answer('Mã OTP đã được gửi.');
  await app.page.keyboard.type(CODE);
  await app.screen.getByText('Tôi đồng ý với').click({ position: { x: 20, y: 8 } });
  await app.screen.getByRole('link', { name: 'Điều khoản sử dụng' }).click();
  await app.expectAt('/policy');
  await app.button('Quay lại').click();
  await expect(app.screen).toContainText(/00:\d\d/);
  await expect(app.screen.getByRole('checkbox')).toBeChecked();
  await app.screen.getByPlaceholder('Nhập mã OTP').press('Enter');
  await app.expectAt('/homeseller');
});
