/*
 * Plays the card payment in two pages. The first records a payment with an empty code and shows a
 * link for each outcome; the link carries the payment's id and the chosen code to the second page,
 * which writes that code into the record. Both work on the market's `payments`, so the record must
 * still be there when the buyer returns.
 */
import type { Fields, Page } from '../protocol';
import type { State } from '../state';

/**
 * The order is that of the buttons, and the page's style fills the first link, so success has to
 * stay on top.
 */
const results = [
  ['00', 'Thanh toán'],
  ['24', 'Hủy giao dịch'],
  ['05', 'Không đủ số dư'],
  ['06', 'Sai mã OTP'],
  ['09', 'Chưa đăng ký InternetBanking'],
  ['10', 'Xác thực sai quá 3 lần'],
  ['11', 'Hết hạn chờ'],
  ['12', 'Thẻ bị khóa'],
  ['79', 'Sai mật khẩu quá số lần'],
  ['65', 'Vượt hạn mức trong ngày'],
  ['75', 'Ngân hàng bảo trì'],
  ['99', 'Lỗi khác'],
] as const;

const page = (body: string): Page => ({
  type: 'text/html',
  body: `<!doctype html><html lang="vi"><meta name="viewport" content="width=device-width"><title>Thanh toán</title>
<style>
body { margin: 0; padding: 24px 20px; font: 16px/1.4 "Be Vietnam Pro", system-ui, sans-serif; color: #1b2430 }
h1 { margin: 0 0 4px; font-size: 28px } p { margin: 0 0 20px; color: #667085 }
a { display: block; margin: 8px 0; padding: 12px 16px; border: 1px solid #b8c7d9; border-radius: 10px; color: #12467f; text-decoration: none }
a:first-of-type { background: #12467f; color: #fff; font-weight: 600; text-align: center }
</style>${body}</html>`,
});

/** Where the buyer pays: one button for each way in which that can end. */
export function paymentPage({ uid, amount = '' }: Fields, { market }: State): Page {
  // Each opening of the page makes a new payment, also when the same order is paid again.
  const id = `T${market.nextId()}`;
  market.payments.push({ id, buyer: Number(uid), amount: Number(amount), code: '', orders: [] });
  const buttons = results.map(([code, label]) => {
    const query = new URLSearchParams({ vnp_ResponseCode: code, vnp_TxnRef: id, vnp_Amount: amount });
    return `<a role="button" href="/VnPay/vnpay_return.php?${query}">${label}</a>`;
  });
  const shown = Math.round(Number(amount)).toLocaleString('vi-VN');
  return page(`<h1>${shown} đ</h1><p>Mã giao dịch ${id}</p>${buttons.join('')}`);
}

/** The last page, whose address tells the app how it ended. */
export function returnPage({ vnp_TxnRef, vnp_ResponseCode = '' }: Fields, { market }: State): Page {
  // An unknown reference changes nothing and still gets the closing page.
  const payment = market.payments.find(({ id }) => id === vnp_TxnRef);
  if (payment) payment.code = vnp_ResponseCode;
  return page('<p>Đang trở lại ứng dụng…</p>');
}
