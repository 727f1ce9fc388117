import type { OrderLine } from '../../src/marketplace/orders/records';
import type { Market } from '../market';
import { inStock } from '../tables/products';

/** Takes what was ordered out of stock (-1), or puts it back (1). */
export function moveStock({ products }: Market, lines: OrderLine[], by: 1 | -1): void {
  for (const { id, soluong, service_capacitor_id } of lines) {
    const product = products.find((one) => one.id === Number(id));
    if (!product) continue;
    const moved = (left: number) => Math.max(0, left + by * Number(soluong));
    const variant = product.Capacity.find((one) => one.id === Number(service_capacitor_id));
    if (variant) variant.soluong = moved(variant.soluong);
    product.amount = product.Capacity.length ? inStock(product) : moved(product.amount);
    // What is on its way to the shop stays so.
    if (product.role !== 2) product.role = product.amount ? 0 : 1;
  }
}
