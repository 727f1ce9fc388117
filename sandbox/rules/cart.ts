import { format, parse } from 'date-fns';
import type { CartGroup, CartLine } from '../../src/buyer/cart/records';
import { discounted, numberOf } from '../../src/core/format/numbers';
import type { Market } from '../market';
import type { CartRow, ProductRow, ServiceRow } from '../tables/cart';
import { timings } from '../tables/hours';
import { hasLapsed } from './calendars';
import { asSent, asSold, discountOf, isOffered } from './goods';

/** What is deleted leaves every cart; a hidden product stays there as sold out. */
const isThere = (market: Market, row: CartRow): boolean =>
  'product' in row
    ? productOf(market, row)?.state !== 'deleted'
    : market.services.some((service) => service.id === row.service && isOffered(service));

export const linesOf = (market: Market, buyer: number | string | undefined): CartRow[] =>
  market.cart.filter((row) => row.buyer === Number(buyer) && isThere(market, row));

/** In the order of the ids; those that are no longer in any cart are left out. */
export const linesById = (market: Market, ids: (number | string)[]): CartRow[] =>
  ids.flatMap((id) => market.cart.find((row) => row.id === Number(id) && isThere(market, row)) ?? []);

export function takeOut(market: Market, rows: CartRow[]): void {
  market.cart = market.cart.filter((row) => !rows.includes(row));
}

export const productOf = ({ products }: Market, { product }: ProductRow) => products.find(({ id }) => id === product);

/** How many there are of what a line holds. */
export function stockOf(market: Market, row: ProductRow): number {
  const product = productOf(market, row);
  if (!product || !isOffered(product) || product.role !== 0) return 0;
  if (!row.variant && !product.Capacity.length) return product.amount;
  return product.Capacity.find(({ id }) => id === row.variant)?.soluong ?? 0;
}

/** The lines `before` it are served first. */
function productLine(market: Market, row: ProductRow, before: CartRow[]): CartLine | undefined {
  const product = productOf(market, row);
  if (!product) return undefined;
  const variant = product.Capacity.find(({ id }) => id === row.variant);
  const addOn = product.services_other.find(({ id }) => id === row.addOn);
  const giagoc = variant?.price ?? product.price;
  const discount = discountOf(market, product);
  const taken = before.filter(sharesStock(row)).reduce((sum, { quantity }) => sum + quantity, 0);
  const soluongcon = Math.max(0, stockOf(market, row) - taken);
  return asSent({
    id: row.id,
    is_product: 1,
    service_id: product.id,
    title: product.title,
    imageCourse: product.imageCourse,
    giagoc,
    discount,
    thanhtien: discounted(giagoc, discount),
    soluong: row.quantity,
    soluongcon,
    role: product.role || (soluongcon > 0 ? 0 : 1),
    service_capacity_id: variant?.id ?? 0,
    product_code: variant?.product_code ?? '',
    services_other_id: addOn?.id ?? 0,
    services_other_name: addOn?.services_name ?? '',
    price_services_other: addOn?.price,
  });
}

function serviceLine(market: Market, row: ServiceRow): CartLine | undefined {
  const found = market.services.find(({ id }) => id === row.service);
  if (!found) return undefined;
  const service = asSold(market, found);
  const timing = timings.find(({ id }) => id === row.slot);
  const delivery_time = row.day && timing ? `${timing.giobatdau} - ${timing.gioketthuc}` : '';
  const date = delivery_time && format(parse(String(row.day), 'yyyyMMdd', new Date()), 'dd/MM/yyyy');
  return asSent({
    id: row.id,
    is_product: 0,
    thanhtien: 0,
    soluong: 1,
    image: service.image,
    services_other_id: service.id,
    services_other_name: service.name,
    price_services_other: service.price,
    // What was never chosen is told in either way.
    calendar_id: row.day || '',
    timing_id: row.slot || 'null',
    delivery_time,
    delivery_name: delivery_time && `${delivery_time}, ${date}`,
    hethan: delivery_time && hasLapsed(market, row.worker, row.day, row.slot) ? 1 : 0,
  });
}

/** What a line costs in đồng: its add-on once, whatever the quantity. */
export const amountOf = ({ thanhtien, soluong, price_services_other }: CartLine): number =>
  Number(thanhtien) * Number(soluong) + numberOf(price_services_other);

/** Whether another line takes from the same stock. */
export const sharesStock =
  ({ product, variant }: ProductRow) =>
  (other: CartRow): other is ProductRow =>
    'product' in other && other.product === product && other.variant === variant;

/**
 * The lines by who sells or performs them, as every cart and checkout shows them. What is ordered `together` must be there
 * for all of it; in a cart, each line might be ordered alone.
 */
export function cartGroups(market: Market, rows: CartRow[], together = false): CartGroup[] {
  const groups = new Map<number, CartLine[]>();
  for (const [at, row] of rows.entries()) {
    const before = together ? rows.slice(0, at) : [];
    const line = 'product' in row ? productLine(market, row, before) : serviceLine(market, row);
    const provider = 'product' in row ? productOf(market, row)?.nhacungcap_id : row.worker;
    if (line && provider) groups.set(provider, [...(groups.get(provider) ?? []), line]);
  }
  return market.providers
    .filter(({ id }) => groups.has(id))
    .map(({ id, is_product, name, address, lat, lng }) => {
      const service = groups.get(id) ?? [];
      const who = is_product
        ? { nhacungcap_id: id, tennhacungcap: name, thosuachua_id: 0, thosuachua: '' }
        : { nhacungcap_id: 0, tennhacungcap: '', thosuachua_id: id, thosuachua: name };
      const tongtien = service.reduce((sum, line) => sum + amountOf(line), 0);
      return { ...asSent({ id, is_product, ...who, tongtien, lat, lng }), diachi: address, service };
    });
}
