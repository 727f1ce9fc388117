import { type Routes, screen } from '~/core/screen/routes';

const step = () => import('./VehicleStep');
const menu = () => import('./VehicleMenu');

export const routes: Routes = {
  '/selectvehicletype1': screen(() => import('./SelectVehicleType1Page'), 'SelectVehicleType1Page'),
  '/addnewvehiclestep1': screen(step, 'AddNewVehicleStep1Page'),
  '/addnewvehiclestep2': screen(step, 'AddNewVehicleStep2Page'),
  '/addnewvehiclestep3': screen(step, 'AddNewVehicleStep3Page'),
  '/addnewvehiclestep4': screen(step, 'AddNewVehicleStep4Page'),
  '/addnewvehiclestep5': screen(() => import('./AddNewVehicleStep5Page'), 'AddNewVehicleStep5Page'),
  '/yourvehicle': screen(() => import('./YourVehiclePage'), 'YourVehiclePage'),
  '/edityourvehicle': screen(() => import('./EditYourVehiclePage'), 'EditYourVehiclePage'),

  // Earlier screens, and others that no screen in use opens.
  '/selectothervehicle1': screen(menu, 'SelectOtherVehicle1Page'),
  '/selectvehicle': screen(menu, 'SelectVehiclePage'),
  '/showposition1': screen(() => import('./ShowPosition1Page'), 'ShowPosition1Page'),
};
