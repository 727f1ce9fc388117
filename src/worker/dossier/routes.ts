import { type Routes, screen } from '~/core/screen/routes';

export const routes: Routes = {
  '/repairworkerprofilecompany': screen(
    () => import('./RepairworkerProfileCompanyPage'),
    'RepairworkerProfileCompanyPage',
  ),
  '/repairworkerprofilecompanydetail': screen(
    () => import('./RepairworkerProfileCompanyDetailPage'),
    'RepairworkerProfileCompanyDetailPage',
  ),
};
