import { type Routes, screen } from '~/core/screen/routes';

const pages = () => import('./pages');

export const routes: Routes = {
  '/addnewservice': screen(pages, 'AddNewServicePage'),
  '/editservice': screen(pages, 'EditServicePage'),
};
