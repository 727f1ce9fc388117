/** A product on a buyer's wishlist. */
export interface Favourite {
  buyer: number;
  product: number;
}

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
