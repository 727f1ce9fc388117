import type { ShopDetail } from '../../src/buyer/catalogue/api';
import type { Market } from '../market';
import { done, type Handler, listOf, type Room, refused } from '../protocol';
import { isFavourite } from '../rules/favourites';
import {
  asSent,
  discountOf,
  findGoods,
  forVehicle,
  inCategory,
  isBestseller,
  isOffered,
  productCard,
  type Seen,
} from '../rules/goods';
import type { Product } from '../tables/products';

const sponsored = ({ products }: Market) =>
  products.filter((product) => product.duoctaitro === 1 || isBestseller(product));
const reduced = (market: Market) => market.products.filter((product) => discountOf(market, product) > 0);
const everyProduct = ({ products }: Market) => products;

const card = (product: Seen<Product>) => {
  const { id, duoctaitro, is_new } = product;
  return { ...productCard(product), ...asSent({ id, duoctaitro, is_new }) };
};

const list =
  (goods: (market: Market) => Product[], key: string): Handler =>
  (fields, market) => {
    const { total, items } = findGoods(market, goods(market), fields, forVehicle);
    return done({ total, [key]: items.map(card) });
  };

/** The nodes of the ids in `service_id`; nothing when one of them is unknown. */
function entriesOf({ vehicles, partCategories }: Market, ids: string | undefined) {
  const known = [...vehicles, ...partCategories.map(({ id }) => ({ id, level: 5 }))];
  const nodes = listOf<number | string>(ids).map((id) => known.find((node) => node.id === Number(id)));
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
      if (!saved || !entries?.length) return refused();
      saved.entries = entries;
      return done();
    },

    'list-service-for-you.php': list(everyProduct, 'productRand'),
    'list-service-best-seller.php': list(sponsored, 'selling'),
    'list-service-promotion.php': list(reduced, 'productPromotion'),

    'List-service-item.php': (fields, market) => {
      const some = (goods: Product[]) => findGoods(market, goods, fields, forVehicle).items.map(productCard);
      return done({
        productRand: some(market.products),
        productSelling: some(market.products.filter(isBestseller)),
        productendow: some(reduced(market)),
      });
    },

    'list-service-new.php': (fields, market) => {
      const some = (goods: Product[]) => findGoods(market, goods, fields).items;
      return done({
        productNew: some(market.products.filter(({ is_new }) => is_new)).map(productCard),
        productSelling: some(market.products.filter(isBestseller)).map((product) => ({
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

    'shopdetailinfo.php': ({ shopID }, { providers, products }) => {
      const shop = providers.find(({ id, is_product, gone }) => is_product && !gone && String(id) === shopID);
      if (!shop) return refused();
      const { id, files, name: tennhacungcap, timejoin, star, about } = shop;
      const total_product = products.filter((it) => isOffered(it) && it.nhacungcap_id === id).length;
      const detail: ShopDetail = asSent({
        id,
        files,
        tennhacungcap,
        timejoin,
        star,
        total_product,
        email: about.email,
      });
      return done(detail);
    },
  },
};
