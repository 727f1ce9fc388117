import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');

export const routes: Routes = {
  '/sellerlistproduct': screen(() => import('./SellerListProductPage'), 'SellerListProductPage'),
  '/addnewproduct': screen(editors, 'AddNewProductPage'),
  '/editproduct': screen(editors, 'EditProductPage'),
};
