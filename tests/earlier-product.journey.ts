import type { Sandbox } from '../sandbox/server';
import { type App, expect, signedIn, test } from './app';

const car = { service_nguoilienhe: [{ level: 1, service_id: 1, name: 'Ô tô', role: 1 }] };
const SIGN_IN = 'Vui lòng đăng nhập để sử dụng chức năng này!';

const toast = ({ page }: App) => page.locator('ion-toast').last();
const sheet = ({ page }: App) => page.locator('ion-modal');
const name = ({ screen }: App) => screen.getByRole('heading', { level: 2 }).first();
const asked = ({ calls }: Sandbox, script: string) =>
  calls.filter(({ name }) => name === script).map(({ fields }) => fields);

test('the earlier page sells what it shows, once', async ({ app, sandbox }) => {
  const { screen } = app;
  const lines = () => sandbox.market.cart.filter(({ buyer }) => buyer === 12);
  const before = lines().length;
  // Another product comes into view while the first one is still on its way.
  sandbox.trouble.set('Detail-service.php', { wait: 1000 });
  await app.open('/productdetail1?id=1011', signedIn('buyer', 12));
  const late = app.page.waitForResponse(/Detail-service/);
  await app.goTo('/productdetail1?id=1121');
  await late;
  await expect(name(app)).toHaveText(/^(?!Má phanh gốm)/);
  expect(asked(sandbox, 'Detail-service.php').at(-1)).toEqual({ service_id: '1121', delf: '0' });

  // What is sold out can be put into the cart, which doesn't order it.
  await expect(screen.getByRole('radio').first()).toBeChecked();
  await screen.getByRole('radio').nth(1).click();
  sandbox.trouble.set('Add_cart.php', { lost: true });
  await app.button('Thêm vào giỏ').dblclick();
  await expect(toast(app)).toContainText('Thêm vào giỏ hàng thành công');
  expect(lines()).toHaveLength(before + 1);
  expect(lines().at(-1)).toMatchObject({ product: 1121, quantity: 1 });
  expect(asked(sandbox, 'Add_cart.php')).toHaveLength(1);

  sandbox.trouble.set('Add_cart.php', { reply: { status: 0 } });
  await app.button('Mua ngay').click();
  await expect(toast(app)).toContainText('Thêm vào giỏ hàng thất bại');
  await app.button('Mua ngay').click();
  await app.expectAt('/cart1');
  await expect(screen.getByRole('checkbox', { checked: true })).toHaveCount(0);
});

test('a review that nobody answers is found before it is written twice', async ({ app, sandbox }) => {
  const { screen } = app;
  const own = () =>
    sandbox.market.reviews.filter(({ service_id, content }) => service_id === 1011 && content === 'Tốt');
  // Somebody has said the same before.
  const [first] = sandbox.market.reviews.filter(({ service_id }) => service_id === 1011);
  if (!first) throw new Error('No review');
  Object.assign(first, { content: 'Tốt', star: 5 });
  await app.open('/productdetail1?id=1011', signedIn('buyer', 12));
  await screen.getByRole('radio', { name: 'Bộ sau' }).click();
  await app.button(/^Đánh giá$/).click();
  const send = sheet(app).getByRole('button', { name: 'Đánh giá', exact: true });
  await sheet(app).getByRole('textbox').fill('Tốt');
  // It is taken, and then the line is cut.
  let cut = false;
  await app.page.route('**/ListReview.php', async (route) => {
    if (route.request().postData()?.includes('adddata')) cut = Boolean(await route.fetch());
    await (cut ? route.abort() : route.continue());
  });
  await send.click();
  await app.answer('Gửi đánh giá thất bại. Vui lòng thử lại sau!');
  expect(own()).toHaveLength(2);
  await app.page.unroute('**/ListReview.php');
  await send.click();
  await expect(sheet(app)).toHaveCount(0);
  expect(own()).toHaveLength(2);
  await expect(screen.getByRole('heading', { name: 'Đánh giá (2/26)' })).toBeVisible();
  // It is still the buyer's own choice that the page would sell.
  await expect(screen.getByRole('radio', { name: 'Bộ sau' })).toBeChecked();
});

test('a visitor reads the earlier page, and is told to sign in', async ({ app, sandbox }) => {
  sandbox.trouble.set('Detail-service.php', { fail: 500 });
  await app.open('/productdetail1?id=1011');
  await app.answer('Đã xảy ra lỗi. Vui lòng thử lại sau!');
  await app.button('Thử lại').click();
  await app.button('Mua ngay').click();
  await app.answer(SIGN_IN);
  await app.button(/Mã giảm giá/).click();
  await sheet(app).getByRole('button', { name: 'Lưu' }).first().click();
  await app.answer(SIGN_IN);
  await sheet(app).getByRole('button', { name: 'Đóng' }).click();
  await app.button(/^Đánh giá$/).click();
  await sheet(app).getByRole('button', { name: 'Đánh giá', exact: true }).click();
  await app.answer(SIGN_IN);
  await app.expectAt(/productdetail1/);
});

test('the alternate page tells nobody where the buyer is, and is found again', async ({ app, sandbox }) => {
  const heart = app.button('Yêu thích');
  await app.open('/productdetail3?id=1011', { ...signedIn('buyer', 12), ...car });
  await expect(app.screen.getByText(/Đã bán : \d+ \| [\d.]+ Km/)).toBeVisible();
  sandbox.trouble.set('service_favourite.php', { late: 500 });
  await heart.click();
  await expect(toast(app)).toContainText('Đã có lỗi xảy ra.');
  await expect.poll(() => sandbox.market.favourites[0]).toEqual({ buyer: 12, product: 1011 });
  await heart.click();
  await expect(toast(app)).toContainText('Đã thêm vào sản phẩm yêu thích');
  expect(sandbox.market.favourites[0]).toEqual({ buyer: 12, product: 1011 });
  await heart.click();
  await expect(toast(app)).toContainText('Xóa sản phẩm yêu thích thành công');

  await app.screen.getByRole('checkbox').first().click();
  await app.button('Thêm vào giỏ').click();
  await expect(toast(app)).toContainText('Thêm vào giỏ hàng thành công');
  expect(asked(sandbox, 'Add_cart.php').map(Object.keys)).toEqual([
    ['service_id', 'CapacityId', 'servicesOtherId', 'nhacungcap_id', 'soluong', 'nguoilienhe'],
  ]);
  for (const script of ['Detail-service.php', 'List-service-other.php']) {
    for (const fields of asked(sandbox, script)) expect(fields).not.toHaveProperty('lat');
  }
  expect(asked(sandbox, 'Check-view-product.php')).toEqual([]);

  await app.screen.locator('.tile').first().click();
  await app.expectAt(/productdetail2/);
  await app.button('Quay lại').click();
  await app.expectAt('/productdetail3?id=1011');
  await expect(name(app)).toHaveText('Má phanh gốm Toyota Vios');
});

test('vouchers are held against the value of an order', async ({ app, sandbox }) => {
  const ticks = app.screen.getByRole('button', { name: /^(Giảm|Hoàn)/ });
  const ticked = app.screen.getByRole('button', { pressed: true });
  sandbox.trouble.set('VoucherByShop.php', { fail: 0 });
  await app.open('/selectvoucher1?id=101&mucgia=300000');
  await app.button('Thử lại').click();
  await expect(ticks).toHaveCount(4);
  await expect(app.screen.getByText('Không đạt')).toHaveCount(1);
  await ticks.first().click();
  await ticks.last().click();
  await expect(ticked).toHaveCount(1);
  await expect(ticks.last()).toHaveAttribute('aria-pressed', 'true');
  // Without a value, only those are good that want none.
  await app.goTo('/selectvoucher1?id=101');
  await expect(ticks).toHaveCount(2);
  await expect(ticked).toHaveCount(1);
});
