import { post, requestUrl } from '~/core/backend/client';
import { accepted, equals, isSet, rowsOf } from '~/core/backend/reply';
import { numberOf } from '~/core/format/numbers';

/** A shop's voucher as a buyer sees it. Numbers may arrive as text. */
export interface ShopVoucher {
  id: number | string;
  voucher_name?: string;
  description?: string;
  time_end: string;
  /** The shop. */
  khomay_id: number | string;
  /** The least order that it is good for. */
  gia_tri_don_hang: number | string;
  /** 1 an amount, 2 a percentage; 3 and 4 the same given back in coins. */
  voucher_discount_type_id: number | string;
  muc_gia_km: number | string;
  ma_giam_gia: string;
  diem_tich_luy: number | string;
  voucher_type_id: number | string;
  /** Codes left. */
  ma_kha_dung: number | string;
  /** Set when this buyer has saved it. */
  nguoilienhe_id?: number | string;
}

export const loadShopVouchers = async (shop: number | string, nguoilienhe: string | null): Promise<ShopVoucher[]> =>
  rowsOf(await requestUrl<ShopVoucher[]>('VoucherByShop.php', 'post', { status: 2, khomay_id: shop, nguoilienhe }));

/** What the buyer has by now counts as saved, whatever the answer: another phone may have saved it, too. */
export async function saveVoucher({ id, khomay_id }: ShopVoucher, nguoilienhe: string): Promise<void> {
  try {
    accepted(await post({ func: 'ivoucherCustomer', voucher_id: id, nguoilienhe }));
  } catch (error) {
    const now = await loadShopVouchers(khomay_id, nguoilienhe).catch(() => []);
    if (!now.some((voucher) => equals(voucher.id, id) && isSet(voucher.nguoilienhe_id))) throw error;
  }
}

export const reaches = (subtotal: number, voucher: Pick<ShopVoucher, 'gia_tri_don_hang'>): boolean =>
  numberOf(voucher.gia_tri_don_hang) <= subtotal;

type Terms = Pick<ShopVoucher, 'voucher_discount_type_id' | 'muc_gia_km' | 'gia_tri_don_hang'>;

/** What a voucher takes off its shop's subtotal: never more than that, and nothing below its least order. */
export function voucherDiscount(subtotal: number, voucher: Terms | undefined): number {
  if (!voucher || !reaches(subtotal, voucher)) return 0;
  const value = numberOf(voucher.muc_gia_km);
  if (equals(voucher.voucher_discount_type_id, 1)) return Math.min(value, subtotal);
  if (equals(voucher.voucher_discount_type_id, 2)) return Math.min((subtotal * value) / 100, subtotal);
  return 0;
}

/** A discount in whole đồng, so that it is just what lies between the shown sums before and after it. */
export const shownDiscount = (sum: number, discount: number): number =>
  // Where the sum isn't known, the discount still is.
  Math.round(sum) - Math.round(sum - discount) || discount;

/** The few words that stand for a voucher beside its shop. */
export function voucherTag({ voucher_discount_type_id, muc_gia_km }: Terms): string {
  const value = numberOf(muc_gia_km);
  const thousands = `${value / 1000}K`;
  const tags = [`-${thousands}`, `Giảm đến ${value}%`, `Hoàn ${thousands} xu`, `Hoàn ${value}% xu`];
  return tags[Number(voucher_discount_type_id) - 1] ?? '';
}
