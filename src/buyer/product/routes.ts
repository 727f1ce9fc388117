import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/productdetail1': screen(() => import('./ProductDetail1Page'), 'ProductDetail1Page'),
  '/productdetail2': screen(() => import('./pages'), 'ProductDetail2Page'),
  '/productdetail3': screen(() => import('./pages'), 'ProductDetail3Page'),
  '/showallcomment1': screen(() => import('./ShowAllComment1Page'), 'ShowAllComment1Page'),
};
