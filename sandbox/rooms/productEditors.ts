import type { ProductSubmission, SellerProductDetail } from '../../src/seller/products/api';
import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, type Room, refused } from '../protocol';
import { fittedNodes } from '../rules/fits';
import { filesIn, fitsIn, hashtagsIn } from '../rules/submitted';
import { keepFile } from '../rules/uploads';
import { inStock, type Product, type ProductVariant } from '../tables/products';

/** Between the two values of a variant, in what buyers read. */
const AND = ' / ';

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
    ...{ title, description, price, count: amount, donvitinh, weight: String(weight), chieudai, chieurong, chieucao },
    ...{ hashtag: product.hashtags, imageCourse: product.imageCourse, imageProduct: product.Files },
    variant: product.Capacity.map(({ id, product_code, price, soluong }) => {
      const [mausac = '', dungtich = ''] = product_code.split(AND);
      return { id, mausac, dungtich, price: String(price), soluong };
    }),
    category: market.partCategories.filter(({ id }) => id === product.category).map(({ id, name }) => ({ id, name })),
    ...{ service, manufacturer, model, year },
  };
};

/** A picture that travels as a JSON text. */
const pictureIn = (market: Market, json = '""') => keepFile(market, JSON.parse(json), 'image');

/** The rows of the table that say anything; nothing when one of them lacks its price or count. */
function variantsIn(market: Market, json: string | undefined): ProductVariant[] | undefined {
  const rows = listOf<{ 0: string; 1: string; price?: number; count?: number }>(json)
    .map((row) => ({
      ...row,
      product_code: [row[0], row[1]]
        .map((value) => value.trim())
        .filter(Boolean)
        .join(AND),
    }))
    .filter(({ product_code }) => product_code);
  if (!rows.every(({ price, count }) => Number(price) > 0 && Number(count) > 0)) return undefined;
  return rows.map(({ product_code, price = 0, count = 0 }) => ({
    ...{ id: market.nextId(), product_code, price, soluong: count },
  }));
}

/** Variants have the stock and the prices: the product shows what they come to. */
const summedUp = ({ Capacity, ...product }: Product): Partial<Product> =>
  Capacity.length
    ? { amount: inStock({ Capacity, ...product }), price: Math.min(...Capacity.map(({ price }) => price)) }
    : {};

/** What is there is in stock again; what isn't may be on its way. */
const roleOf = ({ amount, role }: Product): Product['role'] => (amount ? 0 : role || 1);

type Sent = { [Key in keyof ProductSubmission]?: string };

/** What a form says of a product, new or not; nothing when something is missing or was never offered. */
function factsIn(market: Market, sent: Sent) {
  const fits = fitsIn(market, sent);
  const category = Number(sent.selectProductTypeId);
  const Capacity = variantsIn(market, sent.tableVariantValue);
  const Files = filesIn(market, sent.imageProduct);
  const [weight, chieudai, chieurong, chieucao] = [
    ...[sent.weightProduct, sent.longProduct, sent.wideProduct, sent.highProduct].map(Number),
  ] as [number, number, number, number];
  const isWhole =
    sent.nameProduct &&
    sent.textDescription &&
    sent.unitProduct &&
    [weight, chieudai, chieurong, chieucao].every((size) => size > 0);
  if (!fits || !Capacity || !Files || !isWhole || !market.partCategories.some(({ id }) => id === category)) {
    return undefined;
  }
  return {
    ...{ title: sent.nameProduct ?? '', description: sent.textDescription ?? '', donvitinh: sent.unitProduct ?? '' },
    ...{ fits, category, weight, chieudai, chieurong, chieucao, Capacity, Files },
    ...{ price: Number(sent.priceProduct), amount: Number(sent.countProduct) },
    hashtags: hashtagsIn(sent),
  };
}

const add: Handler = (sent, market) => {
  const shop = market.providers.find(({ id, is_product }) => is_product && String(id) === sent.sellerID);
  const facts = factsIn(market, sent);
  const imageCourse = pictureIn(market, sent.imageAvatarProduct);
  if (!shop || !facts || !imageCourse) return refused();
  const product: Product = {
    ...{ id: market.nextId(), nhacungcap_id: shop.id, imageCourse, ...facts },
    ...{ discount: 0, role: 0, daban: 0, star: '', thuonghieu: '', origin: '', color: '', services_other: [] },
    ...{ state: 'shown', duoctaitro: 0, is_new: 1, hot_deal: 0 },
  };
  Object.assign(product, summedUp(product));
  if (!product.price) return refused();
  market.products.unshift({ ...product, role: roleOf(product) });
  return done();
};

const update: Handler = (sent, market) => {
  const product = ownProduct(market, sent);
  const facts = factsIn(market, sent);
  if (!product || !facts) return refused();
  const { price, amount } = product.Capacity.length ? product : facts;
  const now: Product = {
    ...{ ...product, ...facts, price, amount },
    imageCourse: pictureIn(market, sent.imageAvatarProduct) ?? product.imageCourse,
    Capacity: [...product.Capacity, ...facts.Capacity],
    Files: [...product.Files, ...facts.Files],
  };
  if (facts.Capacity.length) Object.assign(now, summedUp(now));
  if (!now.price) return refused();
  Object.assign(product, now, { role: roleOf(now) });
  return done();
};

/** How shops write down what they sell. */
export const productEditors: Room = {
  get: {
    dVariantProduct: ({ id }, { products }) => {
      const product = products.find(({ Capacity }) => Capacity.some((variant) => String(variant.id) === id));
      if (!product) return refused();
      product.Capacity = product.Capacity.filter((variant) => String(variant.id) !== id);
      Object.assign(product, summedUp(product));
      product.role = roleOf(product);
      return done();
    },
  },
  scripts: {
    'AddProductSeller.php': add,
    'UpdateProductSeller.php': update,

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
