import { findGoods, forVehicle } from '../sandbox/rules/goods';
import { vehiclesOf } from '../sandbox/rules/vehicles';
import type { Sandbox } from '../sandbox/server';
import { vehicleNamed } from '../sandbox/tables/vehicles';
import { isActive, type Vehicle } from '../src/marketplace/vehicles/vehicles';
import { type App, expect, signedIn, test } from './app';

const car = vehicleNamed('Toyota Vios 2021', 1);
const motorbike = vehicleNamed('Honda Vision 2020');
const ship = vehicleNamed('Tàu thuyền Yamaha Marine');
const device = { YourVehicles: [car, motorbike, ship], service_nguoilienhe: car };

const tiles = (app: App) => app.screen.locator('button.tile');
const option = (app: App, name: string) => app.screen.getByRole('button', { name, exact: true });
const segment = (app: App, label: string) => app.screen.locator('ion-segment-button', { hasText: label });
const view = (app: App) =>
  app.screen.locator('ion-content').evaluateHandle((content: HTMLIonContentElement) => content.getScrollElement());
const scrollTo = async (app: App, top: number) => (await view(app)).evaluate((view, top) => view.scrollTo(0, top), top);

const fieldsOf = (sandbox: Sandbox, script: string) =>
  sandbox.calls.filter(({ name }) => name === script).map(({ fields }) => fields);
/** The newest request of each list. */
const newestFeeds = (sandbox: Sandbox) =>
  ['list-products-main.php', 'list-services-main.php', 'list-helpService-main.php', 'list-hot-deal.php'].map(
    (script) => fieldsOf(sandbox, script).at(-1) ?? {},
  );
const feedCalls = ({ calls }: Sandbox) => calls.filter(({ name }) => name.startsWith('list-')).length;

/** The first page of parts that the market has for a vehicle. */
const partsFor = ({ market }: Sandbox, vehicle: Vehicle) =>
  findGoods(market, market.products, { service_arr: JSON.stringify(vehicle), limit: '9' }, forVehicle).items.map(
    ({ title }) => title,
  );

test('a feed grows to its end over a failed page, and a look at a service leaves it as it was', async ({
  app,
  sandbox,
}) => {
  await app.open('/vehicleservice', { ...device, ...signedIn('buyer', 11) });
  await expect(tiles(app)).toHaveCount(9);
  await segment(app, 'SOS').click();
  sandbox.trouble.set('list-helpService-main.php', { fail: 500 });
  await scrollTo(app, 9999);
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect(async () => {
    await scrollTo(app, 0);
    await scrollTo(app, 9999);
    await expect(tiles(app)).toHaveCount(20, { timeout: 300 });
  }).toPass({ intervals: [100] });
  expect(fieldsOf(sandbox, 'list-helpService-main.php').map(({ offset }) => offset)).toEqual(['0', '9', '9', '18']);

  await scrollTo(app, 600);
  const asked = feedCalls(sandbox);
  for (const back of [() => app.button('Quay lại').click(), () => app.page.goBack()]) {
    await tiles(app).nth(6).click();
    await app.expectAt(/\/servicedetailhelp\?id=/);
    await back();
    await app.expectAt('/vehicleservice?segmentName=helpService');
    await expect(tiles(app)).toHaveCount(20);
    expect(await (await view(app)).evaluate(({ scrollTop }) => scrollTop)).toBe(600);
  }
  expect(feedCalls(sandbox)).toBe(asked);
  // Another order begins with its first page, wherever one has been meanwhile.
  await option(app, 'Giá').click();
  await expect(tiles(app)).toHaveCount(9);

  await app.goTo('/cart1');
  await app.goTo('/vehicleservice');
  await expect(tiles(app)).toHaveCount(9);
  await expect(tiles(app).first()).toContainText('Đã bán');
});

test('of vehicles chosen in quick turn the last one’s goods stay, however late the others come', async ({
  app,
  sandbox,
}) => {
  await app.open('/vehicleservice', device);
  await app.screen.getByText('Vios 2021').click();
  await option(app, 'Giá').click();
  sandbox.trouble.set('list-products-main.php', { wait: 700 });
  const late = app.page.waitForResponse(
    (response) =>
      response.url().endsWith('list-products-main.php') && !!response.request().postData()?.includes('Vision'),
  );
  await app.button('Vision').click();
  await app.button('Yamaha Marine').click();
  await late;
  await expect(app.screen.locator('.tile-name')).toHaveText(partsFor(sandbox, ship));
  await expect(app.screen.locator('summary')).toHaveText('Yamaha Marine');
  await expect(option(app, 'Giá')).toHaveAttribute('aria-pressed', 'false');

  // Where none come, the ship's don't stand under the motorbike's name.
  sandbox.trouble.set('list-products-main.php', { fail: 500 });
  await app.button('Vision').click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect(tiles(app)).toHaveCount(0);
  await app.button('Thử lại').click();
  await expect(app.screen.locator('.tile-name')).toHaveText(partsFor(sandbox, motorbike));
});

test('a vehicle that the account refuses changes nothing; one that it takes is the active one', async ({
  app,
  sandbox,
}) => {
  const active = () => vehiclesOf(sandbox.market, '11').find(({ vehicle }) => isActive(vehicle))?.vehicle[2]?.name;
  await app.open('/vehicleservice', { ...device, ...signedIn('buyer', 11) });
  await app.screen.getByText('Vios 2021').click();
  await option(app, 'Giá').click();
  await expect.poll(() => feedCalls(sandbox)).toBe(8);
  sandbox.trouble.set('Add-vehicle-nguoilienhe.php', { reply: { status: 0 } });
  await app.button('Vision').click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await expect(option(app, 'Vios 2021')).toHaveAttribute('aria-pressed', 'true');
  await expect(option(app, 'Giá')).toHaveAttribute('aria-pressed', 'true');
  expect(feedCalls(sandbox)).toBe(8);
  expect(active()).toBe('Vios');

  // Without an answer the account tells what it took.
  sandbox.trouble.set('Add-vehicle-nguoilienhe.php', { lost: true });
  await app.button('Vision').click();
  await expect(app.screen.locator('.tile-name')).toHaveText(partsFor(sandbox, motorbike));
  expect(active()).toBe('Vision');
  expect(await app.page.evaluate(() => localStorage.getItem('service_nguoilienhe'))).toContain('Vision');
});

test('a choice at home goes by what the account has by now, and leaves its needs alone', async ({ app, sandbox }) => {
  const { market } = sandbox;
  const mine = () => vehiclesOf(market, '11').map(({ vehicle }) => [vehicle[2]?.name, isActive(vehicle)]);
  await app.open('/vehicleservice', { ...device, ...signedIn('buyer', 11), hashtag_nguoilienhe: '[]' });
  // Another phone has sold the motorbike, bought a car and said what it needs.
  Object.assign(vehiclesOf(market, '11')[1] ?? {}, { vehicle: vehicleNamed('Kia Morning 2020') });
  const needs = [{ id: 7002, name: 'Ắc quy' }];
  market.needs.set('11', needs);
  await app.screen.getByText('Vios 2021').click();
  await app.button('Vision').click();
  await app.answer('Danh sách phương tiện của bạn đã thay đổi. Vui lòng chọn lại!');
  await app.button('Morning').click();
  await expect(app.screen.locator('summary')).toHaveText('Morning 2020');
  expect(mine()).toEqual([
    ['Vios', false],
    ['Morning', true],
  ]);
  expect(market.needs.get('11')).toEqual(needs);

  // The same where one chooses before going on.
  await app.goTo('/selectvehicletype1');
  await app.screen.getByText('Phương tiện của bạn', { exact: true }).click();
  await expect(app.button('Morning')).toBeVisible();
  market.garage.splice(
    market.garage.findIndex(({ vehicle }) => vehicle[2]?.name === 'Morning'),
    1,
  );
  await app.button('Tiếp tục').click();
  await app.answer('Danh sách phương tiện của bạn đã thay đổi. Vui lòng chọn lại!');
  await app.button('Vios').click();
  const words = [{ id: 1 }, { id: 2, name: 'Thay ắc quy', type: 1 }, { id: 3, name: 'Ắc quy', type: 0 }];
  sandbox.trouble.set('gAllcombohash', { reply: { status: 1, data: words } });
  await app.button('Tiếp tục').click();
  await app.expectAt('/vehicleservice');
  expect(mine()).toEqual([['Vios', true]]);

  // The search begins with the needs, and the keyboard's own key looks for them, not for what contains their names.
  const search = app.screen.getByPlaceholder('Tên sản phẩm, dịch vụ');
  await expect(search).toHaveValue('Ắc quy');
  await search.press('Enter');
  await expect(app.screen.getByRole('option')).toHaveText(['Ắc quy', 'Thay ắc quy']);
  await search.press('Enter');
  await expect.poll(() => fieldsOf(sandbox, 'list-products-by-hashtag.php')[0]?.hashtagKey).toBe('Ắc quy');
});

test('order and filter hold for all feeds, and a filter only once it is applied', async ({ app, sandbox }) => {
  await app.open('/vehicleservice', device);
  await segment(app, 'Dịch').click();
  await option(app, 'Giờ').click();
  await expect
    .poll(() => newestFeeds(sandbox).map(({ sortTime }) => sortTime))
    .toEqual([undefined, 'ASC', 'ASC', undefined]);
  await option(app, 'Gần tôi').click();
  await option(app, 'Lọc').click();
  const sheet = app.page.locator('ion-modal', { hasText: 'Bộ lọc nâng cao' });
  await sheet.getByRole('button', { name: 'Ưu đãi' }).click();
  await sheet.getByRole('button', { name: 'Hayaki' }).click();
  await sheet.getByPlaceholder('Đến giá').pressSequentially('50k0x000');
  await expect(sheet.getByPlaceholder('Đến giá')).toHaveValue('500.000');
  await sheet.getByRole('button', { name: '4 sao' }).click();
  await sheet.getByRole('button', { name: 'Áp dụng' }).click();
  await expect(sheet).toHaveCount(0);
  const filter = {
    ProductType: '3',
    TradeMark: '["Hayaki"]',
    priceFrom: '',
    priceTo: '500000',
    star: '4',
    ProductRole: '',
  };
  await expect
    .poll(() => newestFeeds(sandbox))
    .toEqual(Array(4).fill(expect.objectContaining({ ...filter, sortDistance: 'ASC' })));

  // What was not applied is forgotten.
  await option(app, 'Lọc').click();
  await sheet.getByRole('button', { name: 'Denryu' }).click();
  await app.page.mouse.click(20, 400);
  await expect(sheet).toHaveCount(0);
  await option(app, 'Lọc').click();
  await expect(sheet.getByRole('button', { name: 'Denryu' })).toHaveAttribute('aria-pressed', 'false');
  await expect(sheet.getByRole('button', { name: 'Hayaki' })).toHaveAttribute('aria-pressed', 'true');

  // It can be taken back for a vehicle for which there is nothing of that brand.
  await app.page.mouse.click(20, 400);
  await expect(sheet).toHaveCount(0);
  await app.screen.locator('summary').click();
  await app.button('Yamaha Marine').click();
  await expect(app.screen.locator('summary')).toHaveText('Yamaha Marine');
  await option(app, 'Lọc').click();
  await expect(sheet.getByRole('button', { name: 'Airvina' })).toHaveCount(0);
  await sheet.getByRole('button', { name: 'Hayaki' }).click();
  await sheet.getByRole('button', { name: 'Áp dụng' }).click();
  await expect.poll(() => newestFeeds(sandbox)[0]?.TradeMark).toBe('[]');
});

test('without a position nothing is asked, without a vehicle one is chosen first', async ({ app, sandbox }) => {
  sandbox.market.position = undefined;
  await app.open('/vehicleservice');
  await app.expectAt('/selectvehicletype1');

  const finished = vehicleNamed('Kia Morning 2020');
  await app.goTo('/vehicleservice', { SaveFinish: true, service_arr: finished, linknavigate: 'addnewvehiclestep5' });
  await expect(app.screen.getByText('Morning 2020')).toBeVisible();
  await expect(app.button('Thử lại')).toBeVisible();
  expect(feedCalls(sandbox)).toBe(0);
  expect(await app.page.evaluate(() => JSON.parse(localStorage.getItem('YourVehicles') ?? ''))).toHaveLength(1);

  await option(app, 'Giá').click();
  await expect(tiles(app)).toHaveCount(9);

  // Whoever doesn't tell where they are can shop all the same, also where the app began anew on their way back to a list.
  await app.goTo('/listproductsbysearch?reset=true', { VehicleDefaultArr: finished, hashtagKey: 'Lốp', is_product: 1 });
  await expect(app.screen).toContainText('Không xác định được vị trí! Vui lòng bật định vị rồi thử lại!');
  await app.button('Thử lại').click();
  await expect(tiles(app).first()).toContainText('lốp');
  await app.goTo('/vehicleservice', { linknavigate: 'addnewvehiclestep5' });
  await expect(tiles(app)).toHaveCount(9);
  // A repair comes to them in any case.
  await app.goTo('/servicedetail?id=3011');
  await expect(app.button('Thời giao giao:')).toContainText(':00');
  await app.button('Quay lại').click();
  await app.button('Quay lại').click();
  await app.expectAt('/addnewvehiclestep5');
});

test('after an order every service is booked as a repair, and leads back to where it was found', async ({ app }) => {
  await app.open('/vehicleservicefreeshopping', device);
  await expect(app.screen.locator('ion-segment-button')).toHaveCount(3);
  await segment(app, 'Ưu đãi').click();
  await tiles(app).filter({ hasText: 'Đã dùng' }).first().click();
  await app.expectAt(/\/servicedetail\?id=/);
  await app.button('Quay lại').click();
  await app.expectAt('/vehicleservicefreeshopping?segmentName=Hotdeal');
});

test('the category tab keeps its own vehicle on the way to a list and back', async ({ app, sandbox }) => {
  // A backend that has no words for products may still have some for services.
  await app.refuseWhile(() => true, /gcombohashbytype&type=0/);
  await app.open('/tab2', device);
  await app.screen.getByText('Vios 2021').click();
  await app.button('Vision').click();
  await expect(app.button('Gạt mưa')).toHaveCount(0);
  await app.button('Dây curoa').click();
  await app.expectAt('/listproductsbycategory');
  await app.button('Quay lại').click();
  await expect(app.screen.locator('summary')).toHaveText('Vision 2020');

  await segment(app, 'dịch vụ').click();
  // The keyboard's own key takes the first that fits, and leaves the field alone where none does.
  const search = app.screen.getByPlaceholder('Tìm kiếm dịch vụ');
  await search.fill('xe tang');
  await search.press('Enter');
  await expect(app.screen.getByText('Không tìm thấy kết quả phù hợp')).toBeVisible();
  await search.fill('thay dau cho vision');
  await search.press('Enter');
  await app.expectAt('/listproductsbyhash');
  await expect
    .poll(() => fieldsOf(sandbox, 'list-products-by-hashtag.php').at(-1))
    .toMatchObject({ hashtagKey: 'Thay dầu', is_product: '0', vehicle_arr: JSON.stringify(motorbike) });
  await app.page.goBack();
  await expect(app.screen.locator('summary')).toHaveText('Vision 2020');

  // From anywhere else one comes back to the active one.
  await app.goTo('/listwishlist');
  await app.answer('Vui lòng đăng nhập để sử dụng chức năng này!', 'Hủy');
  await app.page.goBack();
  await expect(app.screen.locator('summary')).toHaveText('Vios 2021');
});
