import { type Routes, screen } from '~/core/screen/routes';

const start = () => import('./StartPage');
const signIn = () => import('./SignInPage');

export const routes: Routes = {
  '/selectrolestart5vi': screen(start, 'SelectRoleStart5ViPage'),
  '/selectrolestart5eng': screen(start, 'SelectRoleStart5EngPage'),
  '/registerbuyer': screen(signIn, 'RegisterBuyerPage'),
  '/loginseller': screen(signIn, 'LoginSellerPage'),
  '/shipperregister': screen(signIn, 'ShipperRegisterPage'),
  '/repairworker': screen(signIn, 'RepairworkerPage'),

  // Earlier screens: no screen in use opens them.
  '/registercustomer': screen(() => import('./RegisterCustomerPage'), 'RegisterCustomerPage'),
  '/otpstart1': screen(() => import('./OtpStart1Page'), 'OtpStart1Page'),
  '/otpentercode1': screen(() => import('./OtpEnterCode1Page'), 'OtpEnterCode1Page'),
};
