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
import { home } from './rooms/home';
import { jobs } from './rooms/jobs';
import { marketing } from './rooms/marketing';
import { notices } from './rooms/notices';
import { orderChanges } from './rooms/orderChanges';
import { product } from './rooms/product';
import { productEditors } from './rooms/productEditors';
import { profiles } from './rooms/profiles';
import { providerItems } from './rooms/providerItems';
import { reviews } from './rooms/reviews';
import { sellerOrders } from './rooms/sellerOrders';
import { serviceEditors } from './rooms/serviceEditors';
import { services } from './rooms/services';
import { signin } from './rooms/signin';
import { tracking } from './rooms/tracking';
import { vehicles } from './rooms/vehicles';
import { workerOrders } from './rooms/workerOrders';

/** Who answers what. */
export const rooms: Room[] = [
  signin,
  vehicles,
  home,
  catalogue,
  providerItems,
  profiles,
  banking,
  marketing,
  product,
  cart,
  checkout,
  buyerOrders,
  sellerOrders,
  workerOrders,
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
  earnings,
  editors,
  productEditors,
  serviceEditors,
];
