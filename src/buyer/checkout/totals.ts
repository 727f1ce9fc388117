import { inDong, numberOf } from '~/core/format/numbers';
import { reaches, voucherDiscount } from '~/marketplace/vouchers/vouchers';
import { isProduct } from '../cart/chosen';
import { type AppliedVoucher, type AppliedVouchers, type CartGroup, CartHandOff, shopKey } from '../cart/records';
import type { ShownGroup } from './api';

/** The voucher that counts for a group: one whose least order the group no longer reaches doesn't. */
export function voucherOf(group: CartGroup, vouchers: AppliedVouchers): AppliedVoucher | undefined {
  const voucher = isProduct(group) ? vouchers[shopKey(group.nhacungcap_id)] : undefined;
  return voucher && reaches(Number(group.tongtien), voucher) ? voucher : undefined;
}

/** Whether the cart has taken a voucher into account that no longer counts. */
export const isDropped = (group: CartGroup, vouchers: AppliedVouchers): boolean =>
  isProduct(group) && Boolean(CartHandOff.vouchers[shopKey(group.nhacungcap_id)]) && !voucherOf(group, vouchers);

const discountOf = (group: CartGroup, vouchers: AppliedVouchers): number =>
  voucherDiscount(Number(group.tongtien), voucherOf(group, vouchers));

/** What a group's lines cost, less its voucher. */
export const amountOf = (group: CartGroup, vouchers: AppliedVouchers): number =>
  Number(group.tongtien) - discountOf(group, vouchers);

/** Only what a shop sends has a delivery fee. NaN as long as that isn't known, and so are the sums with it. */
export const feeOf = (group: ShownGroup): number => (isProduct(group) ? Number(group.phivanchuyen) : 0);

export const shownSum = (sum: number): string => (Number.isNaN(sum) ? '…' : inDong(sum));

/** What the order of a group costs. */
export const orderTotalOf = (group: ShownGroup, vouchers: AppliedVouchers): number =>
  amountOf(group, vouchers) + feeOf(group);

const sum = <T>(items: T[], of: (item: T) => number): number => items.reduce((sum, item) => sum + of(item), 0);

/** The money of the checkout, as it is shown, ordered and paid. */
export function CheckoutTotals(groups: ShownGroup[], vouchers: AppliedVouchers) {
  const products = groups.filter(isProduct);
  const services = groups.filter((group) => !isProduct(group));
  const phidichvu = sum(products, ({ service }) =>
    sum(service, ({ price_services_other }) => numberOf(price_services_other)),
  );
  return {
    /** The goods alone: a group's sum holds the repairs that were added to them. */
    tamtinhtienhang: sum(products, ({ tongtien }) => Number(tongtien)) - phidichvu,
    tamtinhdichvu: sum(services, (group) => amountOf(group, vouchers)),
    vanchuyen: sum(groups, feeOf),
    /** The orders' own totals together. */
    tongtien: sum(groups, (group) => orderTotalOf(group, vouchers)),
    totalgiamgiashop: sum(groups, (group) => discountOf(group, vouchers)),
    phidichvu,
  };
}
