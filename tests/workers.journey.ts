import { expect, signedIn, test } from './app';
import { field, sheet } from './forms';

test('a company changes the worker that it sees, and whoever is gone gets no job but stays named', async ({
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
  await app.button('Cập nhật').click();
  await expect(row('Lê Hồng Nhung')).toBeVisible();
  expect(worker(213)).toMatchObject({ name: 'Lê Hồng Nhung', about: { birthday: '2027-01-12' } });
  expect(worker(211)).toMatchObject({ name: 'Trần Văn Lộc', about: { birthday: '1988-04-17' } });

  // What was deleted unheard is deleted.
  await row('Trần Văn Lộc').click();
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
  await app.goTo('/repairworkerneworderconfirm?order_id=422');
  await expect(app.screen.getByText('Trần Văn Lộc')).toBeVisible();
});
