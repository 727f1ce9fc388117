import { vehicleNamed } from '../sandbox/tables/vehicles';
import type { Vehicle } from '../src/marketplace/vehicles/vehicles';
import { type App, expect, signedIn, test } from './app';

const choose = async (app: App, ...names: string[]) => {
  for (const name of names) await app.screen.getByRole('button', { name, exact: true }).click();
};

const storedKey = async <T>(app: App, key: string): Promise<T> =>
  JSON.parse((await app.page.evaluate((key) => localStorage.getItem(key), key)) ?? 'null');

const plates = (vehicles: Vehicle[]) => vehicles.map(([type]) => type?.biensoxe);
const names = (vehicle: Vehicle | undefined) => vehicle?.map(({ name }) => name).join(' ');

test('a new buyer names a vehicle and needs, and shops for them', async ({ app, sandbox }) => {
  sandbox.market.position = undefined;
  await app.open('/');
  await app.button(/^Người mua/).click();
  await app.expectAt('/selectvehicletype1');
  await app.screen.getByLabel('Địa chỉ').fill('27 Bà Triệu');
  await app.screen.getByText('Phương tiện của bạn', { exact: true }).click();
  sandbox.market.position = { lat: 16.4637, lng: 107.5909 };
  await choose(app, 'Thêm phương tiện của bạn', 'Ô tô', 'Toyota', 'Vios');
  await expect(app.button('2021')).toBeVisible();

  // Another maker on the way back: its models, and nothing of the car before.
  await choose(app, 'Quay lại');
  await expect(app.button('Vios')).toHaveAttribute('aria-pressed', 'true');
  await choose(app, 'Quay lại', 'Honda');
  await expect(app.button('City')).toBeVisible();
  await expect(app.button('Vios')).toHaveCount(0);
  await choose(app, 'City', 'Không xác định');

  await app.expectAt('/selectvehicletype1');
  // A second one, before anything is kept.
  await choose(app, 'Thêm phương tiện', 'Tàu thuyền', 'Yamaha Marine');
  await expect(app.screen.getByRole('button', { name: 'Yamaha Marine', pressed: true })).toBeVisible();
  await choose(app, 'City');
  await expect(app.screen.getByLabel('Địa chỉ')).toHaveValue('27 Bà Triệu, Xuân Phú, Huế, Việt Nam');
  await app.button(/^Loại sản phẩm - dịch vụ/).click();
  await app.page.getByPlaceholder('Nhập sản phẩm, dịch vụ cần tìm').fill('lop');
  await app.page.getByRole('option', { name: 'Vá lốp' }).click();
  await app.page.getByRole('checkbox', { name: 'Ắc quy', exact: true }).click();
  await app.page.getByRole('button', { name: 'Xong' }).click();
  await expect(app.button(/^Loại sản phẩm - dịch vụ/)).toContainText('Vá lốp, Ắc quy');
  await choose(app, 'Tiếp tục');

  await app.expectAt('/vehicleservice');
  await expect(app.screen).toContainText('City');
  const active = await storedKey<Vehicle>(app, 'service_nguoilienhe');
  expect(names(active)).toBe('Ô tô Honda City');
  expect((await storedKey<Vehicle[]>(app, 'YourVehicles')).map(names)).toEqual([
    names(active),
    'Tàu thuyền Yamaha Marine',
  ]);
  expect(await storedKey(app, 'hashtag_nguoilienhe')).toMatchObject([{ name: 'Vá lốp' }, { name: 'Ắc quy' }]);
});

test('who adds a first vehicle sees what there is for it, and keeps the needs chosen before', async ({
  app,
  sandbox,
}) => {
  await app.open('/selectvehicletype1', signedIn('buyer', 13));
  await app.button(/^Loại sản phẩm - dịch vụ/).click();
  await app.page.getByRole('checkbox', { name: 'Ắc quy', exact: true }).click();
  await app.page.getByRole('button', { name: 'Xong' }).click();
  await choose(app, 'Tiếp tục');
  await app.expectAt('/vehicleservice');
  await app.goTo('/selectvehicletype1');
  await expect(app.button(/^Loại sản phẩm - dịch vụ/)).toContainText('Ắc quy');
  await choose(app, 'Tiếp tục', 'Danh mục', 'Thêm phương tiện', 'Xe máy', 'Honda', 'Vision', '2020', 'Hoàn thành');
  await app.expectAt('/tab2');
  await choose(app, 'Dây curoa, xích');
  await app.expectAt('/listproductsbycategory');
  await app.goTo('/vehicleservice');
  await expect(app.screen.locator('summary')).toHaveText('Vision 2020');
  const garage = sandbox.market.garage.filter(({ buyer }) => buyer === 13);
  expect(garage.map(({ vehicle }) => [names(vehicle), vehicle[0]?.role])).toEqual([['Xe máy Honda Vision 2020', 1]]);
  expect(sandbox.market.needs.get('13')).toMatchObject([{ name: 'Ắc quy' }]);
  expect(await storedKey(app, 'hashtag_nguoilienhe')).toMatchObject([{ name: 'Ắc quy' }]);
});

test('a first vehicle that didn’t arrive is sent again, though the backend refuses an empty list', async ({
  app,
  sandbox,
}) => {
  await app.open('/yourvehicle', signedIn('buyer', 13));
  await choose(app, 'Thêm phương tiện', 'Tàu thuyền', 'Yamaha Marine');
  sandbox.trouble.set('List-vehicle.php', { reply: { status: 0 }, times: 2 });
  sandbox.trouble.set('add-vehicle.php', { fail: 0 });
  await choose(app, 'Hoàn thành');
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await choose(app, 'Hoàn thành');
  await app.expectAt('/yourvehicle');
  expect(sandbox.market.garage.filter(({ buyer }) => buyer === 13)).toHaveLength(1);
  expect((await storedKey<Vehicle[]>(app, 'YourVehicles')).map(names)).toEqual(['Tàu thuyền Yamaha Marine']);
});

test('a deleted vehicle leaves its place to the next one, and the last one to none', async ({ app, sandbox }) => {
  const { garage } = sandbox.market;
  garage.unshift({ id: 500, buyer: 11, vehicle: vehicleNamed('Honda City 2022', 0, '75A-222.22') });
  const vehicles = garage.filter(({ buyer }) => buyer === 11).map(({ vehicle }) => vehicle);
  const title = app.screen.locator('summary');
  await app.open('/vehicleservice', {
    ...signedIn('buyer', 11),
    YourVehicles: vehicles,
    service_nguoilienhe: vehicles[1],
  });
  await expect(title).toHaveText('Vios 2021');
  await app.goTo('/yourvehicle');
  await choose(app, 'City 2022');
  await expect(app.screen).toContainText('Biển số: 75A-222.22');
  await app.page.goBack();
  await app.goTo('/yourvehicle');
  // Each visit begins with the active one, not with what was looked at before.
  await expect(app.screen).toContainText('Biển số: 75A-123.45');
  sandbox.trouble.set('Delete-Vehicle.php', { lost: true });
  await choose(app, 'Xóa Vios 2021');
  await app.answer('Bạn muốn xóa phương tiện này ?', 'Đồng ý');
  await expect(app.screen).toContainText('Biển số: 75F1-678.90');
  await expect.poll(async () => plates([await storedKey(app, 'service_nguoilienhe')])).toEqual(['75F1-678.90']);
  await app.page.goBack();
  await expect(title).toHaveText('Vision 2020');

  await app.goTo('/yourvehicle');
  for (const name of ['Vision 2020', 'City 2022']) {
    await choose(app, `Xóa ${name}`);
    await app.answer('Bạn muốn xóa phương tiện này ?', 'Đồng ý');
  }
  await expect.poll(() => storedKey(app, 'service_nguoilienhe')).toEqual([]);
  await app.page.goBack();
  await expect(title).toHaveText('Không có phương tiện nào được chọn');
});

test('a vehicle that was added twice is there once', async ({ app }) => {
  await app.open('/selectvehicletype1', signedIn('buyer', 11));
  await app.screen.getByText('Phương tiện của bạn', { exact: true }).click();
  for (const _ of [1, 2]) await choose(app, 'Thêm phương tiện', 'Tàu thuyền', 'Yamaha Marine');
  await expect(app.screen.getByRole('button', { name: 'Yamaha Marine', pressed: true })).toBeVisible();
  await choose(app, 'Tiếp tục');
  await app.expectAt('/vehicleservice');
  expect((await storedKey<Vehicle[]>(app, 'YourVehicles')).map(names)).toEqual([
    'Ô tô Toyota Vios 2021',
    'Xe máy Honda Vision 2020',
    'Tàu thuyền Yamaha Marine',
  ]);

  // It has no number yet: the one that is typed now is its own.
  await app.goTo('/yourvehicle');
  await choose(app, 'Thêm phương tiện', 'Tàu thuyền', 'Yamaha Marine');
  await app.screen.getByPlaceholder('Nhập IMO').fill('9074729');
  await choose(app, 'Hoàn thành');
  await choose(app, 'Yamaha Marine 9074729');
  await expect(app.screen).toContainText('IMO: 9074729');
});

test('a vehicle that was left before going on waits in the list, and the needs stay', async ({ app }) => {
  const car = vehicleNamed('Toyota Vios 2021', 1, '75A-123.45');
  const needs = [{ id: 7002, name: 'Ắc quy' }];
  const device = { YourVehicles: [car], service_nguoilienhe: car, hashtag_nguoilienhe: needs };
  const vehicle = (name: string, pressed: boolean) => app.screen.getByRole('button', { name, pressed });
  await app.open('/selectvehicletype1', device);
  await app.screen.getByText('Phương tiện của bạn', { exact: true }).click();
  await choose(app, 'Thêm phương tiện', 'Tàu thuyền', 'Yamaha Marine');
  await expect(vehicle('Yamaha Marine', true)).toBeVisible();
  await app.goTo('/tab2');
  await app.goTo('/selectvehicletype1');
  await expect(vehicle('Yamaha Marine', false)).toBeVisible();
  await expect(vehicle('Vios 2021', true)).toBeVisible();
  await choose(app, 'Tiếp tục');
  await app.expectAt('/vehicleservice');
  expect(await storedKey(app, 'hashtag_nguoilienhe')).toEqual(needs);
  expect((await storedKey<Vehicle[]>(app, 'YourVehicles')).map(names)).toEqual([
    names(car),
    'Tàu thuyền Yamaha Marine',
  ]);
});

test('of two taps the newer one counts, and a failed one can be repeated', async ({ app, sandbox }) => {
  await app.open('/addnewvehiclestep1');
  sandbox.trouble.set('getComboDanhmucSanPham.php', { fail: 500 });
  await choose(app, 'Ô tô');
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  sandbox.trouble.set('getComboDanhmucSanPham.php', { wait: 600 });
  const first = app.page.waitForRequest(/getComboDanhmucSanPham/);
  await choose(app, 'Ô tô', 'Rơ moóc');
  await app.expectAt('/addnewvehiclestep5');
  await app.screen.getByPlaceholder('Nhập biển số xe').fill('75R-001.23');
  await (await first).response();
  await choose(app, 'Hoàn thành');

  // Nobody is signed in, so the home takes the vehicle in, with its plate.
  await app.expectAt('/vehicleservice');
  await expect
    .poll(async () => plates((await storedKey<Vehicle[]>(app, 'YourVehicles')) ?? []))
    .toEqual(['75R-001.23']);
});

test('a signed-in buyer adds a ship, corrects its number and removes it', async ({ app, sandbox }) => {
  const mine = () => sandbox.market.garage.filter(({ buyer }) => buyer === 11).map(({ vehicle }) => vehicle);
  const [, motorbike = []] = mine();
  const device = { YourVehicles: [motorbike], service_nguoilienhe: motorbike };
  await app.open('/yourvehicle', { ...signedIn('buyer', 11), ...device });
  // The account has this motorbike already, and a car from another phone, which is the active one there.
  await choose(app, 'Thêm phương tiện', 'Xe máy', 'Honda', 'Vision', '2020');
  await app.screen.getByPlaceholder('Nhập biển số xe').fill('75F1 67890');
  sandbox.trouble.set('add-vehicle.php', { reply: { status: 2 } });
  await choose(app, 'Hoàn thành');
  await app.expectAt('/yourvehicle');
  expect(plates(await storedKey(app, 'YourVehicles'))).toEqual(plates(mine()));
  expect(plates([await storedKey(app, 'service_nguoilienhe')])).toEqual(plates([motorbike]));
  for (const fail of [undefined, undefined, 0]) {
    sandbox.trouble.set('add-vehicle.php', { fail });
    await choose(app, 'Thêm phương tiện', 'Tàu thuyền', 'Yamaha Marine');
    await app.screen.getByPlaceholder('Nhập IMO').fill('9074729');
    await choose(app, 'Hoàn thành');
    await app.expectAt('/yourvehicle');
    expect(mine()).toHaveLength(3);
  }
  expect(plates(await storedKey(app, 'YourVehicles'))).toEqual(plates(mine()));
  await choose(app, 'Yamaha Marine 9074729');
  // The phone's own way back finds the vehicle in view, too.
  await app.screen.getByText('Chỉnh sửa').click();
  await app.expectAt(/edityourvehicle/);
  await app.page.goBack();
  await app.screen.getByText('Chỉnh sửa').click();
  await app.screen.getByLabel('IMO').fill('9074730');
  await choose(app, 'Hoàn thành');
  await expect(app.screen).toContainText('IMO: 9074730');
  expect(plates(mine())).toEqual(['75A-123.45', '75F1-678.90', '9074730']);
  expect(plates(await storedKey(app, 'YourVehicles'))).toEqual(plates(mine()));

  await choose(app, 'Xóa Yamaha Marine 9074730');
  await app.answer('Bạn muốn xóa phương tiện này ?', 'Đồng ý');
  await expect(app.screen).toContainText('Biển số: 75A-123.45');
  expect(plates(mine())).toEqual(['75A-123.45', '75F1-678.90']);
  await expect.poll(async () => plates(await storedKey(app, 'YourVehicles'))).toEqual(plates(mine()));
});

test('what the device remembers survives a backend that doesn’t answer', async ({ app, sandbox }) => {
  const car = vehicleNamed('Toyota Vios 2021', 1, '75A-123.45');
  const device = {
    YourVehicles: [car],
    service_nguoilienhe: car,
    hashtag_nguoilienhe: [{ id: 7002, name: 'Ắc quy' }],
  };
  sandbox.trouble.set('get-list-your-vehicle.php', { fail: 500 });
  await app.open('/selectvehicletype1', { ...signedIn('buyer', 11), ...device });
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await expect(app.button('Thử lại')).toBeVisible();
  await choose(app, 'Tiếp tục');
  await app.expectAt('/vehicleservice');
  for (const [key, value] of Object.entries(device)) expect(await storedKey(app, key)).toEqual(value);

  // Nor does the device take up what the backend didn't.
  await app.goTo('/selectvehicletype1');
  await app.screen.getByText('Phương tiện của bạn', { exact: true }).click();
  await choose(app, 'Vision 2020');
  sandbox.trouble.set('Add-vehicle-nguoilienhe.php', { reply: { status: 0 } });
  await choose(app, 'Tiếp tục');
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  expect(await storedKey(app, 'service_nguoilienhe')).toEqual(device.service_nguoilienhe);
  await choose(app, 'Tiếp tục');
  await app.expectAt('/vehicleservice');
  expect(names(await storedKey(app, 'service_nguoilienhe'))).toBe('Xe máy Honda Vision 2020');
});

test('the menu of vehicles leads down level by level, and keeps a way only when it is known to end', async ({
  app,
  sandbox,
}) => {
  const finished = () => storedKey<Record<string, unknown> | null>(app, 'myService');
  // Without any choice, the home would lead on to the vehicles.
  await app.open('/selectvehicle?level=2', { service_nguoilienhe: '[]' });
  await app.expectAt('/vehicleservice');
  await app.goTo('/selectothervehicle1');
  await expect(app.button('Ô tô')).toHaveCount(0);
  const search = app.screen.getByPlaceholder('Tên loại xe cần tìm');
  await search.fill('TAU');
  await search.press('Enter');
  await expect(search).not.toBeFocused();
  await expect(app.button('Rơ moóc')).toHaveCount(0);
  await choose(app, 'Tàu thuyền');
  await app.expectAt('/selectvehicle?level=2');
  await expect(app.screen).toContainText('Chọn loại Tàu thuyền');

  await expect(app.button('Yamaha Marine')).toBeVisible();
  sandbox.trouble.set('gSubmemuMain', { fail: 0 });
  await choose(app, 'Yamaha Marine');
  await app.answer('Đã xảy ra lỗi. Vui lòng thử lại sau!');
  expect(await finished()).toBeNull();
  await choose(app, 'Yamaha Marine');
  await app.answer('Bạn đã thay đổi loại xe thành công.', 'Ok');
  await app.expectAt('/vehicleservice');
  expect(await finished()).toMatchObject({ MenuName1: 'Tàu thuyền', MaxLevel: '2', MenuName2: 'Yamaha Marine' });
});

test('the position screen tells where one is, and what one looks for', async ({ app, sandbox }) => {
  await app.open('/showposition1');
  await expect(app.screen).toContainText('Lê Lợi, Vĩnh Ninh');
  const address = app.screen.getByRole('textbox', { name: 'Tìm kiếm địa chỉ' });
  await address.fill('Nowhere');
  await address.press('Enter');
  await app.answer('Dữ liệu không tìm thấy');
  await expect(app.screen).toContainText('Lê Lợi, Vĩnh Ninh');
  await address.fill('12 ba trieu');
  await app.button('Tìm kiếm').click();
  await expect(app.screen).toContainText('12 Bà Triệu, Xuân Phú');

  sandbox.market.position = undefined;
  await app.button('Xác nhận').click();
  await app.expectAt(/selectvehicletype1/);
  await app.goTo('/showposition1');
  await expect(address).toHaveValue('');
  await expect(app.screen).not.toContainText('Bà Triệu');
});
