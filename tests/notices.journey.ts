import type { Market } from '../sandbox/market';
import { offerToCourier } from '../sandbox/rules/notices';
import { orderById, setStage } from '../sandbox/rules/orders';
import { expect, signedIn, test } from './app';

const copiesOf = ({ noticeRows }: Market, role: string, person: number) =>
  noticeRows.filter((row) => row.role === role && row.person === person);
const unseenOf = (market: Market, role: string, person: number) =>
  copiesOf(market, role, person).filter(({ seen }) => !seen).length;

test('each role reads its own notices, and is led to the order as that stands now', async ({ app, sandbox }) => {
  const { market } = sandbox;
  const device = {
    ...signedIn('buyer', 11),
    ...signedIn('seller', 101),
    ...signedIn('worker', 201),
    ...signedIn('shipper', 301),
  };
  // Anywhere on the card
  const about = (order: string) => app.screen.getByRole('article').filter({ hasText: order });
  await app.open('/tab31', device);
  const before = unseenOf(market, 'buyer', 11);
  // The mark gets no answer, so nothing opens and nothing is lost.
  sandbox.trouble.set('upseenNotif', { fail: 500 });
  await app.button(/Tổng đài hỗ trợ làm việc/).click();
  await app.button(/Tổng đài hỗ trợ làm việc/).click();
  await app.expectAt(/\/notificationdetail1\?id=/);
  await expect(app.screen).toContainText('Đơn cứu hộ vẫn được nhận');
  expect(unseenOf(market, 'buyer', 11)).toBe(before - 1);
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
  const order = orderById(market, '71');
  if (!order) throw new Error('Nothing waits for a courier');
  offerToCourier(market, order);
  order.assigned = 302;
  await app.goTo('/shippernotification');
  await app.button(/Đơn hàng mới/).click();
  await app.answer('Không tìm thấy đơn hàng. Vui lòng thử lại sau!');
  order.assigned = 0;
  await app.button(/Đơn hàng mới/).click();
  await app.expectAt('/shipperorderdetail?banhang_id=71');
});

test('a shop misses no notice, and reads none twice, when a page fails and news come meanwhile', async ({
  app,
  sandbox,
}) => {
  const { market } = sandbox;
  const rows = app.screen.getByRole('article');
  const tab = app.screen.getByRole('navigation').getByRole('button', { name: 'Thông báo' });
  const toTheEnd = () =>
    app.screen.locator('ion-content').evaluate(async (content: HTMLIonContentElement) => {
      await content.scrollToTop();
      await content.scrollToBottom();
    });
  await app.open('/sellerchat', signedIn('seller', 101));
  await expect(rows).toHaveCount(10);
  await expect(tab).toContainText(String(unseenOf(market, 'seller', 101)));
  const all = copiesOf(market, 'seller', 101).length;

  sandbox.trouble.set('NotificationListSeller.php', { fail: 500 });
  await toTheEnd();
  await app.answer('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet');
  const order = orderById(market, '402');
  if (order) setStage(market, order, 1);
  await expect(async () => {
    await toTheEnd();
    await expect(rows).toHaveCount(all, { timeout: 700 });
  }).toPass();
  await expect(tab).toContainText(String(unseenOf(market, 'seller', 101)));

  // Whoever has read one finds their place among all of them.
  await rows.last().click();
  await app.expectAt(/order_id=/);
  await app.page.goBack();
  const newest = () => sandbox.calls.findLast(({ name }) => name === 'NotificationListSeller.php')?.fields;
  await expect.poll(newest).toMatchObject({ limit: String(all), offset: '0' });
  await expect(rows).toHaveCount(all);

  await app.button('Trang chủ').click();
  await app.expectAt('/homeseller');
  await expect(tab).toContainText(String(unseenOf(market, 'seller', 101)));
});
