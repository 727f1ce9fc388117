import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');
const pages = () => import('./pages');
const info = () => import('./UserAccountChangeInfoPage');

export const routes: Routes = {
  '/tab5': screen(() => import('./Tab5Page'), 'Tab5Page'),
  '/tab51': screen(() => import('./Tab51Page'), 'Tab51Page'),
  '/useraccountchangeinfo': screen(info, 'UserAccountChangeInfoPage'),
  '/useraccountchangeinfo1': screen(info, 'UserAccountChangeInfo1Page'),
  '/contentupdate': screen(() => import('./ContentUpdatePage'), 'ContentUpdatePage'),
  '/referrallink': screen(() => import('./ReferralLinkPage'), 'ReferralLinkPage'),
  '/setting': screen(pages, 'SettingPage'),
  '/policy': screen(pages, 'PolicyPage'),
  '/editusername': screen(editors, 'EditUserNamePage'),
  '/editemail': screen(editors, 'EditEmailPage'),
  '/editphone': screen(editors, 'EditPhonePage'),
  '/editusername1': screen(editors, 'EditUserName1Page'),
  '/editphone1': screen(editors, 'EditPhone1Page'),
  '/editemail1': screen(editors, 'EditEmail1Page'),
  '/changepassword': screen(editors, 'ChangePasswordPage'),
};
