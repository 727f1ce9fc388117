import type { Position } from '../src/core/device/position';
import type { PushNotice } from '../src/core/device/push';
import type { Role } from '../src/core/screen/session';
import type { CartRow } from './cart';
import { Clock } from './clock';
import type { Brand, Hashtag, PartCategory, Product, Service, ServiceCategory } from './goods';
import { type Notice, type NoticeRow, tell, tellOfOrder } from './notices';
import { type Order, sinceOf } from './orders';
import type { Staff } from './people';
import { addresses, type OwnedAddress } from './seed/addresses';
import { announcements } from './seed/announcements';
import { type Favourite, favouriteProducts, type SavedVoucher, savedVouchers } from './seed/buyers';
import { cart } from './seed/cart';
import { garage, type OwnedVehicle } from './seed/garage';
import { brands, hashtags, partCategories, serviceCategories } from './seed/goods';
import { orders } from './seed/orders';
import { buyers, providers, regulars, shippers, staff } from './seed/people';
import { products } from './seed/products';
import { reviews } from './seed/reviews';
import { services } from './seed/services';
import { type UsedGood, used } from './seed/used';
import { vehicleNodes } from './seed/vehicles';
import { type View, views } from './seed/views';
import { vouchers } from './seed/vouchers';
import type { Payment } from './services/payment';
import type { VehicleNode } from './vehicles';

/** Numbers that the market hands out: for orders, cart lines, everything that the app creates. */
export type NextId = () => number;

export interface Buyer {
  id: number;
  phone: string;
  fullname: string;
  diachi: string;
  /** The push token of the device that signed in last. */
  device_identifier: string;
  /** The delivery partner's token, stored at sign-in. */
  partnerToken: string;
  /** The default way to pay: 1, 2 or 3, nothing until one was chosen. */
  paymentMethod?: number;
}

/** A shop (is_product 1) or a repair worker (is_product 0). Sellers and workers sign in as theirs; ids don't overlap. */
export interface Provider {
  id: number;
  is_product: 0 | 1;
  /** Of a repair worker: 0 a company, 1 a single person. */
  role: 0 | 1;
  phone: string;
  name: string;
  /** The picture's file name; empty for none. */
  files: string;
  address: string;
  lat: number;
  lng: number;
  /** The day on which the provider joined, as shown. */
  timejoin: string;
  star: number;
  device_identifier: string;
  /** 1 while the dossier is incomplete, 2 once it is. */
  status: 1 | 2;
}

export interface Shipper {
  id: number;
  phone: string;
  fullname: string;
  lat: number;
  lng: number;
  /** The picture's path; empty for none. */
  avatar: string;
  /** Whether the dossier is. */
  complete: boolean;
  /** Whether orders are offered. */
  online: boolean;
  device_identifier: string;
}

/** A shop's voucher, as the shop keeps it. Which buyers have saved it is told elsewhere. */
export interface Voucher {
  id: number;
  /** The shop. */
  khomay_id: number;
  voucher_name: string;
  description: string;
  /** 1 an amount, 2 a percentage; 3 and 4 the same given back in coins. */
  voucher_discount_type_id: 1 | 2 | 3 | 4;
  muc_gia_km: number;
  /** The least order that it is good for. */
  gia_tri_don_hang: number;
  ma_giam_gia: string;
  /** Codes left. */
  ma_kha_dung: number;
  /** The first and the last day, as yyyy-MM-dd. */
  ngaybatdau: string;
  ngayhethan: string;
  voucher_type_id: number;
  diem_tich_luy: number;
}

export interface Review {
  id: number;
  /** The product. */
  service_id: number;
  fullname: string;
  photo_url: string;
  time: string;
  star: number;
  content: string;
  img: { image: string }[];
  /** What the reviewer bought. */
  Category: { product_code?: string; services_name?: string }[];
}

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

  readonly vehicles: VehicleNode[] = vehicleNodes();
  readonly partCategories: PartCategory[] = partCategories();
  readonly serviceCategories: ServiceCategory[] = serviceCategories();
  readonly hashtags: Hashtag[] = hashtags();
  readonly brands: Brand[] = brands();
  readonly products: Product[] = products();
  readonly services: Service[] = services();
  readonly vouchers: Voucher[] = vouchers(this.clock);
  /** Newest first. */
  readonly reviews: Review[] = reviews(this.products, this.clock);

  /** The buyers' own vehicles, and what each buyer needs. */
  readonly garage: OwnedVehicle[] = garage();
  readonly used: UsedGood[] = used(this.garage, [...this.products, ...this.services]);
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
  /** Where couriers and repair workers last said they were, by id. */
  readonly reports = new Map<number, Position>();
  readonly notices: Notice[] = [];
  /** Who was told which notice. Newest last. */
  readonly noticeRows: NoticeRow[] = [];
  readonly payments: Payment[] = [];

  /** What the push service was given to send. */
  readonly pushes: { to: string; title: string; body: string }[] = [];

  /** Brings a notice of the backend's own to a device. */
  push: (notice: PushNotice, token: string | undefined) => void = () => {};

  constructor() {
    const recently = this.clock.day(-30);
    const changed = this.orders.filter((order) => sinceOf(order) > recently);
    for (const order of changed.sort((one, other) => sinceOf(one).localeCompare(sinceOf(other)))) {
      const time = new Date(sinceOf(order).replace(' ', 'T'));
      tellOfOrder(this, order, undefined, { time, seen: order.stage > 2 });
    }
    for (const [title, content] of announcements) {
      const people = [
        ...this.buyers.map(({ id }): [Role, number] => ['buyer', id]),
        ...this.providers.map(({ id, is_product }): [Role, number] => [is_product ? 'seller' : 'worker', id]),
        ...this.staff.map(({ id }): [Role, number] => ['worker', id]),
      ];
      tell(this, { title, content }, people);
    }
  }
}
