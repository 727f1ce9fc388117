import { orderById, setStage } from '../sandbox/rules/orders';
import type { Sandbox } from '../sandbox/server';
import type { OrderStage } from '../src/marketplace/orders/records';
import { type App, expect, signedIn, test } from './app';

const device = signedIn('buyer', 11);

const card = (app: App, code: string) => app.screen.getByRole('article', { name: `#${code}` });
const openOrder = (app: App, code: string) => card(app, code).locator('.order-line').first().click();
/** What an order is made up of, and its total. */
const bill = (app: App) => app.screen.locator('.money-rows').first().locator('dd');
const tab = (app: App, name: string) => app.screen.getByRole('tab', { name });
const calls = ({ calls }: Sandbox, name: string) =>
  calls.filter((call) => call.name === name).map(({ fields }) => fields);

const orderIn = ({ market }: Sandbox, id: number) => {
  const order = orderById(market, String(id));
  if (!order) throw new Error(`No order ${id}`);
  return order;
};
const move = (sandbox: Sandbox, id: number, stage: OrderStage, changes = {}) =>
  setStage(sandbox.market, orderIn(sandbox, id), stage, changes);

test('an order is followed from the shop to its rating', async ({ app, sandbox }) => {
  const order = orderIn(sandbox, 401);
  Object.assign(order, { voucher: 8001, discount: 20_000, total: order.total - 20_000 });
  await app.open('/tab41', device);
  await openOrder(app, 'DV401');
  await app.expectAt('/waitconfirmorderdetail1?order_id=401');
  await expect(bill(app)).toHaveText(['2.258.300 đ', '+ 15.000 đ', '+ 250.000 đ', '- 20.000 đ', '2.503.300 đ']);

  // The new time is stored, though nobody hears of it.
  const time = app.button(/Thời gian giao/);
  await time.click();
  const times = app.page.locator('ion-picker-column').last();
  await expect(times.locator('.option-active')).toHaveText('15:00');
  await times.getByText('17:00').click();
  await expect(times.locator('.option-active')).toHaveText('17:00');
  sandbox.trouble.set('upngaygiao_dukien', { lost: true });
  await app.page.getByRole('button', { name: 'Chọn', exact: true }).click();
  await expect(time).toContainText('17:00, ');
  expect(order.time).toBe('17:00');

  move(sandbox, 401, 2, { assigned: 301 });
  await app.button('Quay lại').click();
  await tab(app, 'Đang giao').click();
  await openOrder(app, 'DV401');
  await expect(app.screen.getByText(/Đến trong \d+ phút/)).toBeVisible();
  await expect(app.screen.getByRole('link', { name: 'Gọi Phan Văn Hải' }).first()).toHaveAttribute(
    'href',
    'tel:+84951000301',
  );

  // What is there isn't expected any more.
  move(sandbox, 401, 3);
  await app.putAway(5);
  await expect(app.screen.getByText('Giao thành công')).toBeVisible();
  await expect(app.screen.getByText(/Đến trong/)).toHaveCount(0);
  await app.page.goBack();
  await tab(app, 'Đã giao').click();
  sandbox.trouble.set('upDanhandonhang', { lost: true });
  sandbox.trouble.set('updatengayketthucorder', { fail: 500 });
  await card(app, 'DV401').getByRole('button', { name: 'Đã nhận hàng / dịch vụ' }).dblclick();
  const rate = card(app, 'DV401').getByRole('button', { name: 'Đánh giá' });
  await expect(rate).toBeVisible();
  await expect.poll(() => order.closed).toMatch(/^\d\d-\d\d-\d{4}$/);
  expect(order.received).toBe(true);
  expect(calls(sandbox, 'upDanhandonhang')).toHaveLength(1);

  await rate.click();
  const sheet = app.page.locator('ion-modal').last();
  const text = sheet.getByPlaceholder('Nội dung đánh giá');
  const send = sheet.getByRole('button', { name: 'Xác nhận' });
  const rated = (name: string) => sheet.getByRole('button', { name: `Đánh giá ${name}` });
  await rated('Má phanh gốm Toyota Vios').click();
  await sheet.getByRole('button', { name: '4 sao' }).click();
  await text.fill('Lắp vừa khít');
  await sheet.getByRole('button', { name: 'Thêm hình ảnh' }).click();
  const picker = app.page.waitForEvent('filechooser');
  await app.page.getByRole('button', { name: 'Tải hình từ máy' }).click();
  const photo = (name: string) => ({ name: `${name}.png`, mimeType: 'image/png', buffer: Buffer.from(name) });
  await (await picker).setFiles(['a', 'b', 'c', 'd', 'e'].map(photo));
  await expect(sheet.getByRole('img', { name: /Hình ảnh/ })).toHaveCount(5);
  sandbox.trouble.set('ListReview.php', { fail: 500 });
  await send.click();
  await app.answer('Gửi đánh giá thất bại. Vui lòng thử lại sau!');
  await send.dblclick();
  await expect(rated('Lọc gió động cơ Toyota Vios')).toBeVisible();
  await expect(rated('Má phanh gốm Toyota Vios')).toHaveCount(0);
  expect(sandbox.market.reviews[0]).toMatchObject({ service_id: 1011, star: 4, content: 'Lắp vừa khít' });
  const photos = sandbox.market.reviews[0]?.img.map(({ image }) => app.page.request.get(`/upload${image}`)) ?? [];
  expect(await Promise.all(photos.map(async (photo) => (await photo).text()))).toEqual(['a', 'b', 'c', 'd', 'e']);

  for (const party of ['Cửa hàng', 'Người giao hàng']) {
    await sheet.getByText(party, { exact: true }).click();
    await expect(text).toHaveValue('');
    await text.fill('Nhanh');
    await send.click();
    await expect(text).toHaveValue('');
  }
  expect(order.rated).toEqual(['product 1011', 'shop', 'shipper']);
});

test('an order is cancelled for a reason, once, also when nobody hears of it', async ({ app, sandbox }) => {
  const cancel = async () => {
    await app.button('Hủy đơn').click();
    await app.answer('Bạn muốn hủy đơn hàng này ?', 'Đồng ý');
  };
  const sheet = app.page.locator('ion-modal');
  const confirm = sheet.getByRole('button', { name: 'Xác nhận' });
  // Paid by card, with a voucher and a repair.
  const paid = Object.assign(orderIn(sandbox, 402), { voucher: 8001, discount: 20_000 });
  const repair = { services_other_id: 5, services_other_name: 'Thay dầu', price_services_other: 60_000 };
  Object.assign(paid.lines[0] ?? {}, repair);
  paid.total += 60_000 - 20_000;
  const supplies = () => [
    sandbox.market.products.find(({ id }) => id === 2021)?.amount,
    sandbox.market.vouchers.find(({ id }) => id === 8001)?.ma_kha_dung,
  ];
  const [oil = 0, codes = 0] = supplies();
  await app.open('/tab41', device);
  await openOrder(app, 'DV402');
  await cancel();
  await sheet.getByText('Khác', { exact: true }).click();
  await sheet.getByPlaceholder('Nhập lý do hủy đơn').fill('  ');
  await confirm.click();
  await app.answer('Vui lòng chọn lý do hoặc nhập lý do nếu chọn khác!');
  await sheet.getByText('Tôi không có nhu cầu mua nữa').click();
  await confirm.dblclick();
  await app.expectAt('/tab41?tab=refundOrder');
  await openOrder(app, 'DV402');
  for (const text of ['Hoàn tiền thành công', 'Người mua', 'Tôi không có nhu cầu mua nữa']) {
    await expect(app.screen.getByText(text)).toBeVisible();
  }
  // The voucher has no row of its own.
  await expect(bill(app)).toHaveText(['1.360.000 đ', '60.000 đ', '15.000 đ', '1.435.000 đ']);
  await app.button('Quay lại').click();
  expect(paid.ended).toEqual({ by: 'buyer', reason: 'Tôi không có nhu cầu mua nữa' });
  expect(supplies()).toEqual([oil + 2, codes + 1]);
  expect(calls(sandbox, 'Cancel-Order.php')).toHaveLength(1);
  expect(sandbox.market.pushes).toMatchObject([{ to: 'device-of-101', body: 'Đơn hàng #DV402 vừa bị hủy.' }]);

  // The shop has taken the next one meanwhile.
  await tab(app, 'Chờ xác nhận').click();
  await openOrder(app, 'DV403');
  await expect(app.button('Hủy đơn')).toBeVisible();
  move(sandbox, 403, 1);
  await cancel();
  await sheet.getByText('Tôi không có nhu cầu mua nữa').click();
  await confirm.click();
  await app.answer('Đơn hàng đã được xác nhận');
  await sheet.getByRole('button', { name: 'Đóng' }).click();
  await expect(app.button('Hủy đơn')).toHaveCount(0);
  await expect(app.screen.getByText('Đã xác nhận, chờ lấy hàng')).toBeVisible();

  // Its answer comes late, under the third one.
  await app.button('Quay lại').click();
  sandbox.trouble.set('Order-Detail.php', { wait: 1500 });
  const late = app.page.waitForResponse(/Order-Detail/);
  await app.goTo('/waitconfirmorderdetail1?order_id=403');
  await app.button('Quay lại').click();
  await openOrder(app, 'DV401');
  await expect(app.screen.getByText('#DV401')).toBeVisible();
  await late;
  await expect(app.screen.getByText('#DV401')).toBeVisible();
  sandbox.trouble.set('Cancel-Order.php', { lost: true });
  await cancel();
  await sheet.getByText('Tôi muốn thay đổi địa chỉ giao hàng').click();
  await confirm.click();
  await app.expectAt('/tab41?tab=cancelOrder');
  await expect(card(app, 'DV401')).toBeVisible();
  expect([401, 403].map((id) => orderIn(sandbox, id).stage)).toEqual([5, 1]);
});

test('whoever is back at the list early sees what becomes of an order, and each receipt gets its date', async ({
  app,
  sandbox,
}) => {
  await app.open('/tab41', device);
  await openOrder(app, 'DV421');
  await app.button('Hủy đơn').click();
  sandbox.trouble.set('Cancel-Order.php', { wait: 1000 });
  const sent = app.page.waitForRequest(/Cancel-Order/);
  await app.answer('Bạn muốn hủy đơn hàng này.', 'Đống Ý');
  await sent;
  await app.page.goBack();
  await expect(card(app, 'DV421')).toBeVisible();
  await expect(card(app, 'DV421')).toHaveCount(0);

  // A new time that is answered late doesn't bring its order back: another one is in view by then.
  await openOrder(app, 'DV401');
  await app.button(/Thời gian giao/).click();
  sandbox.trouble.set('upngaygiao_dukien', { wait: 1500 });
  await app.page.getByRole('button', { name: 'Chọn', exact: true }).click();
  const listed = app.page.waitForResponse(/List-Order-Pending/);
  await app.goTo('/waitconfirmorderdetail1?order_id=402');
  await expect(app.screen.getByText('#DV402')).toBeVisible();
  await listed;
  await expect(app.screen.getByText('#DV402')).toBeVisible();
  await app.button('Quay lại').click();

  // The answer gets lost, and so does the list that would tell.
  await tab(app, 'Đã giao').click();
  const received = card(app, 'DV408').getByRole('button', { name: 'Đã nhận hàng / dịch vụ' });
  await expect(received).toBeVisible();
  sandbox.trouble.set('upDanhandonhang', { lost: true });
  sandbox.trouble.set('List-Order-Pending.php', { fail: 0 });
  await received.click();
  await app.answer('Có lỗi xảy ra.');
  const order = orderIn(sandbox, 408);
  expect([order.received, order.closed]).toEqual([true, '']);
  await app.page.goto('/');
  await expect.poll(() => order.closed).toMatch(/^\d\d-\d\d-\d{4}$/);
  await expect.poll(() => app.page.evaluate(() => localStorage.getItem('receipts'))).toBeNull();
});

test('money comes back within a week; what was ordered is ordered again, no line twice', async ({ app, sandbox }) => {
  const refund = (code: string) => card(app, code).getByRole('button', { name: 'Yêu cầu trả hàng / hoàn tiền' });
  await app.open('/tab41?tab=shippedOrder', device);
  sandbox.trouble.set('refundOrder.php', { wait: 2000 });
  const asked = app.page.waitForRequest(/refundOrder/);
  await refund('DV409').click();
  await asked;
  // Another order is in view when the refusal comes.
  await app.goTo('/waitconfirmorderdetail1?order_id=401');
  await app.answer(/#DV409\s*Đã quá thời hạn trả hàng \/ hoàn tiền/);
  await app.page.goBack();
  sandbox.trouble.set('refundOrder.php', { lost: true });
  await refund('DV408').dblclick();
  await expect(card(app, 'DV408')).toContainText('Đơn hàng đang chờ người bán phê duyệt.');
  await expect(app.dialog).toHaveCount(0);
  expect(calls(sandbox, 'refundOrder.php')).toHaveLength(2);
  move(sandbox, 408, 4);
  await tab(app, 'Trả hàng / hoàn tiền').click();
  // Whoever asks again gets all of it.
  sandbox.trouble.set('Order-Detail.php', { fail: 500 });
  sandbox.trouble.set('GreasonCancelbybanhang', { fail: 500 });
  await openOrder(app, 'DV408');
  await app.answer('Vui lòng kiểm tra đường truyền internet!');
  await app.button('Thử lại').click();
  await expect(app.screen.getByText('Hoàn tiền thành công')).toBeVisible();
  await expect(app.screen.getByText('Người mua')).toBeVisible();
  await app.page.goBack();
  // Where nobody tells why, nothing is missing.
  sandbox.trouble.set('GreasonCancelbybanhang', { reply: { status: 0 } });
  const refused = app.page.waitForResponse(/GreasonCancelbybanhang/);
  await openOrder(app, 'DV408');
  await refused;
  await expect(app.screen.getByText('Hoàn tiền thành công')).toBeVisible();
  await expect(app.button('Thử lại')).toHaveCount(0);

  const { lines } = orderIn(sandbox, 401);
  move(sandbox, 401, 5, { ended: { by: 'provider', reason: 'Hết hàng' } });
  // What was cancelled is back in stock; the air filter has sold out since.
  Object.assign(sandbox.market.products.find(({ id }) => id === 1031) ?? {}, { role: 1, amount: 0 });
  await app.page.goBack();
  await tab(app, 'Đã hủy').click();
  const again = card(app, 'DV401').getByRole('button', { name: 'Đặt lại' });
  sandbox.market.cart.splice(0);
  // The first one gets there, but the answer is lost, and so is the look into the cart.
  sandbox.trouble.set('Add_cart.php', { lost: true });
  sandbox.trouble.set('cart_info.php', { fail: 500, times: 2 });
  await again.click();
  await expect(app.page.getByText('Đặt lại thất bại')).toBeVisible();
  await again.dblclick();
  await expect(app.screen.getByRole('checkbox', { name: String(lines[0]?.title), exact: true })).toBeChecked();
  // All but the air filter.
  await expect(app.screen.locator('.cart-total')).toHaveText('2.425.000 đ');
  expect(calls(sandbox, 'Add_cart.php')).toHaveLength(lines.length);
  await app.button('Quay lại').click();
  await app.expectAt('/tab41?tab=cancelOrder');
  await expect(card(app, 'DV401')).toBeVisible();
});
