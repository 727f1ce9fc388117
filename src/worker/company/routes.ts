import { type Routes, screen } from '~/core/screen/routes';

const followed = () => import('./followed');

export const routes: Routes = {
  '/repairworkerorderlist': screen(() => import('./RepairworkerOrderListPage'), 'RepairworkerOrderListPage'),
  '/repairworkerneworderdetail': screen(
    () => import('./RepairworkerNewOrderDetailPage'),
    'RepairworkerNewOrderDetailPage',
  ),
  '/repairworkerneworderconfirm': screen(followed, 'RepairworkerNewOrderConfirmPage'),
  '/repairworkerdeliveringorderdetail': screen(followed, 'RepairworkerDeliveringOrderDetailPage'),
  '/repairworkershippedorderdetail': screen(followed, 'RepairworkerShippedOrderDetailPage'),
  '/repairworkercancelorderdetail': screen(followed, 'RepairworkerCancelOrderDetailPage'),
  '/repairworkerrefundorderdetail': screen(followed, 'RepairworkerRefundOrderDetailPage'),
};
