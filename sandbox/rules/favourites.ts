/*
 * Keeps wishlists as rows that each pair a buyer with a product, and flips one pair between
 * present and absent.
 */
import type { Market } from '../market';

/**
 * Ids may arrive as text, so each side is converted before comparing; an undefined buyer matches
 * no row.
 */
export const isFavourite = ({ favourites }: Market, buyer: string | undefined, product: number | string): boolean =>
  favourites.some((favourite) => String(favourite.buyer) === buyer && favourite.product === Number(product));

/** Puts a product on a buyer's wishlist, or takes it off; false when either doesn't exist. */
export function toggleFavourite(market: Market, buyer: string | undefined, product: string | undefined): boolean {
  const owner = market.buyers.find(({ id }) => String(id) === buyer);
  const found = market.products.find(({ id }) => String(id) === product);
  if (!owner || !found) return false;
  if (isFavourite(market, buyer, found.id)) {
    // A row stays if either id differs, so the buyer's other favourites and other buyers' rows
    // survive.
    market.favourites = market.favourites.filter((one) => one.buyer !== owner.id || one.product !== found.id);
  } else {
    market.favourites.unshift({ buyer: owner.id, product: found.id });
  }
  return true;
}
