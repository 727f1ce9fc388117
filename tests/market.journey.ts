import type { Sandbox } from '../sandbox/server';
import type { Order } from '../sandbox/tables/orders';
import { type App, expect, signedIn, test } from './app';
import { buyersDevice, order, placed } from './shopping';

// Each of these lets several people trade with each other, each with a phone of their own.
test.describe.configure({ timeout: 120_000 });

const newest = ({ market }: Sandbox) => market.orders.at(-1);
const tab = (app: App, name: string) => app.screen.getByRole('tab', { name });

/** Buys what the screen in front offers; the order that has come of it. */
async function buy(buyer: App, sandbox: Sandbox) {
  await buyer.button('Mua ngay').click();
  await buyer.expectAt('/cart1');
  await buyer.button('Thanh toán').click();
  await expect(buyer.screen.getByText('Địa chỉ nhận hàng')).toBeVisible();
  await order(buyer);
  await expect(placed(buyer)).toBeVisible();
  await buyer.page.getByRole('button', { name: 'Xem đơn hàng' }).click();
  const made = newest(sandbox);
  if (!made) throw new Error('Nothing was ordered');
  return made;
}

/** The buyer finds an order in one of the lists. */
async function find(buyer: App, list: string, code: string) {
  await buyer.goTo('/tab41');
  await tab(buyer, list).click();
  const card = buyer.screen.getByRole('article', { name: `#${code}` });
  await expect(card).toBeVisible();
  return card;
}

/** Scans the code that somebody else's phone shows. */
async function scan(app: App, code: string) {
  await app.button('Bấm để quét mã').click();
  await app.page.getByRole('button', { name: code, exact: true }).click();
}

/** The buyer says that all is well, and how it was. */
async function confirmAndRate(buyer: App, { code, rated }: Order, party: string) {
  const card = await find(buyer, 'Đã giao', code);
  await card.getByRole('button', { name: 'Đã nhận hàng / dịch vụ' }).click();
  await card.getByRole('button', { name: 'Đánh giá' }).click();
  const sheet = buyer.page.locator('ion-modal').last();
  await sheet.getByText(party, { exact: true }).click();
  await sheet.getByPlaceholder('Nội dung đánh giá').fill('Nhanh và cẩn thận');
  await sheet.getByRole('button', { name: 'Xác nhận' }).click();
  await expect.poll(() => rated).toHaveLength(1);
}

test('a part goes from its shop to its buyer with a courier, who fits it', async ({
  app: buyer,
  sandbox,
  morePhones,
}) => {
  const [seller, courier] = [await morePhones(), await morePhones()];
  await courier.open('/shipperregister');
  await courier.signIn('0951000301');
  await courier.expectAt('/shipperhome');
  await expect.poll(() => sandbox.market.shippers[0]?.device_identifier).toMatch(/^browser-/);

  await buyer.open('/productdetail2?id=1011', buyersDevice);
  await buyer.screen.getByRole('checkbox').first().click();
  const bought = await buy(buyer, sandbox);
  const { code, id } = bought;
  await find(buyer, 'Chờ xác nhận', code);

  // An offer lasts three seconds: the courier is quick.
  const offer = courier.page.getByRole('dialog', { name: 'Địa chỉ lấy hàng' });
  const taken = offer.getByRole('button', { name: 'Xác nhận' }).click({ timeout: 30_000 });
  await seller.open('/sellerorderlist', signedIn('seller', 101));
  await seller.screen.getByText(code).click();
  await seller.button('Chuẩn bị hàng').click();
  await seller.answer('Đồng ý xác nhận đơn hàng này ?', 'Đồng ý');
  await taken;
  await courier.expectAt(`/shipperorderdetail?banhang_id=${id}`);
  expect(bought).toMatchObject({ stage: 1, assigned: 301 });
  await find(buyer, 'Chờ lấy hàng', code);

  await courier.button('Lấy hàng').click();
  await scan(courier, code);
  await courier.expectAt(`/shipperordershipping?banhang_id=${id}`);
  await (await find(buyer, 'Đang giao', code)).locator('.order-line').first().click();
  await expect(buyer.screen.getByText(/Đến trong \d+ phút/)).toBeVisible();
  await expect(buyer.screen.getByRole('link', { name: 'Gọi Phan Văn Hải' }).first()).toBeVisible();

  await courier.button('Đã giao hàng').click();
  await courier.page.getByText('Đã làm dịch vụ').click();
  // Someone who looks something up in between goes on where they were.
  const signature = courier.page.locator('canvas.signature');
  await courier.page.getByRole('button', { name: 'Đóng' }).click();
  await expect(signature).toHaveCount(0);
  await courier.button('Đã giao hàng').click();
  await expect(signature).toBeVisible();
  const pad = await signature.boundingBox();
  if (!pad) throw new Error('Nothing to sign on');
  const { mouse } = courier.page;
  await mouse.move(pad.x + 30, pad.y + 40);
  await mouse.down();
  await mouse.move(pad.x + 150, pad.y + 90, { steps: 6 });
  await mouse.up();
  const confirm = courier.page.getByRole('button', { name: 'Xác nhận' });
  await confirm.click();
  await expect(courier.page.getByText('Tiền dịch vụ', { exact: true })).toBeVisible();
  await expect(courier.page.getByText('tiền dịch vụ sẽ không được tính')).toHaveCount(0);
  await confirm.last().click();
  await courier.answer('Xác nhận giao đơn hàng thành công ?', 'Đồng ý');
  await courier.expectAt('/shipperhistoryorder?type=success');
  await expect(courier.screen.getByText(`#${code}`)).toBeVisible();

  await confirmAndRate(buyer, bought, 'Người giao hàng');
  expect(bought).toMatchObject({ stage: 3, received: true, rated: ['shipper'], handedOver: { service: true } });
  expect(bought.handedOver?.signature).toMatch(/^data:image\/png/);
});

test('a worker who was booked comes, begins by the buyer’s code, and ends the job', async ({
  app: buyer,
  sandbox,
  morePhones,
}) => {
  const worker = await morePhones();
  await buyer.open('/servicedetail?id=3013', buyersDevice);
  await expect(buyer.button('Thời giao giao:')).toContainText(':00');
  const job = await buy(buyer, sandbox);
  const { code, id } = job;

  await worker.open('/repairworkerorderlistperson', signedIn('worker', 203));
  await worker.screen.getByText(code).click();
  await worker.button('Xác nhận').click();
  await worker.expectAt(`/shipperorderdetailworker?id=${id}`);
  await worker.button('Lấy hàng').click();
  await find(buyer, 'Chờ xác nhận', code);
  await scan(worker, code);
  await worker.expectAt(`/shipperordershippingworker?id=${id}`);
  await find(buyer, 'Đang giao', code);
  await worker.button('Đang thực hiện').click();
  await worker.button('Thêm dịch vụ').click();
  await worker.page.getByRole('checkbox').first().click();
  await worker.page.getByRole('button', { name: 'Tạo dơn hàng' }).click();
  await expect(worker.screen).toContainText('Chi tiết dịch vụ bổ sung');
  await expect.poll(() => newest(sandbox)?.addedTo).toBe(id);
  await worker.button('Quay lại').click();
  await worker.button('Kêt thúc').click();
  await worker.expectAt(`/repairworkershippedorderdetailperson?order_id=${id}`);

  await find(buyer, 'Đã giao', newest(sandbox)?.code ?? '');
  await confirmAndRate(buyer, job, 'Thợ bảo dưỡng');
  expect(job).toMatchObject({ stage: 3, assigned: 203, received: true, rated: ['worker'] });
});
