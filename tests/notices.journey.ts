import { expect, signedIn, test } from './app';

test('each role reads its own notices, and is led to the order as that stands now', async ({ app, sandbox }) => {
  const { market } = sandbox;
  const unseen = (role: string, person: number) =>
    market.noticeRows.filter((row) => row.role === role && row.person === person && !row.seen).length;
  const device = {
    ...signedIn('buyer', 11),
    ...signedIn('seller', 101),
    ...signedIn('worker', 201),
    ...signedIn('shipper', 301),
  };
  const about = (order: string) => app.screen.getByRole('article').filter({ hasText: order }).getByRole('button');
  await app.open('/tab31', device);
  const before = unseen('buyer', 11);
  // The mark gets no answer, so nothing opens and nothing is lost.
  sandbox.trouble.set('upseenNotif', { fail: 500 });
  await app.button(/Lịch làm việc/).click();
  await app.button(/Lịch làm việc/).click();
  await app.expectAt(/\/notificationdetail1\?id=/);
  await expect(app.screen).toContainText('Đơn cứu hộ vẫn được nhận');
  expect(unseen('buyer', 11)).toBe(before - 1);
  await app.button('Quay lại').click();
  await app.expectAt('/tab31');

  await app.goTo('/sellerchat');
  await about('#DV401 ').click();
  await app.expectAt('/sellerneworderdetail?order_id=401');
  await app.button('Quay lại').click();
  await app.expectAt('/sellerchat');

  await app.goTo('/repairworkerchat');
  await about('#DV422 ').click();
  await app.expectAt('/repairworkerneworderconfirm?order_id=422');

  // Another courier has taken what was offered.
  const order = market.orders.find(({ id }) => id === 71);
  market.notices.push({
    ...{ id: 1, category: 3, title: 'Đơn hàng mới', content: 'Đơn hàng #DV71', order: 71 },
    time: new Date().toISOString(),
  });
  market.noticeRows.push({ id: 2, notice: 1, role: 'shipper', person: 301, seen: false });
  Object.assign(order ?? {}, { assigned: 302 });
  await app.goTo('/shippernotification');
  await app.button(/Đơn hàng mới/).click();
  await app.answer('Không tìm thấy đơn hàng. Vui lòng thử lại sau!');
  Object.assign(order ?? {}, { assigned: 0 });
  await app.button(/Đơn hàng mới/).click();
  await app.expectAt('/shipperorderdetail?banhang_id=71');
});
