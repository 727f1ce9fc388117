import { type Routes, screen } from '~/core/screen/routes';

const homes = () => import('./BuyerHome');

export const routes: Routes = {
  '/vehicleservice': screen(homes, 'Tab1Page'),
  '/tab1': screen(homes, 'Tab1Page'),
  '/vehicleservicefreeshopping': screen(homes, 'VehicleServiceFreeShoppingPage'),
  '/tab2': screen(() => import('./Tab2Page'), 'Tab2Page'),
  '/tab21': screen(() => import('./Tab21Page'), 'Tab21Page'),
  '/vehicleservice1': screen(() => import('./VehicleService1Page'), 'VehicleService1Page'),
};
