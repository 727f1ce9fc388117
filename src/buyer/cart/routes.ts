import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/cart1': screen(() => import('./CartPage'), 'Cart1Page'),
  '/selectvoucher1': screen(() => import('./SelectVoucher1Page'), 'SelectVoucher1Page'),
};
