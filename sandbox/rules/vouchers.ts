import { format } from 'date-fns';
import type { Market } from '../market';
import type { Order } from '../tables/orders';
import { asSent } from './goods';

/** A shop's vouchers that hold today, as buyers are told of them. Whether one has saved a voucher is added by the caller. */
export function shopVouchers({ vouchers, clock }: Market, shop: number | string) {
  const today = format(clock.now(), 'yyyy-MM-dd');
  return vouchers
    .filter(({ khomay_id }) => khomay_id === Number(shop))
    .filter(({ ngaybatdau, ngayhethan }) => ngaybatdau <= today && today <= ngayhethan)
    .map(({ ngaybatdau, ngayhethan, ownName: _own, items: _items, used: _used, ...voucher }) =>
      asSent({ ...voucher, time_end: ngayhethan.split('-').reverse().join('/') }),
    );
}

/** Uses a code of an order's voucher (-1), or gives it back (1). */
export function moveCode({ vouchers }: Market, { voucher, discount }: Order, by: 1 | -1): void {
  const known = vouchers.find(({ id }) => id === voucher);
  // Coins take nothing off the order, and their codes are used up all the same.
  if (!known || !(discount || known.voucher_discount_type_id > 2)) return;
  known.ma_kha_dung += by;
  known.used -= by;
}

const isSaved = ({ savedVouchers }: Market, buyer: string | undefined, voucher: number | string) =>
  savedVouchers.some((saved) => String(saved.buyer) === buyer && saved.voucher === Number(voucher));

/** Keeps a voucher for a buyer; false when either doesn't exist. */
export function saveVoucher(market: Market, buyer: string | undefined, voucher: string | undefined): boolean {
  const owner = market.buyers.find(({ id }) => String(id) === buyer);
  const found = market.vouchers.find(({ id }) => String(id) === voucher);
  if (!owner || !found) return false;
  if (!isSaved(market, buyer, found.id)) market.savedVouchers.push({ buyer: owner.id, voucher: found.id });
  return true;
}

/** A shop's vouchers that hold today; `nguoilienhe_id` tells which of them this buyer has saved. */
export const vouchersFor = (market: Market, shop: number | string, buyer: string | undefined) =>
  shopVouchers(market, shop).map((voucher) => ({
    ...voucher,
    nguoilienhe_id: isSaved(market, buyer, voucher.id) ? buyer : undefined,
  }));
