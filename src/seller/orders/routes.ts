import { type Routes, screen } from '~/core/screen/routes';

const followed = () => import('./followed');

export const routes: Routes = {
  '/sellerorderlist': screen(() => import('./SellerOrderListPage'), 'SellerOrderListPage'),
  '/sellerneworderdetail': screen(() => import('./SellerNewOrderDetailPage'), 'SellerNewOrderDetailPage'),
  '/sellerwaitgetorderdetail': screen(followed, 'SellerWaitGetOrderDetailPage'),
  '/sellerdeliveringorderdetail': screen(followed, 'SellerDeliveringOrderDetailPage'),
  '/sellershippedorderdetail': screen(followed, 'SellerShippedOrderDetailPage'),
  '/sellercancelorderdetail': screen(followed, 'SellerCancelOrderDetailPage'),
  '/sellerrefundorderdetail': screen(followed, 'SellerRefundOrderDetailPage'),
};
