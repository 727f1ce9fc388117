import { CODE } from '../sandbox/tables/people';
import { expect, signedIn, test } from './app';

const car = { service_nguoilienhe: [{ level: 1, service_id: 1, name: 'Ô tô', role: 1 }] };

test('a buyer chooses, and buys exactly what the page shows', async ({ app, sandbox }) => {
  const { screen } = app;
  const toast = app.page.locator('ion-toast').last();
  await app.open('/productdetail2?id=1011', signedIn('buyer', 12));
  await expect(screen.getByText('285.000 đ')).toBeVisible();
  await screen.getByRole('radio', { name: 'Bộ sau' }).click();
  await screen.getByRole('checkbox').last().click();
  await screen.getByRole('checkbox').first().click();
  await expect(screen.getByRole('checkbox', { checked: true })).toHaveCount(1);

  // The field still has the focus when the button is tapped, and that twice.
  sandbox.trouble.set('Add_cart.php', { wait: 300 });
  await screen.getByRole('textbox', { name: 'Số lượng' }).fill('3');
  await app.button('Thêm vào giỏ').dblclick();
  await expect(toast).toContainText('Thêm vào giỏ hàng thành công');
  expect(sandbox.calls.filter(({ name }) => name === 'Add_cart.php').map(({ fields }) => fields)).toEqual([
    {
      service_id: '1011',
      nguoilienhe: '12',
      CapacityId: '2',
      servicesOtherId: '3043',
      ThosuachuaID: '203',
      nhacungcap_id: '101',
      soluong: '3',
      is_product: '1',
    },
  ]);
  const lines = sandbox.market.cart.filter(({ buyer }) => buyer === 12);
  await expect(app.button('Giỏ hàng')).toContainText(String(lines.length));

  // That it lies there already doesn't mean that there is more of it now.
  for (const trouble of [{ fail: 0 }, { reply: { status: 0 } }]) {
    sandbox.trouble.set('Add_cart.php', trouble);
    await app.button('Mua ngay').click();
    await expect(toast).toContainText('Thêm vào giỏ hàng thất bại');
    await expect(toast).toHaveCount(0);
  }
  // Bought once, though nobody answers.
  sandbox.trouble.set('Add_cart.php', { lost: true });
  await app.button('Mua ngay').click();
  await app.expectAt('/cart1');
  const { linknavigate, CartChecked } = await app.page.evaluate(() => history.state.usr);
  expect([linknavigate, CartChecked.map(Number)]).toEqual(['productdetail2?id=1011', [lines.at(-1)?.id]]);
  expect(lines.at(-1)).toMatchObject({ quantity: 6 });
  const seen = sandbox.market.views.filter(({ buyer }) => buyer === 12);
  expect(seen).toMatchObject([{ is_product: 1, item: 1011 }]);
});

test('a cart that can’t be read keeps nothing out of it, and brings nothing in twice', async ({ app, sandbox }) => {
  const { market, trouble } = sandbox;
  const toast = app.page.locator('ion-toast').last();
  const quantities = () => market.cart.flatMap((row) => (row.buyer === 12 && 'quantity' in row ? row.quantity : []));
  const add = async (result: string) => {
    await app.button('Thêm vào giỏ').click();
    await expect(toast).toContainText(`Thêm vào giỏ hàng ${result}`);
    await expect(toast).toHaveCount(0);
  };
  trouble.set('cart_info.php', { wait: 60_000, times: 2 });
  await app.open('/productdetail2?id=1011', signedIn('buyer', 12));
  await add('thành công');
  expect(quantities()).toEqual([1]);

  // Made, but neither the answer nor a look into the cart tells.
  trouble.set('cart_info.php', { fail: 500, times: 9 });
  trouble.set('Add_cart.php', { lost: true });
  await app.goTo('/productdetail2?id=2061');
  await add('thất bại');
  await add('thất bại');
  trouble.clear();
  await add('thành công');
  expect(quantities()).toEqual([1, 1]);
  await add('thành công');
  expect(quantities()).toEqual([1, 2]);
});

test('whoever keeps a product open while its shop changes it is told so, and buys nothing else', async ({
  app,
  sandbox,
}) => {
  const { market } = sandbox;
  const product = market.products.find(({ id }) => id === 1011);
  if (!product) throw new Error('No such product');
  await app.open('/productdetail2?id=1011', signedIn('buyer', 12));
  await app.screen.getByRole('radio', { name: 'Bộ sau' }).click();
  await app.screen.getByRole('textbox', { name: 'Số lượng' }).fill('3');
  product.Capacity = product.Capacity.filter(({ product_code }) => product_code !== 'Bộ sau');
  await app.button('Thêm vào giỏ').click();
  await app.answer('Phân loại hàng đã thay đổi. Vui lòng chọn lại!');
  expect(market.cart.filter(({ buyer }) => buyer === 12)).toEqual([]);
  await app.screen.getByRole('radio', { name: 'Cả 4 bánh' }).click();
  await app.button('Mua ngay').click();
  await app.expectAt('/cart1');
  expect(market.cart.at(-1)).toMatchObject({ buyer: 12, variant: 3, quantity: 3 });

  product.state = 'deleted';
  await app.button('Quay lại').click();
  await app.answer('Sản phẩm không tồn tại');
  await expect(app.screen.getByText('Sản phẩm không tồn tại')).toBeVisible();
  await expect(app.button('Mua ngay')).toBeDisabled();
});

test('a product that was opened before and comes late leaves nothing behind', async ({ app, sandbox }) => {
  let answers = 0;
  app.page.on('requestfinished', (request) => {
    if (request.url().includes('Detail-service.php')) answers++;
  });
  sandbox.trouble.set('Detail-service.php', { wait: 1000 });
  await app.open('/productdetail2?id=1011', signedIn('buyer', 12));
  await app.goTo('/productdetail2?id=2061');
  await expect.poll(() => answers).toBe(2);
  await expect(app.screen.getByRole('heading', { level: 2 }).first()).toHaveText('Bóng đèn pha LED H4 (cặp)');
  // Its first variant is sold out.
  await expect(app.screen.getByRole('radio', { name: '4300K vàng' })).toBeChecked();
  await app.button('Thêm vào giỏ').click();
  await expect
    .poll(() => sandbox.market.cart.at(-1))
    .toMatchObject({ buyer: 12, product: 2061, variant: 7, addOn: 0, quantity: 1 });
});

test('a product without a variant in stock can’t be bought, wherever the device is', async ({ app, sandbox }) => {
  sandbox.market.position = undefined;
  await app.open('/productdetail2?id=1121', signedIn('buyer', 11));
  await expect(app.screen.getByText('890.000 đ')).toBeVisible();
  const asked = sandbox.calls.find(({ name }) => name === 'Detail-service.php');
  expect(asked?.fields).toEqual({ service_id: '1121', delf: '0', nguoilienhe: '11' });
  await expect(app.screen.getByRole('radio', { disabled: true })).toHaveCount(3);
  await expect(app.button('Thêm vào giỏ')).toBeDisabled();
  await expect(app.button('Mua ngay')).toBeDisabled();
  await app.button(/Mã giảm giá/).click();
  await expect(app.page.locator('ion-modal').getByRole('button', { name: 'Áp dụng' })).toBeDisabled();
});

test('a stored description is shown with its formatting, and nothing in it acts', async ({ app, sandbox }) => {
  const product = sandbox.market.products.find(({ id }) => id === 2041);
  if (!product) throw new Error('No such product');
  product.description += `
    <table><tr><td style="color: red; position: fixed; inset: 0">24 tháng</td></tr></table>
    <img id="own" src="data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=">
    <base href="https://example.org"><a href="/cart1">Giỏ hàng</a> <a href="https://example.org/">Hãng</a>
    <a href="tel:+84931000101">Gọi</a>
    <form action="/"><input name="phone"></form><iframe src="https://example.org"></iframe>
    <iframe src="https://www.youtube.com/embed/../redirect?q=https://example.org"></iframe>
    <iframe src="javascript:parent.document.title = 'script ran'"></iframe>`;
  await app.open('/productdetail2?id=2041');
  await app.button(/Xem mô tả/).click();
  const text = app.page.locator('ion-modal .stored-html');
  await expect(text.getByRole('heading', { name: 'Camera hành trình 2K' })).toBeVisible();
  await expect(text.getByRole('cell', { name: '24 tháng' })).toHaveCSS('color', 'rgb(255, 0, 0)');
  await expect(text.locator('img')).toHaveCount(2);
  await expect(text.locator('script, form, input, iframe, [onerror]')).toHaveCount(0);
  // One to a screen of the app would open it signed in.
  await expect(text.locator('a[href]')).toHaveText(['Hãng', 'Gọi']);
  await expect(app.page).not.toHaveTitle('script ran');
  // What a style fixes in place covers no more than the description.
  await app.page.locator('ion-modal').getByRole('button', { name: 'Đóng' }).click();
  await expect(text).toHaveCount(0);
});

test('a voucher is saved after signing in, and leads to the cart with what was chosen before', async ({
  app,
  sandbox,
}) => {
  const sheet = app.page.locator('ion-modal');
  await app.open('/productdetail2?id=1011', car);
  await app.screen.getByRole('radio', { name: 'Bộ sau' }).click();
  await app.button('Tăng số lượng').click();
  await app.button(/Mã giảm giá/).click();
  await sheet.getByRole('button', { name: 'Lưu' }).first().click();
  await app.answer('Vui lòng đăng nhập để sử dụng chức năng này!', 'Đăng nhập');
  await app.expectAt('/registerbuyer');
  await expect(sheet).toHaveCount(0);
  await app.screen.getByPlaceholder('Số điện thoại').fill('0912345678');
  await app.button('Gửi mã OTP').click();
  await app.answer('Mã OTP đã được gửi.');
  await app.screen.getByPlaceholder('Nhập mã OTP').fill(CODE);
  await app.screen.getByRole('checkbox').click();
  await app.button('Xác nhận').click();
  await app.expectAt('/productdetail2?id=1011');

  await app.button(/Mã giảm giá/).click();
  await expect(sheet.getByRole('button', { name: 'Đã hết mã' })).toBeDisabled();
  sandbox.trouble.set('ivoucherCustomer', { reply: { status: 0 } });
  await sheet.getByRole('button', { name: 'Lưu' }).first().click();
  await expect(app.page.locator('ion-toast')).toContainText('Lưu thất bại. Vui lòng thử lại sau!');
  await sheet.getByRole('button', { name: 'Lưu' }).first().click();
  await sheet.getByRole('button', { name: 'Áp dụng' }).click();
  await app.expectAt('/cart1');
  await expect(sheet).toHaveCount(0);
  expect(sandbox.market.savedVouchers.filter(({ buyer }) => buyer === 12)).toEqual([{ buyer: 12, voucher: 8001 }]);
  expect(sandbox.market.cart.at(-1)).toMatchObject({ buyer: 12, product: 1011, variant: 2, quantity: 2 });
});

test('a buyer marks a product, reads all its reviews, and goes on to another one and back', async ({
  app,
  sandbox,
}) => {
  const { screen } = app;
  const heart = app.button('Yêu thích');
  await app.open('/productdetail2?id=1011', { ...signedIn('buyer', 12), ...car });
  // Marked, but nobody hears of it. Another tap would take the mark away.
  await expect(heart).toBeVisible();
  sandbox.trouble.set('service_favourite.php', { late: 500 });
  await heart.click();
  await expect(app.page.locator('ion-toast')).toContainText('Đã có lỗi xảy ra.');
  await expect.poll(() => sandbox.market.favourites[0]).toEqual({ buyer: 12, product: 1011 });
  await heart.click();
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  expect(sandbox.market.favourites[0]).toEqual({ buyer: 12, product: 1011 });

  await expect(screen.getByRole('heading', { name: 'Đánh giá (2/25)' })).toBeVisible();
  await screen.getByRole('link', { name: 'Xem tất cả' }).click();
  const reviews = screen.getByRole('article');
  await expect(reviews).toHaveCount(10);
  for (const count of [20, 25]) {
    await reviews.last().scrollIntoViewIfNeeded();
    await expect(reviews).toHaveCount(count);
  }
  await app.button('Quay lại').click();
  await expect(heart).toHaveAttribute('aria-pressed', 'true');

  await screen.locator('.tile').first().click();
  await expect(screen.getByRole('heading', { level: 2 }).first()).not.toHaveText('Má phanh gốm Toyota Vios');
  await app.button('Quay lại').click();
  await app.expectAt('/productdetail2?id=1011');
  await expect(screen.getByRole('heading', { level: 2 }).first()).toHaveText('Má phanh gốm Toyota Vios');
});
