import { type Routes, screen } from '~/core/screen/routes';

const reports = () => import('./reports');

export const routes: Routes = {
  '/homeseller': screen(() => import('./HomeSellerPage'), 'HomeSellerPage'),
  '/sellerstoremanager': () => import('./SellerStoreManagerPage'),
  '/sellerreportlist': screen(reports, 'SellerReportListPage'),
  '/sellerorderreport1': () => import('./SellerOrderReport1Page'),
  '/sellerchat': () => import('./SellerChatPage'),
  '/accountstatement': screen(reports, 'AccountStatementPage'),
};
