import { type App, expect, signedIn, test } from './app';

const vehicle = [
  { level: 1, service_id: 1, name: 'Ô tô', role: 1, biensoxe: '75A-123.45' },
  { level: 2, service_id: 2, name: 'Toyota' },
  { level: 3, service_id: 3, name: 'Vios' },
  { level: 4, service_id: 4, name: '2021' },
];
const device = { ...signedIn('buyer', 11), service_nguoilienhe: vehicle };

/** Turns the wheels to another day, and takes a slot of it. */
async function pick(app: App, slot: string) {
  const [days, times] = [app.page.locator('ion-picker-column').first(), app.page.locator('ion-picker-column').last()];
  const day = days.locator('ion-picker-column-option').nth(2);
  const name = (await day.textContent()) ?? '';
  await day.click();
  await expect(days.locator('.option-active')).toHaveText(name);
  await times.getByText(slot).click();
  await expect(times.locator('.option-active')).toHaveText(slot);
  await app.page.getByRole('button', { name: 'Chọn', exact: true }).click();
  return name;
}

test('a repair is booked for the worker’s own time, once, and moved to another one', async ({ app, sandbox }) => {
  const { market } = sandbox;
  market.cart = [];
  // Another service was opened just before, and its answer comes last.
  sandbox.trouble.set('Detail-services-other-sub.php', { wait: 600 });
  await app.open('/servicedetail?id=3024', device);
  await app.goTo('/servicedetail?id=3013');
  await expect(app.screen).toContainText('Thợ Hoàng Văn Đức');
  const day = await app
    .button('Thời giao giao:')
    .click()
    .then(() => pick(app, '10:00 - 12:00'));
  await expect(app.button('Thời giao giao:')).toContainText(`${day} , 10:00 - 12:00`);
  // The answer gets lost, the line doesn't.
  sandbox.trouble.set('Add_cart_dichvu.php', { lost: true });
  await app.button('Mua ngay').click();
  await expect(app.screen).toContainText('Thời gian giao: 10:00 - 12:00');
  await expect(app.screen.locator('.cart-total')).toHaveText('150.000 đ');
  expect(market.cart).toMatchObject([{ service: 3013, worker: 203, slot: 2 }]);

  await app.goTo('/waitconfirmorderdetailservice?order_id=421');
  await app.button('Thời gian giao:').click();
  await pick(app, '17:00 - 19:00');
  await expect(app.button('Thời gian giao:')).toContainText('17:00 - 19:00');
  expect(market.orders.find(({ id }) => id === 421)?.time).toBe('17:00 - 19:00');
  await app.button('Hủy đơn').click();
  await app.answer('Bạn muốn hủy đơn hàng này.', 'Đống Ý');
  await app.expectAt('/tab41?tab=cancelOrder');
  expect(market.orders.find(({ id }) => id === 421)?.stage).toBe(5);
});
