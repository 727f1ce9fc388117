import { inDong } from '~/core/format/numbers';
import { deduction, feeRow, type MoneyRow } from '~/marketplace/orders/MoneyRows';
import type { FeeBreakdown } from '~/marketplace/orders/records';

/** What an order brings its shop. */
export const sellerMoney = (fees: FeeBreakdown | undefined): MoneyRow[] => [
  { label: 'Tổng tiền sản phẩm', amount: inDong(fees?.tongtiensanpham) },
  { label: 'Phí vận chuyển (không tính trợ giá)', amount: inDong(fees?.phivanchuyen) },
  { label: 'Mã giảm giá', amount: deduction(fees?.voucher) },
  feeRow(fees),
  { label: 'Doanh thu', amount: inDong(fees?.doanhthu), total: true },
];

/** An amount as earlier screens write some of theirs: without a space. */
export const joined = (value: number | string | undefined): string => inDong(value).replace('\u00a0', '');
