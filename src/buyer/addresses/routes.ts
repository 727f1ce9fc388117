import { type Routes, screen } from '~/core/screen/routes';

const list = () => import('./AddressList');
const form = () => import('./AddressMapForm');

export const routes: Routes = {
  '/listplace': screen(list, 'ListPlacePage'),
  '/listplacetab5': screen(list, 'ListPlaceTab5Page'),
  '/addnewplacemap': screen(form, 'AddNewPlaceMapPage'),
  '/addnewplacemaptab5': screen(form, 'AddNewPlaceMapTab5Page'),

  // Earlier screens: no screen in use opens them.
  '/listplace1': screen(list, 'ListPlace1Page'),
  '/addnewplace1': screen(() => import('./AddNewPlace1Page'), 'AddNewPlace1Page'),
};
