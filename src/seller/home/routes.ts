import { type Routes, screen } from '~/core/screen/routes';

const reports = () => import('./reports');
const design = () => import('./design');
const reviews = () => import('./reviews');

export const routes: Routes = {
  '/homeseller': screen(() => import('./HomeSellerPage'), 'HomeSellerPage'),
  '/sellerstoremanager': () => import('./SellerStoreManagerPage'),
  '/sellerstoremanager1': () => import('./SellerStoreManager1Page'),
  '/sellerreportlist': screen(reports, 'SellerReportListPage'),
  '/sellerorderreport1': () => import('./SellerOrderReport1Page'),
  '/sellerchat': () => import('./SellerChatPage'),
  '/sellershowcustomerrate': screen(reviews, 'SellerShowCustomerRatePage'),
  '/selleroverallreview': screen(reviews, 'SellerOverallReviewPage'),
  '/homesellereng': screen(design, 'HomeSellerEngPage'),
  '/sellerorderreport': screen(design, 'SellerOrderReportPage'),
  '/accountstatement': screen(reports, 'AccountStatementPage'),
};
