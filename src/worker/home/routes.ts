import { type Routes, screen } from '~/core/screen/routes';

const homes = () => import('./homes');
const notices = () => import('./notices');
const reports = () => import('./reports');
const reviews = () => import('./reviews');

export const routes: Routes = {
  '/homerepairworker': screen(homes, 'HomeRepairworkerPage'),
  '/homerepairworkerperson': screen(homes, 'HomeRepairworkerPersonPage'),
  '/repairworkerstoremanager': () => import('./RepairworkerStoreManagerPage'),
  '/repairworkerstoremanagerperson': () => import('./RepairworkerStoreManagerPersonPage'),
  '/repairworkerchat': screen(notices, 'RepairworkerChatPage'),
  '/repairworkerchatperson': screen(notices, 'RepairworkerChatPersonPage'),
  '/repairworkerreportlist': screen(reports, 'RepairworkerReportListPage'),
  '/repairworkershowcustomerrate': screen(reviews, 'RepairworkerShowCustomerRatePage'),
  '/repairworkershowcustomerrateperson': screen(reviews, 'RepairworkerShowCustomerRatePersonPage'),
  '/repairworkeroverallreview': screen(reviews, 'RepairworkerOverallReviewPage'),
  '/repairworkeroverallreviewperson': screen(reviews, 'RepairworkerOverallReviewPersonPage'),
  '/accountstatementservice': screen(reports, 'AccountStatementServicePage'),
};
