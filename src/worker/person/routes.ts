import { type Routes, screen } from '~/core/screen/routes';

const ended = () => import('./ended');
const travel = () => import('./travel');

export const routes: Routes = {
  '/repairworkerorderlistperson': () => import('./RepairworkerOrderListPersonPage'),
  '/repairworkerneworderdetailperson': () => import('./RepairworkerNewOrderDetailPersonPage'),
  '/repairworkershippedorderdetailperson': screen(ended, 'RepairworkerShippedOrderDetailPersonPage'),
  '/repairworkercancelorderdetailperson': screen(ended, 'RepairworkerCancelOrderDetailPersonPage'),
  '/repairworkershippedorderdetailservice': () => import('./RepairworkerShippedOrderDetailServicePage'),
  '/repairworkershipper': () => import('./RepairworkerShipperPage'),
  '/shipperorderdetailworker': screen(travel, 'ShipperOrderDetailWorkerPage'),
  '/shipperordershippingworker': screen(travel, 'ShipperOrderShippingWorkerPage'),
  '/shipperorderconfirmdetailworker': () => import('./ShipperOrderConfirmDetailWorkerPage'),
  '/repairworkerdeliveringorderdetailperson': () => import('./RepairworkerDeliveringOrderDetailPersonPage'),
};
