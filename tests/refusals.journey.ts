import { refused } from '../sandbox/protocol';
import { expect, signedIn, test } from './app';
import { sheet } from './forms';

const courier = signedIn('shipper', 301);
const worker = signedIn('worker', 203);

const why = 'Đơn hàng đang được kiểm tra';
const network = 'Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet';

interface Change {
  who: Record<string, string>;
  screen: string;
  /** The buttons for it, each in what the one before has opened. */
  taps: [string, ...string[]];
  call: string;
  /** What the backend may answer, and what the person then reads. */
  refusals: [reply: object, read: string][];
}

const changes: Record<string, Change> = {
  'a courier’s hand-over': {
    who: courier,
    screen: '/shipperordershipping?banhang_id=406',
    taps: ['Đã giao hàng', 'Xác nhận', 'Xác nhận', 'Đồng ý'],
    call: 'order-completion-shipper.php',
    refusals: [
      [refused(why), network],
      [refused(why, 2), why],
    ],
  },
  'goods fetched by a courier': {
    who: courier,
    screen: '/shipperorderconfirmdetail?banhang_id=72',
    taps: ['Đã lấy hàng', 'Đồng ý'],
    call: 'submit-received-order-shipper.php',
    refusals: [
      [refused(why), 'Lấy hàng thất bại.'],
      [refused(why, 2), 'Không tìm thấy đơn hàng.'],
    ],
  },
  'an order packed by its shop': {
    who: signedIn('seller', 101),
    screen: '/sellerneworderdetail?order_id=401',
    taps: ['Chuẩn bị hàng', 'Đồng ý'],
    call: 'deliverOrderToShipper.php',
    refusals: [
      [refused(why), why],
      [refused(), network],
    ],
  },
  'the start of a repair': {
    who: worker,
    screen: '/shipperorderconfirmdetailworker?id=423',
    taps: ['Đã lấy hàng', 'Đồng ý'],
    call: 'ConfirmOrderRepairworker.php',
    refusals: [[refused(why), why]],
  },
  'the end of a repair': {
    who: worker,
    screen: '/repairworkerdeliveringorderdetailperson?order_id=423',
    taps: ['Kêt thúc'],
    call: 'CompleteOrderRepairworker.php',
    refusals: [[refused(why), network]],
  },
  'a worker sent away by their company': {
    who: signedIn('worker', 201),
    screen: '/repairworkerinfodetail?id=211',
    taps: ['Xóa', 'Đồng ý'],
    call: 'DeleteRepairworker.php',
    refusals: [[refused(why), network]],
  },
  'another bank account': {
    who: signedIn('seller', 101),
    screen: '/bankaccountedit?id=751',
    taps: ['Xác nhận'],
    call: 'uBankInfoSeller',
    refusals: [[refused(why), 'Đã có lỗi xảy ra. Vui lòng thử lại sau!']],
  },
  'a buyer’s receipt': {
    who: signedIn('buyer', 11),
    screen: '/tab41?tab=shippedOrder',
    taps: ['Đã nhận hàng / dịch vụ'],
    call: 'upDanhandonhang',
    refusals: [[refused(why), network]],
  },
};

for (const [what, { who, screen, taps, call, refusals }] of Object.entries(changes)) {
  test(`what is refused is told, and the screen stays: ${what}`, async ({ app, sandbox }) => {
    const opened = sheet(app).or(app.dialog);
    await app.open(screen, who);
    for (const [reply, read] of refusals) {
      sandbox.trouble.set(call, { reply });
      for (const [place, name] of taps.entries()) {
        const front = place ? opened.nth(place - 1) : app.screen;
        await front.getByRole('button', { name, exact: true }).first().click();
      }
      await app.answer(read);
      await expect(app.button(taps[0]).first()).toBeVisible();
    }
  });
}
