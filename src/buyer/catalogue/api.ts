import { type Params, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, listOf } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import type { Page } from '~/core/screen/usePagedList';
import type { ProductCard, ServiceCard } from '~/marketplace/items/records';
import { NoPosition } from '../whereabouts';

/** The page that is asked for, and the place from which the backend tells how far away things are. */
export type Wanted = { limit: number; offset: number } & Position;

/** One list of the backend. What it takes beside the page differs from list to list, in the backend's names. */
export type LoadGoods<Item> = (what: Params, wanted: Wanted) => Promise<Page<Item>>;

async function ask<Item>(script: string, params: Params, key: 'products' | 'Service'): Promise<Page<Item>> {
  const data = dataOf(await requestUrl<Record<string, unknown>>(script, 'post', params));
  return { items: listOf(data[key] as Item[]), total: data.total as Page<Item>['total'] };
}

const paged =
  <Item>(script: string, key: 'products' | 'Service' = 'products', fixed: Params = {}): LoadGoods<Item> =>
  (what, wanted) =>
    ask(script, { ...what, ...fixed, ...wanted }, key);

export const loadProductsByCategory = paged<ProductCard>('list-product-by-category.php');
export const loadServicesByCategory = paged<ServiceCard>('list-services-by-category.php');
export const loadShopProductsByCategory = paged<ProductCard>('list-product-category-shop.php');
export const loadShopServicesByCategory = paged<ServiceCard>('list-services-by-category-shop.php');
export const loadProductsByHashtag = paged<ProductCard>('list-products-by-hashtag.php', 'products', { is_product: 1 });
export const loadServicesByHashtag = paged<ServiceCard>('list-products-by-hashtag.php', 'products', { is_product: 0 });
export const loadShopProducts = paged<ProductCard>('get-All-Products-shop.php');
export const loadShopServices = paged<ServiceCard>('get-All-Services-shop.php', 'Service');
export const loadFavourites = paged<ProductCard>('list-products-favourite.php');
export const loadUsedProducts = paged<ProductCard>('list-products-used-item.php');

/** Pages of a list that tells how far away things are. Fails while nobody knows where the device is. */
export const nearby =
  <Item>(position: () => Promise<Position | undefined>, ask: (wanted: Wanted) => Promise<Page<Item>>) =>
  async (page: { limit: number; offset: number }): Promise<Page<Item>> => {
    const here = await position();
    if (!here) throw new NoPosition();
    return ask({ ...page, ...here });
  };

/** Comes whole, not in pages. */
export const loadUsedServices: LoadGoods<ServiceCard> = (what, { lat, lng }) =>
  ask('list-used-services-orther-item.php', { ...what, lat, lng }, 'products');

/** A shop or a repair worker, as its own page shows it. Numbers may arrive as text. */
export interface ShopPage {
  supplier: {
    /** The picture's file name. */
    files?: string;
    tennhacungcap: string;
    timejoin: string;
    diachi: string;
    /** How many products and services it offers. */
    TotalAll?: number | string;
    /** How many repair workers it has. */
    Total_repairman?: number | string;
    star?: number | string;
    sdt: string;
  };
  CategoryProcShop: ShopCategory[];
  CategorySerShop: ShopCategory[];
}

/** Who a shop is, in short. Numbers may arrive as text. */
export interface ShopDetail {
  /** The picture's file name. */
  files?: string;
  tennhacungcap: string;
  timejoin: string;
  star: number | string;
  total_product: number | string;
  email: string;
}

export const loadShopDetail = async (shopID: string): Promise<ShopDetail> =>
  dataOf(await requestUrl<ShopDetail>('shopdetailinfo.php', 'post', { shopID }));

export interface ShopCategory {
  id: number | string;
  imgicon?: string;
  name: string;
}

/** This script answers beside `data`, not in it. */
export async function loadShopPage(shopID: string, is_product: string | null): Promise<Partial<ShopPage>> {
  const { supplier, CategoryProcShop, CategorySerShop } = accepted(
    await requestUrl<never, ShopPage>('List-service-item-shop.php', 'post', { shopID, is_product }),
  );
  return { supplier, CategoryProcShop: listOf(CategoryProcShop), CategorySerShop: listOf(CategorySerShop) };
}
