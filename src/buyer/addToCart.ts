import { requestUrl } from '~/core/backend/client';
import { dataOf, equals, messageOf, Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { numberOf } from '~/core/format/numbers';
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
      numberOf(line.service_capacity_id) === numberOf(addition.CapacityId) &&
      numberOf(line.services_other_id) === numberOf(addition.servicesOtherId)
    : !equals(addition.is_product ?? 1, 1) && equals(line.services_other_id, addition.service_id);

/** What was in the cart; undefined where nobody knows. */
export type CartBefore = CartGroup[] | undefined;

interface Adding {
  buyer: string;
  /** What was in the cart before this try. */
  before: CartBefore;
  /** Resolves with the id of the line that then holds it. */
  add: () => Promise<CartLine['id']>;
  holds: (line: CartLine) => boolean;
  quantity?: number;
}

/** What was in the cart before the first try of what nobody has answered yet, by its name. */
const unanswered = new Map<string, CartBefore>();

/**
 * Puts something into the cart, once: without an answer it is there when a line holds more of it than before. Where
 * nobody knows what was there before, as much as was wanted is enough: better to find too little in the cart than to
 * buy too much.
 */
export async function addOnce(name: string, { buyer, add, holds, quantity = 1, ...now }: Adding) {
  const before = unanswered.has(name) ? unanswered.get(name) : now.before;
  const added = async (): Promise<CartLine['id'] | false> => {
    const had = (id: CartLine['id']) => Number(linesOf(before ?? []).find((line) => equals(line.id, id))?.soluong ?? 0);
    const least = before ? 1 : quantity;
    const lines = linesOf(await loadCart(buyer));
    return lines.find((line) => holds(line) && Number(line.soluong) >= had(line.id) + least)?.id ?? false;
  };
  unanswered.set(name, before);
  try {
    const line = await sure<CartLine['id']>(add, added, name);
    unanswered.delete(name);
    return line;
  } catch (error) {
    if (error instanceof Refused) unanswered.delete(name);
    throw error;
  }
}

/** Resolves with the id of the cart's line, which may have been there before. */
export const addToCart = (addition: CartAddition, before: CartBefore): Promise<CartLine['id']> =>
  addOnce(`add ${JSON.stringify(addition)}`, {
    buyer: addition.nguoilienhe,
    before,
    holds: holds(addition),
    quantity: Number(addition.soluong) || 1,
    add: async () => dataOf(await requestUrl<CartLine['id']>('Add_cart.php', 'post', { ...addition })),
  });

/** What a toast says of something that isn't in the cart; a reason takes longer to read. */
export const notAdded = (error: unknown): [text: string, options?: { duration: number }] => {
  const reason = messageOf(error, '');
  return reason ? [reason, { duration: 3000 }] : ['Thêm vào giỏ hàng thất bại'];
};
