import { type App, expect, signedIn, test } from './app';
import { field, sheet } from './forms';

async function chooseBank(app: App, search: string, title: string) {
  await app.button(/ngân hàng/i).click();
  await sheet(app).getByPlaceholder('Tìm tên ngân hàng').fill(search);
  await sheet(app).getByRole('radio', { name: title }).click();
  await expect(sheet(app)).toHaveCount(0);
  // Whoever taps their choice again has finished, too.
  await app.button(title).click();
  await sheet(app).getByRole('radio', { name: title }).click();
  await expect(sheet(app)).toHaveCount(0);
}

test('a company’s new account is stored once, in capitals, though no answer came', async ({ app, sandbox }) => {
  const own = () => sandbox.market.bankAccounts.filter(({ owner }) => owner === 201);
  // The banks don't come at first: their field asks again.
  sandbox.trouble.set('gComboBank', { fail: 0 });
  await app.open('/bankinfomanageservice', signedIn('worker', 201));
  await app.button('Thêm mới tài khoản ngân hàng').click();
  const done = app.button('Hoàn thành');
  await field(app, 'Tên chủ thẻ').fill('đặng văn Phong');
  await done.click();
  await app.answer('Vui lòng chọn ngân hàng');
  await chooseBank(app, 'nbb', '( NBB ) Ngân hàng TMCP Ngự Bình');
  await field(app, 'Số tài khoản').fill('0987');

  sandbox.trouble.set('iBankInfoRepairworker', { lost: true });
  await app.page.route(/gInfoBankRepairworker/, (route) => (own().length > 1 ? route.abort() : route.continue()));
  await done.click();
  await app.answer(/đường truyền internet/);
  await app.page.unroute(/gInfoBankRepairworker/);
  // A look at the list doesn't make the form forget what it has tried.
  await app.button('Quay lại').click();
  await app.button('Thêm mới tài khoản ngân hàng').click();
  await done.click();
  await app.expectAt('/bankinfomanageservice');
  await expect(app.page.getByText('Thêm mới ngân hàng thành công')).toBeVisible();
  await expect(app.screen.getByRole('link')).toHaveText([/ĐẠI PHONG/, /ĐẶNG VĂN PHONG.*0987.*Ngự Bình/]);

  // The form still holds it. What never arrives the next time isn't taken for what is there already.
  await app.button('Thêm mới tài khoản ngân hàng').click();
  sandbox.trouble.set('iBankInfoRepairworker', { fail: 0 });
  await done.click();
  await app.answer(/đường truyền internet/);
  expect(own()).toHaveLength(2);

  await app.button('Quay lại').click();
  await app.button('Quay lại').click();
  await app.expectAt('/repairworkerinfo');
});

test('a shop’s first account is stored once, though an empty list is refused', async ({ app, sandbox }) => {
  const own = () => sandbox.market.bankAccounts.filter(({ owner }) => owner === 106);
  await app.refuseWhile(() => !own().length, /gInfoBankSeller/);
  await app.open('/addnewbankaccount', signedIn('seller', 106));
  await field(app, 'Tên chủ thẻ').fill('Lê An');
  await chooseBank(app, 'nbb', '( NBB ) Ngân hàng TMCP Ngự Bình');
  await field(app, 'Số tài khoản').fill('0987');
  // The first try never arrives, the second one late.
  for (const trouble of [{ fail: 0 }, { late: 500 }]) {
    sandbox.trouble.set('iBankInfoSeller', trouble);
    await app.button('Hoàn thành').click();
    await app.answer(/đường truyền internet/);
  }
  await expect.poll(own).toHaveLength(1);
  await app.button('Hoàn thành').click();
  await app.expectAt('/bankinfomanage');
  expect(own()).toHaveLength(1);
});

test('an account that comes late isn’t saved over the next one', async ({ app, sandbox }) => {
  const [first, second] = sandbox.market.bankAccounts;
  const before = { ...first };
  const account = (number: string) => app.screen.getByRole('link', { name: number });
  await app.open('/bankinfomanage', signedIn('seller', 101));
  sandbox.trouble.set('DetailBankSeller.php', { wait: 1500 });
  const late = app.page.waitForResponse(/DetailBankSeller/);
  await account('0071000123456').click();
  await app.expectAt('/bankaccountedit?id=751');
  await app.button('Quay lại').click();
  await account('19036666888012').click();
  const number = field(app, 'Số tài khoản');
  await expect(number).toHaveValue('19036666888012');
  await late;
  await expect(app.button('(XNK) Ngân hàng')).toBeVisible();
  await number.fill('555');
  // The list can't be loaded at first: the earlier one doesn't pass for the present one.
  sandbox.trouble.set('gInfoBankSeller', { fail: 0 });
  await app.button('Xác nhận').click();
  await expect(account('19036666888012')).toBeVisible();
  await app.button('Thử lại').click();
  await expect(account('555')).toContainText('MINH LONG');
  expect(first).toEqual(before);
  expect(second).toMatchObject({ number: '555', bank: 712 });

  // Some came without their holder.
  Object.assign(first ?? {}, { holder: null });
  await account('0071000123456').click();
  await app.button('Xác nhận').click();
  await app.answer('Tên chủ thẻ không được để trống!');
});

test('nobody who is signed out sends an account', async ({ app, sandbox }) => {
  await app.open('/addnewbankaccount');
  await app.button('Hoàn thành').click();
  await app.expectAt('/loginseller');
  expect(sandbox.calls).toEqual([]);
});
