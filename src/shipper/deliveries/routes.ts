import { type Routes, screen } from '~/core/screen/routes';

const confirm = () => import('./OrderConfirmPage');

export const routes: Routes = {
  '/shipperhome': () => import('./ShipperHomePage'),
  '/shipperorderdetail': () => import('./ShipperOrderDetailPage'),
  '/shipperordershipping': () => import('./ShipperOrderShippingPage'),
  '/shipperorderconfirmdetail': screen(confirm, 'ShipperOrderConfirmDetailPage'),
  '/shipperorderconfirmdetailhome': screen(confirm, 'ShipperOrderConfirmDetailHomePage'),
  '/shippernotification': () => import('./ShipperNotificationPage'),
  '/shipperhistoryorder': () => import('./ShipperHistoryOrderPage'),

  // A design that no screen opens.
  '/shipperneworder': screen(() => import('./ShipperNewOrderPage'), 'ShipperNewOrderPage'),
};
