import { type App, expect, signedIn, test } from './app';
import { buyersDevice, order, placed, selectAll, total } from './shopping';

const inFront = (app: App, name: string | RegExp) => app.page.getByRole('button', { name, exact: true }).last();

/** Without a date it takes the day that is marked: today. */
async function pickDay(app: App, label: string, date?: Date) {
  await app.button(label).click();
  const calendar = app.page.locator('ion-datetime');
  if (date) await calendar.locator(`[data-month="${date.getMonth() + 1}"][data-day="${date.getDate()}"]`).click();
  await inFront(app, 'Xong').click();
  await expect(calendar).toHaveCount(0);
}

test('a shop makes a voucher once, though the answer is lost, and its only code is good for one order', async ({
  app,
  sandbox,
  morePhones,
}) => {
  // Three people, each with a phone.
  test.setTimeout(120_000);
  const { market } = sandbox;
  await app.open('/sellercreatevoucher', signedIn('seller', 101));
  await app.button('Thêm voucher').click();
  await app.button('Chọn loại voucher').click();
  await inFront(app, 'Voucher toàn shop').click();
  // Forms send the end of a line in their own way.
  await app.screen.getByLabel('Tên chương trình').fill('Quà\ncho khách quen');
  await app.screen.getByPlaceholder('Tối đa 5 ký tự').fill('QUEN1');
  await pickDay(app, 'Bắt đầu', market.clock.now());
  await pickDay(app, 'Kết thúc');
  await app.button(/^Loại giảm giá/).click();
  await app.page.getByRole('radio', { name: 'Giảm theo số tiền' }).click();
  await app.page.getByPlaceholder('Số tiền giảm (đ)').fill('30000');
  await inFront(app, 'Xong').click();
  await app.screen.getByPlaceholder('Giá trị tối thiểu (đ)').fill('100000');
  await app.screen.getByPlaceholder('Tổng số mã giảm giá').fill('1');

  // Its answer gets lost: it is there all the same, and isn't made again.
  sandbox.trouble.set('AddVoucherSeller.php', { lost: true });
  await app.button('Xác nhận').click();
  await app.expectAt('/sellercreatevoucher');
  await app.screen.locator('ion-segment-button', { hasText: 'Đang diễn ra' }).click();
  await expect(app.screen.getByRole('article').filter({ hasText: 'Quà cho khách quen' })).toContainText('30.000 đ');
  const made = market.vouchers.filter(({ ma_giam_gia }) => ma_giam_gia === 'QUEN1');
  expect(made).toHaveLength(1);
  expect(made[0]).toMatchObject({ muc_gia_km: 30_000, gia_tri_don_hang: 100_000, ma_kha_dung: 1 });

  const [buyer, next] = [await morePhones(), await morePhones()];
  await buyer.open('/productdetail2?id=1012', buyersDevice);
  await buyer.button(/Mã giảm giá/).click();
  // Buyers read the terms, not what the shop calls it.
  await expect(buyer.page.getByText('Giảm 30K').first()).toBeVisible();
  await expect(buyer.page.getByText('Quà cho khách quen')).toHaveCount(0);

  // Two buyers are about to use its only code.
  market.cart = [11, 12].map((who) => ({
    id: 9100 + who,
    buyer: who,
    product: 1011,
    variant: 1,
    addOn: 0,
    quantity: 1,
  }));
  await buyer.goTo('/cart1');
  await next.open('/cart1', { ...buyersDevice, ...signedIn('buyer', 12) });
  for (const phone of [buyer, next]) {
    await selectAll(phone);
    await phone.button('Voucher của shop').click();
    await phone.page.getByRole('button', { name: 'Giảm 30K' }).click();
    await expect(total(phone)).toHaveText('255.000 đ');
    await phone.button('Thanh toán').click();
    await expect(phone.screen.getByText('Địa chỉ nhận hàng')).toBeVisible();
  }
  const before = market.orders.length;
  await order(buyer);
  await expect(placed(buyer)).toBeVisible();
  expect(market.orders.slice(before)).toMatchObject([{ buyer: 11, voucher: made[0]?.id, discount: 30_000 }]);
  expect(made[0]).toMatchObject({ ma_kha_dung: 0 });
  await order(next);
  // Whoever pays by card isn't charged for what can't be ordered any more.
  await next.answer('Giỏ hàng đã thay đổi. Vui lòng kiểm tra lại');
  await expect(next.screen.getByText('Voucher của shop')).toHaveCount(0);
  expect([market.orders.length, market.payments]).toEqual([before + 1, []]);
});

test('a promotion takes its percentage off while it runs, and is changed though one of its products is deleted', async ({
  app,
  sandbox,
  morePhones,
}) => {
  const { market } = sandbox;
  const gone = market.products.find(({ id }) => id === 1034);
  if (gone) gone.state = 'deleted';
  const buyer = await morePhones();
  await buyer.open('/productdetail2?id=1033', buyersDevice);
  const price = market.products.find(({ id }) => id === 1033)?.price ?? 0;
  const off = (percent: number) => `${(price * (1 - percent / 100)).toLocaleString('de-DE')}`;
  await expect(buyer.screen.getByText(off(12)).first()).toBeVisible();

  await app.open('/editpromotion?id=8501', signedIn('seller', 101));
  await expect(app.button(/2 sản phẩm/)).toBeVisible();
  // A part of a percent is left out; it doesn't make 205 of it.
  await app.screen.getByPlaceholder('% Giảm').fill('20,5');
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerpromotionlist');
  expect(market.programmes.find(({ id }) => id === 8501)).toMatchObject({ percent: 20, items: [1033, 1034] });

  await buyer.goTo('/vehicleservice');
  await buyer.goTo('/productdetail2?id=1033');
  await expect(buyer.screen.getByText(off(20)).first()).toBeVisible();

  // A repair costs less from its own page to its order: 240.000 without 15 %.
  await buyer.goTo('/servicedetail?id=3081');
  await expect(buyer.screen.getByText('204.000', { exact: true })).toBeVisible();
  await expect(buyer.button('Thời giao giao:')).toContainText(':00');
  await buyer.button('Mua ngay').click();
  await expect(total(buyer)).toHaveText('204.000 đ');
  await buyer.button('Thanh toán').click();
  await order(buyer);
  await expect(placed(buyer)).toBeVisible();
  expect(market.orders.at(-1)).toMatchObject({ provider: 201, total: 204_000, lines: [{ dongia: 204_000 }] });
});

test('a repair company is told why a code can’t be used, and its advertisements stay as they were saved', async ({
  app,
  sandbox,
}) => {
  const limits = { limited: '1', money: '500000', first: '2027-01-01', last: '2027-03-01' };
  sandbox.market.advertising.push({ provider: 201, ...limits, automatic: '0', items: [] });
  await app.open('/repairworkersponsor', signedIn('worker', 201));
  await app.button(/^Ngân sách và thời gian/).click();
  await app.page.getByRole('radio', { name: 'Không giới hạn' }).first().click();
  await app.page.getByRole('radio', { name: 'Không giới hạn' }).last().click();
  await app.page.getByRole('button', { name: 'Đóng' }).last().click();
  await app.button(/^Dịch vụ/).click();
  await app.page.getByRole('checkbox').first().click();
  await inFront(app, 'Xác nhận').click();
  await expect(app.button(/Đã chọn 1/)).toBeVisible();
  sandbox.trouble.set('UpdateAdvertisementRepairworker.php', { lost: true });
  await app.button('Xác nhận').click();
  await app.expectAt('/repairworkerstoremanager');
  await app.goTo('/repairworkersponsor');
  await expect(app.button(/Đã chọn 1/)).toBeVisible();
  await expect(app.screen.getByText(/đến không giới hạn/)).toBeVisible();

  sandbox.trouble.set('AddVoucherRepairworker.php', {
    reply: { status: 2, data: { message: 'Mã giảm giá này đã có. Vui lòng nhập mã khác!' } },
  });
  // The vouchers that were there before come late. The save waits for them, but doesn't ask for them once more.
  sandbox.trouble.set('ListVoucherRepairworker.php', { wait: 4000, times: 3 });
  await app.goTo('/addnewvoucherservice');
  await app.button('Chọn loại voucher').click();
  await inFront(app, 'Voucher toàn shop').click();
  await app.screen.getByLabel('Tên chương trình').fill('Giảm 50K');
  await app.screen.getByPlaceholder('Tối đa 5 ký tự').fill('DP50K');
  await pickDay(app, 'Bắt đầu');
  await pickDay(app, 'Kết thúc');
  const type = (name: string) => app.page.getByRole('radio', { name });
  const percentage = app.page.getByPlaceholder('Phần trăm giảm (%)');
  await app.button(/^Loại giảm giá/).click();
  await type('Giảm theo phần trăm').click();
  await percentage.fill('7,5');
  // An amount and a percentage say nothing of each other.
  await type('Giảm theo số tiền').click();
  await type('Giảm theo phần trăm').click();
  await expect(percentage).toHaveValue('');
  await percentage.fill('101');
  await inFront(app, 'Xong').click();
  await app.screen.getByPlaceholder('Giá trị tối thiểu (đ)').fill('100000');
  await app.screen.getByPlaceholder('Tổng số mã giảm giá').fill('5');
  await app.button('Xác nhận').click();
  await app.answer('Vui lòng nhập mức khuyến mãi!');
  await app.button(/^Loại giảm giá/).click();
  await percentage.fill('7,5 %');
  await inFront(app, 'Xong').click();
  sandbox.calls.length = 0;
  await app.button('Xác nhận').click();
  await app.answer('Mã giảm giá này đã có. Vui lòng nhập mã khác!');
  expect(sandbox.calls.map(({ name }) => name)).toEqual(['AddVoucherRepairworker.php']);
  // There is an older one of this name and code, for the same day: that isn't the new one.
  const today = sandbox.market.clock.day(0).slice(0, 10);
  const older = sandbox.market.vouchers.find(({ ma_giam_gia }) => ma_giam_gia === 'DP50K');
  Object.assign(older ?? {}, { ngaybatdau: today, ngayhethan: today });
  sandbox.trouble.set('AddVoucherRepairworker.php', { fail: 500 });
  await app.button('Xác nhận').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  const sent = sandbox.calls.find(({ name }) => name === 'AddVoucherRepairworker.php');
  expect(sent?.fields).toMatchObject({ promotionVoucher: '7.5', minOrderVoucher: '100000' });
});

test('a promotion that was taken unheard isn’t made again as it is changed since, and one that can’t be deleted stays', async ({
  app,
  sandbox,
}) => {
  const { market, trouble } = sandbox;
  const today = market.clock.day(0).slice(0, 10);
  const title = 'Tuần lễ\r\nphanh';
  const older = { id: 8599, provider: 101, title, percent: 5, limit: 5, items: [1011] };
  market.programmes.push({ ...older, first: today, last: today });
  const before = market.programmes.length;
  await app.open('/sellerpromotionlist', signedIn('seller', 101));
  await expect(app.screen.getByRole('article')).toContainText('Mừng khách mới');
  // The promotions that were there before can't be loaded as the form opens: the save asks for them again.
  trouble.set('ListProgrammeSeller.php', { fail: 500, times: 3 });
  trouble.set('gListProductSeller', { reply: { status: 0 }, times: 2 });
  await app.button('Thêm chương trình').click();
  await app.screen.getByLabel('Tên chương trình').fill('Tuần lễ\nphanh');
  await pickDay(app, 'Bắt đầu');
  await pickDay(app, 'Kết thúc');
  await app.screen.getByPlaceholder('% Giảm').fill('05');
  await app.screen.getByPlaceholder('Mặc định: không giới hạn').fill('50');
  // Products that the backend refuses to tell are none, until the next look.
  await app.button(/^Sản phẩm/).click();
  await expect(app.page.getByText('Đã chọn : 0 sản phẩm')).toBeVisible();
  await inFront(app, 'Xác nhận').click({ trial: true });
  await expect(app.page.getByRole('button', { name: 'Thử lại' })).toHaveCount(0);
  await inFront(app, 'Xác nhận').click();
  await app.button(/^Sản phẩm/).click();
  await app.page.getByRole('checkbox').first().click();
  await inFront(app, 'Xác nhận').click();
  // The older one like it isn't the new one that never arrived.
  trouble.set('AddProgrammeSeller.php', { fail: 500 });
  await app.button('Xác nhận').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  trouble.set('AddProgrammeSeller.php', { late: 1000 });
  await app.button('Xác nhận').click();
  await app.answer('Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!');
  await expect.poll(() => market.programmes.length).toBe(before + 1);
  await app.screen.getByLabel('Tên chương trình').fill('Tháng an toàn');
  await app.screen.getByPlaceholder('% Giảm').fill('15');
  await app.button('Xác nhận').click();
  await app.answer('Thông tin gửi lần đầu đã được lưu');
  await app.expectAt('/sellerpromotionlist');
  expect(market.programmes.slice(before)).toMatchObject([{ title, percent: 5 }]);

  await app.screen.locator('ion-segment-button', { hasText: 'Đang diễn ra' }).click();
  const made = app.screen.getByRole('article').filter({ hasText: 'Tuần lễ phanh' }).first();
  await expect(made).toBeVisible();
  trouble.set('dProgrammeSeller', { reply: { status: 0 } });
  trouble.set('ListProgrammeSeller.php', { reply: { status: 0 } });
  await made.getByRole('button', { name: 'Xóa' }).click();
  await app.dialog.getByRole('button').last().click();
  await app.answer('Xóa không thành công. Vui lòng thử lại!');
  await expect(made).toBeVisible();
  expect(market.programmes).toHaveLength(before + 1);

  // It goes before the new list is there: the next tap on "Xóa" is for another one.
  const rows = app.screen.locator('.own-offer');
  const shown = await rows.count();
  trouble.set('ListProgrammeSeller.php', { wait: 3000 });
  await made.getByRole('button', { name: 'Xóa' }).click();
  await app.dialog.getByRole('button').last().click();
  await expect(rows).toHaveCount(shown - 1, { timeout: 2000 });
});

test('what a shop chooses for its first advertisements is there after a look elsewhere, but for what is gone', async ({
  app,
  sandbox,
}) => {
  const { advertising, products } = sandbox.market;
  advertising.length = 0;
  // The backend has more than one way to say that there are none.
  sandbox.trouble.set('DetailAdvertisementSeller.php', { reply: { status: 1, data: '' }, times: 3 });
  const unlimited = app.page.getByRole('radio', { name: 'Không giới hạn' });
  await app.open('/sellersponsor', signedIn('seller', 101));
  await app.button(/^Ngân sách và thời gian/).click();
  await unlimited.first().click();
  await unlimited.last().click();
  await inFront(app, 'Đóng').click();
  await app.button(/^Sản phẩm/).click();
  await app.page.getByRole('checkbox').first().click();
  await app.page.getByRole('checkbox').nth(1).click();
  await inFront(app, 'Xác nhận').click();
  await expect(app.button(/Đã chọn 2/)).toBeVisible();
  await app.button('Quay lại').click();
  products.splice(
    products.findIndex(({ nhacungcap_id }) => nhacungcap_id === 101),
    1,
  );
  await app.goTo('/sellersponsor');
  await expect(app.button(/Đã chọn 1/)).toBeVisible();
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerstoremanager');
  expect(advertising).toMatchObject([{ provider: 101, limited: '0', last: null, items: { length: 1 } }]);
});

const shopAndCompany = { ...signedIn('seller', 101), ...signedIn('worker', 201) };
const save = (app: App) => app.button(/^(Xác nhận|Lưu thay đổi)$/).click();

test('offers that are saved untouched stay as they are, in the words that buyers read, too', async ({
  app,
  sandbox,
}) => {
  const { vouchers, programmes } = sandbox.market;
  await app.open('/sellerstoremanager', shopAndCompany);
  const before = structuredClone({ vouchers, programmes });
  for (const [form, list] of [
    ['/editvoucher?id=8005', '/sellercreatevoucher'],
    ['/editvoucherservice?id=8022', '/repairworkercreatevoucher'],
    ['/editpromotion?id=8501', '/sellerpromotionlist'],
  ] as const) {
    await app.goTo(form);
    await save(app);
    await app.expectAt(list);
  }
  expect({ vouchers, programmes }).toEqual(before);
  // Other terms need other words.
  await app.goTo('/editvoucher?id=8005');
  await app.screen.getByPlaceholder('Giá trị tối thiểu (đ)').fill('100000');
  await save(app);
  await app.expectAt('/sellercreatevoucher');
  expect(vouchers.find(({ id }) => id === 8005)).toMatchObject({ description: 'Cho đơn từ 100.000 đ' });
});

test('no offer is saved that ends before it starts', async ({ app, sandbox }) => {
  const { vouchers, programmes, advertising } = sandbox.market;
  await app.open('/sellerstoremanager', shopAndCompany);
  // Another phone puts it off while this one chooses its last day: a day from each would be no period.
  const voucher = vouchers.find(({ id }) => id === 8005);
  Object.assign(voucher ?? {}, { ngaybatdau: '2027-02-01', ngayhethan: '2027-02-10' });
  await app.goTo('/editvoucher?id=8005');
  await pickDay(app, 'Kết thúc', new Date('2027-02-09T12:00'));
  Object.assign(voucher ?? {}, { ngaybatdau: '2027-03-01', ngayhethan: '2027-03-10' });
  await save(app);
  await app.expectAt('/sellercreatevoucher');
  expect(voucher).toMatchObject({ ngaybatdau: '2027-02-01', ngayhethan: '2027-02-09' });

  sandbox.calls.length = 0;
  for (const voucher of vouchers) Object.assign(voucher, { ngaybatdau: '10/02/2027', ngayhethan: '09/03/2026' });
  for (const programme of programmes) Object.assign(programme, { first: '2027-02-10', last: '2027-02-09' });
  const ads = { limited: '0', money: '0', first: '2027-02-10', last: '2027-02-09 00:00:00', automatic: '0' };
  advertising.splice(0, 99, { provider: 101, items: [1011], ...ads }, { provider: 201, items: [3011], ...ads });
  for (const form of [
    '/editvoucher?id=8001',
    '/editvoucherservice?id=8022',
    '/editpromotion?id=8501',
    '/editpromotionservice?id=8504',
    '/sellersponsor',
    '/repairworkersponsor',
  ]) {
    await app.goTo(form);
    await save(app);
    await app.answer('Vui lòng chọn ngày kết thúc!');
  }
  expect(sandbox.calls.filter(({ name }) => name.startsWith('Update'))).toEqual([]);
});
