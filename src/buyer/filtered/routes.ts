import { type Routes, screen } from '~/core/screen/routes';

const lists = () => import('./FilteredListsPage');

// Earlier screens: no screen in use opens them.
export const routes: Routes = {
  '/vehicleservice2': screen(() => import('./VehicleService2Page'), 'VehicleService2Page'),
  '/vehicleservice3': screen(lists, 'VehicleService3Page'),
  '/categoryproductlist': screen(lists, 'CategoryProductListPage'),
};
