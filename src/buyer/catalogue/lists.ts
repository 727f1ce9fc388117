import type { Params } from '~/core/backend/client';
import { jsonOf } from '~/core/backend/json';
import { equals, type Id, messageOf, Refused } from '~/core/backend/reply';
import { back, link, type RouteState } from '~/core/screen/navigation';
import { NETWORK, TRY_LATER } from '~/core/texts';
import type { ProductCard, ServiceCard } from '~/marketplace/items/records';
import type { Vehicle } from '~/marketplace/vehicles/vehicles';
import type { ServiceRule } from '../openItem';
import {
  type LoadGoods,
  loadFavourites,
  loadProductsByCategory,
  loadProductsByHashtag,
  loadServicesByCategory,
  loadServicesByHashtag,
  loadShopProductsByCategory,
  loadShopServicesByCategory,
  loadUsedProducts,
  loadUsedServices,
} from './api';

/** What a list was opened with. Each reads what it needs. */
export interface ListContext {
  category?: Id;
  hashtagKey?: string;
  VehicleDefaultArr?: Vehicle;
  /** The vehicle's place in the device's list. */
  vehicleKey?: number;
  /** 1 for products. */
  is_product?: Id;

  // From a shop's page: `is_product` is the shop's own kind there, and `type` 1 stands for products.
  type?: Id;
  ShopID?: Id;
  phone?: string;
  linktoshop?: string;

  // From the page of the buyer's vehicles, which spells the vehicle in two ways.
  vehicleID?: Id;
  VehicleID?: Id;
  ServiceId?: Id;
}

export interface ResultList {
  route: string;
  /** Whether the context comes with the route's state or in its query. */
  context: 'state' | 'query';
  title: (context: ListContext) => string;
  back: (context: ListContext) => Promise<void>;
  goods: (context: ListContext) => LoadGoods<ProductCard | ServiceCard>;
  /** What it asks the backend for. Undefined when the context lacks it: then nothing is asked. */
  what: (context: ListContext, buyer: string | null) => Params | undefined;
  size: number;
  /** Covers the screen until the first page is there. */
  covered: boolean;
  services: ServiceRule;
  /** What a detail page is given beside its way back. */
  handsOver?: (context: ListContext) => RouteState;
  /** Keeps the list when the user comes back from a detail page. The others load again, and show the old rows until then. */
  keptOnReturn: boolean;
  /** Belongs to the signed-in buyer, whose cart stands in the header. */
  personal?: boolean;
  /** Opened so, it shows what such a list will look like, and not what it has loaded. */
  demonstrates?: (context: ListContext) => boolean;
  /** Shows a refused list as an empty one, without "Thử lại". */
  emptyIfRefused?: boolean;
  /** How a failure is told: the text and its header. */
  tell: (error: unknown) => [text: string, header: string];
}

const PRODUCTS = 'Danh sách sản phẩm';
const SERVICES = 'Danh sách dịch vụ';

const showsProducts = ({ is_product }: ListContext) => equals(is_product, 1);
const toCategories = ({ vehicleKey }: ListContext) => back('/tab2', { vehicleKey });

const results: Omit<ResultList, 'route' | 'back' | 'goods' | 'what'> = {
  context: 'state',
  title: (context) => (showsProducts(context) ? PRODUCTS : SERVICES),
  size: 9,
  covered: true,
  services: 'always a repair',
  handsOver: (context) => ({ is_product: showsProducts(context) ? 1 : 0 }),
  keptOnReturn: true,
  tell: () => [NETWORK, 'Thông Báo'],
};

export const categoryList: ResultList = {
  ...results,
  route: '/listproductsbycategory',
  back: toCategories,
  goods: (context) => (showsProducts(context) ? loadProductsByCategory : loadServicesByCategory),
  what: ({ category, VehicleDefaultArr: vehicle }) =>
    category && vehicle ? { vehicle_arr: jsonOf(vehicle), category } : undefined,
};

const shopAddress = ({ ShopID, is_product }: ListContext) => link('/listcategoryshop1', { shopID: ShopID, is_product });

export const shopCategoryList: ResultList = {
  ...results,
  route: '/listproductbycategoryshop',
  title: ({ type }) => (equals(type, 1) ? PRODUCTS : SERVICES),
  back: (context) => back(context.linktoshop ?? shopAddress(context)),
  goods: ({ type }) => (equals(type, 1) ? loadShopProductsByCategory : loadShopServicesByCategory),
  what: ({ category, phone, is_product }) => (category ? { category, phone, is_product } : undefined),
  covered: false,
  handsOver: (context) => ({
    is_product: context.is_product,
    phone: context.phone,
    linktoshop: shopAddress(context),
  }),
};

const hashtagOf = ({ hashtagKey, VehicleDefaultArr: vehicle }: ListContext) => ({
  vehicle_arr: vehicle && jsonOf(vehicle),
  hashtagKey,
});
const namesAll = ({ hashtagKey, VehicleDefaultArr }: ListContext) => Boolean(hashtagKey && VehicleDefaultArr);

export const hashtagList: ResultList = {
  ...results,
  route: '/listproductsbyhash',
  back: toCategories,
  goods: (context) => (showsProducts(context) ? loadProductsByHashtag : loadServicesByHashtag),
  what: (context) => (namesAll(context) ? hashtagOf(context) : undefined),
  size: 18,
};

export const searchList: ResultList = {
  ...hashtagList,
  route: '/listproductsbysearch',
  back: () => back('/vehicleservice'),
  what: (context) => (namesAll(context) || showsProducts(context) ? hashtagOf(context) : undefined),
  services: 'only 1 is a rescue',
};

export const wishlist: ResultList = {
  ...results,
  route: '/listwishlist',
  title: () => 'Sản phẩm yêu thích',
  back: () => back('/tab5'),
  goods: () => loadFavourites,
  what: (_, nguoilienhe) => ({ nguoilienhe }),
  handsOver: undefined,
  keptOnReturn: false,
  personal: true,
};

const used: Pick<ResultList, 'context' | 'covered' | 'services' | 'keptOnReturn' | 'emptyIfRefused' | 'tell'> = {
  context: 'query',
  covered: true,
  services: 'only 1 is a rescue',
  keptOnReturn: false,
  emptyIfRefused: true,
  tell: (error) => [messageOf(error, error instanceof Refused ? TRY_LATER : NETWORK), 'Thông báo'],
};

/** The screen says so, but only once it could have asked. */
function checkUsed(vehicle: Id | undefined, category: Id | undefined): void {
  if (!vehicle || !category) throw new Refused({ message: 'Không tìm thấy phương tiện' });
}

export const usedProductList: ResultList = {
  ...used,
  route: '/listitemproductuse',
  title: () => PRODUCTS,
  back: ({ vehicleID }) => back('/yourvehicle', { vehicleID }),
  goods: () => loadUsedProducts,
  what: ({ vehicleID, category }, nguoilienhe) => {
    checkUsed(vehicleID, category);
    return { nguoilienhe, vehicleID, category };
  },
  size: 9,
};

export const usedServiceList: ResultList = {
  ...used,
  route: '/listserviceitemused',
  title: () => SERVICES,
  back: ({ VehicleID: vehicleID }) => back('/yourvehicle', { vehicleID }),
  goods: () => loadUsedServices,
  what: ({ VehicleID, ServiceId: ServiceID, category }, nguoilienhe) => {
    checkUsed(VehicleID, category);
    return { nguoilienhe, ServiceID, category };
  },
  size: Number.POSITIVE_INFINITY,
  demonstrates: ({ type }) => !type || type === 'serviceCategoryUsed1',
};
