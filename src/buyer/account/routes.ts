import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');

export const routes: Routes = {
  '/editusername': screen(editors, 'EditUserNamePage'),
  '/editemail': screen(editors, 'EditEmailPage'),
  '/editphone': screen(editors, 'EditPhonePage'),
  '/changepassword': screen(editors, 'ChangePasswordPage'),
};
