import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/checkout1': screen(() => import('./Checkout1Page'), 'Checkout1Page'),
};
