import { get, requestUrl } from '~/core/backend/client';
import { jsonOf } from '~/core/backend/json';
import { answered, dataOf, listOf, rowsOf } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import { typedNumber } from '~/core/format/numbers';
import { signedInId } from '~/core/screen/session';
import type { Page } from '~/core/screen/usePagedList';
import type { HotDealItem, ProductCard, ServiceCard } from '~/marketplace/items/records';
import { type Hashtag, storedHashtags, type Vehicle } from '~/marketplace/vehicles/vehicles';

export interface FeedFilter {
  /** Names of brands, in the order in which they were chosen. */
  TradeMark?: string[];
  /** 1 bestsellers, 2 sponsored, 3 reduced. */
  ProductType?: number | '';
  /** As the app writes money; empty for no bound. */
  priceRange?: { from?: string; to?: string };
  star?: number | '';
  /** 1 in stock, 2 on its way. */
  ProductRole?: number | '';
}

export type FeedSort = 'sortTime' | 'sortDistance' | 'sortPrice';

/** What a home's feeds are asked for. */
export interface FeedQuery {
  /** Grows with each query; 0 while nothing was asked. */
  revision: number;
  vehicle: Vehicle;
  position: Position;
  sort?: FeedSort;
  filter: FeedFilter;
}

export type LoadFeed<T> = (query: FeedQuery, page: { limit: number; offset: number }) => Promise<Page<T>>;

interface FeedScript {
  /** The reply's key for the list. */
  list: string;
  /** Rescues don't depend on what the buyer said to need. */
  hashtag?: boolean;
  /** Only services can be sorted by who comes first. */
  sortTime?: boolean;
}

/** The feeds are one request to different scripts. */
const feed =
  <T>(script: string, { list, hashtag = true, sortTime = false }: FeedScript): LoadFeed<T> =>
  async ({ vehicle, position, sort, filter }, { limit, offset }) => {
    const sorted = (by: FeedSort) => (sort === by ? 'ASC' : '');
    const { from = '', to = '' } = filter.priceRange ?? {};
    const data = dataOf(
      await requestUrl<Record<string, unknown>>(script, 'post', {
        status: 0,
        limit,
        offset,
        nguoilienhe: signedInId('buyer'),
        service_arr: jsonOf(vehicle),
        lat: position.lat,
        lng: position.lng,
        hashtag: hashtag ? jsonOf(storedHashtags()) : undefined,
        sortDistance: sorted('sortDistance'),
        sortPrice: sorted('sortPrice'),
        TradeMark: JSON.stringify(filter.TradeMark ?? []),
        star: filter.star || 0,
        ProductRole: filter.ProductRole || '',
        priceFrom: typedNumber(from) ?? '',
        priceTo: typedNumber(to) ?? '',
        ProductType: filter.ProductType || 0,
        sortTime: sortTime ? sorted('sortTime') : undefined,
      }),
    );
    return { items: listOf(data[list] as T[]), total: data.total as Page<T>['total'] };
  };

export const loadProductFeed = feed<ProductCard>('list-products-main.php', { list: 'productRand' });
export const loadServiceFeed = feed<ServiceCard>('list-services-main.php', { list: 'services', sortTime: true });
export const loadRescueFeed = feed<ServiceCard>('list-helpService-main.php', {
  list: 'services',
  hashtag: false,
  sortTime: true,
});
export const loadHotDealFeed = feed<HotDealItem>('list-hot-deal.php', { list: 'products' });

// What the buyer is shown after an order.
export const loadMoreProducts = feed<ProductCard>('list-products-main-freeshopping.php', { list: 'productRand' });
export const loadMoreServices = feed<ServiceCard>('list-services-main-freeshopping.php', {
  list: 'services',
  sortTime: true,
});

export interface BrandOption {
  thuonghieu: string;
}

export async function loadFilterBrands(vehicle: Vehicle): Promise<BrandOption[]> {
  const params = { service_arr: jsonOf(vehicle) };
  return listOf(
    dataOf(await requestUrl<{ Thuonghieu?: BrandOption[] }>('get-combo-filter.php', 'post', params)).Thuonghieu,
  );
}

/** What a hashtag is about: 0 products, 1 repairs, 2 rescues. */
export type HashtagType = 0 | 1 | 2;

export interface TypedHashtag extends Hashtag {
  type: HashtagType | string;
}

/** Every hashtag of the marketplace, for a search field. */
export const loadAllHashtags = async (): Promise<TypedHashtag[]> =>
  rowsOf(await get<TypedHashtag[]>({ func: 'gAllcombohash' }));

export const loadHashtagsOfType = async (type: HashtagType): Promise<TypedHashtag[]> =>
  rowsOf(await get<TypedHashtag[]>({ func: 'gcombohashbytype', type }));

export interface VehicleProductCategory {
  id: number | string;
  name: string;
  imgicon?: string;
}

export interface VehicleServiceCategory {
  id: number | string;
  services_name: string;
  icon?: string;
}

export interface VehicleCategories {
  Accessary: VehicleProductCategory[];
  services: VehicleServiceCategory[];
}

/** The categories in which there is something for a vehicle. */
export async function loadVehicleCategories(vehicle: Vehicle): Promise<VehicleCategories> {
  const params = { vehicle_arr: jsonOf(vehicle) };
  const data = dataOf(await requestUrl<Partial<VehicleCategories>>('get-list-category-by-vehicle.php', 'post', params));
  return { Accessary: listOf(data.Accessary), services: listOf(data.services) };
}

export interface HomeBanner {
  id: number | string;
  file_name: string;
}

export const loadBanners = async (): Promise<HomeBanner[]> =>
  rowsOf(await requestUrl<HomeBanner[]>('ListBanner.php', 'post', { status: 0 }));

export interface FavouriteCard extends ProductCard {
  /** Anything but 0: the buyer has marked it. */
  favourite?: number | string;
}

interface NewProducts {
  productNew: ProductCard[];
  productSelling: FavouriteCard[];
}

/** The newest products and the bestsellers, a few of each. What this script brings counts, whatever its status. */
export async function loadNewProducts(): Promise<NewProducts> {
  const reply = await requestUrl<Partial<NewProducts>>('list-service-new.php', 'post', {
    status: 0,
    limit: 4,
    offset: 0,
    nguoilienhe: signedInId('buyer') ?? '',
  });
  const { productNew, productSelling } = answered(reply).data ?? {};
  return { productNew: listOf(productNew), productSelling: listOf(productSelling) };
}
