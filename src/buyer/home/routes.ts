/*
 * Ties the addresses of the buyer's homes to page components, whose modules are imported through
 * functions rather than at the start.
 */
import { type Routes, screen } from '~/core/screen/routes';

/**
 * Shared by three routes; `/vehicleservice` and `/tab1` even show the same component.
 */
const homes = () => import('./BuyerHome');

export const routes: Routes = {
  '/vehicleservice': screen(homes, 'Tab1Page'),
  '/vehicleservicefreeshopping': screen(homes, 'VehicleServiceFreeShoppingPage'),
  '/tab2': screen(() => import('./Tab2Page'), 'Tab2Page'),

  // Earlier screens, and others that no screen in use opens.
  '/tab1': screen(homes, 'Tab1Page'),
  '/tab21': screen(() => import('./Tab21Page'), 'Tab21Page'),
  '/vehicleservice1': screen(() => import('./VehicleService1Page'), 'VehicleService1Page'),
};
