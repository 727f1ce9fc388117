import type { Role } from '../../src/core/screen/session';
import { Stage } from '../../src/marketplace/orders/records';
import { Market } from '../market';
import { announcements } from '../tables/notices';
import { sinceOf } from '../tables/orders';
import { tell, tellOfOrder } from './notices';

/** The market with its seed. People have heard of what happened lately, and of what everyone is told. */
export function openMarket(): Market {
  const market = new Market();
  const { clock, orders, buyers, providers, staff } = market;
  const recently = clock.day(-30);
  const changed = orders.filter((order) => sinceOf(order) > recently);
  for (const order of changed.sort((one, other) => sinceOf(one).localeCompare(sinceOf(other)))) {
    const time = new Date(sinceOf(order).replace(' ', 'T'));
    tellOfOrder(market, order, undefined, { time, seen: order.stage > Stage.underWay });
  }
  const people = [
    ...buyers.map(({ id }): [Role, number] => ['buyer', id]),
    ...providers.map(({ id, is_product }): [Role, number] => [is_product ? 'seller' : 'worker', id]),
    ...staff.map(({ id }): [Role, number] => ['worker', id]),
  ];
  for (const [title, content] of announcements) tell(market, { title, content }, people);
  return market;
}
