import type { ProductDetail } from '../../src/buyer/product/api';
import type { ShownProduct } from '../../src/seller/products/shownProduct';
import { written } from '../clock';
import type { Market } from '../market';
import { done, type Fields, type Room, refused } from '../protocol';
import { isFavourite, toggleFavourite } from '../rules/favourites';
import { fittedNodes } from '../rules/fits';
import { asSent, everyProduct, findGoods, forVehicle, isOffered, productCard, seen, withMain } from '../rules/goods';
import { vouchersFor } from '../rules/vouchers';
import type { Product } from '../tables/products';

function detailOf(market: Market, product: Product, fields: Fields): ProductDetail & ShownProduct {
  const { nguoilienhe } = fields;
  const { id, title, price, discount, star, sold, kilomet, role, nhacungcap_id, tennhacungcap, ...rest } = seen(
    market,
    product,
    fields,
  );
  const { thuonghieu, origin, description, imageCourse, amount, color } = rest;
  const shop = market.providers.find(({ id }) => id === nhacungcap_id);
  return {
    info: asSent({
      id,
      title,
      price,
      discount,
      star,
      daban: sold,
      kilomet,
      role,
      nhacungcap_id,
      tennhacungcap,
      thuonghieu,
      origin,
      description,
      imageCourse,
      amount,
      color,
      files: shop?.files ?? '',
      lat: shop?.lat ?? 0,
      lng: shop?.lng ?? 0,
      favourite: isFavourite(market, nguoilienhe, id) ? 1 : 0,
    }),
    Files: withMain({ file_name: imageCourse, is_video: 0 }, product.Files, 'file_name'),
    Category: classesOf(market, product),
    services_other: product.services_other.map(asSent),
    vouchers: vouchersFor(market, nhacungcap_id, nguoilienhe).map(({ voucher_name }) => ({ name: voucher_name })),
    Capacity: product.Capacity.map(asSent),
  };
}

/** The vehicles that a product fits, down to where there are several, and what kind of part it is. */
function classesOf(market: Market, { fits, categories }: Product): ProductDetail['Category'] {
  const levels = fittedNodes(market, fits);
  const several = levels.findIndex((nodes) => nodes.length > 1);
  const vehicles = several < 0 ? levels : levels.slice(0, several || 1);
  const parts = categories.flatMap((one) => market.partCategories.filter(({ id }) => id === one));
  return [
    ...vehicles.flat().map(({ id, name, level }) => ({ id, name, level })),
    ...parts.map(({ id, name }) => ({ id, name, level: 5 })),
  ];
}

export const product: Room = {
  scripts: {
    'Detail-service.php': (fields, market) => {
      const product = market.products.find(({ id }) => String(id) === fields.service_id);
      return product && isOffered(product)
        ? done(detailOf(market, product, fields))
        : refused('Sản phẩm không tồn tại');
    },

    'Check-view-product.php': ({ nguoilienhe, is_product, service_item_id }, market) => {
      const view = { buyer: Number(nguoilienhe), item: Number(service_item_id), time: written(market.clock.now()) };
      market.views.push({ ...view, is_product: is_product === '1' ? 1 : 0 });
      return done();
    },

    'List-service-other.php': (fields, market) => {
      const others = everyProduct(market).filter(({ id }) => String(id) !== fields.id);
      const { items, total } = findGoods(market, others, fields, forVehicle);
      return done({ products: items.map(productCard), total });
    },

    'service_favourite.php': ({ nguoilienhe, service_id }, market) =>
      toggleFavourite(market, nguoilienhe, service_id) ? done() : refused(),

    'VoucherByShop.php': ({ khomay_id = '', nguoilienhe }, market) => done(vouchersFor(market, khomay_id, nguoilienhe)),
  },
};
