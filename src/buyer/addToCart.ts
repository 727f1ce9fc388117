import { requestUrl } from '~/core/backend/client';
import { dataOf, equals } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { loadCart } from './cart/api';
import { isProduct, linesOf } from './cart/chosen';
import type { CartGroup, CartLine } from './cart/records';

/** What goes into the cart. An id of 0 stands for none. */
export interface CartAddition {
  service_id: number | string;
  nguoilienhe: string;
  CapacityId: number | string;
  servicesOtherId?: number | string;
  ThosuachuaID?: number | string;
  nhacungcap_id: number | string;
  /** One without it. */
  soluong?: number | string;
  /** A product without it. */
  is_product?: number | string;
}

const holds = (addition: CartAddition) => (line: CartLine) =>
  isProduct(line)
    ? equals(line.service_id, addition.service_id) &&
      Number(line.service_capacity_id) === Number(addition.CapacityId) &&
      Number(line.services_other_id) === Number(addition.servicesOtherId ?? 0)
    : !equals(addition.is_product ?? 1, 1) && equals(line.services_other_id, addition.service_id);

/** What was in the cart; undefined where nobody knows. */
export type CartBefore = CartGroup[] | undefined;

/**
 * Looks whether something has come into the cart though nobody said so: there is a line with it that wasn't there
 * before, or that holds more now. Who is told of a failure adds it again, and buys two.
 */
export async function addedSince(
  before: CartBefore,
  buyer: string,
  holds: (line: CartLine) => boolean,
): Promise<CartLine['id'] | false> {
  if (!before) return false;
  const had = (id: CartLine['id']) => Number(linesOf(before).find((line) => equals(line.id, id))?.soluong ?? 0);
  const grown = linesOf(await loadCart(buyer)).find((line) => holds(line) && Number(line.soluong) > had(line.id));
  return grown?.id ?? false;
}

/** Resolves with the id of the cart's line, which may have been there before. */
export const addToCart = (addition: CartAddition, before: CartBefore): Promise<CartLine['id']> =>
  sure<CartLine['id']>(
    async () => dataOf(await requestUrl<CartLine['id']>('Add_cart.php', 'post', { ...addition })),
    () => addedSince(before, addition.nguoilienhe, holds(addition)),
    `add ${JSON.stringify(addition)}`,
  );
