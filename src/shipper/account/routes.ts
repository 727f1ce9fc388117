/*
 * Ties the addresses of the courier's account to their screens, each imported through a function
 * and so not before that function is called.
 */
import { type Routes, screen } from '~/core/screen/routes';

/**
 * Both editing screens share this loader, and the name given beside it picks the export, so it
 * must match the module.
 */
const editors = () => import('./editors');

export const routes: Routes = {
  '/shipperpersoninfo': screen(() => import('./ShipperPersonInfoPage'), 'ShipperPersonInfoPage'),
  '/shipperprofileregister': screen(() => import('./ShipperProfileRegisterPage'), 'ShipperProfileRegisterPage'),
  '/shippersupport': screen(() => import('./ShipperSupportPage'), 'ShipperSupportPage'),
  '/shipperrate': screen(() => import('./ShipperRatePage'), 'ShipperRatePage'),
  '/editusernameshipper': screen(editors, 'EditUserNameShipperPage'),
  '/editemailshipper': screen(editors, 'EditEmailShipperPage'),

  // A survey that no screen opens.
  '/shipperprofilechecklist': screen(() => import('./ShipperProfileChecklistPage'), 'ShipperProfileChecklistPage'),
};
