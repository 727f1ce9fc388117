import type { SellerProductDetail } from '../../src/seller/products/api';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { addOns } from '../rules/addOns';
import { fittedNodes } from '../rules/fits';
import { mayPublish } from '../rules/goods';
import { AND, factsIn } from '../rules/productForms';
import { roleWith } from '../rules/stock';
import { withPercentage } from '../rules/submitted';
import { keepFile } from '../rules/uploads';
import { parcelOf } from '../tables/parcels';
import { inStock, type Product } from '../tables/products';

const ownProduct = ({ products }: Market, { product_id, sellerID }: Fields): Product | undefined =>
  products.find(
    ({ id, nhacungcap_id, state }) =>
      String(id) === product_id && String(nhacungcap_id) === sellerID && state !== 'deleted',
  );

const detailOf = (market: Market, product: Product): SellerProductDetail => {
  const { title, description, price, amount, donvitinh, weight, chieudai, chieurong, chieucao } = product;
  const [service = [], manufacturer = [], model = [], year = []] = fittedNodes(market, product.fits).map((nodes) =>
    nodes.map(({ id, name }) => ({ id, name })),
  );
  return {
    title,
    description,
    price,
    count: amount,
    donvitinh,
    weight: String(weight),
    chieudai,
    chieurong,
    chieucao,
    hashtag: product.hashtags,
    imageCourse: product.imageCourse,
    imageProduct: product.Files,
    variant: product.Capacity.map(({ id, product_code, price, soluong }) => {
      const [mausac = '', dungtich = ''] = product_code.split(AND);
      return { id, mausac, dungtich, price: String(price), soluong };
    }),
    category: product.categories.flatMap((one) =>
      market.partCategories.filter(({ id }) => id === one).map(({ id, name }) => ({ id, name })),
    ),
    service,
    manufacturer,
    model,
    year,
  };
};

/** A picture that travels as a JSON text. */
const pictureIn = (market: Market, json = '""') => keepFile(market, JSON.parse(json), 'image');

/** Variants have the stock and the prices: the product shows what they come to. */
const summedUp = ({ Capacity, ...product }: Product): Partial<Product> =>
  Capacity.length
    ? { amount: inStock({ Capacity, ...product }), price: Math.min(...Capacity.map(({ price }) => price)) }
    : {};

const add: Handler = (sent, market) => {
  const shop = market.providers.find(({ id, is_product }) => is_product && String(id) === sent.sellerID);
  const facts = factsIn(market, sent);
  const imageCourse = pictureIn(market, sent.imageAvatarProduct);
  if (!shop || !facts || !imageCourse) return refused();
  const main = market.partCategories.find(({ id }) => id === facts.categories[0]);
  // Only the form with many choices leaves the category out.
  if (!main && !('priceHotdeal' in sent)) return refused();
  const product: Product = {
    id: market.nextId(),
    nhacungcap_id: shop.id,
    imageCourse,
    ...parcelOf(main?.name ?? ''),
    discount: 0,
    role: 0,
    soldBefore: 0,
    thuonghieu: '',
    origin: '',
    color: '',
    services_other: [],
    state: mayPublish(shop) ? 'shown' : 'hidden',
    is_new: 1,
    hashtags: [],
    ...facts,
  };
  Object.assign(product, summedUp(product));
  if (!product.price) return refused();
  market.products.unshift({ ...product, role: roleWith(product, product.amount) });
  return done();
};

/** A form that knows one category leaves the others as they are. */
const withCategory = (stored: number[], [sent]: number[]): number[] => {
  if (!sent) return stored;
  return stored.includes(sent) ? [...stored.filter((id) => id !== sent), sent] : [sent];
};

const update: Handler = (sent, market) => {
  const product = ownProduct(market, { ...sent, product_id: sent.product_id ?? sent.service_id ?? '' });
  const facts = product && factsIn(market, sent, product);
  // The form with one choice knows no variants, and each of them has its own price.
  if (!facts || ('service_id' in sent && product.Capacity.length)) return refused();
  const { price, amount } = product.Capacity.length ? product : facts;
  const now: Product = {
    ...product,
    ...facts,
    price,
    amount,
    categories: withCategory(product.categories, facts.categories),
    imageCourse: pictureIn(market, sent.imageAvatarProduct) ?? product.imageCourse,
    Capacity: [...product.Capacity, ...facts.Capacity],
    Files: [...product.Files, ...facts.Files],
  };
  if (facts.Capacity.length) Object.assign(now, summedUp(now));
  if (!now.price) return refused();
  Object.assign(product, now, { role: facts.role ?? roleWith(product, now.amount) });
  return done();
};

const withDiscount = withPercentage(({ discountProduct }) => discountProduct);

/** How shops write down what they sell. */
export const productEditors: Room = {
  get: {
    gServiceOther: (_, market) =>
      done(addOns(market).map(({ id, services_name, price }) => ({ id, services_name, price }))),
    gServiceOtherId: ({ idservice }, market) => {
      const one = addOns(market).find(({ id }) => String(id) === idservice);
      return one ? done([{ services_name: one.services_name, price: one.price }]) : refused();
    },
    gServiceOtherSub: ({ ncc_id }, market) =>
      market.providers.some(({ id }) => String(id) === ncc_id)
        ? done(addOns(market).map(({ id, services_name: name, price }) => ({ id, name, price })))
        : refused(),

    dVariantProduct: ({ id }, { products }) => {
      const product = products.find(({ Capacity }) => Capacity.some((variant) => String(variant.id) === id));
      if (!product) return refused();
      const now = { ...product, Capacity: product.Capacity.filter((variant) => String(variant.id) !== id) };
      Object.assign(now, summedUp(now));
      Object.assign(product, now, { role: roleWith(product, now.amount) });
      return done();
    },
  },
  scripts: {
    'AddProductSeller.php': withDiscount(add),
    'UpdateProductSeller.php': withDiscount(update),

    'DetailProductSeller.php': (fields, market) => {
      const product = ownProduct(market, fields);
      return product ? done(detailOf(market, product)) : refused();
    },

    'ChangeImageProduct.php': (fields, market) => {
      const product = ownProduct(market, fields);
      const picture = keepFile(market, fields.imageAvatarProductNew, 'image');
      if (!product || !picture) return refused();
      product.imageCourse = picture;
      return done();
    },

    'DeleteImageProduct.php': ({ image_id }, { products }) => {
      const product = products.find(({ Files }) => Files.some(({ id }) => String(id) === image_id));
      if (!product) return refused();
      product.Files = product.Files.filter(({ id }) => String(id) !== image_id);
      return done();
    },
  },
};
