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
