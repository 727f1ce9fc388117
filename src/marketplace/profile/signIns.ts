import type { Role } from '~/core/screen/session';

/** Where each role signs in. */
export const signInOf: Record<Role, string> = {
  buyer: '/registerbuyer',
  seller: '/loginseller',
  shipper: '/shipperregister',
  worker: '/repairworker',
};
