import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/productdetail2': screen(() => import('./pages'), 'ProductDetail2Page'),
  '/showallcomment1': screen(() => import('./ShowAllComment1Page'), 'ShowAllComment1Page'),

  // Earlier screens: no screen in use opens them.
  '/productdetail1': screen(() => import('./ProductDetail1Page'), 'ProductDetail1Page'),
  '/productdetail3': screen(() => import('./pages'), 'ProductDetail3Page'),
};
