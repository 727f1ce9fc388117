import { type Routes, screen } from '~/core/screen/routes';

const pages = () => import('./pages');

export const routes: Routes = {
  '/addnewproduct': screen(pages, 'AddNewProductPage'),
  '/editproduct': screen(pages, 'EditProductPage'),
};
