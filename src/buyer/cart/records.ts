import type { ShopVoucher } from '~/marketplace/vouchers/vouchers';

/** The buyer's lines of one shop (is_product 1) or of one repair worker (0). Numbers may arrive as text. */
export interface CartGroup {
  is_product: number | string;
  nhacungcap_id?: number | string;
  tennhacungcap?: string;
  thosuachua_id?: number | string;
  thosuachua?: string;
  service: CartLine[];
  /** Only in the reply to a request by line ids: the group's total, and where its provider is. */
  tongtien?: number | string;
  lat?: number | string;
  lng?: number | string;
  diachi?: string;
}

/** One line: a product with its variant and add-on, or a repair service with its day and slot. */
export interface CartLine {
  id: number | string;
  is_product: number | string;
  /** One unit after its discount, and before. */
  thanhtien: number | string;
  giagoc?: number | string;
  discount?: number | string;
  soluong: number | string;
  services_other_id: number | string;
  services_other_name?: string;
  /** Counted once a line, whatever the quantity. */
  price_services_other?: number | string;

  // Products
  service_id?: number | string;
  title?: string;
  imageCourse?: string;
  soluongcon?: number | string;
  /** 0 in stock. */
  role?: number | string;
  service_capacity_id?: number | string;
  product_code?: string;

  // Services
  image?: string;
  calendar_id?: number | string;
  timing_id?: number | string;
  delivery_time?: string;
  delivery_name?: string;
  /** 1: the chosen slot is over. */
  hethan?: number | string;
}

/** The voucher that was applied to one shop, as the checkout sends it with the order. */
export type AppliedVoucher = Pick<
  ShopVoucher,
  | 'id'
  | 'diem_tich_luy'
  | 'ma_giam_gia'
  | 'muc_gia_km'
  | 'ma_kha_dung'
  | 'gia_tri_don_hang'
  | 'voucher_discount_type_id'
  | 'voucher_type_id'
> & { shop_id: number | string };

/** By shop, under "shop_" and its id. */
export type AppliedVouchers = Record<string, AppliedVoucher | undefined>;
export const shopKey = (shop: number | string | undefined): string => `shop_${shop}`;

interface HandOff {
  info: CartLine['id'][];
  vouchers: AppliedVouchers;
  /** The address that the buyer has picked for it in the list since. */
  address?: DeliveryAddress['id'];
}

/** What the cart hands to the checkout. It lasts until the app starts anew. */
export const CartHandOff: HandOff = { info: [], vouchers: {} };

/** One of the buyer's addresses. What else the backend sends with it travels on with the order. */
export interface DeliveryAddress {
  id: number | string;
  /** 1 marks the default. */
  status?: number | string;
  typename?: string;
  address_type_id?: number | string;
  fullname?: string;
  phone?: string;
  full_address?: string;
  lat?: number | string;
  lng?: number | string;
}

/** The address that was just saved on the map, for the checkout to take up. */
export const PickedAddressId: { current: DeliveryAddress['id'] | undefined } = { current: undefined };
