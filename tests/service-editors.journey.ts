import { fitting, vehicleNamed } from '../sandbox/tables/vehicles';
import { type App, expect, signedIn, test } from './app';
import { addPictures, choose, closed, field, film, picture, sheet } from './forms';
import { buyersDevice } from './shopping';

// They name days.
test.use({ now: '2027-01-12T09:00' });

const company = signedIn('worker', 201);
const NO_ANSWER = 'Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!';

/** Fills in the form of a new service but for its working days. */
async function describe(app: App) {
  const tiles = app.button('Thêm hình ảnh');
  await addPictures(app, tiles.first(), picture('avatar'));
  await addPictures(app, tiles.first(), picture('one'), film);
  await field(app, 'Tên dịch vụ').fill('Phủ gầm chống rỉ');
  await field(app, 'Mô tả').click();
  await app.page.keyboard.type('Hai lớp, khô sau 4 giờ');
  await app.button(/^Danh mục dịch vụ/).click();
  await sheet(app).getByRole('radio', { name: 'Bảo dưỡng' }).click();
  await sheet(app).getByRole('button', { name: 'Xong' }).click();
  await closed(app);
  await app.button(/^Loại phương tiện/).click();
  await sheet(app).getByRole('radio', { name: 'Ô tô' }).click();
  await closed(app);
  await choose(app, /^Hãng sản xuất/, 'Toyota');
  await choose(app, /^Model/, 'Vios');
  await choose(app, /^Năm/, '2021', '2022');
  await field(app, 'Từ khóa tìm kiếm').fill('chống rỉ, Bảo dưỡng'.normalize('NFD'));
  await field(app, 'Giá').pressSequentially('1500000');
  await field(app, 'Tên sản phẩm 1').fill('Xe 7 chỗ');
  await field(app, 'Giá sản phẩm 1').pressSequentially('1800000');
  await app.button('Chọn').click();
  await app.page.getByRole('button', { name: 'Sau 1 năm' }).click();
}

test('what a company offers on two days of the week, a buyer finds and books for one of these', async ({
  app: worker,
  sandbox,
  morePhones,
}) => {
  test.setTimeout(90_000);
  const { market } = sandbox;
  await worker.open('/repairworkerlistproduct', company);
  await worker.button('Thêm dịch vụ').click();
  await describe(worker);
  await worker.button('Xác nhận').click();
  await worker.answer('Vui lòng chọn thời gian dịch vụ!');
  for (const day of ['Thứ Sáu', 'Thứ Năm', 'Chủ Nhật']) {
    await worker.screen.getByRole('checkbox', { name: day }).click();
  }
  await expect(worker.screen.getByText('08:00 - 10:00')).toBeVisible();
  await worker.screen.getByRole('checkbox', { name: 'Thứ Năm' }).click();
  await worker.button('Xác nhận').click();
  await expect(worker.page.getByText('Thêm dịch vụ thành công')).toBeVisible();
  await worker.expectAt('/repairworkerlistproduct');
  await expect(worker.screen.getByText('Phủ gầm chống rỉ')).toBeVisible();

  const [added] = market.services;
  expect(added).toMatchObject({
    name: 'Phủ gầm chống rỉ',
    mota: '<p>Hai lớp, khô sau 4 giờ</p>',
    price: 1_500_000,
    reset_time: 5,
    workdays: [5, 0],
    is_cuuho: 0,
    hashtags: ['chống rỉ', 'Bảo dưỡng'],
    files: [{ is_video: 0 }, { is_video: 1 }],
    variants: [{ variant_name: 'Xe 7 chỗ', variant_price: 1_800_000 }],
  });

  const buyer = await morePhones();
  await buyer.open('/vehicleservice', { ...buyersDevice, service_nguoilienhe: vehicleNamed('Toyota Vios 2021', 1) });
  await buyer.screen.locator('ion-segment-button', { hasText: 'Dịch vụ' }).click();
  await buyer.screen.getByText('Phủ gầm chống rỉ').first().click();
  await buyer.button('Thời giao giao:').click();
  const days = buyer.page.locator('ion-picker-column').first().locator('ion-picker-column-option');
  await expect(days).toHaveText([/^Thứ Sáu/, /^Chủ Nhật/]);
  await days.last().click();
  await buyer.page.getByRole('button', { name: 'Chọn', exact: true }).click();
  await buyer.button('Thêm vào giỏ').click();
  // The Sunday after the Tuesday on which this takes place.
  await expect.poll(() => market.cart.at(-1)).toMatchObject({ service: added?.id, worker: 201, day: 20_270_117 });
});

test('a company’s first service is stored once, though its answer is lost', async ({ app, sandbox }) => {
  test.setTimeout(60_000);
  const { services } = sandbox.market;
  const before = services.length;
  await app.refuseWhile(() => services.length === before, /(Count|List)ProductRepairworker/);
  await app.open('/addnewservice', signedIn('worker', 205));
  await describe(app);
  // Trailers have no makers to choose from.
  await app.button(/^Loại phương tiện/).click();
  await sheet(app).getByRole('radio', { name: 'Rơ moóc' }).click();
  await closed(app);
  await app.screen.getByRole('checkbox', { name: 'Thứ Hai' }).click();
  sandbox.trouble.set('AddServiceRepairworker.php', { late: 1000 });
  await app.button('Xác nhận').click();
  await app.answer(NO_ANSWER);
  await expect.poll(() => services.length).toBe(before + 1);
  await app.button('Xác nhận').click();
  await app.expectAt('/repairworkerlistproduct');
  expect(services).toHaveLength(before + 1);
  // Back in the form, everything is as at the beginning.
  await app.button('Thêm dịch vụ').click();
  await expect(field(app, 'Tên dịch vụ')).toHaveValue('');
  await expect(app.screen.getByRole('checkbox', { name: 'Thứ Hai' })).not.toBeChecked();
});

test('an editor removes at once, and adds to a service what is new, once', async ({ app, sandbox }) => {
  const { trouble, market } = sandbox;
  const service = market.services.find(({ id }) => id === 3011);
  if (!service) throw new Error('No such service');
  await app.open('/repairworkerlistproduct', company);
  // The reply for the service before comes late, and belongs to nobody.
  trouble.set('DetailProductRepairworker.php', { wait: 1500 });
  await app.goTo('/editservice?id=3031');
  await app.goTo('/repairworkerlistproduct');
  await app.goTo('/editservice?id=3011');
  await expect(field(app, 'Tên dịch vụ')).toHaveValue(service.name);

  trouble.set('dVariantService', { lost: true });
  await app.button('Xóa Xe 5 chỗ').click();
  await app.answer('Bạn muốn xóa biến thể này không ?', 'Đồng ý');
  await expect(app.button('Xóa Xe 5 chỗ')).toHaveCount(0);
  trouble.set('DeleteImageService.php', { lost: true });
  await app.button('Xóa hình ảnh đã lưu 3').click();
  await app.answer('Bạn muốn xóa ảnh này khỏi danh sách ?', 'Đồng ý');
  await app.answer('Xóa hình ảnh/video thành công');
  expect([service.files.length, service.variants.length]).toEqual([2, 1]);

  await addPictures(app, app.button('Thêm hình ảnh').first(), picture('new'));
  await app.button('Xóa sản phẩm 1').click();
  await app.button('Thêm sản phẩm').click();
  await field(app, 'Tên sản phẩm 1').fill('Xe bán tải');
  await field(app, 'Giá sản phẩm 1').pressSequentially('250000');
  await app.screen.getByRole('checkbox', { name: 'Chủ Nhật' }).click();
  trouble.set('UpdateServiceRepairworker.php', { late: 500 });
  await app.button('Xác nhận').click();
  await app.answer(NO_ANSWER);
  await expect.poll(() => service.variants.length).toBe(2);
  // What is added after the first try comes beside what that one has brought.
  await addPictures(app, app.button('Thêm hình ảnh').first(), picture('newer', 10));
  await field(app, 'Giá').fill('190000');
  // So does a variant that is changed now, and the company is told of both.
  await field(app, 'Giá sản phẩm 1').fill('260000');
  trouble.set('UpdateServiceRepairworker.php', { lost: true });
  await app.button('Xác nhận').click();
  await app.expectAt('/repairworkerlistproduct');
  await app.answer(/bạn gửi lần đầu đã được lưu/);
  expect(service).toMatchObject({ price: 190_000, workdays: [1, 2, 3, 4, 5, 6], phivanchuyen: 15_000 });
  expect(service.variants.map(({ variant_price }) => variant_price)).toEqual([220_000, 250_000, 260_000]);
  expect(service.files).toHaveLength(4);
});

test('seeded services that are saved untouched stay as they are, and none becomes one for all cars with a maker more', async ({
  app,
  sandbox,
}) => {
  const services = sandbox.market.services.filter(({ id }) => [3011, 3081, 4101].includes(id));
  const before = structuredClone(services);
  await app.open('/repairworkerlistproduct', company);
  for (const { id, name } of services) {
    await app.goTo(`/editservice?id=${id}`);
    await expect(field(app, 'Tên dịch vụ')).toHaveValue(name);
    await app.button('Xác nhận').click();
    await app.expectAt('/repairworkerlistproduct');
  }
  expect(services).toEqual(before);

  const [service] = services;
  Object.assign(service ?? {}, { fits: fitting('Toyota Vios 2021-2022') });
  const narrow = structuredClone(service);
  await app.goTo(`/editservice?id=${service?.id}`);
  await choose(app, /^Hãng sản xuất/, 'Honda');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn Model!');
  await choose(app, /^Model/, 'Vios');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn năm sản xuất!');
  await choose(app, /^Hãng sản xuất/, 'Toyota', 'Honda');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn hãng sản xuất!');
  expect(service).toEqual(narrow);

  await app.button(/^Loại phương tiện/).click();
  await sheet(app).getByRole('radio', { name: 'Rơ moóc' }).click();
  await closed(app);
  await app.button('Xác nhận').click();
  await app.expectAt('/repairworkerlistproduct');
  expect(service?.fits).toEqual(fitting('Rơ moóc'));
});
