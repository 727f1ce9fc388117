import { daysOf } from '../sandbox/rules/calendars';
import { type App, expect, signedIn, test } from './app';

const total = (app: App) => app.screen.locator('.cart-total');
const box = (app: App, name: string) => app.screen.getByRole('checkbox', { name, exact: true });
const calls = (sandbox: { calls: { name: string; fields: Record<string, string> }[] }, name: string) =>
  sandbox.calls.filter((call) => call.name === name).map(({ fields }) => fields);

const PADS = 'Má phanh gốm Toyota Vios';
const COVER = 'Bọc vô lăng da khâu tay';
const OIL = 'Dầu nhớt tổng hợp 5W-30';

test('a buyer selects, applies a voucher and pays for exactly that', async ({ app, sandbox }) => {
  await app.open('/cart1', signedIn('buyer', 11));
  await expect(app.button('Thanh toán')).toBeDisabled();
  await box(app, 'Chọn tất cả').click();
  // 2 × 285.000 + 250.000 + 690.000, 288.000 and 180.000; neither what is sold out nor what has lapsed.
  await expect(total(app)).toHaveText('1.978.000 đ');

  await app.button('Voucher của shop').first().click();
  await app.page.getByRole('button', { name: 'Giảm 10%' }).click();
  await expect(total(app)).toHaveText('1.827.000 đ');
  await box(app, OIL).click();
  await expect(total(app)).toHaveText('1.206.000 đ');
  // Below its least order the voucher goes, and it doesn't return by itself.
  await box(app, PADS).click();
  await expect(total(app)).toHaveText('468.000 đ');
  await box(app, PADS).click();
  await expect(total(app)).toHaveText('1.288.000 đ');

  await app.button('Thanh toán').dblclick();
  await app.expectAt('/checkout1');
  await expect.poll(() => calls(sandbox, 'cart_info.php').at(-1)?.cart_id).toBe('["9003",9005,9001]');
  await app.page.goBack();
  await app.expectAt(/\/cart1/);
});

test('quantities keep to the stock, and a line is deleted only after a question', async ({ app, sandbox }) => {
  const [pads] = sandbox.market.cart;
  await app.open('/cart1', signedIn('buyer', 11));
  await box(app, PADS).click();
  const row = app.screen.getByRole('listitem').filter({ hasText: PADS });
  const quantity = row.getByLabel('Số lượng', { exact: true });

  await row.getByRole('button', { name: 'Tăng số lượng' }).click();
  await expect(total(app)).toHaveText('1.105.000 đ');
  await quantity.fill('2,5');
  await quantity.blur();
  await expect(quantity).toHaveValue('3');
  await quantity.fill('');
  await quantity.blur();
  await app.answer('Bạn muốn xóa sản phẩm này khỏi giỏ hàng', 'Hủy');
  await expect(quantity).toHaveValue('3');
  await quantity.fill('99');
  await quantity.blur();
  await expect(app.page.getByText('Số lượng trong kho không đủ. Vui lòng thử lại sau!')).toBeVisible();
  await expect(quantity).toHaveValue('24');
  expect(pads).toMatchObject({ quantity: 24 });

  sandbox.trouble.set('Del_cart_item.php', { fail: 500 });
  await row.getByRole('button', { name: `Xóa ${PADS}` }).click();
  await app.answer('Bạn muốn xóa sản phẩm này khỏi giỏ hàng', 'Đồng Ý');
  await expect(app.page.getByText('Xóa thất bại. Vui lòng thử lại sau!')).toBeVisible();
  await row.getByRole('button', { name: `Xóa ${PADS}` }).click();
  await app.answer('Bạn muốn xóa sản phẩm này khỏi giỏ hàng', 'Đồng Ý');
  await expect(row).toHaveCount(0);
  await expect(total(app)).toHaveText('0 đ');
  expect(sandbox.market.cart).not.toContain(pads);
});

test('what is typed counts, though a finger goes on at once', async ({ app, sandbox }) => {
  const quantities = app.screen.getByLabel('Số lượng', { exact: true });
  await app.open('/cart1', signedIn('buyer', 11));
  await box(app, 'Chọn tất cả').click();
  await expect(total(app)).toHaveText('1.978.000 đ');
  sandbox.trouble.set('ChangeNumCart.php', { wait: 1000 });
  await quantities.nth(0).fill('3');
  await quantities.nth(1).fill('2');
  await quantities.nth(1).blur();
  await expect(total(app)).toHaveText('2.953.000 đ');
  // Nobody orders what is to go.
  await quantities.nth(0).fill('');
  await app.button('Thanh toán').tap();
  await app.answer('Bạn muốn xóa sản phẩm này khỏi giỏ hàng', 'Đồng Ý');
  await expect(box(app, PADS)).toHaveCount(0);
  await app.expectAt(/cart1/);
});

test('a selected line that falls into another one stays selected, one that sells out doesn’t', async ({
  app,
  sandbox,
}) => {
  const { market } = sandbox;
  market.cart.push({ id: 9100, buyer: 11, product: 2021, variant: 5, addOn: 0, quantity: 2 });
  await app.open('/cart1', signedIn('buyer', 11));
  await box(app, PADS).click();
  await box(app, OIL).last().click();
  await expect(total(app)).toHaveText('1.190.000 đ');

  await app.button('Phân loại hàng: Chai 1L').click();
  await app.page.getByRole('button', { name: 'Can 4L', exact: true }).click();
  await app.page.getByRole('button', { name: 'Xác nhận' }).click();
  await expect(box(app, OIL)).toHaveCount(1);
  await expect(total(app)).toHaveText('2.890.000 đ');
  expect(market.cart.find(({ id }) => id === 9002)).toMatchObject({ quantity: 3 });

  for (const { id, Capacity } of market.products) {
    if (id === 2021) for (const variant of Capacity) variant.soluong = 0;
  }
  await box(app, COVER).click();
  await expect(box(app, OIL)).toHaveCount(0);
  await expect(total(app)).toHaveText('1.108.000 đ');
  // It comes in several sizes now, and nobody has chosen one.
  for (const product of market.products) {
    if (product.id === 2121) product.Capacity = [{ id: 99, product_code: 'Cỡ M', price: 320_000, soluong: 5 }];
  }
  await box(app, PADS).click();
  await expect(box(app, COVER)).toHaveCount(0);
  await expect(total(app)).toHaveText('0 đ');
});

test('a change whose answer is lost counts as made, and nobody is told that it failed', async ({ app, sandbox }) => {
  const { market, trouble } = sandbox;
  const failures = app.page.getByText('thất bại');
  market.cart.push({ id: 9100, buyer: 11, product: 2021, variant: 5, addOn: 0, quantity: 2 });
  await app.open('/cart1', signedIn('buyer', 11));
  await box(app, OIL).last().click();
  const pads = app.screen.getByRole('listitem').filter({ hasText: PADS });

  trouble.set('ChangeNumCart.php', { lost: true });
  await pads.getByRole('button', { name: 'Tăng số lượng' }).click();
  await expect(pads.getByLabel('Số lượng', { exact: true })).toHaveValue('3');
  trouble.set('update_Capacity.php', { lost: true });
  await app.button('Phân loại hàng: Chai 1L').click();
  await app.page.getByRole('button', { name: 'Can 4L', exact: true }).click();
  await app.page.getByRole('button', { name: 'Xác nhận' }).click();
  // It fell into the other one, which takes its place in the selection.
  await expect(box(app, OIL)).toHaveCount(1);
  await expect(total(app)).toHaveText('2.070.000 đ');

  // Another device deletes it meanwhile.
  market.cart = market.cart.filter(({ id }) => id !== 9001);
  await pads.getByRole('button', { name: `Xóa ${PADS}` }).click();
  await app.answer('Bạn muốn xóa sản phẩm này khỏi giỏ hàng', 'Đồng Ý');
  await expect(pads).toHaveCount(0);
  await expect(failures).toHaveCount(0);
});

test('a booked service arrives selected, and gets another time', async ({ app, sandbox }) => {
  await app.open('/selectrolestart5vi', signedIn('buyer', 11));
  await app.goTo('/cart1', { linknavigate: 'servicedetail?id=3011', CartChecked: ['9005', 77] });
  await expect(total(app)).toHaveText('180.000 đ');

  const lapsed = app.screen.getByRole('listitem').filter({ hasText: 'Vui lòng chọn lại thời gian giao phù hợp' });
  const time = lapsed.getByRole('button', { name: /Thời gian giao/ });
  const choose = app.page.getByRole('button', { name: 'Chọn', exact: true });
  const days = app.page.locator('ion-picker-column').first();
  const third = days.locator('ion-picker-column-option').nth(2);
  await time.click();
  await expect(third).toBeVisible();
  const first = (await days.locator('.option-active').textContent()) ?? '';
  // A day whose slots don't come isn't chosen with those of another day.
  sandbox.trouble.set('get-thosuachua-calendar.php', { fail: 500 });
  const failed = app.page.waitForResponse(/get-thosuachua-calendar/);
  await third.click();
  await failed;
  await expect(days.locator('.option-active')).toHaveText(first);
  await third.click();
  await expect(days.locator('.option-active')).toHaveText((await third.textContent()) ?? '');
  sandbox.trouble.set('Update-calendar-cart.php', { reply: { status: 0 } });
  await choose.click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect(lapsed).toBeVisible();

  await time.click();
  await third.click();
  await expect(days.locator('.option-active')).toHaveText((await third.textContent()) ?? '');
  await choose.click();
  await expect(lapsed).toHaveCount(0);
  const day = daysOf(sandbox.market, 201)[2]?.value;
  expect(sandbox.market.cart.find(({ id }) => id === 9006)).toMatchObject({ day, slot: 1 });
  await app.button('Quay lại').click();
  await app.expectAt('/servicedetail?id=3011');
});

test('what the cart was opened for isn’t chosen again once something else was', async ({ app }) => {
  const chosen = app.screen.getByRole('checkbox', { checked: true });
  const lookAtCheckout = async () => {
    await app.button('Thanh toán').click();
    await app.expectAt('/checkout1');
    await app.button('Quay lại').click();
    await expect(box(app, PADS)).toBeVisible();
  };
  await app.open('/selectrolestart5vi', signedIn('buyer', 11));
  await app.goTo('/cart1', { CartChecked: [9001] });
  await expect(box(app, PADS)).toBeChecked();
  await lookAtCheckout();
  await expect(chosen).toHaveCount(1);
  await box(app, PADS).click();
  await box(app, COVER).click();
  await lookAtCheckout();
  await expect(chosen).toHaveCount(0);
});

test('a buyer who isn’t signed in is asked to, and nothing is loaded', async ({ app, sandbox }) => {
  await app.open('/cart1');
  await app.answer('Vui lòng đăng nhập để sử dụng chức năng này!', 'Đăng nhập');
  await app.expectAt('/registerbuyer');
  expect(calls(sandbox, 'cart_info.php')).toEqual([]);
});

test('lines keep their place when the shops’ vouchers come late', async ({ app, sandbox }) => {
  sandbox.trouble.set('VoucherByShop.php', { wait: 1500, times: 9 });
  await app.open('/cart1', signedIn('buyer', 11));
  const line = app.screen.getByRole('listitem').nth(2);
  const place = await line.boundingBox();
  await expect(app.button('Voucher của shop')).toHaveCount(2);
  expect(await line.boundingBox()).toEqual(place);

  // A shop that refuses to tell has none, and no place is kept for them.
  sandbox.trouble.set('VoucherByShop.php', { reply: { status: 0 }, times: 9 });
  await app.open('/cart1');
  await expect(line).toBeVisible();
  await expect(app.screen.locator('.cart-voucher')).toHaveCount(0);
});
