import type { Routes } from '~/core/screen/routes';

export const routes: Routes = {
  '/repairworkerstoremanager': () => import('./RepairworkerStoreManagerPage'),
};
