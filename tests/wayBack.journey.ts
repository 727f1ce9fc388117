import { vehicleNamed } from '../sandbox/tables/vehicles';
import { pause } from '../src/core/pause';
import { type App, expect, signedIn, test } from './app';

const car = vehicleNamed('Toyota Vios 2021', 1);
const device = { YourVehicles: [car], service_nguoilienhe: car, ...signedIn('buyer', 12) };

const tiles = (app: App) => app.screen.locator('button.tile');
const back = (app: App) => app.button('Quay lại').click();

test('what one went back from is never found again, by no way back', async ({ app }) => {
  await app.open('/selectrolestart5vi', device);
  await app.button(/^Người mua/).click();
  for (const index of [0, 1, 2, 3, 4]) {
    await tiles(app).nth(index).click();
    await app.expectAt(/productdetail2/);
    await back(app);
    await app.expectAt('/vehicleservice?segmentName=producTab');
  }
  await app.page.goBack();
  await app.expectAt(/selectrolestart5vi/);

  // Where the target isn't the screen before, it takes the present one's place.
  await app.goTo('/tab2');
  await app.goTo('/productdetail2?id=1011', { linknavigate: 'listwishlist' });
  await expect(app.screen).toContainText('Mua ngay');
  await back(app);
  await app.expectAt('/listwishlist');
  await app.page.goBack();
  await app.expectAt('/tab2');
  await expect(app.screen).toContainText('Danh mục');
});

test('a shop’s list is found with the category from which a product was opened', async ({ app }) => {
  const openProductOf = async (category: string) => {
    await app.button(category).first().click();
    await expect(tiles(app).first()).toBeVisible();
    const names = await tiles(app).allTextContents();
    await tiles(app).first().click();
    await app.expectAt(/productdetail2/);
    return names;
  };
  await app.open('/listcategoryshop1?shopID=101&is_product=1', device);
  const brakes = await openProductOf('Phanh');
  await app.button('Xem cửa hàng').click();
  expect(await openProductOf('Dầu nhớt')).not.toEqual(brakes);
  for (const screen of [/productbycategoryshop/, /listcategoryshop1/, /productdetail2/, /productbycategoryshop/]) {
    await back(app);
    await app.expectAt(screen);
  }
  await expect(tiles(app)).toHaveText(brakes);
});

test('impatient taps buy one piece, on a slow network too', async ({ app, sandbox }) => {
  await app.open('/productdetail2?id=1011', device);
  const buy = await app.button('Mua ngay').boundingBox();
  await app.page.route('**/*', async (route) => {
    await pause(300);
    await route.continue();
  });
  for (const _ of [1, 2, 3]) {
    await app.page.touchscreen.tap((buy?.x ?? 0) + 20, (buy?.y ?? 0) + 20);
    await pause(400);
  }
  await app.expectAt(/cart1|checkout1/);
  await expect(app.screen).toContainText('Má phanh gốm Toyota Vios');
  expect(sandbox.calls.filter(({ name }) => name === 'Add_cart.php')).toHaveLength(1);
});

test('a double tap goes back one screen, also on iPhones, which count every tap as a first one', async ({ app }) => {
  await app.page.addInitScript(() => Object.defineProperty(UIEvent.prototype, 'detail', { get: () => 1 }));
  await app.open('/vehicleservice', device);
  await tiles(app).first().click();
  await app.button('Xem cửa hàng').click();
  await app.expectAt(/listcategoryshop1/);
  const arrow = await app.button('Quay lại').boundingBox();
  for (const _ of [1, 2]) await app.page.touchscreen.tap((arrow?.x ?? 0) + 20, (arrow?.y ?? 0) + 20);
  await pause(600);
  await app.expectAt(/productdetail2/);
});

test('whoever doesn’t want to wait goes, is left alone, and comes back to work that is still under way', async ({
  app,
}) => {
  await app.open('/selectrolestart5vi', device);
  await app.goTo('/productdetail2?id=1011', { linknavigate: 'selectrolestart5vi' });
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await app.page.route('**/Add_cart.php', async (route) => {
    await held;
    await route.continue();
  });
  await app.button('Mua ngay').click();
  await back(app);
  await app.expectAt(/selectrolestart5vi/);
  // Another screen in between, and the product's page is a new one.
  await app.goTo('/tab2');
  await app.goTo('/productdetail2?id=1011');
  await expect(app.screen.getByText('285.000 đ')).toBeVisible();
  await expect(app.screen.getByRole('status', { name: 'Đang tải' })).toBeVisible();
  await app.button(/^Giỏ hàng/).click();
  await app.expectAt('/cart1');
  const answer = app.page.waitForResponse('**/Add_cart.php');
  letGo();
  await (await answer).finished();
  await app.page.evaluate(() => new Promise((resolve) => setTimeout(resolve)));
  await app.expectAt('/cart1');
  expect(await app.page.evaluate(() => history.state.usr)).toEqual({ linknavigate: 'productdetail2?id=1011' });
});
