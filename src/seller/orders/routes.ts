/*
 * Maps the addresses of the shop's order pages to their components, which are imported on demand
 * so that a page's code is not loaded with this table.
 */
import { type Routes, screen } from '~/core/screen/routes';

/**
 * Routes with the same importer share one module. The name given to `screen` must match an export
 * there, so renaming a page means changing it here too.
 */
const lists = () => import('./lists');
const earlier = () => import('./earlier');
const followed = () => import('./followed');

export const routes: Routes = {
  '/sellerorderlist': screen(lists, 'SellerOrderListPage'),
  '/sellerneworderdetail': screen(() => import('./SellerNewOrderDetailPage'), 'SellerNewOrderDetailPage'),
  '/sellerwaitgetorderdetail': screen(followed, 'SellerWaitGetOrderDetailPage'),
  '/sellerdeliveringorderdetail': screen(followed, 'SellerDeliveringOrderDetailPage'),
  '/sellershippedorderdetail': screen(followed, 'SellerShippedOrderDetailPage'),
  '/sellercancelorderdetail': screen(followed, 'SellerCancelOrderDetailPage'),
  '/sellerrefundorderdetail': screen(followed, 'SellerRefundOrderDetailPage'),

  // Earlier screens: no screen in use opens them.
  '/sellerorderlist1': screen(lists, 'SellerOrderList1Page'),
  '/sellerorderlist2': screen(lists, 'SellerOrderList2Page'),
  '/sellerneworderdetail1': screen(earlier, 'SellerNewOrderDetail1Page'),
  '/sellerneworderdetail2': screen(earlier, 'SellerNewOrderDetail2Page'),
};
