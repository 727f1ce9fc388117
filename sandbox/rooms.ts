import type { Room } from './protocol';
import { addresses } from './rooms/addresses';
import { banking } from './rooms/banking';
import { buyerOrders } from './rooms/buyerOrders';
import { cart } from './rooms/cart';
import { catalogue } from './rooms/catalogue';
import { checkout } from './rooms/checkout';
import { couriers } from './rooms/couriers';
import { deliveries } from './rooms/deliveries';
import { dossiers } from './rooms/dossiers';
import { earnings } from './rooms/earnings';
import { editors } from './rooms/editors';
import { filteredGoods } from './rooms/filteredGoods';
import { home } from './rooms/home';
import { hours } from './rooms/hours';
import { jobs } from './rooms/jobs';
import { marketing } from './rooms/marketing';
import { notices } from './rooms/notices';
import { orderChanges } from './rooms/orderChanges';
import { ownVouchers } from './rooms/ownVouchers';
import { product } from './rooms/product';
import { productEditors } from './rooms/productEditors';
import { profiles } from './rooms/profiles';
import { providerItems } from './rooms/providerItems';
import { repairDossiers } from './rooms/repairDossiers';
import { reviews } from './rooms/reviews';
import { sellerOrders } from './rooms/sellerOrders';
import { serviceEditors } from './rooms/serviceEditors';
import { services } from './rooms/services';
import { signin } from './rooms/signin';
import { staff } from './rooms/staff';
import { tracking } from './rooms/tracking';
import { vehicles } from './rooms/vehicles';
import { workerOrders } from './rooms/workerOrders';

/** Who answers what. */
export const rooms: Room[] = [
  signin,
  vehicles,
  home,
  catalogue,
  filteredGoods,
  providerItems,
  profiles,
  banking,
  hours,
  marketing,
  ownVouchers,
  product,
  cart,
  checkout,
  buyerOrders,
  sellerOrders,
  workerOrders,
  staff,
  orderChanges,
  notices,
  services,
  tracking,
  reviews,
  addresses,
  couriers,
  jobs,
  deliveries,
  dossiers,
  repairDossiers,
  earnings,
  editors,
  productEditors,
  serviceEditors,
];
