import type { Position } from '../src/core/device/position';
import type { PushNotice } from '../src/core/device/push';
import { Clock } from './clock';
import { addresses, type OwnedAddress } from './tables/addresses';
import { bankAccounts, type OwnedAccount } from './tables/banks';
import { type Advertising, advertising, type Programme, programmes } from './tables/campaigns';
import { type CartRow, cart } from './tables/cart';
import { type Favourite, favouriteProducts } from './tables/favourites';
import { garage, type OwnedVehicle } from './tables/garage';
import {
  type Brand,
  brands,
  type Hashtag,
  hashtags,
  type PartCategory,
  partCategories,
  type ServiceCategory,
  serviceCategories,
} from './tables/goods';
import type { Notice, NoticeRow } from './tables/notices';
import type { Order } from './tables/orders';
import type { Payment } from './tables/payments';
import {
  type Buyer,
  buyers,
  type Provider,
  providers,
  regulars,
  type Shipper,
  type Staff,
  shippers,
  staff,
} from './tables/people';
import { type Product, products } from './tables/products';
import { type OrderReview, orderReviews, type Review, reviews } from './tables/reviews';
import { type SavedFilter, savedFilters } from './tables/savedFilters';
import { orders } from './tables/seededOrders';
import { type Service, services } from './tables/services';
import { type UsedGood, used } from './tables/used';
import { type VehicleNode, vehicleNodes } from './tables/vehicles';
import { type View, views } from './tables/views';
import { type SavedVoucher, savedVouchers, type Voucher, vouchers } from './tables/vouchers';

/** Numbers that the market hands out: for orders, cart lines, everything that the app creates. */
export type NextId = () => number;

/** The device on its way to its position. */
export interface Drive {
  from: Position;
  start: number;
  /** In ms. */
  takes: number;
}

/** The whole market. A buyer's order is the one that the seller hands over and the courier carries. */
export class Market {
  readonly clock = new Clock();

  /** Where the device is, or arrives with its drive; undefined when it refuses to tell. */
  position: Position | undefined = { lat: 16.4637, lng: 107.5909 };

  drive: Drive | undefined;

  /** Where the app finds the market. Some pictures go out with it, as complete addresses. */
  origin = '';

  private lastId = 100_000;
  readonly nextId: NextId = () => ++this.lastId;

  readonly buyers: Buyer[] = [...buyers(), ...regulars()];
  readonly providers: Provider[] = providers();
  readonly shippers: Shipper[] = shippers();
  readonly staff: Staff[] = staff();
  readonly bankAccounts: OwnedAccount[] = bankAccounts();

  readonly vehicles: VehicleNode[] = vehicleNodes();
  readonly partCategories: PartCategory[] = partCategories();
  readonly serviceCategories: ServiceCategory[] = serviceCategories();
  readonly hashtags: Hashtag[] = hashtags();
  readonly brands: Brand[] = brands();
  readonly products: Product[] = products();
  readonly services: Service[] = services();
  readonly vouchers: Voucher[] = vouchers(this.clock);
  readonly programmes: Programme[] = programmes(this.clock);
  readonly advertising: Advertising[] = advertising(this.clock);
  /** Newest first. */
  readonly reviews: Review[] = reviews(this.products, this.clock);

  /** The buyers' own vehicles, and what each buyer needs. */
  readonly garage: OwnedVehicle[] = garage();
  readonly used: UsedGood[] = used(this.garage, [...this.products, ...this.services]);
  /** What each buyer's earlier lists show. */
  readonly savedFilters: SavedFilter[] = savedFilters();
  readonly needs = new Map<string, { id: number | string; name: string }[]>();
  readonly addresses: OwnedAddress[] = addresses();
  readonly savedVouchers: SavedVoucher[] = savedVouchers();
  readonly views: View[] = views(this.clock, [...this.products, ...this.services], regulars());
  /** What the buyers have marked, newest first. */
  favourites: Favourite[] = favouriteProducts();
  /** Every buyer's cart, oldest line first. */
  cart: CartRow[] = cart(this.clock);

  /** Newest last. */
  readonly orders: Order[] = orders(this.clock, this, this.buyers, regulars());
  /** Newest first. */
  readonly orderReviews: OrderReview[] = orderReviews(this.orders);
  /** Where couriers and repair workers last said they were, by id. */
  readonly reports = new Map<number, Position>();
  readonly notices: Notice[] = [];
  /** Who was told which notice. Newest last. */
  readonly noticeRows: NoticeRow[] = [];
  readonly payments: Payment[] = [];
  /** The files that people have sent, by path. */
  readonly uploads = new Map<string, { type: string; body: Uint8Array }>();

  /** The numbers to which a code was sent that nobody has used yet, by verification. */
  readonly sentCodes = new Map<string, string>();
  /** What the push service was given to send. */
  readonly pushes: { to: string; title: string; body: string }[] = [];

  /** Brings a notice of the backend's own to a device; false when that isn't listening. */
  push: (notice: PushNotice, token: string | undefined) => boolean = () => false;
}
