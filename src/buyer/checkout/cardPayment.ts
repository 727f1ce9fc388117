import { BASEURL } from '~/core/backend/settings';
import { openPage } from '~/core/device/inAppBrowser';
import { addressOf } from '~/core/format/address';
import { link } from '~/core/screen/navigation';
import { begin, type Payment } from '../ordering/purchases';
import type { PreparedOrder } from './prepareOrder';

/** What the payment page's result codes mean. "00" is a payment that succeeded. */
const VnPayResult: Record<string, string> = {
  '24': 'Nạp tiền thất bại do: Khách hàng hủy giao dịch',
  '05': 'Nạp tiền không thành công do: Tài khoản của quý khách không đủ số dư để thực hiện giao dịch.',
  '06': 'Nạp tiền không thành công do Quý khách nhập sai mật khẩu xác thực giao dịch (OTP). Xin quý khách vui lòng thực hiện lại giao dịch.',
  '09': 'Nạp tiền không thành công do: Thẻ/Tài khoản của khách hàng chưa đăng ký dịch vụ InternetBanking tại ngân hàng',
  '10': 'Nạp tiền không thành công do: Khách hàng xác thực thông tin thẻ/tài khoản không đúng quá 3 lần',
  '11': 'Nạp tiền không thành công do: Đã hết hạn chờ thanh toán. Xin quý khách vui lòng thực hiện lại giao dịch.',
  '12': 'Nạp tiền không thành công do: Thẻ/Tài khoản của khách hàng bị khóa',
  '79': 'Nạp tiền không thành công  do: Quý khách nhập sai mật khẩu thanh toán quá số lần quy định. Xin quý khách vui lòng thực hiện lại giao dịch',
  '65': 'Nạp tiền không thành công  do: Tài khoản của Quý khách đã vượt quá hạn mức giao dịch trong ngày.',
  '75': 'Ngân hàng thanh toán đang bảo trì',
};
export const PAYMENT_FAILED = 'Lỗi hệ thống, Vui lòng thử lại sau!';

/** The reference of a payment that succeeded, or why there is none. */
type PaymentResult = Pick<Payment, 'transaction_ref'> | { problem: string };

/** The result, once the payment has come to its last page; undefined for every page before it. */
export function resultAt(address: string): PaymentResult | undefined {
  const page = addressOf(address);
  if (page?.pathname.split('/').at(-1) !== 'vnpay_return.php') return undefined;
  const { searchParams } = page;
  const code = searchParams.get('vnp_ResponseCode') ?? '';
  const transaction_ref = searchParams.get('vnp_TxnRef');
  if (code === '00' && transaction_ref) return { transaction_ref };
  return { problem: VnPayResult[code] ?? PAYMENT_FAILED };
}

/**
 * Lets the buyer pay by card, on a page of its own. Resolves when that has been closed; with undefined when the buyer
 * closed it before there was a result.
 */
export async function payByCard(order: PreparedOrder): Promise<Payment | { problem: string } | undefined> {
  const { total, byCard, fields, ...wanted } = order;
  let result: Payment | { problem: string } | undefined;
  const page = link('/VnPay/index.php', { uid: wanted.nguoilienhe, amount: total });
  const opened = openPage(BASEURL + page, async (address) => {
    const end = resultAt(address);
    if (result || !end) return;
    const payment = { ...end, total };
    // The app may be closed before the order gets through.
    if ('transaction_ref' in payment) begin({ ...wanted, payment, stage: 'paid' });
    result = payment;
    await (await opened).close().catch(() => undefined);
  });
  await (await opened).closed;
  return result;
}
