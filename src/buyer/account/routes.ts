import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');
const pages = () => import('./pages');

export const routes: Routes = {
  '/tab5': screen(() => import('./Tab5Page'), 'Tab5Page'),
  '/useraccountchangeinfo': screen(() => import('./UserAccountChangeInfoPage'), 'UserAccountChangeInfoPage'),
  '/contentupdate': screen(() => import('./ContentUpdatePage'), 'ContentUpdatePage'),
  '/referrallink': screen(() => import('./ReferralLinkPage'), 'ReferralLinkPage'),
  '/setting': screen(pages, 'SettingPage'),
  '/policy': screen(pages, 'PolicyPage'),
  '/editusername': screen(editors, 'EditUserNamePage'),
  '/editemail': screen(editors, 'EditEmailPage'),
  '/editphone': screen(editors, 'EditPhonePage'),
  '/changepassword': screen(editors, 'ChangePasswordPage'),
};
