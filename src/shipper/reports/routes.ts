import { type Routes, screen } from '~/core/screen/routes';

const pages = () => import('./pages');

export const routes: Routes = {
  '/shipperorderreport': screen(pages, 'ShipperOrderReportPage'),
  '/shipperhistoryservice': () => import('./ShipperHistoryServicePage'),
  '/shipperoderdetailinforeport': screen(pages, 'ShipperOderDetailInfoReportPage'),
  '/shipperoderdetailinfo': screen(pages, 'ShipperOderDetailInfoPage'),
};
