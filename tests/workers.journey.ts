import { type App, expect, signedIn, test } from './app';
import { field, sheet } from './forms';
import { attach, choose, pdf, photograph } from './papers';

// They name days.
test.use({ now: '2027-01-12T09:00' });

test('a company changes the worker that it sees, and whoever is gone leaves the jobs behind but stays named', async ({
  app,
  sandbox,
}) => {
  const worker = (id: number) => sandbox.market.staff.find((one) => one.id === id);
  const row = (name: string) => app.screen.getByRole('link', { name: new RegExp(name) });
  await app.open('/repairworkerinfo', signedIn('worker', 201));
  await app.button('Quản lý thợ').click();
  await row('Trần Văn Lộc').click();
  await expect(field(app, 'Họ tên thợ')).toHaveValue('Trần Văn Lộc');
  await app.button('Quay lại').click();

  // The first one's record comes when the second one is in front.
  sandbox.trouble.set('DetailRepairworker.php', { wait: 500 });
  await row('Trần Văn Lộc').click();
  await app.button('Quay lại').click();
  await row('Lê Thị Hồng Nhung').click();
  await expect(field(app, 'Họ tên thợ')).toHaveValue('Lê Thị Hồng Nhung');
  await field(app, 'Họ tên thợ').fill('Lê Hồng Nhung');
  await app.button('Cập nhật').click();
  await app.answer('Vui lòng nhập ngày sinh thợ sửa chữa');
  await app.button(/^Ngày sinh/).click();
  await sheet(app)
    .getByRole('button', { name: /12 tháng 1/ })
    .click();
  await sheet(app).getByRole('button', { name: 'Xong' }).click();
  sandbox.trouble.set('uRepairworkerInfo', { lost: true });
  await app.button('Cập nhật').click();
  await expect(row('Lê Hồng Nhung')).toBeVisible();
  expect(worker(213)).toMatchObject({ name: 'Lê Hồng Nhung', about: { birthday: '2027-01-12' } });
  expect(worker(211)).toMatchObject({ name: 'Trần Văn Lộc', about: { birthday: '1988-04-17' } });

  // A list that isn't told doesn't tell that the worker is gone. What was deleted unheard is deleted.
  await row('Trần Văn Lộc').click();
  sandbox.trouble.set('DeleteRepairworker.php', { fail: 500 });
  sandbox.trouble.set('gListRepairworker', { reply: { status: 0 } });
  await app.button('Xóa').click();
  await app.answer(/ra khỏi danh sách/, 'Đồng ý');
  await app.answer(/đường truyền internet/);
  sandbox.trouble.set('DeleteRepairworker.php', { lost: true });
  await app.button('Xóa').click();
  await app.answer(/ra khỏi danh sách/, 'Đồng ý');
  await app.expectAt('/manageworker');
  await expect(row('Lê Hồng Nhung')).toBeVisible();
  await expect(row('Trần Văn Lộc')).toHaveCount(0);

  await app.goTo('/repairworkerneworderdetail?order_id=421');
  await app.button(/Nhân viên sửa chữa/).click();
  await expect(sheet(app).getByRole('radio')).toHaveCount(2);
  await app.page.goBack();
  // What waited for him waits for somebody else.
  await app.goTo('/repairworkerorderlist');
  await app.screen.getByText('DV422').click();
  await expect(app.button(/Nhân viên sửa chữa/)).toContainText('Thêm người');
  await app.goTo('/repairworkershippedorderdetail?order_id=426');
  await expect(app.screen.getByText('Trần Văn Lộc')).toBeVisible();
});

const identity = 'Số CMND/Căn cước/Hộ chiếu';

/** What repair workers hand in, alone or through their company. */
async function fillPapers(app: App, name: string) {
  await choose(app, 'Chọn thành phố', 'Thừa Thiên Huế');
  await field(app, 'Họ tên thợ').fill(name);
  await photograph(app, 'Ảnh chân dung');
  await field(app, 'Email').fill('moi@gara.test');
  await photograph(app, identity, 2);
  await photograph(app, 'Bằng cấp', 2);
  await attach(app, pdf);
}

async function fillAccount(app: App) {
  await choose(app, 'Chọn ngân hàng', /HGB/);
  await field(app, 'Tài khoản ngân hàng').fill('0071000888');
  await field(app, 'Tên người thụ hưởng').fill('CONG TY PHU BAI');
}

test('a new company hands in its dossier and enrols a worker, who signs in and gets a job', async ({
  app,
  sandbox,
  morePhones,
}) => {
  test.slow();
  const { market } = sandbox;
  const uploads = () =>
    sandbox.calls.filter(({ name }) => name === 'UploadFileRepairworker.php').map(({ fields }) => fields.method);
  await app.open('/repairworker');
  await app.signIn('0966123456');
  await app.expectAt('/homerepairworker');
  await app.screen.getByText('Vui lòng hoàn thành hồ sơ để cung cấp dịch vụ').click();
  await choose(app, 'Chọn quốc gia', 'Việt Nam');
  await field(app, 'Tên cửa hàng').fill('Gara Phú Bài');
  await field(app, 'Họ tên chủ cửa hàng').fill('Ngô Văn Bài');
  await photograph(app, identity, 2);
  await field(app, 'Tên công ty').fill('Công ty Phú Bài');
  await photograph(app, 'Giấy phép kinh doanh', 2);
  await field(app, 'Mã số thuế').fill('3300445566');
  await fillAccount(app);

  // The second of six documents doesn't arrive, and nothing is filed without it.
  const company = market.providers.find(({ phone }) => phone === '0966123456');
  await app.page.route(/UploadFileRepairworker/, (route) =>
    uploads().length === 1 ? route.abort() : route.continue(),
  );
  const save = app.button('Lưu hồ sơ và thêm thợ sửa chữa');
  await save.click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  expect(uploads()).toHaveLength(1);
  expect(company?.status).toBe(1);
  await app.page.unroute(/UploadFileRepairworker/);
  // Of what a company doesn't show, nothing can get lost.
  await app.page.route(/UploadFileRepairworker/, (route) =>
    route.request().postDataBuffer()?.includes('uAvatarRepairworker') ? route.abort() : route.continue(),
  );
  sandbox.trouble.set('UpdateRecordRepairworker.php', { lost: true });
  await save.click();
  await app.expectAt('/repairworkerprofilecompanydetail');
  expect(uploads()).toHaveLength(6);
  await app.page.unroute(/UploadFileRepairworker/);
  expect(company).toMatchObject({
    status: 2,
    role: 0,
    name: 'Gara Phú Bài',
    lat: 16.4637,
    lng: 107.5909,
    about: { kind: 2, company: 'Công ty Phú Bài' },
    dossier: { bankAccount: '0071000888' },
  });

  await fillPapers(app, 'Đỗ Văn Mới');
  await field(app, 'Số di động').fill('0941000211');
  const next = app.button('Lưu hồ sơ và thêm thợ');
  await next.click();
  await app.answer('Số điện thoại đã tồn tại, vùi lòng nhập số điện thoại khác !');
  await field(app, 'Số di động').fill('+84 966.000.777');
  await next.click();
  await app.answer('Vui lòng nhập thông tin liên hệ khẩn cấp!');
  await field(app, 'Thông tin liên hệ khẩn cấp').fill('Vợ - 0966000778');
  await app.screen.getByText('Tôi đồng ý với').click({ position: { x: 20, y: 8 } });
  await app.screen.getByRole('link', { name: 'Điều khoản sử dụng' }).click();
  await app.expectAt('/policy');
  await app.button('Quay lại').click();
  // Enrolled, but neither that nor a look at the staff gets an answer: the first try that can look finds the worker there.
  sandbox.trouble.set('AddRepairworker.php', { lost: true });
  const own = () => market.staff.filter((one) => one.company === company?.id);
  await app.page.route(/gListRepairworker/, (route) => route.abort());
  await app.refuseWhile(() => !own().length, /gListRepairworker/);
  for (let tries = 0; tries < 2; tries++) {
    await next.click();
    await app.answer('Đã xảy ra lỗi, vui lòng thử lại!');
  }
  await app.page.unroute(/gListRepairworker/);
  await next.click();
  await expect(field(app, 'Họ tên thợ')).toHaveValue('');
  await expect(app.button(/Huế, Việt Nam/)).toBeVisible();
  expect(own()).toMatchObject([
    { name: 'Đỗ Văn Mới', phone: '0966000777', address: '147 Lê Lợi, Vĩnh Ninh, Huế, Việt Nam' },
  ]);

  const worker = await morePhones();
  await worker.open('/repairworker');
  await worker.signIn('966000777');
  await worker.expectAt('/homerepairworkerperson');
  await expect.poll(() => own()[0]?.device_identifier).toMatch(/^browser-/);

  const job = market.orders.find(({ id }) => id === 421);
  Object.assign(job ?? {}, { provider: company?.id });
  await app.goTo('/repairworkerneworderdetail?order_id=421');
  await app.button(/Nhân viên sửa chữa/).click();
  await sheet(app)
    .getByRole('radio', { name: /Đỗ Văn Mới/ })
    .click();
  await app.button('Xác nhận').click();
  await app.answer('Đồng ý xác nhận đơn này ?', 'Đồng ý');
  await expect(worker.page.locator('ion-toast')).toContainText(`mã đơn hàng #${job?.code}`);
  expect(job?.stage).toBe(1);
  await worker.goTo('/repairworkerorderlistperson?type=repairWorkerConfirm');
  await expect(worker.screen.getByText(job?.code ?? '')).toBeVisible();
});

test('someone who works alone tells other things, and is a single worker from then on', async ({ app, sandbox }) => {
  await app.open('/repairworker');
  await app.signIn('0966555444');
  await app.expectAt('/homerepairworker');
  await app.screen.getByText('Vui lòng hoàn thành hồ sơ để cung cấp dịch vụ').click();
  await photograph(app, identity, 2);
  await photograph(app, 'Giấy phép kinh doanh');
  await app.button('Công ty').click();
  await sheet(app).getByRole('button', { name: 'Cá nhân' }).click();
  // Only what both kinds show stays.
  await expect(app.screen.getByRole('img', { name: /^Hình ảnh/ })).toHaveCount(2);
  await app.button('Xóa hình ảnh 1').click();
  await app.answer('Bạn muốn xóa hình ảnh CMND?', 'Đồng ý');
  await app.button('Xóa hình ảnh 1').click();
  await app.answer('Bạn muốn xóa hình ảnh CMND?', 'Đồng ý');
  await fillPapers(app, 'Lý Thị Một');
  const save = app.button('Lưu hồ sơ');
  await save.click();
  await app.answer('Vui lòng chọn ngân hàng!');
  await fillAccount(app);
  // A paper that wasn't kept is missed, whatever the answer.
  sandbox.trouble.set('UploadFileRepairworker.php', { reply: { status: 1 } });
  await save.click();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  sandbox.trouble.set('UpdateRecordRepairworker.php', { reply: { status: 0 } });
  await save.click();
  await app.answer('Đã xảy ra lỗi, vui lòng thử lại!');
  // A single worker's home has nothing for whoever still counts as a company.
  sandbox.trouble.set('gRoleRepairworker', { reply: { status: 1, data: [{ role: '0' }] }, times: 99 });
  await save.click();
  await app.expectAt('/homerepairworker');
  await app.button('Công cụ').click();
  await expect(app.screen.getByRole('link', { name: 'Dịch vụ', exact: true })).toBeVisible();
  sandbox.trouble.delete('gRoleRepairworker');
  await app.page.goBack();
  await app.expectAt('/homerepairworkerperson');

  const { market } = sandbox;
  const worker = market.providers.find(({ phone }) => phone === '0966555444');
  expect(worker).toMatchObject({ status: 2, role: 1, name: 'Lý Thị Một', about: { kind: 1 } });
  expect(market.uploads.get(`/${worker?.files}`)?.type).toBe('image/jpeg');

  await app.button('Công cụ').click();
  await app.screen.getByRole('link', { name: 'Dịch vụ', exact: true }).click();
  await app.button('Thêm dịch vụ').click();
  await app.expectAt('/addnewservice');
  await app.button('Quay lại').click();
  await app.expectAt('/repairworkerlistproduct');
  await app.button('Trang chủ').click();
  await app.expectAt('/homerepairworkerperson');

  await app.open('/selectrolestart5vi');
  // What isn't the backend's answer leads nobody to the sign-up.
  sandbox.trouble.set('gRoleRepairworker', { reply: {} });
  await app.button(/Thợ bảo dưỡng/).click();
  await expect.poll(() => sandbox.trouble.has('gRoleRepairworker')).toBe(false);
  await app.button(/Thợ bảo dưỡng/).click();
  await app.expectAt('/homerepairworkerperson');
});
