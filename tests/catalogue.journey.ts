import { type App, expect, signedIn, test } from './app';

const NETWORK = 'Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!';
const here = { lat: '16.4637', lng: '107.5909' };

const tiles = (app: App) => app.screen.locator('.tile:not(.tile-waiting)');
const routeState = (app: App) => app.page.evaluate(() => history.state.usr);

const scrollPlace = (app: App, to?: number) =>
  app.screen.locator('ion-content').evaluate(async (content, to) => {
    const view = await (content as HTMLIonContentElement).getScrollElement();
    if (to !== undefined) view.scrollTo(0, to);
    return view.scrollTop;
  }, to);

test('a list is found as it was left, and another one begins anew', async ({ app, sandbox }) => {
  const asked = () => sandbox.calls.flatMap(({ fields }) => (fields.hashtagKey ? [fields.offset] : []));
  const genuine = { hashtagKey: 'Chính hãng', VehicleDefaultArr: [], vehicleKey: 0, is_product: 1 };
  await app.open('/selectrolestart5vi');
  await app.goTo('/listproductsbyhash', genuine);
  await expect(tiles(app)).toHaveCount(18);

  // A page that failed is asked for again.
  sandbox.trouble.set('list-products-by-hashtag.php', { fail: 500 });
  await scrollPlace(app, 10_000);
  await app.answer(NETWORK);
  await scrollPlace(app, 0);
  await scrollPlace(app, 10_000);
  await expect(tiles(app)).toHaveCount(36);
  expect(asked()).toEqual(['0', '18', '18']);

  const place = await scrollPlace(app, 1500);
  const chosen = tiles(app).nth(22);
  const name = (await chosen.locator('.tile-name').textContent()) ?? '';
  await chosen.click();
  await expect(app.screen.getByRole('heading', { level: 2 }).first()).toHaveText(name);
  await app.button('Quay lại').click();
  await app.expectAt('/listproductsbyhash?reset=true');
  await expect(chosen).toBeInViewport();
  const left = [place, 36, 3];
  expect([await scrollPlace(app), await tiles(app).count(), asked().length]).toEqual(left);

  // By the phone's own back button as well, though people tap twice.
  await chosen.dblclick();
  await app.expectAt(/productdetail2/);
  await app.page.goBack();
  await expect(chosen).toBeInViewport();
  expect([await scrollPlace(app), await tiles(app).count(), asked().length]).toEqual(left);

  // The first of these answers last.
  let answers = 0;
  app.page.on('requestfinished', (request) => {
    if (request.url().includes('list-products-by-hashtag.php')) answers++;
  });
  sandbox.trouble.set('list-products-by-hashtag.php', { wait: 600 });
  await app.goTo('/listproductsbyhash', { ...genuine, hashtagKey: 'Lốp' });
  await expect.poll(asked).toHaveLength(4);
  await app.goTo('/selectrolestart5vi');
  await app.goTo('/listproductsbyhash', { ...genuine, hashtagKey: 'Gương' });
  await expect.poll(() => answers).toBe(2);
  await expect(tiles(app)).toHaveText([/^Gương/, /^Gương/, /^Gương/]);

  // Further back is the first list, and not this one at its address.
  await app.page.evaluate(() => history.go(-3));
  await expect(tiles(app)).toHaveCount(18);
});

test('each list asks for its own goods, opens them and leads back', async ({ app, sandbox }) => {
  const vehicle = sandbox.market.garage[0]?.vehicle;
  const vehicle_arr = JSON.stringify(vehicle);
  const ofVehicle = { VehicleDefaultArr: vehicle, vehicleKey: 1 };
  const shop = { ShopID: '101', phone: '0931000101', is_product: '1' };
  const usedParts = 'listitemproductuse?type=productCategoryUsed1&vehicleID=501&category=5001';
  const usedRescues = 'listserviceitemused?type=serviceCategoryUsed2&VehicleID=501&ServiceId=1&category=6010';
  const paged = (limit: number) => ({ limit: String(limit), offset: '0', ...here });
  const lists = [
    {
      opened: ['/listproductsbycategory', { ...ofVehicle, category: 6010, is_product: 0 }],
      asks: ['list-services-by-category.php', { vehicle_arr, category: '6010', ...paged(9) }],
      // This list takes a rescue for a repair.
      card: ['/servicedetail', { linknavigate: 'listproductsbycategory?reset=true', is_product: 0 }],
      back: '/tab2',
    },
    {
      opened: ['/listproductbycategoryshop', { ...shop, category: 6003, type: 0 }],
      asks: [
        'list-services-by-category-shop.php',
        { category: '6003', phone: shop.phone, is_product: '1', ...paged(9) },
      ],
      card: [
        '/servicedetail',
        {
          linknavigate: 'listproductbycategoryshop?reset=true',
          linktoshop: '/listcategoryshop1?shopID=101&is_product=1',
          phone: shop.phone,
          is_product: '1',
        },
      ],
      back: '/listcategoryshop1?shopID=101&is_product=1',
    },
    {
      opened: ['/listproductsbysearch', { ...ofVehicle, hashtagKey: 'Kéo xe', is_product: 2 }],
      asks: ['list-products-by-hashtag.php', { vehicle_arr, hashtagKey: 'Kéo xe', is_product: '0', ...paged(18) }],
      card: ['/servicedetailhelp', { linknavigate: 'listproductsbysearch?reset=true', is_product: 0 }],
      back: '/vehicleservice',
    },
    {
      opened: [`/${usedParts}`],
      asks: ['list-products-used-item.php', { nguoilienhe: '11', vehicleID: '501', category: '5001', ...paged(9) }],
      card: ['/productdetail2', { linknavigate: usedParts }],
      back: '/yourvehicle',
    },
    {
      opened: [`/${usedRescues}`],
      asks: ['list-used-services-orther-item.php', { nguoilienhe: '11', ServiceID: '1', category: '6010', ...here }],
      card: ['/servicedetailhelp', { linknavigate: usedRescues }],
      back: '/yourvehicle',
    },
  ] as const;

  await app.open('/selectrolestart5vi', { ...signedIn('buyer', 11), service_nguoilienhe: vehicle });
  // Of what was used, a refusal says that there is nothing, and not that the network failed.
  sandbox.trouble.set('list-products-used-item.php', { reply: { status: 0 } });
  await app.goTo(`/${usedParts}`);
  await app.answer('Đã có lỗi xảy ra. Vui lòng thử lại sau!');
  await expect(app.screen.getByText('Chưa có dữ liệu')).toBeVisible();

  for (const { opened, asks, card, back } of lists) {
    const [script, fields] = asks;
    await app.goTo(opened[0], opened[1]);
    const goods = card[0] === '/productdetail2' ? 'sản phẩm' : 'dịch vụ';
    await expect(app.screen.getByRole('heading', { level: 1 })).toHaveText(`Danh sách ${goods}`);
    await tiles(app).first().click();
    await app.expectAt(new RegExp(`${card[0]}\\?id=\\d+$`));
    expect(await routeState(app), script).toEqual(card[1]);
    expect(sandbox.calls.find(({ name }) => name === script)?.fields).toEqual(fields);
    await app.goTo(`/${card[1].linknavigate}`);
    await app.button('Quay lại').click();
    await app.expectAt(back);
  }
});

test('a buyer saves a shop’s voucher and finds its goods', async ({ app, sandbox }) => {
  const { market, trouble } = sandbox;
  const vouchers = app.screen.locator('.voucher');
  // Its short profile leads to the page with its vouchers.
  await app.open('/shopdetailinfo1?shopID=101', signedIn('buyer', 12));
  await app.button('Quay lại').click();
  await expect(app.screen.getByRole('combobox')).toBeFocused();
  await expect(vouchers.filter({ hasText: 'GIẢM 50K' }).getByRole('button')).toBeDisabled();

  const voucher = vouchers.filter({ hasText: 'GIẢM 20K' });
  const save = voucher.getByRole('button', { name: 'Lưu' });
  trouble.set('ivoucherCustomer', { reply: { status: 0 } });
  await save.click();
  await expect(app.page.locator('ion-toast')).toContainText('Lưu thất bại. Vui lòng thử lại sau!');
  trouble.set('ivoucherCustomer', { lost: true });
  await save.click();
  await expect(voucher).toContainText('Đã lưu');
  expect(market.savedVouchers.filter(({ buyer }) => buyer === 12)).toEqual([{ buyer: 12, voucher: 8001 }]);

  await app.screen.getByRole('combobox').fill('ma phanh');
  await app.screen.getByRole('option', { name: 'Má phanh', exact: true }).click();
  await expect(tiles(app).first()).toContainText('Má phanh');
  const found = await tiles(app).count();
  await tiles(app).first().click();
  await expect(app.screen).toContainText('Mua ngay');
  await app.button('Quay lại').click();
  await app.expectAt('/listcategoryshop1?shopID=101&is_product=1&reset=true');
  await expect(tiles(app)).toHaveCount(found);
  expect(sandbox.calls.filter(({ name }) => name === 'List-service-item-shop.php')).toHaveLength(1);

  await app.button('Xóa từ khóa tìm kiếm').click();
  await expect(tiles(app).nth(found)).toBeVisible();

  // A worker's page keeps nothing of the shop's.
  await app.goTo('/listcategoryshop1?shopID=202&is_product=0');
  await expect(app.screen).toContainText('Cứu hộ giao thông 24h Phú Bài');
  await expect(app.screen).toContainText('Chưa có dữ liệu');
  await app.screen.getByText('Dịch vụ', { exact: true }).click();
  await tiles(app).first().click();
  await app.expectAt(/\/servicedetailhelp\?id=/);

  Object.assign(market.providers.find(({ id }) => id === 101) ?? {}, { gone: true });
  await app.goTo('/listcategoryshop1?shopID=101&is_product=1');
  await app.answer('Đã xảy ra lỗi. Vui lòng thử lại sau!');
  await app.screen.getByText('Cửa hàng', { exact: true }).click();
  await expect(app.screen).toContainText('Không tìm thấy cửa hàng');
});

test('the wishlist belongs to a buyer, and follows what is marked', async ({ app, sandbox }) => {
  await app.open('/listwishlist');
  await app.answer('Vui lòng đăng nhập để sử dụng chức năng này!', 'Hủy');
  await expect(app.screen).toContainText('Chưa có dữ liệu');
  expect(sandbox.calls).toEqual([]);

  await app.page.evaluate(() => localStorage.setItem('admin_id', '12'));
  await app.page.reload();
  // A fourth one is no longer offered.
  await expect(tiles(app)).toHaveCount(3);
  await tiles(app).first().click();
  await app.button('Yêu thích').click();
  await expect.poll(() => sandbox.market.favourites.filter(({ buyer }) => buyer === 12)).toHaveLength(3);
  await app.button('Quay lại').click();
  await expect(tiles(app)).toHaveCount(2);
});
