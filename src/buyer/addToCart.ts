import { requestUrl } from '~/core/backend/client';
import { dataOf } from '~/core/backend/reply';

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

/** Resolves with the id of the cart's line, which may have been there before. */
export const addToCart = async (addition: CartAddition): Promise<number | string> =>
  dataOf(await requestUrl<number | string>('Add_cart.php', 'post', { ...addition }));
