import { type App, expect, signedIn, test } from './app';
import { field } from './forms';

const shop = signedIn('seller', 101);
const NO_ANSWER = 'Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!';
const GONE = 'Nội dung này đã bị xóa. Danh sách đã được cập nhật!';

const row = <Row extends { id: number }>(rows: Row[], id: number): Row => {
  const found = rows.find((one) => one.id === id);
  if (!found) throw new Error(`No row ${id}`);
  return found;
};

test('a form changes what was typed into it, and leaves what was sold or changed elsewhere meanwhile', async ({
  app,
  sandbox,
}) => {
  test.setTimeout(60_000);
  const { market, trouble, calls } = sandbox;
  const camera = row(market.products, 2041);
  const { amount } = camera;
  await app.open('/editproduct?id=2041', shop);
  await expect(field(app, 'Tên sản phẩm')).toHaveValue(camera.title);
  Object.assign(camera, { amount: amount - 2, price: 777_000 });
  await field(app, 'Tên sản phẩm').fill('Camera hành trình 4K');
  // Nobody can tell how it is by now: then nothing is saved.
  trouble.set('DetailProductSeller.php', { fail: 500, times: 2 });
  await app.button('Xác nhận').click();
  await app.answer(NO_ANSWER);
  expect(calls.some(({ name }) => name === 'UpdateProductSeller.php')).toBe(false);
  trouble.set('UpdateProductSeller.php', { lost: true });
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerlistproduct');
  expect(camera).toMatchObject({ title: 'Camera hành trình 4K', price: 777_000, amount: amount - 2 });

  const voucher = row(market.vouchers, 8001);
  await app.goTo('/editvoucher?id=8001');
  const codes = app.screen.getByPlaceholder('Tổng số mã giảm giá');
  await expect(codes).not.toHaveValue('');
  voucher.gia_tri_don_hang = 900_000;
  await codes.fill('200');
  await app.button('Lưu thay đổi').click();
  await app.expectAt('/sellercreatevoucher');
  expect(voucher).toMatchObject({ gia_tri_don_hang: 900_000, ma_kha_dung: 200 - voucher.used });

  const ads = {
    provider: 101,
    limited: '0',
    money: '0',
    first: '2027-01-01',
    last: null,
    automatic: '1',
    items: [1011],
  };
  market.advertising.splice(0, Number.POSITIVE_INFINITY, ads);
  await app.goTo('/sellersponsor');
  await app.button(/Đã chọn 1/).click();
  ads.items = [1012, 1011];
  await app.page.getByRole('checkbox', { name: 'Camera hành trình' }).click();
  await app.page.getByRole('button', { name: 'Xác nhận' }).last().click();
  await expect(app.button(/Đã chọn 2/)).toBeVisible();
  await app.button('Xác nhận').click();
  await app.expectAt('/sellerstoremanager');
  expect(market.advertising).toMatchObject([{ items: [1012, 1011, 2041] }]);
});

test('what was deleted elsewhere is told as such, and its form leads back to the list', async ({ app, sandbox }) => {
  const { market, trouble } = sandbox;
  const isGone = async (save: string, list: string) => {
    await app.button(save).click();
    await app.answer(GONE);
    await app.expectAt(list);
  };
  await app.open('/sellerlistproduct', shop);
  await app.screen.getByRole('article').filter({ hasText: 'Camera' }).getByText('Sửa').click();
  await expect(field(app, 'Tên sản phẩm')).not.toHaveValue('');
  // A refusal alone is no proof.
  trouble.set('DetailProductSeller.php', { reply: { status: 0 } });
  await app.button('Xác nhận').click();
  await app.answer(NO_ANSWER);
  row(market.products, 2041).state = 'deleted';
  await isGone('Xác nhận', '/sellerlistproduct');
  await expect(app.screen.getByRole('article').filter({ hasText: 'Camera' })).toHaveCount(0);

  await app.goTo('/editvoucher?id=8001');
  await expect(app.screen.getByPlaceholder('Tổng số mã giảm giá')).not.toHaveValue('');
  market.vouchers.splice(market.vouchers.indexOf(row(market.vouchers, 8001)), 1);
  await isGone('Lưu thay đổi', '/sellercreatevoucher');
  // Its list may be older than that.
  await app.goTo('/editvoucher?id=8001');
  await app.answer(GONE);
  await app.expectAt('/sellercreatevoucher');
});

test('an address keeps the phone that was corrected elsewhere', async ({ app, sandbox }) => {
  const { market } = sandbox;
  const home = row(market.addresses, 601);
  const before = { ...home };
  const edit = async (app: App, address: string, name: string) => {
    await app.goTo(address);
    await expect(field(app, name)).toHaveValue(home.fullname);
  };
  await app.open('/listplacetab5', signedIn('buyer', 11));
  await edit(app, '/addnewplacemaptab5?id=601', 'Họ tên người nhận');
  home.phone = '0905111222';
  await field(app, 'Họ tên người nhận').fill('Lan Anh');
  await app.button('Hoàn thành').click();
  await app.expectAt('/listplacetab5');
  expect(home).toEqual({ ...before, parts: undefined, fullname: 'Lan Anh', phone: '0905111222' });

  home.parts = before.parts;
  await edit(app, '/addnewplace1?id=601', 'Tên người nhận');
  home.phone = '0905333444';
  await field(app, 'Tên người nhận').fill('Nguyễn Lan Anh');
  await app.button('Xác nhận').click();
  await app.answer('Lưu thành công', 'OK');
  expect(home).toMatchObject({ fullname: 'Nguyễn Lan Anh', phone: '0905333444', parts: before.parts });

  await edit(app, '/addnewplacemaptab5?id=601', 'Họ tên người nhận');
  market.addresses.splice(market.addresses.indexOf(home), 1);
  await app.button('Hoàn thành').click();
  await app.answer(GONE);
  await app.expectAt('/listplacetab5');
});
