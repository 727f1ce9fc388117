import { type Routes, screen } from '~/core/screen/routes';

const reports = () => import('./reports');
const reviews = () => import('./reviews');

export const routes: Routes = {
  '/homeseller': screen(() => import('./HomeSellerPage'), 'HomeSellerPage'),
  '/sellerstoremanager': () => import('./SellerStoreManagerPage'),
  '/sellerreportlist': screen(reports, 'SellerReportListPage'),
  '/sellerorderreport1': () => import('./SellerOrderReport1Page'),
  '/sellerchat': () => import('./SellerChatPage'),
  '/sellershowcustomerrate': screen(reviews, 'SellerShowCustomerRatePage'),
  '/selleroverallreview': screen(reviews, 'SellerOverallReviewPage'),
  '/accountstatement': screen(reports, 'AccountStatementPage'),
};
