import { amount, deduction, feeRow, type MoneyRow } from '~/marketplace/orders/MoneyRows';
import type { FeeBreakdown } from '~/marketplace/orders/records';

/** What an order brings its shop. */
export const sellerMoney = (fees: FeeBreakdown | undefined): MoneyRow[] => [
  { label: 'Tổng tiền sản phẩm', amount: amount(fees?.tongtiensanpham) },
  { label: 'Phí vận chuyển (không tính trợ giá)', amount: amount(fees?.phivanchuyen) },
  { label: 'Mã giảm giá', amount: deduction(fees?.voucher) },
  feeRow(fees),
  { label: 'Doanh thu', amount: amount(fees?.doanhthu), total: true },
];

/** An amount as earlier screens write some of theirs: without a space. */
export const joined = (value: number | string | undefined): string => amount(value).replace('\u00a0', '');
