import { routes as account } from '~/buyer/account/routes';
import { routes as addresses } from '~/buyer/addresses/routes';
import { routes as cart } from '~/buyer/cart/routes';
import { routes as catalogue } from '~/buyer/catalogue/routes';
import { routes as checkout } from '~/buyer/checkout/routes';
import { routes as filtered } from '~/buyer/filtered/routes';
import { routes as home } from '~/buyer/home/routes';
import { routes as notices } from '~/buyer/notices/routes';
import { routes as orders } from '~/buyer/orders/routes';
import { routes as product } from '~/buyer/product/routes';
import { routes as services } from '~/buyer/services/routes';
import { routes as vehicles } from '~/buyer/vehicles/routes';
import type { Routes } from '~/core/screen/routes';
import { routes as design } from '~/design/routes';
import { routes as sellerHome } from '~/seller/home/routes';
import { routes as sellerMarketing } from '~/seller/marketing/routes';
import { routes as sellerOrders } from '~/seller/orders/routes';
import { routes as products } from '~/seller/products/routes';
import { routes as sellerProfile } from '~/seller/profile/routes';
import { routes as shipperAccount } from '~/shipper/account/routes';
import { routes as deliveries } from '~/shipper/deliveries/routes';
import { routes as shipperReports } from '~/shipper/reports/routes';
import { routes as signin } from '~/signin/routes';
import { routes as company } from '~/worker/company/routes';
import { routes as workerDossier } from '~/worker/dossier/routes';
import { routes as serviceEditors } from '~/worker/editor/routes';
import { routes as workerHome } from '~/worker/home/routes';
import { routes as workerMarketing } from '~/worker/marketing/routes';
import { routes as person } from '~/worker/person/routes';
import { routes as workerProfile } from '~/worker/profile/routes';
import { routes as workerServices } from '~/worker/services/routes';
import { routes as staff } from '~/worker/staff/routes';

export const routes: Routes = {
  ...signin,
  ...vehicles,
  ...home,
  ...filtered,
  ...catalogue,
  ...product,
  ...cart,
  ...checkout,
  ...addresses,
  ...account,
  ...sellerHome,
  ...workerHome,
  ...sellerOrders,
  ...products,
  ...sellerMarketing,
  ...sellerProfile,
  ...company,
  ...person,
  ...workerServices,
  ...serviceEditors,
  ...workerMarketing,
  ...workerProfile,
  ...staff,
  ...workerDossier,
  ...notices,
  ...orders,
  ...services,
  ...deliveries,
  ...shipperReports,
  ...shipperAccount,
  ...design,
};
