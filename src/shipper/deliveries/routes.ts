import { type Routes, screen } from '~/core/screen/routes';

const confirm = () => import('./OrderConfirmPage');

export const routes: Routes = {
  '/shipperhome': () => import('./ShipperHomePage'),
  '/shipperneworder': screen(() => import('./ShipperNewOrderPage'), 'ShipperNewOrderPage'),
  '/shipperorderdetail': () => import('./ShipperOrderDetailPage'),
  '/shipperordershipping': () => import('./ShipperOrderShippingPage'),
  '/shipperorderconfirmdetail': screen(confirm, 'ShipperOrderConfirmDetailPage'),
  '/shipperorderconfirmdetailhome': screen(confirm, 'ShipperOrderConfirmDetailHomePage'),
  '/shippernotification': () => import('./ShipperNotificationPage'),
  '/shipperhistoryorder': () => import('./ShipperHistoryOrderPage'),
};
