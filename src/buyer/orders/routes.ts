import { type Routes, screen } from '~/core/screen/routes';

const finished = () => import('./FinishedOrderPage');

export const routes: Routes = {
  '/tab41': screen(() => import('./Tab41Page'), 'Tab41Page'),
  '/waitconfirmorderdetail1': screen(() => import('./WaitConfirmOrderDetail1Page'), 'WaitConfirmOrderDetail1Page'),
  '/orderdelivering1': screen(() => import('./OrderDelivering1Page'), 'OrderDelivering1Page'),
  '/orderdetail1': screen(finished, 'OrderDetail1Page'),
  '/orderdetailcancel1': screen(finished, 'OrderDetailCancel1Page'),
  '/refundorderdetailbuyer': screen(() => import('./RefundOrderDetailBuyerPage'), 'RefundOrderDetailBuyerPage'),

  // An earlier screen: no screen in use opens it.
  '/refundorderdetail': screen(finished, 'RefundOrderDetailPage'),
};
