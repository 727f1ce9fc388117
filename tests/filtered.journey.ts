import type { Sandbox } from '../sandbox/server';
import { categoryOf } from '../sandbox/tables/goods';
import { vehicleNamed } from '../sandbox/tables/vehicles';
import { type App, expect, signedIn, test } from './app';
import { order, placed } from './shopping';

const vios = vehicleNamed('Toyota Vios 2021', 1, '75A-123.45');
const device = { YourVehicles: [vios], service_nguoilienhe: vios };

const tiles = (app: App) => app.screen.locator('.tile:not(.tile-waiting)');
const path = (app: App) => app.screen.locator('summary');
const segment = (app: App, label: string) => app.screen.locator('ion-segment-button', { hasText: label });

/** Opens a row's sheet and chooses there. */
async function pick(app: App, row: RegExp, option: string) {
  await app.button(row).click();
  await app.page.locator('ion-modal').getByRole('radio', { name: option, exact: true }).click();
  await expect(app.page.locator('ion-modal')).toHaveCount(0);
}

const asked = ({ calls }: Sandbox, script: string) =>
  calls.filter(({ name }) => name === script).map(({ fields }) => fields);
const savedOf = ({ market }: Sandbox, buyer: number) =>
  market.savedFilters.find((saved) => saved.buyer === buyer)?.entries.map(({ id }) => id);

test('a part for a saved filter is found, and ordered for the buyer’s own vehicle', async ({ app, sandbox }) => {
  await app.open('/vehicleservice3', { ...device, ...signedIn('buyer', 11) });
  await expect(path(app)).toHaveText('Ô tôToyotaVios2021');
  await expect(tiles(app)).toHaveCount(8);
  await segment(app, 'Hot deal').click();
  await app.button(/^Lọc$/).click();
  await pick(app, /^Hãng sản xuất/, 'Honda');
  await expect(app.button(/^Năm sản xuất/)).toBeDisabled();
  await pick(app, /^Loại phụ tùng/, 'Phanh');

  // Refused, it leaves the lists as they are; without an answer, the account tells what it took.
  const before = savedOf(sandbox, 11);
  sandbox.trouble.set('AddServiceNguoiLienHe.php', { reply: { status: 0 } });
  await app.button('Lọc kết quả').click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng thử lại sau!');
  expect(savedOf(sandbox, 11)).toEqual(before);
  sandbox.trouble.set('AddServiceNguoiLienHe.php', { lost: true });
  await app.button('Lọc kết quả').click();
  await expect(segment(app, 'Dành cho bạn')).toHaveClass(/segment-button-checked/);
  await expect(tiles(app).first()).toContainText(/phanh/i);
  const honda = [1, 102, categoryOf('part', 'Phanh')];
  expect(savedOf(sandbox, 11)).toEqual(honda);
  for (const script of ['for-you', 'best-seller', 'promotion']) {
    const arr = asked(sandbox, `list-service-${script}.php`).at(-1)?.service_arr ?? '';
    expect(JSON.parse(arr).map(({ id }: { id: number }) => id)).toEqual(honda);
  }

  const requests = sandbox.calls.filter(({ name }) => name.startsWith('list-service-')).length;
  await tiles(app).filter({ hasText: 'Còn hàng' }).first().click();
  await app.expectAt(/productdetail2/);
  await app.button('Quay lại').click();
  await app.expectAt('/vehicleservice3?segmentName=productForYou');
  await expect(tiles(app).first()).toBeVisible();
  expect(sandbox.calls.filter(({ name }) => name.startsWith('list-service-'))).toHaveLength(requests);

  await tiles(app).filter({ hasText: 'Còn hàng' }).first().click();
  await app.button('Mua ngay').click();
  await app.expectAt('/cart1');
  await app.button('Thanh toán').click();
  await order(app);
  await expect(placed(app)).toBeVisible();
  expect(sandbox.market.orders.at(-1)?.vehicle).toEqual({ name: 'Vios 2021 | 75A-123.45', type: 1 });
});

test('what lies below an earlier choice is never offered for a later one', async ({ app, sandbox }) => {
  await app.open('/vehicleservice2', { ...device, ...signedIn('buyer', 13) });
  await expect(app.button(/^Loại phương tiện/)).toContainText('Ô tô, Xe máy, Xe tải...');
  await app.button(/^Lọc$/).click();
  await app.answer('Vui lòng chọn loại phương tiện!');
  await pick(app, /^Loại phương tiện/, 'Ô tô');
  await app.button(/^Lọc$/).click();
  await app.answer('Vui lòng chọn hãng sản xuất!');
  await pick(app, /^Hãng sản xuất/, 'Toyota');
  await pick(app, /^Model/, 'Vios');
  await pick(app, /^Năm sản xuất/, '2021');

  // Its list doesn't come at first; a tap on the row asks again.
  sandbox.trouble.set('getComboDanhmucSanPham.php', { fail: 0 });
  await pick(app, /^Loại phương tiện/, 'Xe máy');
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await expect(app.button(/^Model/)).toBeDisabled();
  await pick(app, /^Hãng sản xuất/, 'Yamaha');
  // What was saved is known, whether or not the account can be asked.
  sandbox.trouble.set('gmyserviceOfNguoilienhe', { fail: 0 });
  await app.button(/^Lọc$/).click();
  await expect.poll(() => savedOf(sandbox, 13)).toEqual([2, 202]);
  await expect
    .poll(() => asked(sandbox, 'List-service-item.php').at(-1)?.service_arr)
    .toBe('[{"id":2,"level":1},{"id":202,"level":2}]');
});

test('a category takes the place of the saved kind of part, and a list is found as it was left', async ({
  app,
  sandbox,
}) => {
  await app.open('/categoryproductlist?category=5007', { ...device, ...signedIn('buyer', 12) });
  await expect(tiles(app).first()).toContainText(/đèn|gương/i);
  expect(asked(sandbox, 'list-service-for-you.php')[0]).toMatchObject({
    service_arr: expect.stringContaining('{"id":"5007","level":"5"}'),
    sortPrice: 'ASC',
  });
  await segment(app, 'Hot deal').click();
  await expect(tiles(app).first()).toContainText('Giảm ');
  for (const back of [() => app.button('Quay lại').click(), () => app.page.goBack()]) {
    await tiles(app).first().click();
    await app.expectAt(/productdetail2/);
    await back();
    await app.expectAt('/categoryproductlist?category=5007&segmentName=productHotDeal');
    await expect(tiles(app).first()).toContainText('Giảm ');
  }
  expect(asked(sandbox, 'list-service-promotion.php')).toHaveLength(1);
});

test('a list that has grown stays as long when the app looks again', async ({ app, sandbox }) => {
  await app.open('/categoryproductlist?category=5001', { ...device, ...signedIn('buyer', 11) });
  await expect(tiles(app)).toHaveCount(8);
  await app.screen.locator('ion-content').evaluate(async (content) => {
    (await (content as HTMLIonContentElement).getScrollElement()).scrollTo(0, 99_999);
  });
  await expect(tiles(app)).toHaveCount(16);
  const last = tiles(app).nth(15);
  const title = await last.locator('.tile-name').textContent();
  // At a notice it looks at the filter alone.
  const notice = { body: 'Đơn hàng #12 đã được giao', data: { role: '' } };
  await expect.poll(() => sandbox.deliver({ event: 'received', notice })).toBe(1);
  await expect.poll(() => asked(sandbox, 'gmyserviceOfNguoilienhe')).toHaveLength(2);
  Object.assign(sandbox.market.products.find((product) => product.title === title) ?? {}, { title: 'Má phanh mới' });
  await app.putAway(5);
  await expect(last).toContainText('Má phanh mới');
  expect(asked(sandbox, 'list-service-for-you.php').map(({ limit }) => limit)).toEqual(['8', '8', '16']);
});

test('without an account and a vehicle, the buyer chooses one first', async ({ app, sandbox }) => {
  await app.open('/vehicleservice3');
  await app.expectAt('/selectvehicletype1');
  expect(asked(sandbox, 'list-service-for-you.php')).toEqual([]);
});

test('a heart holds though nobody answers, and a kind of vehicle only with an answer', async ({ app, sandbox }) => {
  const kept = () => app.page.evaluate(() => localStorage.getItem('myService'));
  await app.open('/vehicleservice1', { ...device, ...signedIn('buyer', 12) });
  const heart = app.button(/^Yêu thích/).first();
  await expect(heart).toHaveAttribute('aria-pressed', 'false');
  sandbox.trouble.set('service_favourite.php', { lost: true });
  await heart.click();
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  await heart.click();
  await expect(heart).toHaveAttribute('aria-pressed', 'false');

  sandbox.trouble.set('gSubmemuMain', { fail: 0 });
  await app.button('Xe máy').click();
  await app.answer('Đã xảy ra lỗi. Vui lòng thử lại sau!');
  expect(await kept()).toBeNull();
  sandbox.trouble.set('gSubmemuMain', { reply: { status: 1, data: [] } });
  await app.button('Xe máy').click();
  await app.answer('Bạn đã thay đổi loại xe thành công.');
  expect(await kept()).toBe('{"parentId1":2,"MaxLevel":1,"MenuName1":"Xe máy"}');
});
