import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/manageworker': screen(() => import('./ManageWorkerPage'), 'ManageWorkerPage'),
  '/repairworkerinfodetail': screen(() => import('./RepairworkerInfoDetailPage'), 'RepairworkerInfoDetailPage'),
};
