import { type Routes, screen } from '~/core/screen/routes';

const reports = () => import('./reports');
const design = () => import('./design');
const reviews = () => import('./reviews');

export const routes: Routes = {
  '/homeseller': screen(() => import('./HomeSellerPage'), 'HomeSellerPage'),
  '/sellerstoremanager': () => import('./SellerStoreManagerPage'),
  '/sellerreportlist': screen(reports, 'SellerReportListPage'),
  '/sellerchat': () => import('./SellerChatPage'),
  '/sellershowcustomerrate': screen(reviews, 'SellerShowCustomerRatePage'),
  '/selleroverallreview': screen(reviews, 'SellerOverallReviewPage'),
  '/accountstatement': screen(reports, 'AccountStatementPage'),

  // Earlier screens and designs: no screen in use opens them.
  '/sellerstoremanager1': () => import('./SellerStoreManager1Page'),
  '/sellerorderreport1': () => import('./SellerOrderReport1Page'),
  '/homesellereng': screen(design, 'HomeSellerEngPage'),
  '/sellerorderreport': screen(design, 'SellerOrderReportPage'),
};
