import { AddNewPlaceMapNotLoginPage } from './AddNewPlaceMapNotLoginPage';
import { NotificationDetailPage, Tab3Page } from './notices';
import {
  OrderDetailCancelPage,
  OrderDetailPage,
  PendingOrderDetailPage,
  WaitConfirmOrderDetailPage,
} from './orderDetails';
import { Tab4Page } from './Tab4Page';
import { OrderDeliveringPage, OrderLatestPage, OrderTrackingPage } from './tracking';
import { VehicleServiceEngPage } from './VehicleServiceEngPage';

export const screens = {
  tab3: Tab3Page,
  notificationdetail: NotificationDetailPage,
  tab4: Tab4Page,
  waitconfirmorderdetail: WaitConfirmOrderDetailPage,
  pendingorderdetail: PendingOrderDetailPage,
  orderdelivering: OrderDeliveringPage,
  orderlatest: OrderLatestPage,
  ordertracking: OrderTrackingPage,
  orderdetail: OrderDetailPage,
  orderdetailcancel: OrderDetailCancelPage,
  vehicleserviceeng: VehicleServiceEngPage,
  addnewplacemapnotlogin: AddNewPlaceMapNotLoginPage,
};
