/*
 * Serves the home feeds of products, repairs, rescue services and hot deals, along with the
 * filters and search words around them. A feed is a handler made from a source of goods, a name
 * for the list and a card; on each request it passes the source and the fields to `findGoods` and
 * maps the result. The category and brand choices use the same vehicle test as the feeds.
 */
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room } from '../protocol';
import {
  asFiltered,
  everyProduct,
  everyService,
  findGoods,
  forVehicle,
  hotDealItem,
  isOffered,
  productCard,
  type Seen,
  type SeenFilter,
  serviceCard,
} from '../rules/goods';
import { type Hashtag, mixed } from '../tables/goods';
import type { Good } from '../tables/products';
import type { Service } from '../tables/services';

/** One feed: the goods that it draws from, and how the reply calls and writes them. */
const feed =
  <G extends Good>(
    goods: (market: Market) => G[],
    list: string,
    card: (good: Seen<G>) => object,
    ...filters: SeenFilter[]
  ): Handler =>
  (fields, market) => {
    // The vehicle and the request's own filters apply to every feed; those in `filters` come on
    // top, as `areReduced` does for hot deals. `total` is passed on as `findGoods` reports it.
    const { total, items } = findGoods(market, goods(market), fields, forVehicle, asFiltered, ...filters);
    return done({ total, [list]: items.map(card) });
  };

/**
 * Returns a function of the market, so that it can serve as a feed's source and the services are
 * read at the time of each request.
 */
const ofKind = (is_cuuho: Service['is_cuuho']) => (market: Market) =>
  everyService(market).filter((service) => service.is_cuuho === is_cuuho);

/** Nobody is to call for help where nobody answers. */
const rescues = (market: Market) =>
  ofKind(1)(market).filter(
    ({ nhacungcap_id }) => !market.providers.some(({ id, about }) => id === nhacungcap_id && about.offline),
  );

const hotDeals = ({ products, services }: Market): Good[] => mixed([...products, ...services]);
const areReduced: SeenFilter =
  () =>
  ({ reduced }) =>
    reduced;

/**
 * Handlers keep no state between calls, so one instance can stand under two script names below.
 */
const parts = feed(everyProduct, 'productRand', productCard);
const repairs = feed(ofKind(0), 'services', serviceCard);

/** The categories in which the vehicle finds something. */
function filled<C extends { id: number }>(categories: C[], goods: Good[], fields: Fields): C[] {
  const fits = forVehicle(fields);
  // The set gathers the categories of offered goods that fit the vehicle. Filtering `categories`
  // by it, and not listing the set, keeps the table's order and names each category once.
  const used = new Set(goods.filter((good) => isOffered(good) && fits(good)).flatMap(({ categories }) => categories));
  return categories.filter(({ id }) => used.has(id));
}

/** What one can search for: the market's own hashtags, and the other words under which providers want to be found. */
function searchWords({ hashtags, products, services }: Market): Hashtag[] {
  // The keys are in lower case, so spellings that differ only in case count as one word. The
  // market's hashtags go in first and therefore keep their own id, name and type.
  const words = new Map(hashtags.map((hashtag) => [hashtag.name.toLowerCase(), hashtag]));
  for (const good of [...products, ...services].filter(isOffered)) {
    // Only products have a `title`, which tells the two sorts of goods apart: 0 is a product, 2 a
    // service with `is_cuuho` set, 1 any other service.
    const type = 'title' in good ? 0 : good.is_cuuho ? 2 : 1;
    for (const name of good.hashtags) {
      const word = name.toLowerCase();
      // The id follows from the number of words so far: with 10 in the map the next gets 7911,
      // then 7912. The ids are unique among the added words but shift when goods or hashtags
      // change, so they shouldn't be stored.
      if (!words.has(word)) words.set(word, { id: 7901 + words.size, name, type });
    }
  }
  return [...words.values()];
}

export const home: Room = {
  scripts: {
    'list-products-main.php': parts,
    'list-services-main.php': repairs,
    'list-helpService-main.php': feed(rescues, 'services', serviceCard),
    'list-hot-deal.php': feed(hotDeals, 'products', hotDealItem, areReduced),
    'list-products-main-freeshopping.php': parts,
    'list-services-main-freeshopping.php': repairs,

    'get-combo-filter.php': (fields, { products, brands }) => {
      const fits = forVehicle(fields);
      // Only brands with at least one offered product that fits the vehicle remain as choices.
      const sold = new Set(
        products.filter((product) => isOffered(product) && fits(product)).map(({ thuonghieu }) => thuonghieu),
      );
      return done({ Thuonghieu: brands.filter(({ thuonghieu }) => sold.has(thuonghieu)) });
    },

    'get-list-category-by-vehicle.php': (fields, { partCategories, serviceCategories, products, services }) =>
      done({
        Accessary: filled(partCategories, products, fields),
        services: filled(serviceCategories, services, fields),
      }),
  },
  get: {
    gAllcombohash: (_, market) => done(searchWords(market)),
    // Types are compared as text; an absent or unknown type gives an empty list and no refusal.
    gcombohashbytype: ({ type }, { hashtags }) => done(hashtags.filter((hashtag) => String(hashtag.type) === type)),
  },
};
