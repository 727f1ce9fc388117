import { equals } from '~/core/backend/reply';
import { discounted, wholeNumber } from '~/core/format/numbers';
import type { AddOnService, ProductDetail, ProductVariant } from './api';

/** What a buyer has chosen of a product. */
export interface Choice {
  /** None while all are sold out, and for a product without variants. */
  variant?: ProductVariant;
  addOn?: AddOnService;
  quantity: number;
}

export const inStock = ({ soluong }: ProductVariant): boolean => Number(soluong) > 0;

/** Earlier pages let buyers choose what is sold out, too: the cart then doesn't order it. */
export const firstChoice = ({ Capacity }: Pick<ProductDetail, 'Capacity'>, anyVariant = false): Choice => ({
  variant: anyVariant ? Capacity[0] : Capacity.find(inStock),
  quantity: 1,
});

/** The same choice of a product that was loaded again. `changed` names what can't be had any more as it was chosen. */
export function sameChoice(product: ProductDetail, before: Choice, anyVariant = false) {
  const same = ({ id }: { id: number | string }, chosen: { id: number | string } | undefined) =>
    equals(id, chosen?.id ?? '');
  const variant =
    product.Capacity.find((one) => same(one, before.variant) && (anyVariant || inStock(one))) ??
    firstChoice(product, anyVariant).variant;
  const addOn = product.services_other.find((one) => same(one, before.addOn));
  const changed = [
    ...(variant?.id === before.variant?.id ? [] : ['Phân loại hàng']),
    ...(addOn?.id === before.addOn?.id ? [] : ['Dịch vụ đi kèm']),
  ];
  return { choice: { variant, addOn, quantity: before.quantity }, changed };
}

/** A product that comes in variants can't go into the cart without one. */
export const isComplete = ({ Capacity }: Pick<ProductDetail, 'Capacity'>, { variant }: Choice): boolean =>
  Capacity.length === 0 || variant !== undefined;

export const isForSale = ({ info }: Pick<ProductDetail, 'info'>): boolean => equals(info.role, 0);

/** What one costs with what was chosen, and what it would cost at full price. Only the product itself is reduced. */
export function priceOf({ info, Capacity }: Pick<ProductDetail, 'info' | 'Capacity'>, { variant, addOn }: Choice) {
  const { price } = variant ?? Capacity[0] ?? info;
  const extra = wholeNumber(addOn?.price);
  const full = wholeNumber(price) + extra;
  const reduced = wholeNumber(info.discount) > 0;
  return { price: discounted(price, info.discount) + extra, before: reduced ? full : undefined };
}
