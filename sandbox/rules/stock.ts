import type { OrderLine } from '../../src/marketplace/orders/records';
import type { Market } from '../market';
import { inStock, type Product } from '../tables/products';

/** What had run out and is there again is on sale, unless its shop has taken it out. */
export function roleWith({ role, amount }: Product, now: number): Product['role'] {
  if (!now) return role || 1;
  return amount || role === 2 ? role : 0;
}

/** Takes what was ordered out of stock (-1), or puts it back (1). */
export function moveStock({ products }: Market, lines: OrderLine[], by: 1 | -1): void {
  for (const { id, soluong, service_capacitor_id } of lines) {
    const product = products.find((one) => one.id === Number(id));
    if (!product) continue;
    const moved = (left: number) => Math.max(0, left + by * Number(soluong));
    const variant = product.Capacity.find((one) => one.id === Number(service_capacitor_id));
    if (variant) variant.soluong = moved(variant.soluong);
    const amount = product.Capacity.length ? inStock(product) : moved(product.amount);
    Object.assign(product, { amount, role: roleWith(product, amount) });
  }
}
