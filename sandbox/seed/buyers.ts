import type { Market } from '../market';
import { shopVouchers } from '../vouchers';

/** A shop's voucher that a buyer has saved for later. */
export interface SavedVoucher {
  buyer: number;
  voucher: number;
}

/** A product on a buyer's wishlist. */
export interface Favourite {
  buyer: number;
  product: number;
}

// One of them can be used, the other has no codes left.
export const savedVouchers = (): SavedVoucher[] => [8002, 8005].map((voucher) => ({ buyer: 11, voucher }));

/** One buyer's fill three pages, another's one, and the third has none. */
const favourites: Record<number, number[]> = {
  11: [
    ...[2011, 1011, 2041, 1031, 2101, 1211, 2021, 1061, 2061, 2511],
    ...[1121, 2111, 2081, 1051, 2181, 2521, 1221, 2071, 1091, 2241],
  ],
  12: [2031, 1023, 2151, 2221],
};

export const favouriteProducts = (): Favourite[] =>
  Object.entries(favourites).flatMap(([buyer, products]) =>
    products.map((product) => ({ buyer: Number(buyer), product })),
  );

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
    nguoilienhe_id: isSaved(market, buyer, voucher.id) ? buyer : null,
  }));

export const isFavourite = ({ favourites }: Market, buyer: string | undefined, product: number | string): boolean =>
  favourites.some((favourite) => String(favourite.buyer) === buyer && favourite.product === Number(product));

/** Puts a product on a buyer's wishlist, or takes it off; false when either doesn't exist. */
export function toggleFavourite(market: Market, buyer: string | undefined, product: string | undefined): boolean {
  const owner = market.buyers.find(({ id }) => String(id) === buyer);
  const found = market.products.find(({ id }) => String(id) === product);
  if (!owner || !found) return false;
  if (isFavourite(market, buyer, found.id)) {
    market.favourites = market.favourites.filter((one) => one.buyer !== owner.id || one.product !== found.id);
  } else {
    market.favourites.unshift({ buyer: owner.id, product: found.id });
  }
  return true;
}
