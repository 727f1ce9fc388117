import { type App, expect, signedIn } from './app';

const vehicle = [
  { level: 1, service_id: 1, name: 'Ô tô', role: 1, biensoxe: '75A-123.45' },
  { level: 2, service_id: 2, name: 'Toyota' },
  { level: 3, service_id: 3, name: 'Vios' },
  { level: 4, service_id: 4, name: '2021' },
];

/** A buyer who can order: signed in, with a vehicle. */
export const buyersDevice = { ...signedIn('buyer', 11), service_nguoilienhe: vehicle };

export const total = (app: App) => app.screen.locator('.cart-total');

export const selectAll = (app: App) => app.screen.getByRole('checkbox', { name: 'Chọn tất cả', exact: true }).click();

/** Selects all that can be had in the cart and goes on to the checkout. */
export async function checkOut(app: App) {
  await selectAll(app);
  await expect(total(app)).not.toHaveText('0 đ');
  await app.button('Thanh toán').click();
  await expect(app.screen.getByRole('heading', { name: 'Địa chỉ nhận hàng' })).toBeVisible();
}

export async function order(app: App) {
  await app.button('Đặt hàng').click();
  await app.answer('Xác nhận giao đơn hàng đến địa chỉ đã chọn ?', 'Đồng ý');
}

export async function payBy(app: App, method: string) {
  await app.button('Phương thức thanh toán').click();
  await app.page.getByRole('radio', { name: method }).click();
  await app.page.getByRole('button', { name: 'Xác nhận' }).click();
}

/** On the card payment's page. */
export const pay = (app: App, how: string) =>
  app.page.frameLocator('iframe').getByRole('button', { name: how, exact: true }).click();

export const placed = (app: App) => app.page.getByText('được đặt thành công');

export const NOT_PLACED = 'Đặt hàng thất bại. Vui lòng kiểm tra đường truyền internet!';
