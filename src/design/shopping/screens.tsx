/*
 * Gathers the pages of the shopping folder into one table from a short lowercase name to the
 * component that draws it. The values are the components themselves, not elements, so nothing is
 * drawn and no hook runs when the table is built.
 */
import { AddNewPlaceMapNotLoginPage } from './AddNewPlaceMapNotLoginPage';
import { AddNewPlaceNotLoginPage, AddNewPlacePage } from './addressForms';
import { CartPage } from './CartPage';
import { CartServicePage } from './CartServicePage';
import { CheckoutPage } from './CheckoutPage';
import { NotificationDetailPage, Tab3Page } from './notices';
import {
  OrderDetailCancelPage,
  OrderDetailPage,
  PendingOrderDetailPage,
  WaitConfirmOrderDetailPage,
} from './orderDetails';
import { PaymentMethodPage } from './payment';
import { Tab4Page } from './Tab4Page';
import { OrderDeliveringPage, OrderLatestPage, OrderTrackingPage } from './tracking';
import { VehicleServiceEngPage } from './VehicleServiceEngPage';
import { SelectVoucherCartPage, SelectVoucherPage } from './vouchers';

/**
 * The keys are spelled like the paths that pages use without their slash: cart for '/cart',
 * checkout for '/checkout', tab4 for '/tab4'. Keep both in step when renaming one. The spelling of
 * a key differs from that of its component, so the two can't be derived from each other.
 */
export const screens = {
  cart: CartPage,
  checkout: CheckoutPage,
  selectvoucher: SelectVoucherPage,
  selectvouchercart: SelectVoucherCartPage,
  paymentmethod: PaymentMethodPage,
  addnewplace: AddNewPlacePage,
  addnewplacenotlogin: AddNewPlaceNotLoginPage,
  cartservice: CartServicePage,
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
