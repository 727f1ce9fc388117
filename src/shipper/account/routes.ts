import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');

export const routes: Routes = {
  '/shipperpersoninfo': screen(() => import('./ShipperPersonInfoPage'), 'ShipperPersonInfoPage'),
  '/shipperprofileregister': screen(() => import('./ShipperProfileRegisterPage'), 'ShipperProfileRegisterPage'),
  '/shippersupport': screen(() => import('./ShipperSupportPage'), 'ShipperSupportPage'),
  '/shipperprofilechecklist': screen(() => import('./ShipperProfileChecklistPage'), 'ShipperProfileChecklistPage'),
  '/shipperrate': screen(() => import('./ShipperRatePage'), 'ShipperRatePage'),
  '/editusernameshipper': screen(editors, 'EditUserNameShipperPage'),
  '/editemailshipper': screen(editors, 'EditEmailShipperPage'),
};
