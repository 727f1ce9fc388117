import { type Clock, written } from '../clock';
import type { Buyer } from './people';
import type { Good } from './products';

/** A buyer's look at a product (is_product 1) or a service (0). */
export interface View {
  buyer: number;
  is_product: 0 | 1;
  item: number;
  /** When, as the backend writes it. */
  time: string;
}

const DAYS = 75;
const HOUR = 3_600_000;

/** Who looked at what in the last weeks: a few times a day at the goods of each provider. */
export function views(clock: Clock, goods: Good[], buyers: Buyer[]): View[] {
  const now = clock.now().getTime();
  const providers = [...new Set(goods.map(({ nhacungcap_id }) => nhacungcap_id))];
  return providers.flatMap((provider, place) => {
    const offered = goods.filter(({ nhacungcap_id }) => nhacungcap_id === provider);
    const every = 3 + (place % 4);
    return Array.from({ length: (DAYS * 24) / every }, (_, index) => {
      const good = offered[(index * 5 + place) % offered.length] as Good;
      // Some look at two goods of one shop, and busy weeks alternate with quiet ones.
      const ago = (index * every + (Math.floor(index / 50) % 2 ? index % 9 : 0)) * HOUR;
      return {
        buyer: buyers[Math.floor(index / 2 + place) % buyers.length]?.id ?? 0,
        item: good.id,
        is_product: 'title' in good ? (1 as const) : (0 as const),
        time: written(new Date(now - ago)),
      };
    });
  });
}
