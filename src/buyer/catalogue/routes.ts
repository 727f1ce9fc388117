import { type Routes, screen } from '~/core/screen/routes';

const lists = () => import('./ResultListPage');

export const routes: Routes = {
  '/listproductsbycategory': screen(lists, 'ListProductsByCategoryPage'),
  '/listproductbycategoryshop': screen(lists, 'ListProductByCategoryShopPage'),
  '/listproductsbyhash': screen(lists, 'ListProductsByHashPage'),
  '/listproductsbysearch': screen(lists, 'ListProductsBySearchPage'),
  '/listcategoryshop1': screen(() => import('./ListCategoryShop1Page'), 'ListCategoryShop1Page'),
  '/listwishlist': screen(lists, 'ListWishlistPage'),
  '/listitemproductuse': screen(lists, 'ListItemProductUsePage'),
  '/listserviceitemused': screen(lists, 'ListServiceItemUsedPage'),

  // Earlier screens: no screen in use opens them.
  '/shopdetailinfo1': screen(() => import('./ShopDetailInfo1Page'), 'ShopDetailInfo1Page'),
  '/listproduct1': screen(() => import('./ListProduct1Page'), 'ListProduct1Page'),
};
