import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/cart1': screen(() => import('./CartPage'), 'Cart1Page'),

  // An earlier screen: no screen in use opens it.
  '/selectvoucher1': screen(() => import('./SelectVoucher1Page'), 'SelectVoucher1Page'),
};
