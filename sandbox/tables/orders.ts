import { type ItemKind, type OrderLine, type OrderStage, Stage } from '../../src/marketplace/orders/records';
import type { Service } from './services';

/** One order, as the whole market has it: what buyer, provider and courier see of it are views of this row. */
export interface Order {
  /** What calls name as `idbh`, `banhang_id` or `order_id`. */
  id: number;
  /** Its quote, which some calls name in its place: `baogia_id`. */
  quote: number;
  /** What people call it by, and what its QR picture says. */
  code: string;
  kind: ItemKind;
  stage: OrderStage;
  buyer: number;
  provider: number;
  /** Who brings it or does the job: a courier's or a repair worker's id, 0 until there is one. */
  assigned: number;
  /** When it was ordered, as the backend writes it. */
  created: string;
  /** When it came to each later stage, in the same form. */
  since: Partial<Record<OrderStage, string>>;
  /** When the buyer expects it: yyyy-MM-dd, and "HH:mm" or a slot's "HH:mm - HH:mm". */
  day: string;
  time: string;
  receiver: { fullname: string; phone: string; address: string; lat: number; lng: number };
  /** Its name and, of the vehicle tree, its type. */
  vehicle: { name: string; type: number };
  lines: OrderLine[];
  /** 0 for none, and what it took off, in đồng. */
  voucher: number;
  discount: number;
  fee: number;
  total: number;
  paymentMethod: number;
  /** The card payment's, empty when it is paid on delivery. */
  transaction_ref: string;
  note: string;
  /** The picture's address, once the app has drawn it. */
  qrcode: string;
  /** The buyer has confirmed that it is there. */
  received: boolean;
  /** Its closing date, as the buyer's device sent it with that. */
  closed: string;
  /** The buyer wants the money back, and the provider hasn't agreed yet. */
  refundAsked: boolean;
  /** Who ended it, and why. */
  ended: { by: 'buyer' | 'provider'; reason: string } | undefined;
  /** Who has looked at it since it came to its stage. */
  seen: { buyer: boolean; provider: boolean };
  /** What the buyer has rated of it: "product 1011", "shop", "shipper", "worker". */
  rated: string[];
  /** What the courier handed in with it: whether the service was done, and the customer's signature. */
  handedOver: { service: boolean; signature: string } | undefined;
  /** The couriers who were asked to take it. */
  offered: number[];
  /** The order that this one adds services to, 0 for none. */
  addedTo: number;
}

/** What nobody has said about an order yet. */
export const untouched = () => ({
  stage: Stage.waiting as OrderStage,
  assigned: 0,
  since: {},
  voucher: 0,
  discount: 0,
  fee: 0,
  paymentMethod: 1,
  transaction_ref: '',
  note: '',
  qrcode: '',
  received: false,
  closed: '',
  refundAsked: false,
  ended: undefined,
  handedOver: undefined,
  seen: { buyer: true, provider: false },
  rated: [],
  offered: [],
  addedTo: 0,
});

/** When an order came to its present stage. */
export const sinceOf = ({ since, stage, created }: Order): string => since[stage] ?? created;

export const serviceLine = ({ id, name, image, price, nhacungcap_id }: Service): OrderLine => ({
  id,
  name,
  image,
  dongia: price,
  price_services_other: price,
  discount: 0,
  soluong: 1,
  thosuachua_id: nhacungcap_id,
});
