/*
 * Serves older lists of products, a buyer's saved vehicle and category filter, the banners and a
 * shop's details. The lists share one path: `findGoods` narrows all products by the request's
 * fields and by a `Test`, and a card function shapes what is left. The saved filter is kept on the
 * market: one script replaces its entries and a get call returns them.
 */
import type { ShopDetail } from '../../src/buyer/catalogue/api';
import type { Market } from '../market';
import { done, type Handler, listOf, type Room, refused } from '../protocol';
import { isFavourite } from '../rules/favourites';
import {
  asSent,
  everyProduct,
  findGoods,
  forVehicle,
  inCategory,
  isBestseller,
  isOffered,
  productCard,
  type Seen,
  type SeenFilter,
} from '../rules/goods';
import { starsIn } from '../rules/standing';
import type { Product } from '../tables/products';

/**
 * The fields from `asSent` are spread last, so they replace those of the same name on the common
 * card. The flag `advertised` is sent as 1 or 0.
 */
const card = (product: Seen<Product>) => {
  const { id, advertised, is_new } = product;
  return { ...productCard(product), ...asSent({ id, duoctaitro: advertised ? 1 : 0, is_new }) };
};

/**
 * The predicate that a `SeenFilter` returns once it has been given the request's fields.
 */
type Test = ReturnType<SeenFilter>;

const isReduced: Test = ({ reduced }) => reduced;

/**
 * Without a test the list takes whatever the vehicle filter lets through.
 */
const list =
  (key: string, test: Test = () => true): Handler =>
  (fields, market) => {
    // `findGoods` takes filters that are first called with the fields. These tests don't depend on
    // the request, so `() => test` wraps them to fit.
    const { total, items } = findGoods(market, everyProduct(market), fields, forVehicle, () => test);
    return done({ total, [key]: items.map(card) });
  };

/** The nodes of the ids in `service_id`; nothing when one of them is unknown. */
function entriesOf({ vehicles, partCategories }: Market, ids: string | undefined) {
  // Part categories have no level of their own and enter as level 5, next to the vehicle nodes.
  // Vehicles come first, so they win if an id is in both.
  const known = [...vehicles, ...partCategories.map(({ id }) => ({ id, level: 5 }))];
  const nodes = listOf<number | string>(ids).map((id) => known.find((node) => node.id === Number(id)));
  // One unknown id spoils the whole list. An empty list passes `every` and returns [], which is
  // why the caller also checks the length.
  return nodes.every((node) => node !== undefined) ? nodes.map(({ id, level }) => ({ id, level })) : undefined;
}

/** What the buyers' earlier homes and lists show. */
export const filteredGoods: Room = {
  get: {
    gmyserviceOfNguoilienhe: ({ nguoilienhe }, { savedFilters }) => {
      const saved = savedFilters.find(({ buyer }) => String(buyer) === nguoilienhe);
      return saved ? done(saved.entries) : refused();
    },
  },
  scripts: {
    'AddServiceNguoiLienHe.php': ({ nguoilienhe, service_id }, market) => {
      const saved = market.savedFilters.find(({ buyer }) => String(buyer) === nguoilienhe);
      const entries = entriesOf(market, service_id);
      // Refusing before the assignment keeps the old entries when an id is unknown or none was
      // sent. A buyer without a saved filter is refused; no filter is created here.
      if (!saved || !entries?.length) return refused();
      // The new entries replace the earlier ones and aren't merged with them.
      saved.entries = entries;
      return done();
    },

    'list-service-for-you.php': list('productRand'),
    'list-service-best-seller.php': list('selling', (product) => product.advertised || isBestseller(product)),
    'list-service-promotion.php': list('productPromotion', isReduced),

    'List-service-item.php': (fields, market) => {
      // Each call searches all products again with the same fields, so a product may appear in
      // more than one of the three lists.
      const some = (test: Test) =>
        findGoods(market, everyProduct(market), fields, forVehicle, () => test).items.map(productCard);
      return done({
        productRand: some(() => true),
        productSelling: some(isBestseller),
        productendow: some(isReduced),
      });
    },

    'list-service-new.php': (fields, market) => {
      // `forVehicle` is absent here, unlike in the lists above, so this script doesn't narrow by
      // it.
      const some = (test: Test) => findGoods(market, everyProduct(market), fields, () => test).items;
      return done({
        productNew: some(({ is_new }) => is_new === 1).map(productCard),
        productSelling: some(isBestseller).map((product) => ({
          ...productCard(product),
          favourite: isFavourite(market, fields.nguoilienhe, product.id) ? '1' : '0',
        })),
      });
    },

    'ListProducts.php': ({ service_id = '' }, market) =>
      market.partCategories.some(({ id }) => String(id) === service_id)
        ? done(findGoods(market, market.products, { category: service_id }, inCategory).items.map(productCard))
        : refused(),

    'ListBanner.php': () =>
      done(
        ['oil-Lubrano', 'tyre-Roadline', 'dashcam-Denryu'].map((good, at) => ({
          id: at + 1,
          file_name: `/${good}-banner.svg`,
        })),
      ),

    'shopdetailinfo.php': ({ shopID }, market) => {
      const { providers, products } = market;
      // A provider that has gone, or that isn't marked `is_product`, is treated like an unknown
      // id.
      const shop = providers.find(({ id, is_product, gone }) => is_product && !gone && String(id) === shopID);
      if (!shop) return refused();
      const { id, files, name: tennhacungcap, timejoin, about } = shop;
      const total_product = products.filter((it) => isOffered(it) && it.nhacungcap_id === id).length;
      // `|| 0` sends 0 stars when there is no usable rating, including NaN.
      const detail: ShopDetail = asSent({
        id,
        files,
        tennhacungcap,
        timejoin,
        star: starsIn(market)(id) || 0,
        total_product,
        email: about.email,
      });
      return done(detail);
    },
  },
};
