import { CODE } from '../sandbox/tables/people';
import { expect, signedIn, test } from './app';
import { closed, field, picture, sheet } from './forms';
import { attach, choose, pdf, photograph } from './papers';

test('a new shop hands in its dossier, and buyers find it where it is', async ({ app, sandbox, morePhones }) => {
  await app.open('/loginseller');
  await app.signIn('0977123456');
  await app.expectAt('/homeseller');
  sandbox.trouble.set('gcombocountry', { fail: 500 });
  await app.screen.getByText('Vui lòng hoàn thành hồ sơ để bán hàng').click();
  await expect(app.screen.getByText('0977 123 456')).toBeVisible();

  // The countries didn't come: whoever needs them gets them.
  const save = app.button('Lưu hồ sơ');
  await save.click();
  await app.answer('Vui lòng chọn quốc gia!');
  await app.button('Chọn quốc gia').click();
  await expect.poll(() => sandbox.calls.filter(({ name }) => name === 'gcombocountry').length).toBe(2);
  await choose(app, 'Chọn quốc gia', 'Việt Nam');

  await field(app, 'Tên cửa hàng').fill('Phụ tùng Bạch Hổ');
  await field(app, 'Họ tên chủ cửa hàng').fill('Lê Văn Hổ');
  // Two taps at once are one picture.
  await app.button('Chụp hình: Số CMND/Căn cước/Hộ chiếu').dblclick();
  await photograph(app, 'Số CMND/Căn cước/Hộ chiếu');
  await expect(app.button('Chụp hình: Số CMND/Căn cước/Hộ chiếu')).toHaveCount(0);
  await save.click();
  await app.answer('Vui lòng nhập tên công ty!');
  await field(app, 'Tên công ty').fill('Công ty Bạch Hổ');
  await photograph(app, 'Giấy phép kinh doanh', 2);
  await expect(app.button('Chụp hình: Giấy phép kinh doanh')).toHaveCount(0);
  await app.button('Xóa hình ảnh 2').last().click();
  await app.answer('Bạn muốn xóa ảnh giấy phép kinh doanh này ?', 'Đồng ý');
  await photograph(app, 'Giấy phép kinh doanh');
  await field(app, 'Mã số thuế').fill('3300112233');
  await choose(app, 'Chọn ngân hàng', /HGB/);
  await field(app, 'Tài khoản ngân hàng').fill('0071000999');
  await field(app, 'Tên người thụ hưởng').fill('LE VAN HO');
  // It is complete by now, but whether the shop sells genuine parts only its two buttons tell.
  await field(app, 'Tên người thụ hưởng').press('Enter');

  await app.button(/Huế, Việt Nam/).click();
  await sheet(app).getByRole('combobox').fill(' ');
  await sheet(app).getByRole('button', { name: 'Đóng' }).click();
  await closed(app);
  await save.click();
  await app.answer('Vui lòng nhập địa chỉ kinh doanh!');

  // No map knows the address: whoever insists lives there, at the place that the phone told.
  await app.button('Nhập địa chỉ').click();
  await sheet(app).getByRole('combobox').fill('Ki-ốt 7, chợ xyzzy');
  await sheet(app).getByRole('button', { name: 'Xác nhận' }).click();
  await app.answer('Dữ liệu không tìm thấy');
  await sheet(app).getByRole('button', { name: 'Đóng' }).click();
  await closed(app);

  // Who looks at something else meanwhile finds all as it was.
  await choose(app, 'Công ty', 'Cá nhân');
  await app.button('Quay lại').click();
  await app.screen.getByText('Vui lòng hoàn thành hồ sơ để bán hàng').click();
  await choose(app, 'Cá nhân', 'Công ty');
  await expect(app.button(/Ki-ốt 7/)).toBeVisible();

  const shop = sandbox.market.providers.find(({ phone }) => phone === '0977123456');
  sandbox.trouble.set('UpdateRecordSeller.php', { fail: 0 });
  await save.click();
  await app.answer('Đã xảy ra lỗi, vui lòng thử lại!');
  expect(shop?.status).toBe(1);
  // Taken, but nobody hears of it.
  sandbox.trouble.set('UpdateRecordSeller.php', { lost: true });
  await app.button('Đăng ký cửa hàng chính hãng').click();
  await app.expectAt('/homeseller');
  await expect(app.screen.getByText('Vui lòng đăng sản phẩm mới!')).toBeVisible();
  await expect(app.screen.getByText('Vui lòng hoàn thành hồ sơ để bán hàng')).toHaveCount(0);
  expect(shop).toMatchObject({
    status: 2,
    name: 'Phụ tùng Bạch Hổ',
    address: 'Ki-ốt 7, chợ xyzzy',
    lat: 16.4637,
    lng: 107.5909,
    about: { kind: 2, company: 'Công ty Bạch Hổ', taxCode: '3300112233' },
    dossier: { dangki_chinhhang: '1', bankAccount: '0071000999', nameAccount: 'LE VAN HO' },
  });

  expect(sandbox.market.bankAccounts.filter(({ owner }) => owner === shop?.id)).toHaveLength(1);

  const buyer = await morePhones();
  await buyer.open(`/listcategoryshop1?shopID=${shop?.id}&is_product=1`, signedIn('buyer', 11));
  await expect(buyer.screen.getByText('Phụ tùng Bạch Hổ').first()).toBeVisible();
});

const sides = [picture('front'), picture('back')];

test('a shop that registers as shops did before is one shop, however often it has to', async ({ app, sandbox }) => {
  const register = app.button('Đăng ký');
  const phone = app.screen.getByPlaceholder('Số điện thoại');
  await app.open('/sellerinfo1');
  await app.expectAt('/registerseller1');
  await phone.fill('0977123457');
  await app.button('Gửi mã').click();
  await app.answer('Mã xác nhận đã được gửi.');
  // A code counts for the number that it was sent to.
  await phone.fill('0977123456');
  await register.click();
  await app.answer('Vui lòng chọn gửi mã để nhận mã xác nhận!');
  await app.button('Gửi mã').click();
  await app.answer('Mã xác nhận đã được gửi.');

  await choose(app, 'Loại hình kinh doanh', 'Công ty');
  await choose(app, 'Chọn quốc gia', 'Việt Nam');
  await register.click();
  await app.answer('Vui lòng nhập mã xác nhận và mã xác nhận gồm 6 số');
  const texts = {
    'Mã xác nhận': '000000',
    'Tên gian hàng': 'Phụ tùng Bạch Hổ',
    'Họ tên chủ gian hàng': 'Lê Văn Hổ',
    'Số CMND / hộ chiếu': '046090001234',
    'Tên công ty': 'Công ty Bạch Hổ',
    'Mã số thuế': '3300112233',
    'Địa chỉ kinh doanh': '5 Bà Triệu, Huế',
    'Tài khoản ngân hàng': '0071000999',
  };
  for (const [name, text] of Object.entries(texts)) await field(app, name).fill(text);
  await attach(app, sides, 'Đính kèm file: Số CMND');
  await attach(app, [...sides, picture('third')], 'Đính kèm file: Số CMND');
  await app.answer('Vui lòng chỉ tải lên 2 ảnh mặt trước và mặt sau của CMND / hộ chiếu');
  await expect(app.screen.getByAltText('Hình ảnh')).toHaveCount(2);
  await attach(app, [picture('front'), pdf], 'Đính kèm file: Giấy phép kinh doanh');
  await register.click();
  await app.answer('Vui lòng đính kèm 2 file gồm mặt trước và mặt sau giấy phép kinh doanh !');
  await attach(app, sides, 'Đính kèm file: Giấy phép kinh doanh');
  await register.click();
  await app.answer('Mã OTP không chính xác.');
  await field(app, 'Mã xác nhận').fill(CODE);

  sandbox.trouble.set('RegisterSeller.php', { lost: true });
  await register.click();
  await app.answer(/đường truyền internet/);
  await register.click();
  await app.expectAt('/homeseller');
  const shops = sandbox.market.providers.filter(({ phone }) => phone === '0977123456');
  expect(shops).toMatchObject([
    {
      status: 1,
      name: 'Phụ tùng Bạch Hổ',
      address: '5 Bà Triệu, Huế',
      lat: 16.4688,
      about: { kind: 2, company: 'Công ty Bạch Hổ', representative: 'Lê Văn Hổ' },
      dossier: { CMNDnum: '046090001234' },
    },
  ]);
  expect(await app.page.evaluate(() => localStorage.getItem('sellerID'))).toBe(String(shops[0]?.id));
});

test('the shorter dossier leads home once it is stored, and never over a whole one', async ({ app, sandbox }) => {
  const shop = sandbox.market.providers.find(({ id }) => id === 107);
  await app.open('/registerseller2', signedIn('seller', 107));
  await choose(app, 'Chọn quốc gia', 'Việt Nam');
  await field(app, 'Tên cửa hàng').fill('Xe tải Ngự Bình');
  await field(app, 'Họ tên chủ cửa hàng').fill('Lê Văn Bình');
  await photograph(app, 'Số CMND/Căn cước/Hộ chiếu', 2);
  await field(app, 'Tên công ty').fill('Công ty Ngự Bình');
  await field(app, 'Địa chỉ kinh doanh').fill('9 Hùng Vương, Huế');
  await attach(app, sides, 'Đính kèm tài liệu: Giấy phép kinh doanh');
  await expect(app.screen.getByText('Đã có 2 hình')).toHaveCount(2);
  await field(app, 'Mã số thuế').fill('3300998877');
  await choose(app, 'Chọn ngân hàng', /^\(HGB\) /);
  await field(app, 'Tài khoản ngân hàng').fill('0071000888');

  const save = app.button('Lưu hồ sơ');
  sandbox.trouble.set('UpdateRecordSeller.php', { reply: { status: 0 } });
  await save.click();
  await app.answer('Đã xảy ra lỗi, vui lòng thử lại!');
  await app.expectAt(/registerseller2/);
  // The whole dossier comes from another phone meanwhile, and is approved.
  Object.assign(shop ?? {}, { status: 0 });
  await save.click();
  await app.answer('Hồ sơ của cửa hàng đã được lưu trước đó!');
  expect(shop?.dossier).toBeUndefined();
  Object.assign(shop ?? {}, { status: 1 });
  sandbox.trouble.set('UpdateRecordSeller.php', { lost: true });
  await save.click();
  await app.expectAt('/homeseller');
  expect(shop).toMatchObject({ status: 2, name: 'Xe tải Ngự Bình', address: '9 Hùng Vương, Huế', lat: 16.4612 });
  expect(sandbox.market.bankAccounts.filter(({ owner }) => owner === 107)).toMatchObject([{ holder: 'Lê Văn Bình' }]);

  await app.goTo('/registerseller2');
  await app.expectAt('/homeseller');
});

test('a new courier’s documents go one by one; without all of them nothing is filed', async ({ app, sandbox }) => {
  await app.open('/shipperregister');
  await app.signIn('0977654321');
  await app.expectAt('/shipperhome');
  await app.screen.getByText('Vui lòng hoàn thành hồ sơ để giao hàng').click();
  const go = app.button('Tiếp tục');
  await go.click();
  await app.answer('Vui lòng chọn thành phố!');
  await choose(app, 'Chọn thành phố', 'Thừa Thiên Huế');
  await go.click();
  await app.answer('Vui lòng chọn file lý lịch tư pháp!');
  expect(sandbox.calls.some(({ name }) => name.startsWith('upload'))).toBe(false);
  await attach(app, picture('lylich.pdf'));
  await app.answer('File không đúng định dạng. vui lòng tải lên file pdf!');
  await attach(app, pdf);
  await expect(app.screen.getByText('lylich.pdf')).toBeVisible();

  await field(app, 'Họ tên').fill('Trần Văn Nhanh');
  await field(app, 'Email').fill('nhanh@thu.example');
  await photograph(app, 'Ảnh chân dung', 2);
  await photograph(app, 'Bằng lái xe', 2);
  await photograph(app, 'Hình xe', 6);
  await app.answer('Bạn chỉ có thể tải lên tối đa 5 ảnh.');
  await choose(app, 'Chọn ngân hàng', /^\(HGB\) /);

  const courier = sandbox.market.shippers.find(({ phone }) => phone === '0977654321');
  const methods = () =>
    sandbox.calls.filter(({ name }) => name.startsWith('upload')).map(({ fields }) => fields.method ?? '');
  sandbox.trouble.set('upload-file-register-shipper.php', { fail: 0 });
  await go.click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  expect(methods()).toEqual(['UpAvatarFile']);
  expect(courier?.complete).toBe(false);

  sandbox.trouble.set('Save-info-Shipper.php', { lost: true });
  await go.click();
  await app.expectAt('/shipperhome');
  expect(methods()).toHaveLength(8);
  expect(courier).toMatchObject({ complete: true, fullname: 'Trần Văn Nhanh', about: { email: 'nhanh@thu.example' } });
  const { dossier = {} } = courier ?? {};
  expect(JSON.parse(String(dossier.listCarFile))).toHaveLength(5);
  expect(sandbox.market.uploads.get(String(dossier.CVFile))?.type).toBe('application/pdf');
  await expect(app.screen.getByText('Vui lòng hoàn thành hồ sơ để giao hàng')).toHaveCount(0);

  // Another visit begins anew.
  await app.goTo('/shipperprofileregister');
  await expect(field(app, 'Họ tên')).toHaveValue('');
});

test('a dossier that didn’t arrive isn’t taken for the one that another phone has handed in', async ({
  app,
  sandbox,
}) => {
  const courier = sandbox.market.shippers.find(({ complete }) => complete);
  await app.open('/shipperprofileregister', signedIn('shipper', courier?.id ?? 0));
  await choose(app, 'Chọn thành phố', 'Thừa Thiên Huế');
  await field(app, 'Tài khoản ngân hàng').fill('0071000777');
  await attach(app, pdf);
  // At first, nobody can tell whether there was one before.
  sandbox.trouble.set('ginfoshipbyid', { fail: 0 });
  sandbox.trouble.set('Save-info-Shipper.php', { fail: 0 });
  for (let tries = 0; tries < 2; tries++) {
    await app.button('Tiếp tục').click();
    await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  }
  await app.button('Tiếp tục').click();
  await app.expectAt('/shipperhome');
  expect(courier?.dossier).toMatchObject({ BankAccountNum: '0071000777' });
});
