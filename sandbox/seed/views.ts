/** A buyer's look at a product (is_product 1) or a service (0). */
export interface View {
  buyer: number;
  is_product: 0 | 1;
  item: number;
}
