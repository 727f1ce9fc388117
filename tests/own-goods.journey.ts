import { expect, signedIn, test } from './app';

const asked = (calls: { name: string; fields: object }[]) =>
  calls.filter(({ name }) => name === 'ListProductSeller.php');

test('what a shop hides or deletes is gone for buyers, and its list tells how things stand', async ({
  app,
  sandbox,
  morePhones,
}) => {
  const buyer = await morePhones();
  await buyer.open('/productdetail2?id=2041', signedIn('buyer', 11));
  await buyer.button('Thêm vào giỏ').click();

  await app.open('/sellerlistproduct', signedIn('seller', 101));
  const card = (name: string) => app.screen.getByRole('article').filter({ hasText: name });
  const camera = card('Camera hành trình 2K');
  const tab = (name: string) => app.screen.getByRole('tab', { name });

  // The first tap asks for the highest first, the second one for the lowest. Either way the list begins at its top.
  const cards = app.screen.getByRole('article');
  await cards.nth(40).scrollIntoViewIfNeeded();
  await app.button('Sắp xếp theo đã bán').click();
  await expect(cards.first()).toBeInViewport();
  await app.button('Sắp xếp theo đã bán').click();
  await expect.poll(() => asked(sandbox.calls).length).toBe(3);
  const directions = asked(sandbox.calls).map(({ fields }) => fields);
  expect(directions[1]).toMatchObject({ type: '2', filterByProduct: 'DESC' });
  expect(directions[2]).toMatchObject({ type: '2', filterByProduct: 'ASC' });

  // Its answer gets lost; the list tells that it was done.
  sandbox.trouble.set('uProductSellerHidden', { lost: true });
  await camera.getByRole('button', { name: 'Ẩn' }).click();
  await app.answer('Ẩn sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await app.answer('Ẩn sản phẩm thành công!');
  await expect(camera).toHaveCount(0);
  await buyer.goTo('/cart1');
  await expect(buyer.screen.getByText('Hết hàng').first()).toBeVisible();

  await tab('Ẩn').click();
  await camera.getByRole('button', { name: 'Hiện' }).click();
  await app.answer('Hiện sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await app.answer('Hiện sản phẩm thành công!');

  // A list that isn't told doesn't tell that the product is gone.
  await tab('Còn hàng').click();
  await expect(camera).toBeVisible();
  sandbox.trouble.set('dProductSeller', { fail: 500 });
  sandbox.trouble.set('ListProductSeller.php', { reply: { status: 0 } });
  await camera.getByRole('button', { name: 'Xóa' }).click();
  await app.answer('Xóa sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await app.answer('Xóa không thành công. Vui lòng thử lại!');
  // What has just sold out stands in another list, and isn't gone either.
  const sold = sandbox.market.products.find(({ id }) => id === 2041);
  Object.assign(sold ?? {}, { amount: 0 });
  sandbox.trouble.set('uProductSellerHidden', { fail: 500 });
  await camera.getByRole('button', { name: 'Ẩn' }).click();
  await app.answer('Ẩn sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await app.answer('Ẩn sản phẩm không thành công. Vui lòng thử lại!');
  sandbox.trouble.set('dProductSeller', { fail: 500 });
  await camera.getByRole('button', { name: 'Xóa' }).click();
  await app.answer('Xóa sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await app.answer('Xóa không thành công. Vui lòng thử lại!');
  await camera.getByRole('button', { name: 'Xóa' }).click();
  await app.answer('Xóa sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await app.answer('Xóa sản phẩm thành công!');
  expect(sold?.state).toBe('deleted');
  await expect(camera).toHaveCount(0);

  // A row goes before the new list is there: the next tap on "Xóa" is for another product.
  const name = await cards.first().getByRole('heading').innerText();
  sandbox.trouble.set('ListProductSeller.php', { wait: 3000 });
  await cards.first().getByRole('button', { name: 'Xóa' }).click();
  await app.answer('Xóa sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await expect(app.screen.getByText(name)).toHaveCount(0, { timeout: 2000 });
});

test('a list that was left and entered again takes in what was hidden meanwhile', async ({ app, sandbox }) => {
  await app.open('/sellerstoremanager', signedIn('seller', 101));
  await app.goTo('/sellerlistproduct');
  const camera = app.screen.getByRole('article').filter({ hasText: 'Camera hành trình 2K' });
  sandbox.trouble.set('uProductSellerHidden', { wait: 3000 });
  await camera.getByRole('button', { name: 'Ẩn' }).click();
  await app.answer('Ẩn sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await app.goTo('/sellerstoremanager');
  await app.goTo('/sellerlistproduct');
  await app.answer('Ẩn sản phẩm thành công!');
  await expect(camera).toHaveCount(0);
});

test('only a company with a complete dossier shows its services', async ({ app, sandbox }) => {
  sandbox.trouble.set('checkStatusRepairworker', { reply: { status: 1, data: [{ status: 2 }] } });
  await app.open('/repairworkerlistproduct', signedIn('worker', 201));
  await app.screen.getByRole('tab', { name: 'Ẩn' }).click();
  await app.button('Hiện').click();
  await app.answer('Hiện sản phẩm này khỏi danh mục ?', 'Đồng ý');
  await app.answer('Vui lòng chờ xét duyệt hồ sơ của bạn!');
  expect(sandbox.calls.some(({ name }) => name === 'uProductRepairworkerShow')).toBe(false);
});
