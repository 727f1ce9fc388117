import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/productdetail2': screen(() => import('./ProductDetail2Page'), 'ProductDetail2Page'),
  '/showallcomment1': screen(() => import('./ShowAllComment1Page'), 'ShowAllComment1Page'),
};
