import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');
const pages = () => import('./pages');
const info = () => import('./UserAccountChangeInfoPage');

export const routes: Routes = {
  '/tab5': screen(() => import('./Tab5Page'), 'Tab5Page'),
  '/useraccountchangeinfo': screen(info, 'UserAccountChangeInfoPage'),
  '/contentupdate': screen(() => import('./ContentUpdatePage'), 'ContentUpdatePage'),
  '/setting': screen(pages, 'SettingPage'),
  '/policy': screen(pages, 'PolicyPage'),
  '/editusername': screen(editors, 'EditUserNamePage'),
  '/editemail': screen(editors, 'EditEmailPage'),

  // Earlier screens, and others that no screen in use opens.
  '/tab51': screen(() => import('./Tab51Page'), 'Tab51Page'),
  '/useraccountchangeinfo1': screen(info, 'UserAccountChangeInfo1Page'),
  '/referrallink': screen(() => import('./ReferralLinkPage'), 'ReferralLinkPage'),
  '/editphone': screen(editors, 'EditPhonePage'),
  '/editusername1': screen(editors, 'EditUserName1Page'),
  '/editphone1': screen(editors, 'EditPhone1Page'),
  '/editemail1': screen(editors, 'EditEmail1Page'),
  '/changepassword': screen(editors, 'ChangePasswordPage'),
};
