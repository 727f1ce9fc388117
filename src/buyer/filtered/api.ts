import { get, requestUrl } from '~/core/backend/client';
import { jsonOf } from '~/core/backend/json';
import { accepted, dataOf, equals, listOf, rowsOf } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { signedInId } from '~/core/screen/session';
import type { Page } from '~/core/screen/usePagedList';
import type { ProductCard } from '~/marketplace/items/records';
import type { FilterEntry } from '~/marketplace/vehicles/vehicles';

export const loadSavedFilter = async (nguoilienhe: string): Promise<FilterEntry[]> =>
  rowsOf(await get<FilterEntry[]>({ func: 'gmyserviceOfNguoilienhe', nguoilienhe }));

export const saveFilter = (nguoilienhe: string, filter: FilterEntry[]): Promise<unknown> =>
  sure<unknown>(
    async () => {
      const service_id = JSON.stringify(filter.map(({ id }) => id));
      return accepted(await requestUrl('AddServiceNguoiLienHe.php', 'post', { nguoilienhe, service_id }));
    },
    async () => {
      const saved = await loadSavedFilter(nguoilienhe);
      return saved.length === filter.length && filter.every(({ id }, at) => equals(saved[at]?.id, id));
    },
  );

const asked = (filter: FilterEntry[]) => ({
  status: 0,
  nguoilienhe: signedInId('buyer'),
  service_arr: jsonOf(filter),
});

/** A part as these lists carry it. */
export interface LabelledCard extends ProductCard {
  /** 1: its shop pays for a place at the front. */
  duoctaitro?: number | string;
  is_new?: number | string;
}

export interface FilteredList {
  script: string;
  /** The reply's key for the list. */
  list: string;
  sortPrice?: 'ASC' | '';
}

export async function loadFiltered(
  { script, list, sortPrice }: FilteredList,
  filter: FilterEntry[],
  page: { limit: number; offset: number },
): Promise<Page<LabelledCard>> {
  const data = dataOf(
    await requestUrl<Record<string, unknown>>(script, 'post', { ...asked(filter), ...page, sortPrice }),
  );
  return { items: listOf(data[list] as LabelledCard[]), total: data.total as Page<LabelledCard>['total'] };
}

export interface ServiceItemFeed {
  productRand: ProductCard[];
  productSelling: ProductCard[];
  /** Reduced ones. */
  productendow: ProductCard[];
}

export async function loadServiceItemFeed(filter: FilterEntry[]): Promise<ServiceItemFeed> {
  const { productRand, productSelling, productendow } = dataOf(
    await requestUrl<Partial<ServiceItemFeed>>('List-service-item.php', 'post', {
      ...asked(filter),
      limit: 4,
      offset: 0,
    }),
  );
  return { productRand: productRand ?? [], productSelling: productSelling ?? [], productendow: productendow ?? [] };
}
