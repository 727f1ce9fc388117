import { fitting, vehicleNamed } from '../sandbox/tables/vehicles';
import { pause } from '../src/core/pause';
import { type App, expect, signedIn, test } from './app';
import { addPictures, choose, closed, field, film, picture, sheet } from './forms';
import { buyersDevice } from './shopping';

const shop = signedIn('seller', 101);
const NO_OPTIONS = 'Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet';

/** Fills in the form of a new product but for its price. */
async function describe(app: App, ...media: (typeof film)[]) {
  const tiles = app.button('Thêm hình ảnh');
  await addPictures(app, tiles.first(), picture('avatar'));
  await addPictures(app, tiles.first(), ...media);
  await field(app, 'Tên sản phẩm').fill('Áo mưa hai lớp');
  await field(app, 'Mô tả').click();
  await app.page.keyboard.type('Chống nước, ');
  await app.button('Chữ đậm').click();
  await app.page.keyboard.type('rất nhẹ');

  await app.button(/^Danh mục sản phẩm/).click();
  await sheet(app).getByPlaceholder('Tìm danh mục sản phẩm...').fill('an toàn');
  await sheet(app).getByRole('radio', { name: 'Dụng cụ, an toàn' }).click();
  await sheet(app).getByRole('button', { name: 'Xong' }).click();
  await closed(app);
  await app.button(/^Loại phương tiện/).click();
  await sheet(app).getByRole('radio', { name: 'Xe máy' }).click();
  await closed(app);
  await app.button(/^Hãng sản xuất/).click();
  await sheet(app).getByRole('checkbox', { name: 'Honda' }).click();
  // The choice counts without "Xong" too, and so does what lies below it.
  await sheet(app).getByRole('button', { name: 'Đóng' }).click();
  await closed(app);
  await choose(app, /^Model/, 'Vision');
  await choose(app, /^Năm/, '2024', '2023');

  await field(app, 'Từ khóa tìm kiếm').fill('áo mưa, Xe tay ga');
  await field(app, 'Đơn vị').fill('cái');
  for (const [size, value] of Object.entries({ 'Dài (cm)': '30', 'Rộng (cm)': '20,5', 'Cao (cm)': '4' })) {
    await field(app, size).fill(value);
  }
  await field(app, 'Khối lượng (kg)').fill('0,8');
}

test('what a shop writes down, a buyer finds and buys', async ({ app: seller, sandbox, morePhones }) => {
  test.setTimeout(90_000);
  const [product] = sandbox.market.products;
  await seller.open('/addnewproduct', shop);
  await describe(seller, picture('one'), { ...film, buffer: Buffer.from('other') }, film);
  // The film that moves up is the one that plays there.
  const films = seller.screen.locator('video');
  const playing = () => films.last().evaluate((video: HTMLVideoElement) => video.currentSrc);
  const last = await playing();
  await seller.button('Xóa hình ảnh 2').click();
  await seller.answer('Bạn muốn xóa ảnh này khỏi danh sách ?', 'Đồng ý');
  await expect(films).toHaveCount(1);
  await expect.poll(playing).toBe(last);
  await seller.button('Thêm biến thể').click();
  await addPictures(seller, seller.button('Thêm hình ảnh').last(), picture('colours'));
  await field(seller, 'Giá trị biến thể 1').fill('Xanh,Đỏ');
  await seller.button('Thêm nhóm biến thể').click();
  await field(seller, 'Giá trị biến thể 2').fill('M,L,XL');
  await field(seller, 'Đơn vị').click();
  let price = 150_000;
  for (const colour of ['Xanh', 'Đỏ']) {
    for (const size of ['M', 'L', 'XL']) {
      await field(seller, `Giá ${colour} / ${size}`).pressSequentially(String(price));
      await field(seller, `Số lượng ${colour} / ${size}`).fill('7');
      price += 5000;
    }
  }
  // Going through a field that stays as it is takes nothing away.
  await field(seller, 'Giá trị biến thể 1').click();
  await seller.button('Xác nhận').click();
  await expect(seller.page.getByText('Thêm sản phẩm thành công')).toBeVisible();
  await seller.expectAt('/sellerlistproduct');

  const [added] = sandbox.market.products;
  expect(added).not.toBe(product);
  expect(added).toMatchObject({
    title: 'Áo mưa hai lớp',
    description: '<p>Chống nước, <strong>rất nhẹ</strong></p>',
    price: 150_000,
    amount: 42,
    weight: 0.8,
    chieurong: 20.5,
    hashtags: ['áo mưa', 'Xe tay ga'],
    Files: [{ is_video: 0 }, { is_video: 1 }],
  });

  const buyer = await morePhones();
  await buyer.open('/vehicleservice', {
    ...buyersDevice,
    service_nguoilienhe: vehicleNamed('Honda Vision 2024', 1),
  });
  await buyer.screen.getByText('Áo mưa hai lớp').first().click();
  await expect(buyer.screen.locator('video')).toHaveCount(1);
  await buyer.screen.getByRole('radio', { name: 'Đỏ / XL' }).click();
  await buyer.button('Mua ngay').click();
  await buyer.expectAt('/cart1');
  await expect(buyer.screen.getByText('Đỏ / XL')).toBeVisible();
  await expect(buyer.screen.locator('.cart-total')).toHaveText('175.000 đ');
});

test('a new product whose answer is lost is stored once, with all its pictures', async ({ app, sandbox }) => {
  test.setTimeout(90_000);
  const { products } = sandbox.market;
  const before = products.length;
  await app.open('/addnewproduct', shop);
  const photos = Array.from({ length: 10 }, (_, at) => picture(`photo ${at}`, 200_000));
  await describe(app, ...photos);
  await field(app, 'Giá bán').pressSequentially('95000');
  await field(app, 'Số lượng').fill('1200');

  // It never arrives, and what another phone adds meanwhile isn't taken for it.
  sandbox.trouble.set('AddProductSeller.php', { fail: 500 });
  await app.button('Xác nhận').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  products.push({ ...structuredClone(products[0] as (typeof products)[0]), id: 99_999, nhacungcap_id: 101 });
  sandbox.trouble.set('AddProductSeller.php', { late: 1000 });
  await app.button('Xác nhận').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect(field(app, 'Giá bán')).toHaveValue('95.000');
  await expect.poll(() => products.length).toBe(before + 2);
  await field(app, 'Giá bán').fill('99000');
  await app.button('Xác nhận').click();
  await app.answer('Thông tin gửi lần đầu đã được lưu');
  await app.expectAt('/sellerlistproduct');
  expect(products).toHaveLength(before + 2);
  expect(products[0]).toMatchObject({ price: 95_000, amount: 1200, Files: { length: 10 } });
});

test('an editor adds to a product what is new, once, and removes at once', async ({ app, sandbox }) => {
  const product = sandbox.market.products.find(({ id }) => id === 1011);
  if (!product) throw new Error('No such product');
  await app.open('/sellerlistproduct', shop);
  // The reply for the product before comes late, and belongs to nobody.
  sandbox.trouble.set('DetailProductSeller.php', { wait: 1500 });
  await app.goTo('/editproduct?id=2041');
  await app.goTo('/sellerlistproduct');
  await app.goTo('/editproduct?id=1011');
  await expect(field(app, 'Tên sản phẩm')).toHaveValue(product.title);

  await app.button('Tắt biến thể').click();
  await app.answer('Bạn không được đóng khi còn biến thể !');
  await app.button('Xóa Bộ sau').click();
  await app.answer('Bạn muốn xóa biến thể này không ?', 'Đồng ý');
  await expect.poll(() => product.Capacity.map(({ product_code }) => product_code)).toEqual(['Bộ trước', 'Cả 4 bánh']);
  sandbox.trouble.set('DeleteImageProduct.php', { lost: true });
  await app.button('Xóa hình ảnh đã lưu 1').click();
  await app.answer('Bạn muốn xóa ảnh này khỏi danh sách ?', 'Đồng ý');
  await app.answer('Xóa hình ảnh thành công');
  expect(product.Files).toHaveLength(3);
  sandbox.trouble.set('ChangeImageProduct.php', { lost: true });
  await addPictures(app, app.button('Thay hình ảnh đại diện'), picture('avatar'));
  await app.answer('Cập nhật ảnh thành công.');

  await app.page.route('https://www.youtube.com/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: 'film' }),
  );
  await field(app, 'Mô tả').click();
  await app.page.keyboard.press('Control+End');
  await app.page.keyboard.type(', xem cách lắp:');
  await app.button('Thêm video vào mô tả').click();
  await sheet(app).getByRole('textbox').fill('https://youtu.be/lapMaPhanh?t=4');
  await sheet(app).getByRole('button', { name: 'Xong' }).click();
  await closed(app);
  await app.page.keyboard.type('Hỏi thợ nếu cần.');

  await addPictures(app, app.button('Thêm hình ảnh').first(), picture('new'));
  await field(app, 'Giá trị biến thể 1').fill('Bộ bốn');
  // A finger leaves the field and sends the form in one go.
  await app.button('Xác nhận').tap();
  await app.answer('Vui lòng chọn hình ảnh của biến thể!');
  await field(app, 'Giá Bộ bốn').pressSequentially('1100000');
  await addPictures(app, app.button('Thêm hình ảnh').last(), picture('four'));
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng nhập giá và số lượng biến thể!');
  await field(app, 'Số lượng Bộ bốn').fill('3');

  sandbox.trouble.set('UpdateProductSeller.php', { late: 500 });
  await app.button('Xác nhận').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect.poll(() => product.Capacity.length).toBe(3);
  await field(app, 'Tên sản phẩm').fill('Má phanh gốm cho Vios');
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
  expect(product).toMatchObject({ title: 'Má phanh gốm cho Vios', price: 300_000, amount: 32 });
  expect([product.Files.length, product.Capacity.length]).toEqual([4, 3]);
  expect(product.description).toMatch(
    /<ul><li>.*<li>Đổi trả trong 7 ngày, xem cách lắp:<\/li><\/ul><iframe .*src="https:\/\/www.youtube.com\/embed\/lapMaPhanh"><\/iframe><ul><li>Hỏi thợ nếu cần/,
  );
});

test('what is typed goes behind the picture that was tapped, also the word that a keyboard still holds', async ({
  app,
  sandbox,
}) => {
  const product = sandbox.market.products.find(({ id }) => id === 2041);
  const price = product?.price;
  await app.open('/editproduct?id=2041', shop);
  await field(app, 'Giá bán').press('End');
  await field(app, 'Mô tả').getByRole('img').click();
  await app.page.keyboard.type('Chống nước ');
  const phone = await app.page.context().newCDPSession(app.page);
  const compose = async (text: string) => {
    // Nobody types sooner after a tap.
    await pause(100);
    await phone.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  };
  await compose('mưa');
  await app.button('Chữ đậm').tap();
  await compose('to');
  await app.button('Chữ đậm').tap();
  await compose(', gió');
  const photo = picture('rain');
  await addPictures(app, app.button('Thêm hình ảnh vào mô tả'), photo);
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
  expect(product?.price).toBe(price);
  expect(product?.description).toContain(
    `Chống nước mưa<strong>to</strong>, gió<img src="data:image/png;base64,${photo.buffer.toString('base64')}">`,
  );
});

test('an iPhone shows a link in place of a video, and whoever edits the text there keeps the video', async ({
  app,
  sandbox,
}) => {
  const product = sandbox.market.products.find(({ id }) => id === 1011);
  if (!product) throw new Error('No such product');
  product.description = `<p>Cách lắp:</p><iframe src="https://www.youtube.com/embed/lapMaPhanh?start=4"></iframe>
    <iframe src="https://www.youtube.com/embed/videoseries?list=PLphanh"></iframe>`;
  await app.page.route('https://www.youtube.com/**', (route) => route.fulfill({ body: 'film' }));
  await app.page.addInitScript(() => Object.assign(window, { CapacitorCustomPlatform: { name: 'ios', plugins: {} } }));

  await app.open('/productdetail2?id=1011', shop);
  await app.button(/Xem mô tả/).click();
  const text = sheet(app).locator('.stored-html');
  const links = text.getByRole('link', { name: 'Xem video trên YouTube' });
  await expect(links).toHaveCount(2);
  await expect(links.first()).toHaveAttribute('href', 'https://www.youtube.com/watch?v=lapMaPhanh');
  await expect(links.last()).toHaveAttribute('href', 'https://www.youtube.com/playlist?list=PLphanh');
  await expect(text.locator('iframe')).toHaveCount(0);

  await app.open('/editproduct?id=1011');
  await app.screen.getByText('Cách lắp:').click();
  await app.page.keyboard.press('Control+Home');
  await app.page.keyboard.type('Xem ');
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
  expect(product.description).toMatch(/^<p>Xem Cách lắp:<\/p><iframe .*youtube.com\/embed\/lapMaPhanh/);
});

test('a product without its variants costs what its form says', async ({ app, sandbox }) => {
  const product = sandbox.market.products.find(({ id }) => id === 1011);
  if (!product) throw new Error('No such product');
  await app.open('/editproduct?id=1011', shop);
  for (const { product_code } of product.Capacity) {
    await app.button(`Xóa ${product_code}`).click();
    await app.answer('Bạn muốn xóa biến thể này không ?', 'Đồng ý');
    await expect(app.button(`Xóa ${product_code}`)).toHaveCount(0);
  }
  await app.button('Tắt biến thể').click();
  const price = field(app, 'Giá bán');
  await expect(price).toHaveValue('300.000');
  // Its first digit is corrected, not the whole.
  for (const key of ['Home', 'ArrowRight', 'Backspace', '4']) await price.press(key);
  await expect(price).toHaveValue('400.000');
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
  expect(product).toMatchObject({ price: 400_000, amount: 38, Capacity: [] });
});

test('other makers ask for their models, however soon the shop saves, and trailers need no maker', async ({
  app,
  sandbox,
}) => {
  await app.open('/editproduct?id=1011', shop);
  await app.button(/^Hãng sản xuất/).click();
  await sheet(app).getByRole('checkbox', { name: 'Honda' }).click();
  // The thumb is faster than the screen: it saves as the sheet goes.
  await app.page.evaluate(() => {
    const save = document.querySelector<HTMLElement>('[data-shown] ion-footer ion-button');
    new MutationObserver((_, seen) => {
      if (document.querySelector('ion-modal')) return;
      seen.disconnect();
      save?.click();
    }).observe(document.querySelector('ion-app') ?? document.body, { childList: true });
  });
  sandbox.trouble.set('getComboCategory.php', { fail: 0 });
  await sheet(app).getByRole('button', { name: 'Đóng' }).click();
  await app.answer(NO_OPTIONS);
  await app.answer('Vui lòng chọn Model!');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn Model!');
  expect(sandbox.calls.filter(({ name }) => name === 'UpdateProductSeller.php')).toEqual([]);

  await app.button(/^Loại phương tiện/).click();
  sandbox.trouble.set('getComboCategory.php', { fail: 0 });
  await sheet(app).getByRole('radio', { name: 'Rơ moóc' }).click();
  await app.answer(NO_OPTIONS);
  await closed(app);
  // Only an answer tells that there are none.
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn hãng sản xuất!');
  await app.button(/^Hãng sản xuất/).click();
  await expect(sheet(app).getByText('Chưa có dữ liệu')).toBeVisible();
  await sheet(app).getByRole('button', { name: 'Xong' }).click();
  await closed(app);
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
});

test('all makers are those of further pages, too, and all of their models', async ({ app, sandbox }) => {
  await app.open('/editproduct?id=1011', shop);
  await app.button(/^Hãng sản xuất/).click();
  const ticks = sheet(app).getByRole('checkbox');
  const all = sheet(app).getByRole('checkbox', { name: 'Chọn tất cả' });
  await expect(all).not.toBeChecked();
  sandbox.trouble.set('getComboCategory.php', { fail: 0 });
  await all.click();
  await app.answer(NO_OPTIONS);
  await expect(sheet(app).getByRole('checkbox', { checked: true })).toHaveCount(1);
  await all.click();
  await expect(all).toBeChecked();
  await ticks.last().scrollIntoViewIfNeeded();
  await expect(ticks).toHaveCount(21);
  await expect(sheet(app).getByRole('checkbox', { checked: false })).toHaveCount(0);

  const done = async () => {
    await sheet(app).getByRole('button', { name: 'Xong' }).click();
    await closed(app);
  };
  await done();

  // With years, it fits only these.
  await app.button(/^Model/).click();
  await all.click();
  await done();
  await app.button(/^Năm/).click();
  await ticks.first().click();
  await done();
  await app.button(/^Model/).click();
  await all.click();
  await done();
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn Model!');

  // Nobody ticks a thousand models and years for what fits every car.
  await app.button(/^Hãng sản xuất/).click();
  await ticks.last().click();
  await all.click();
  await done();
  sandbox.trouble.set('UpdateProductSeller.php', { lost: true });
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
  expect(sandbox.market.products.find(({ id }) => id === 1011)?.fits).toEqual(fitting('Ô tô'));
});

test('a search finds whole groups, and each year once, but doesn’t make up for a year', async ({ app, sandbox }) => {
  const search = (text: string) =>
    sheet(app)
      .getByPlaceholder(/^(Tìm|vd)/)
      .fill(text);
  const done = sheet(app).getByRole('button', { name: 'Xong' });
  const years = sheet(app).getByRole('checkbox');
  await app.open('/editproduct?id=1011', shop);
  await app.button(/^Danh mục sản phẩm/).click();
  await search('động cơ');
  await expect(sheet(app).getByRole('radio')).toHaveCount(5);
  await done.click();
  await closed(app);

  // Another model takes the chosen years with it.
  await choose(app, /^Model/, 'Wigo');
  await app.button(/^Năm/).click();
  const found = app.page.waitForResponse(/SearchYear/);
  await search('2003-2026');
  await found;
  await years.last().scrollIntoViewIfNeeded();
  await expect(sheet(app).getByText('Đang tải...')).toHaveCount(0);
  await expect(years).toHaveCount(33);
  await search('1900');
  await expect(years).toHaveCount(0);
  await done.click();
  await closed(app);
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng chọn năm sản xuất!');
  // Whoever clears it and gets no answer can still ask for the years.
  await app.button(/^Năm/).click();
  sandbox.trouble.set('getComboCategory.php', { fail: 0 });
  await search('');
  await app.answer(NO_OPTIONS);
  await sheet(app).getByRole('button', { name: 'Thử lại' }).click();
  await years.first().click();
  await done.click();
  await closed(app);
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
});

test('seeded products that are saved untouched stay as they are', async ({ app, sandbox }) => {
  const products = sandbox.market.products.filter(({ id }) => [1011, 1061, 2041].includes(id));
  // What they fit may be told in another order, and forms end lines in their own way.
  const now = () =>
    structuredClone(products).map(({ fits, description, ...rest }) => ({
      ...rest,
      fits: fits.sort(),
      description: description.replaceAll('\r', ''),
    }));
  const before = now();
  await app.open('/sellerlistproduct', shop);
  for (const { id, title, nhacungcap_id } of products) {
    if (nhacungcap_id !== 101) throw new Error(`${title} is another shop's`);
    await app.goTo(`/editproduct?id=${id}`);
    await expect(field(app, 'Tên sản phẩm')).toHaveValue(title);
    await app.button('Xác nhận').click();
    await app.expectAt('/sellerlistproduct');
  }
  expect(now()).toEqual(before);
});

test('whoever goes back before a save fails hears of it', async ({ app, sandbox }) => {
  await app.open('/editproduct?id=2041', shop);
  await field(app, 'Giá bán').fill('2500000');
  sandbox.trouble.set('UpdateProductSeller.php', { wait: 1500, fail: 0 });
  await app.button('Xác nhận').click();
  await app.button('Quay lại').click();
  await app.expectAt('/sellerlistproduct');
  await expect(app.page.getByText('Thay đổi trước đó: Có lỗi xảy ra')).toBeVisible();
});
