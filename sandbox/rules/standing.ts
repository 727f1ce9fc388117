import { Stage } from '../../src/marketplace/orders/records';
import type { Market } from '../market';
import type { Advertising, Programme } from '../tables/campaigns';
import type { Good } from '../tables/products';
import { holderOf } from './people';

// What the market tells of goods, and of those who offer them: it follows from what people do.

/** How many of a good were sold. */
export function salesIn({ orders }: Market): (good: Good) => number {
  const sold = new Map<number, number>();
  for (const { stage, lines } of orders) {
    if (stage !== Stage.done) continue;
    for (const { id, soluong } of lines) sold.set(Number(id), (sold.get(Number(id)) ?? 0) + Number(soluong));
  }
  return ({ id, soldBefore }) => soldBefore + (sold.get(id) ?? 0);
}

/** The stars of a good, a shop or a repair worker, by id: their average, or nothing until somebody has given any. */
export function starsIn(market: Market): (id: number) => number | '' {
  const { products, reviews, orders, orderReviews } = market;
  const given = new Map<number, number[]>();
  const give = (star: number, ids: number[]) => {
    for (const id of ids) given.set(id, [...(given.get(id) ?? []), star]);
  };
  const shops = new Map(products.map(({ id, nhacungcap_id }) => [id, nhacungcap_id]));
  for (const { service_id, star } of reviews) give(star, [service_id, shops.get(service_id) ?? 0]);
  const known = new Map(orders.map((order) => [order.id, order]));
  for (const { order: id, star } of orderReviews) {
    const order = known.get(id);
    if (!order) continue;
    // The goods of a shop are rated one by one.
    const services = order.kind === 1 ? [] : order.lines.map(({ id }) => Number(id));
    give(star, [holderOf(market, order), ...services]);
  }
  return (id) => {
    const stars = given.get(id) ?? [];
    return stars.length ? Math.round((stars.reduce((sum, star) => sum + star, 0) / stars.length) * 10) / 10 : '';
  };
}

/** Whether a promotion or an advertisement is for a good, today. */
const isFor =
  ({ clock }: Market, good: number) =>
  ({ items, first, last }: Programme | Advertising): boolean => {
    const today = clock.day(0).slice(0, 10);
    return items.includes(good) && first <= today && (!last || today <= last);
  };

export const isAdvertised = (market: Market, good: number): boolean => market.advertising.some(isFor(market, good));

/** Whether a promotion is still good for an order: what was cancelled doesn't count. */
const isLeft =
  ({ orders }: Market) =>
  ({ items, first, limit }: Programme): boolean =>
    orders.filter(
      ({ created, stage, lines }) =>
        created >= first && stage < Stage.refunded && lines.some(({ id }) => items.includes(Number(id))),
    ).length < limit;

/** What promotions take off a good, in percent: the best of them counts, and none pays the buyer. */
export const promotionOf = (market: Market, good: number): number => {
  const present = market.programmes.filter(isFor(market, good)).filter(isLeft(market));
  return Math.min(100, Math.max(0, ...present.map(({ percent }) => percent)));
};
