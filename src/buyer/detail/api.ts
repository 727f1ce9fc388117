import { requestUrl } from '~/core/backend/client';
import { jsonOf } from '~/core/backend/json';
import { dataOf, listOf } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import type { Page } from '~/core/screen/usePagedList';
import type { ProductCard } from '~/marketplace/items/records';
import type { Vehicle } from '~/marketplace/vehicles/vehicles';

/** Counts a buyer's look at a product (`is_product` 1) or a service (0). */
export const logView = (is_product: 0 | 1, service_item_id: string, nguoilienhe: string) =>
  requestUrl('Check-view-product.php', 'post', { nguoilienhe, is_product, service_item_id });

interface OthersWanted {
  /** What is being looked at. */
  id: string;
  vehicle: Vehicle;
  position: Position | undefined;
  limit: number;
  offset: number;
}

/** Products for the buyer's vehicle beside the one, or the service, that is being looked at. */
export async function loadOtherProducts(wanted: OthersWanted): Promise<Page<ProductCard>> {
  const { id, vehicle, position, limit, offset } = wanted;
  const { products, total } = dataOf(
    await requestUrl<{ products?: ProductCard[]; total: number | string }>('List-service-other.php', 'post', {
      status: 0,
      id,
      service_arr: jsonOf(vehicle),
      limit,
      offset,
      ...position,
    }),
  );
  return { items: listOf(products), total };
}
