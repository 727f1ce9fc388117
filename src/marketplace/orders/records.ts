import { isSet } from '~/core/backend/reply';

/** What was ordered: 0 a repair service, 1 products of a shop, 2 a rescue. */
export type ItemKind = 0 | 1 | 2;

/** How far an order has come, as the backend counts it. */
export const Stage = {
  /** For its provider's answer. */
  waiting: 0,
  /** Ready to be fetched, or assigned to a worker. */
  accepted: 1,
  underWay: 2,
  done: 3,
  refunded: 4,
  cancelled: 5,
} as const;
export type OrderStage = (typeof Stage)[keyof typeof Stage];

/** The lists into which orders are sorted. Each role has its own selection and its own words for them. */
export type OrderTab =
  | 'waitConfirmOrder'
  | 'waitGetOrder'
  | 'repairWorkerConfirm'
  | 'deliveryingOrder'
  | 'shippedOrder'
  | 'cancelOrder'
  | 'refundOrder';

/** How many orders each list has, under the names that the backend gives them. */
export type OrderCounts = Record<string, number | string | undefined>;

/** One line of an order, in the one shape that the orders of every role have. Numbers may arrive as text. */
export interface OrderLine {
  /** The product's or the service's. */
  id: number | string;
  soluong: number | string;
  /** One unit in đồng, before its discount in percent. */
  dongia: number | string;
  discount: number | string;

  // Products
  title?: string;
  imageCourse?: string;
  nhacungcap_id?: number | string;
  product_code?: string;
  /** The variant; 0 for none. */
  service_capacitor_id?: number | string;
  /** The repair service sold with the product, 0 for none. Counted once, whatever the quantity. */
  services_other_id?: number | string;
  services_other_name?: string;
  price_services_other?: number | string;

  // Services
  name?: string;
  image?: string;
  thosuachua_id?: number | string;
}

/** Which of a product's variants was ordered, in words. */
export const variantOf = ({ service_capacitor_id, product_code }: OrderLine): string | undefined =>
  isSet(service_capacitor_id) ? product_code : undefined;

/** The money of an order as a provider or a courier sees it, in đồng. The backend computes all of it. */
export type FeeBreakdown = Partial<
  Record<
    | 'tongtiensanpham'
    | 'tiendichvu'
    | 'phidichvu'
    | 'phivanchuyen'
    | 'voucher'
    | 'phigiaodich'
    | 'phicodinh'
    | 'phithanhtoan'
    | 'thuethunhap'
    | 'doanhthu',
    number | string
  >
>;
