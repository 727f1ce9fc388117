import type { ShopPage } from '../../src/buyer/catalogue/api';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import {
  asSent,
  everyProduct,
  everyService,
  type Filter,
  findGoods,
  forVehicle,
  inCategory,
  isOffered,
  productCard,
  type Seen,
  serviceCard,
  withHashtag,
} from '../rules/goods';
import { starsIn } from '../rules/standing';
import { usedProducts, usedServices } from '../rules/vehicles';
import { saveVoucher } from '../rules/vouchers';
import type { Provider } from '../tables/people';
import type { Good, Product } from '../tables/products';
import type { Service } from '../tables/services';

const list =
  <G extends Good>(
    goods: (market: Market, fields: Fields) => G[],
    card: (good: Seen<G>) => object,
    filters: Filter[],
    key = 'products',
  ): Handler =>
  (fields, market) => {
    const { total, items } = findGoods(market, goods(market, fields), fields, ...filters);
    return done({ total, [key]: items.map(card) });
  };

const products = (goods: (market: Market, fields: Fields) => Product[], ...filters: Filter[]) =>
  list(goods, productCard, filters);

const services = (goods: (market: Market, fields: Fields) => Service[], ...filters: Filter[]) =>
  list(goods, serviceCard, filters);

/** Its own goods, and what is sold along with them: a shop's parts come with the repairs that fit them in. */
function offerOf({ products, services }: Market, provider: Provider | undefined) {
  const offered = ({ nhacungcap_id }: Good) => nhacungcap_id === provider?.id;
  const own = new Set([...products, ...services].filter(offered).map(({ id }) => id));
  const along = new Set(products.filter(offered).flatMap(({ services_other }) => services_other.map(({ id }) => id)));
  const comesAlong = (product: Product) => product.services_other.some(({ id }) => own.has(id));
  return {
    products: products.filter((it) => isOffered(it) && (own.has(it.id) || comesAlong(it))),
    services: services.filter((it) => isOffered(it) && (own.has(it.id) || along.has(it.id))),
  };
}

const byPhone = (market: Market, { phone }: Fields) =>
  offerOf(
    market,
    market.providers.find((provider) => !provider.gone && provider.phone === phone),
  );

const providerOf = ({ providers }: Market, id: string | undefined) =>
  providers.find((provider) => !provider.gone && String(provider.id) === id);

const byId = (market: Market, { ShopID }: Fields) => offerOf(market, providerOf(market, ShopID));

const usedCategories = <C extends { id: number }>(categories: C[], goods: Good[]) =>
  categories.filter(({ id }) => goods.some(({ categories }) => categories.includes(id)));

export const catalogue: Room = {
  scripts: {
    'list-product-by-category.php': products(everyProduct, forVehicle, inCategory),
    'list-services-by-category.php': services(everyService, forVehicle, inCategory),

    'list-products-by-hashtag.php': (fields, market) =>
      fields.is_product === '1'
        ? products(everyProduct, forVehicle, withHashtag)(fields, market)
        : services(everyService, forVehicle, withHashtag)(fields, market),

    'list-product-category-shop.php': products((market, fields) => byPhone(market, fields).products, inCategory),
    'list-services-by-category-shop.php': services((market, fields) => byPhone(market, fields).services, inCategory),

    'get-All-Products-shop.php': products((market, fields) => byId(market, fields).products, withHashtag),
    'get-All-Services-shop.php': list(
      (market, fields) => byId(market, fields).services,
      serviceCard,
      [withHashtag],
      'Service',
    ),

    'List-service-item-shop.php': ({ shopID }, market) => {
      const provider = providerOf(market, shopID);
      if (!provider) return refused();
      const { id, files, name, timejoin, address, phone } = provider;
      const offer = offerOf(market, provider);
      const page: ShopPage = {
        supplier: asSent({
          id,
          files,
          tennhacungcap: name,
          timejoin,
          diachi: address,
          sdt: phone,
          star: starsIn(market)(id) || 0,
          TotalAll: offer.products.length + offer.services.length,
          Total_repairman: new Set(offer.services.map(({ nhacungcap_id }) => nhacungcap_id)).size,
        }),
        CategoryProcShop: usedCategories(market.partCategories, offer.products),
        CategorySerShop: usedCategories(market.serviceCategories, offer.services).map(
          ({ id, services_name, icon }) => ({ id, name: services_name, imgicon: icon }),
        ),
      };
      return { status: 1, ...page };
    },

    'list-products-favourite.php': products(({ favourites, products }, { nguoilienhe }) =>
      favourites
        .filter(({ buyer }) => String(buyer) === nguoilienhe)
        .flatMap(({ product }) => products.find(({ id }) => id === product) ?? []),
    ),
    'list-products-used-item.php': products(
      (market, { nguoilienhe = '', vehicleID = '' }) => usedProducts(market, nguoilienhe, vehicleID),
      inCategory,
    ),
    'list-used-services-orther-item.php': services(
      (market, { nguoilienhe = '', ServiceID = '' }) => usedServices(market, nguoilienhe, ServiceID),
      inCategory,
    ),
  },
  post: {
    ivoucherCustomer: ({ voucher_id, nguoilienhe }, market) =>
      saveVoucher(market, nguoilienhe, voucher_id) ? done() : refused(),
  },
};
