import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/sellerlistproduct': screen(() => import('./SellerListProductPage'), 'SellerListProductPage'),
};
