import { get } from '~/core/backend/client';
import { Refused, rowsOf } from '~/core/backend/reply';
import type { OwnItem } from '~/marketplace/marketing/marketers';
import type { OwnVoucher } from '~/marketplace/marketing/vouchers';
import type { Count } from '~/marketplace/notices/count';

/** On what occasion a voucher is given. */
export interface VoucherFormat {
  id: Count;
  name: string;
}

export const loadVoucherFormats = async (): Promise<VoucherFormat[]> =>
  rowsOf(await get({ func: 'gListVoucherFormat' }));

export interface StockProduct {
  id: Count;
  title: string;
  imageCourse: string;
  price: Count;
  /** In stock. */
  amount: Count;
}

export const loadStockProducts = async (sellerID: string): Promise<OwnItem[]> =>
  rowsOf(await get<StockProduct[]>({ func: 'gListStockProductSeller', roles: 0, sellerID })).map(
    ({ id, title: name, imageCourse: picture, price, amount: count }) => ({ id, name, picture, price, count }),
  );

export async function loadVoucher(voucher_id: string, sellerID: string): Promise<OwnVoucher> {
  const [voucher] = rowsOf(await get<OwnVoucher[]>({ func: 'gVoucherWithId', voucher_id, sellerID }));
  if (!voucher) throw new Refused({});
  return voucher;
}
