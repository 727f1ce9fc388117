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
  servicesOtherId: number | string;
  ThosuachuaID?: number | string;
  nhacungcap_id: number | string;
  soluong: number | string;
  is_product: number | string;
}

const holds = (addition: CartAddition) => (line: CartLine) =>
  isProduct(line)
    ? equals(line.service_id, addition.service_id) &&
      Number(line.service_capacity_id) === Number(addition.CapacityId) &&
      Number(line.services_other_id) === Number(addition.servicesOtherId)
    : !equals(addition.is_product, 1) && equals(line.services_other_id, addition.service_id);

/**
 * Resolves with the id of the cart's line, which may have been there before. Who is told of a failure adds it again, and
 * buys two: without an answer it counts as added when the cart holds more of it than `before`.
 */
export const addToCart = (addition: CartAddition, before: CartGroup[] = []): Promise<number | string> =>
  sure<number | string>(
    async () => dataOf(await requestUrl<number | string>('Add_cart.php', 'post', { ...addition })),
    async () => {
      const [had, has] = [before, await loadCart(addition.nguoilienhe)].map((cart) =>
        linesOf(cart).find(holds(addition)),
      );
      return has && Number(has.soluong) > Number(had?.soluong ?? 0) ? has.id : false;
    },
  );
