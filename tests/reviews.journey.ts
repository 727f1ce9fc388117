import { type App, expect, signedIn, test } from './app';

const tab = (app: App, name: string) => app.screen.locator('ion-segment-button', { hasText: name });
const rows = (app: App) => app.screen.getByRole('article');

async function rate(app: App, code: string, text: string) {
  await app.screen
    .getByRole('article', { name: `#${code}` })
    .getByRole('button', { name: 'Đánh giá' })
    .click();
  const sheet = app.page.locator('ion-modal').last();
  const product = sheet.getByRole('listitem').getByRole('button');
  const star = sheet.getByRole('button', { name: '1 sao' });
  await expect(product.or(star)).toBeVisible();
  if (await product.isVisible()) await product.click();
  await star.click();
  await sheet.getByPlaceholder('Nội dung đánh giá').fill(text);
  await sheet.getByRole('button', { name: 'Xác nhận' }).dblclick();
  await expect(sheet.getByPlaceholder('Nội dung đánh giá')).toHaveCount(0);
}

test('what buyers say reaches the shop, and whoever did the job', async ({ app }) => {
  await app.open('/tab41?tab=shippedOrder', {
    ...signedIn('buyer', 11),
    ...signedIn('worker', 211),
    ...signedIn('seller', 101),
  });
  await rate(app, 'DV426', 'Thợ làm ẩu');
  await app.goTo('/repairworkershowcustomerrateperson');
  await tab(app, '1 sao (1)').click();
  await expect(rows(app)).toContainText(['Thợ làm ẩu']);

  await app.goTo('/tab41?tab=shippedOrder');
  await rate(app, 'DV410', 'Hàng cũ');
  await app.goTo('/sellershowcustomerrate');
  await tab(app, '1 sao (1)').click();
  await expect(rows(app)).toContainText(['Hàng cũ']);
});

test('a review whose form was closed before the answer is there once, and nobody is asked for it again', async ({
  app,
  sandbox,
}) => {
  const { reviews } = sandbox.market;
  reviews.length = 0;
  const sheets = app.page.locator('ion-modal');
  const text = sheets.getByPlaceholder('Nội dung đánh giá');
  const send = async (name: string, script = 'ListReview.php') => {
    await text.fill('Tốt');
    sandbox.trouble.set(script, { wait: 1000 });
    await sheets.last().getByRole('button', { name, exact: true }).click();
  };
  const close = () => sheets.last().getByRole('button', { name: 'Đóng' }).click();

  // Some backends refuse an empty list.
  await app.page.route('**/ListReview.php', (route) =>
    !reviews.length && route.request().postData()?.includes('getdata')
      ? route.fulfill({ json: { status: 0 } })
      : route.fallback(),
  );
  await app.open('/productdetail1?id=1011', signedIn('buyer', 11));
  const write = app.button(/^Đánh giá$/);
  await write.click();
  await send('Đánh giá');
  await close();
  await write.click();
  await expect(text).toHaveValue('');
  await close();
  await expect(app.screen.getByRole('heading', { name: 'Đánh giá (1/1)' })).toBeVisible();
  expect(reviews).toHaveLength(1);

  await app.goTo('/tab41?tab=shippedOrder');
  const rate = (code: string) =>
    app.screen.getByRole('article', { name: `#${code}` }).getByRole('button', { name: 'Đánh giá' });
  await rate('DV410').click();
  const products = sheets.getByRole('listitem').getByRole('button');
  await products.click();
  await send('Xác nhận');
  await close();
  await expect(products).toHaveCount(0);
  expect(reviews).toHaveLength(2);
  await close();
  await rate('DV426').click();
  await send('Xác nhận', 'AddReviewTSC.php');
  const looked = app.page.waitForResponse(/List-Order-Pending/);
  await close();
  await (await looked).finished();
  // Whoever taps again at once doesn't get to a second form.
  await rate('DV426').click({ force: true });
  await expect(rate('DV426')).toHaveCount(0);
  await expect(sheets).toHaveCount(0);
});

test('reviews grow to their end, and those of one star stand under no other', async ({ app, sandbox }) => {
  const script = 'ListReviewProductRepairworker.php';
  const last = () => rows(app).last().scrollIntoViewIfNeeded();
  await app.open('/repairworkershowcustomerrate', signedIn('worker', 201));
  await expect(tab(app, 'Tất cả (27)')).toBeVisible();
  await expect(rows(app)).toHaveCount(10);
  sandbox.trouble.set(script, { fail: 500 });
  await last();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await rows(app).first().scrollIntoViewIfNeeded();
  await last();
  await expect(rows(app)).toHaveCount(20);
  await last();
  await expect(rows(app)).toHaveCount(27);

  sandbox.trouble.set(script, { fail: 500 });
  await tab(app, '2 sao').click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  await expect(rows(app)).toHaveCount(0);
  await app.button('Thử lại').click();
  await expect(rows(app).first()).toBeVisible();
  for (const row of await rows(app).all()) await expect(row.getByRole('img', { name: '2/5 sao' })).toBeVisible();
});
