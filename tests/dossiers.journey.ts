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
  await photograph(app, 'Số CMND/Căn cước/Hộ chiếu', 2);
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

  // No map knows the address: whoever insists lives there, at the place that the phone told.
  await app.button(/Huế, Việt Nam/).click();
  await sheet(app).getByRole('combobox').fill('Ki-ốt 7, chợ xyzzy');
  await sheet(app).getByRole('button', { name: 'Xác nhận' }).click();
  await app.answer('Dữ liệu không tìm thấy');
  await sheet(app).getByRole('button', { name: 'Đóng' }).click();
  await closed(app);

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
    ...{ status: 2, name: 'Phụ tùng Bạch Hổ', address: 'Ki-ốt 7, chợ xyzzy', lat: 16.4637, lng: 107.5909 },
    about: { kind: 2, company: 'Công ty Bạch Hổ', taxCode: '3300112233' },
    dossier: { dangki_chinhhang: '1', bankAccount: '0071000999', nameAccount: 'LE VAN HO' },
  });

  expect(sandbox.market.bankAccounts.filter(({ owner }) => owner === shop?.id)).toHaveLength(1);

  const buyer = await morePhones();
  await buyer.open(`/listcategoryshop1?shopID=${shop?.id}&is_product=1`, signedIn('buyer', 11));
  await expect(buyer.screen.getByText('Phụ tùng Bạch Hổ').first()).toBeVisible();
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
