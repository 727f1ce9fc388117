import { type Routes, screen } from '~/core/screen/routes';

const homes = () => import('./homes');
const reports = () => import('./reports');

export const routes: Routes = {
  '/homerepairworker': screen(homes, 'HomeRepairworkerPage'),
  '/homerepairworkerperson': screen(homes, 'HomeRepairworkerPersonPage'),
  '/repairworkerstoremanager': () => import('./RepairworkerStoreManagerPage'),
  '/repairworkerstoremanagerperson': () => import('./RepairworkerStoreManagerPersonPage'),
  '/repairworkerreportlist': screen(reports, 'RepairworkerReportListPage'),
  '/accountstatementservice': screen(reports, 'AccountStatementServicePage'),
};
