import { discounted, distance, typedNumber, wholeNumber } from '../../src/core/format/numbers';
import type { Market } from '../market';
import { type Fields, listOf, pageOf } from '../protocol';
import { fitsOneOf } from '../tables/goods';
import type { Provider } from '../tables/people';
import type { Good, Product } from '../tables/products';
import type { Service } from '../tables/services';
import { nextOpening } from './calendars';
import { isAdvertised, promotionOf, salesIn, starsIn } from './standing';

/** A good as someone sees it today, at the price that it has then. */
export type Seen<G extends Good> = G & {
  tennhacungcap: string;
  /** How far away its provider is; "" when nobody knows. */
  kilomet: string;
  sold: number;
  /** Nothing until someone has rated it. */
  star: number | '';
  advertised: boolean;
  reduced: boolean;
};

/** Only whoever has handed in the dossier: buyers would order from nobody known. */
export const mayPublish = ({ status }: Provider): boolean => status === 2;

/** Whether buyers find it. */
export const isOffered = ({ state }: Good): boolean => state === 'shown';

const isProduct = (good: Good): good is Product => 'title' in good;
const shownPrice = (good: Good) => (isProduct(good) ? discounted(good.price, good.discount) : good.price);

/** A product's own discount, or that of a promotion where that is higher. */
export const discountOf = (market: Market, { id, discount }: Product): number =>
  Math.max(discount, promotionOf(market, id));

/** A service as it is sold today. It has no discount: what a promotion takes off is gone from its price. */
export const asSold = (market: Market, service: Service): Service => ({
  ...service,
  price: Math.round(discounted(service.price, promotionOf(market, service.id))),
});

/** How someone sees goods from a place. */
function eyesAt(market: Market, { lat, lng }: Fields): <G extends Good>(good: G) => Seen<G> {
  const [soldOf, starOf] = [salesIn(market), starsIn(market)];
  return (good) => {
    const off = isProduct(good) ? discountOf(market, good) : promotionOf(market, good.id);
    const provider = market.providers.find(({ id }) => id === good.nhacungcap_id);
    // An app that could not read its position sends none, or 0 and 0.
    const known = provider?.lat && Number(lat) && Number(lng);
    return {
      ...(isProduct(good) ? { ...good, discount: off } : { ...good, ...asSold(market, good) }),
      sold: soldOf(good),
      star: starOf(good.id),
      advertised: isAdvertised(market, good.id),
      reduced: off > 0,
      tennhacungcap: provider?.name ?? '',
      kilomet: known ? distance(Number(lat), Number(lng), provider.lat, provider.lng) : '',
    };
  };
}

export const seen = <G extends Good>(market: Market, good: G, fields: Fields): Seen<G> => eyesAt(market, fields)(good);

/** Whoever advertises a good pays for its place at the front. */
const advertisedFirst = <G extends Good>(market: Market, goods: G[]): G[] =>
  [...goods].sort((one, other) => Number(isAdvertised(market, other.id)) - Number(isAdvertised(market, one.id)));

export const everyProduct = (market: Market): Product[] => advertisedFirst(market, market.products);
export const everyService = (market: Market): Service[] => advertisedFirst(market, market.services);

/** Reads what was asked for once, and then tells of each good whether it answers that. */
export type Filter = (fields: Fields) => (good: Good) => boolean;
/** A `Filter` for what follows from the day, or from what people do. */
export type SeenFilter = (fields: Fields) => (good: Seen<Good>) => boolean;

/**
 * `service_arr` or `vehicle_arr`: a vehicle, or its entries as {id, level}, among which level 5 is a part category. No
 * vehicle, no limits.
 */
export const forVehicle: Filter = ({ service_arr, vehicle_arr }) => {
  const entries = listOf<{ service_id?: unknown; id?: unknown; level?: unknown }>(service_arr ?? vehicle_arr);
  const ids = (ofParts: boolean) =>
    entries
      .filter(({ level }) => (Number(level) === 5) === ofParts)
      .map(({ service_id, id }) => Number(service_id ?? id));
  const [fits, parts] = [fitsOneOf(ids(false)), ids(true)];
  return (good) => fits(good) && (!parts.length || good.categories.some((id) => parts.includes(id)));
};

export const inCategory: Filter =
  ({ category }) =>
  (good) =>
    !category || good.categories.includes(Number(category));

/** `hashtagKey` or `hashkey`: one hashtag, by name. */
export const withHashtag: Filter = ({ hashtagKey, hashkey }) => {
  const name = (hashtagKey || hashkey)?.toLowerCase();
  return ({ hashtags }) => !name || hashtags.some((one) => one.toLowerCase() === name);
};

const BESTSELLER = 1000;

export const isBestseller = ({ sold }: Seen<Good>): boolean => sold >= BESTSELLER;

const productTypes: Record<string, (good: Seen<Good>) => boolean> = {
  1: isBestseller,
  2: ({ advertised }) => advertised,
  3: ({ reduced }) => reduced,
};

/** The app's advanced filter. Services have neither brand nor stock, so these two leave them alone. */
export const asFiltered: SeenFilter = ({ TradeMark, star, ProductRole, priceFrom, priceTo, ProductType }) => {
  const brands = listOf<string>(TradeMark);
  const least = typedNumber(priceFrom ?? '') ?? 0;
  const most = typedNumber(priceTo ?? '') ?? Number.POSITIVE_INFINITY;
  const ofType = productTypes[ProductType ?? ''] ?? (() => true);
  const role = { '1': 0, '2': 3 }[ProductRole ?? ''];
  return (good) =>
    (!isProduct(good) || !brands.length || brands.includes(good.thuonghieu)) &&
    (!isProduct(good) || role === undefined || good.role === role) &&
    Number(good.star) >= wholeNumber(star) &&
    shownPrice(good) >= least &&
    shownPrice(good) <= most &&
    ofType(good);
};

/** What comes first: the nearest, the cheapest, whoever can come soonest; otherwise what the buyer said to need. */
function orderOf(market: Market, fields: Fields): (good: Seen<Good>) => number {
  if (fields.sortDistance === 'ASC') return ({ kilomet }) => Number.parseFloat(kilomet) || 0;
  if (fields.sortPrice === 'ASC') return shownPrice;
  if (fields.sortTime === 'ASC') {
    const openings = new Map(market.providers.map(({ id }) => [id, nextOpening(market, id)]));
    return ({ nhacungcap_id }) => openings.get(nhacungcap_id) ?? Number.MAX_SAFE_INTEGER;
  }
  const needs = listOf<{ name?: string }>(fields.hashtag).map(({ name }) => name);
  return ({ hashtags }) => (hashtags.some((name) => needs.includes(name)) ? 0 : 1);
}

/**
 * Answers nearly every list script: of the given goods those that pass the given filters, ordered and cut to a page as
 * the fields ask. `total` counts all pages.
 */
export function findGoods<G extends Good>(
  market: Market,
  goods: G[],
  fields: Fields,
  ...filters: SeenFilter[]
): { total: number; items: Seen<G>[] } {
  const tests = filters.map((filter) => filter(fields));
  const order = orderOf(market, fields);
  const found = goods
    .filter(isOffered)
    .map(eyesAt(market, fields))
    .filter((good) => tests.every((test) => test(good as Seen<Good>)))
    .map((good) => ({ good, rank: order(good) }))
    .sort((one, other) => one.rank - other.rank);
  return { total: found.length, items: pageOf(found, fields).map(({ good }) => good) };
}

/** What a good's own page shows: its main picture first, which needn't be in its gallery. */
export const withMain = <File extends object, Stored extends File>(
  main: File,
  gallery: Stored[],
  path: keyof File,
): File[] => (gallery.some((file) => file[path] === main[path]) ? gallery : [main, ...gallery]);

type Sent<T> = { [Key in keyof T]: T[Key] | string };

/** The backend writes numbers now as numbers, now as text. Here the id decides, so that a record is always the same. */
export function asSent<T extends { id: number }>(record: T): Sent<T> {
  if (record.id % 3) return record;
  const text = (value: unknown) => (typeof value === 'number' ? String(value) : value);
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, text(value)])) as Sent<T>;
}

export const productCard = ({ id, imageCourse, title, price, discount, kilomet, sold, star, role }: Seen<Product>) =>
  asSent({ id, imageCourse, title, price, discount, kilomet, daban: sold, star, role });

export const serviceCard = (service: Seen<Service>) => {
  const { id, image, name, tennhacungcap, price, kilomet, sold, star, is_cuuho } = service;
  return asSent({ id, image, name, tennhacungcap, price, kilomet, dadung: sold, star, is_cuuho });
};

/** One element of the hot deals: a product's card, or a service in the words of a product. */
export function hotDealItem(good: Seen<Good>) {
  if (isProduct(good)) return { ...productCard(good), is_product: 1 };
  const { id, image, name, price, kilomet, sold, star, is_cuuho, tennhacungcap } = good;
  return {
    ...asSent({ id, imageCourse: image, title: name, price, kilomet, daban: sold, star }),
    // Tiles show this as the provider's line.
    nhacungcap_id: tennhacungcap,
    is_product: is_cuuho ? 2 : 0,
  };
}
