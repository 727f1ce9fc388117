import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/repairworkerlistproduct': screen(() => import('./RepairworkerListProductPage'), 'RepairworkerListProductPage'),
};
