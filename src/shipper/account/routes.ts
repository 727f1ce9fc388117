import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');

export const routes: Routes = {
  '/editusernameshipper': screen(editors, 'EditUserNameShipperPage'),
  '/editemailshipper': screen(editors, 'EditEmailShipperPage'),
};
