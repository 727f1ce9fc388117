import type { ManyChoicesSubmission, NewOneChoice, ProductSubmission } from '../../src/seller/products/api';
import type { Market } from '../market';
import { listOf } from '../protocol';
import type { Product, ProductVariant } from '../tables/products';
import { addOns } from './addOns';
import { discountOf } from './goods';
import { filesIn, fitsIn, hashtagsIn, idsIn } from './submitted';

/** Between the two values of a variant, in what buyers read. */
export const AND = ' / ';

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
    id: market.nextId(),
    product_code,
    price,
    soluong: count,
  }));
}

/** The keys of all three forms in which shops have written down their products. */
type Sent = {
  [Key in keyof ProductSubmission | keyof ManyChoicesSubmission | keyof NewOneChoice]?: string;
};
type Form = (market: Market, sent: Sent, stored?: Product) => Partial<Product> | undefined;

/** The present form, with variants and the size of the parcel. */
const present: Form = (market, sent) => {
  const Capacity = variantsIn(market, sent.tableVariantValue);
  const sizes = {
    weight: Number(sent.weightProduct),
    chieudai: Number(sent.longProduct),
    chieurong: Number(sent.wideProduct),
    chieucao: Number(sent.highProduct),
  };
  if (!Capacity || !sent.unitProduct || !Object.values(sizes).every((size) => size > 0)) return undefined;
  return { Capacity, donvitinh: sent.unitProduct, ...sizes };
};

/** What both earlier forms say besides. A product keeps a repair that nobody else can choose any more. */
const earlier: Form = (market, sent, stored) => {
  const told = Number(sent.discountProduct);
  // The form began with what buyers see: a promotion's discount doesn't become the product's own.
  const discount = stored && told === discountOf(market, stored) ? stored.discount : told;
  const ids = idsIn(sent.selectServiceOtherId);
  const known = [...addOns(market), ...(stored?.services_other ?? [])];
  const services_other = ids.flatMap((id) => known.find((one) => one.id === id) ?? []);
  if (!(discount >= 0) || services_other.length < ids.length) return undefined;
  return { discount, services_other };
};

/** The form with many choices at each level. */
const manyChoices: Form = (market, sent, stored) => {
  const more = earlier(market, sent, stored);
  const priceHotdeal = Number(sent.priceHotdeal);
  return more && priceHotdeal >= 0 ? { ...more, priceHotdeal } : undefined;
};

/** The form with one choice at each level. It alone tells whether a product is on sale. */
const oneChoice: Form = (market, sent, stored) => {
  const more = earlier(market, sent, stored);
  const role = ([0, 1, 2, 3] as const).find((role) => String(role) === sent.statusProduct);
  return more && role !== undefined
    ? { ...more, role, color: sent.colorProduct, origin: sent.originProduct }
    : undefined;
};

const formOf = (sent: Sent): Form => {
  if ('selectSparePartsTypeId' in sent) return oneChoice;
  return 'priceHotdeal' in sent ? manyChoices : present;
};

/** What a form says of a product, new or `stored`; nothing when something is missing or was never offered. */
export function factsIn(market: Market, sent: Sent, stored?: Product) {
  const { nameProduct: title, textDescription: description } = sent;
  const fits = fitsIn(market, sent);
  const categories = idsIn(sent.selectSparePartsTypeId ?? sent.selectProductTypeId);
  const Files = filesIn(market, sent.imageProduct);
  const more = formOf(sent)(market, sent, stored);
  const areKnown = categories.every((id) => market.partCategories.some((one) => one.id === id));
  if (!title || !description || !fits || !Files || !more || !areKnown) return undefined;
  return {
    title,
    description,
    fits,
    categories,
    Files,
    Capacity: [] as ProductVariant[],
    price: Number(sent.priceProduct ?? sent.price),
    amount: Number(sent.countProduct),
    ...('hashtag' in sent && { hashtags: hashtagsIn(sent) }),
    ...more,
  };
}
