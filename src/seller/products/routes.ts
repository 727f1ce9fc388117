import { type Routes, screen } from '~/core/screen/routes';

const lists = () => import('./lists');
const editors = () => import('./editors');
const earlierEditors = () => import('./earlierEditors');

export const routes: Routes = {
  '/sellerlistproduct': screen(lists, 'SellerListProductPage'),
  '/addnewproduct': screen(editors, 'AddNewProductPage'),
  '/editproduct': screen(editors, 'EditProductPage'),

  // Earlier screens: no screen in use opens them.
  '/sellerlistproduct1': screen(lists, 'SellerListProduct1Page'),
  '/sellerlistproduct2': screen(lists, 'SellerListProduct2Page'),
  '/addnewproduct1': screen(earlierEditors, 'AddNewProduct1Page'),
  '/addnewproduct2': screen(earlierEditors, 'AddNewProduct2Page'),
  '/addnewproduct3': screen(earlierEditors, 'AddNewProduct3Page'),
  '/editproduct1': screen(earlierEditors, 'EditProduct1Page'),
};
