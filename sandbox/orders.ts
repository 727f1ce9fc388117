import { format } from 'date-fns';
import type { ItemKind, OrderLine, OrderStage } from '../src/marketplace/orders/records';
import type { Market } from './market';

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
}

type Ordered = Omit<Order, 'id' | 'quote' | 'code' | 'stage' | 'assigned' | 'created' | 'qrcode'>;

/** A new order waits for its provider. A worker who works alone has nobody to choose, and is assigned at once. */
export function addOrder(market: Market, ordered: Ordered): Order {
  const provider = market.providers.find(({ id }) => id === ordered.provider);
  const alone = provider?.is_product === 0 && provider.role === 1;
  const id = market.nextId();
  const order: Order = {
    ...{ id, quote: market.nextId(), code: `DV${id}`, created: format(market.clock.now(), 'yyyy-MM-dd HH:mm:ss') },
    ...{ stage: alone ? 1 : 0, assigned: alone ? ordered.provider : 0, qrcode: '' },
    ...ordered,
  };
  market.orders.push(order);
  return order;
}
