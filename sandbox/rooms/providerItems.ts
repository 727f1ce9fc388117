/*
 * Shows shops and repair companies their own goods: how many are in each state, the sorted list of
 * one state, and the switches that hide, show or delete one. Products and services run through the
 * same handlers, and the request field decides which: sellerID means products, repairworkerID
 * services. The tests in tabs drive both the counters and the lists, so a good is counted under
 * the same tab in which it is listed. Lists are worked out anew from the market on each call.
 */
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { asSent, mayPublish } from '../rules/goods';
import { salesIn } from '../rules/standing';
import { type Good, inStock, type Product } from '../tables/products';
import type { Service } from '../tables/services';

/** The states of the goods, in the order of their counters. */
const tabs: Record<string, (good: Good) => boolean> = {
  // The four tests exclude one another, and a deleted good passes none, so it drops out of
  // counters and lists alike. countOf pairs them with its counters by position: moving an entry
  // here would put the numbers under the wrong names.
  stockProduct: (good) => good.state === 'shown' && isThere(good),
  outstockProduct: (good) => good.state === 'shown' && !isThere(good),
  violateProduct: ({ state }) => state === 'violating',
  hideProduct: ({ state }) => state === 'hidden',
};

/** A product is in stock, a service has a day on which it is done. */
const isThere = (good: Good) => ('title' in good ? inStock(good) > 0 : good.workdays.length > 0);

/** The goods of a shop or a company; undefined for nobody known. */
function ownGoods({ providers, products, services }: Market, { sellerID, repairworkerID }: Fields) {
  const id = sellerID ?? repairworkerID;
  // The kind of provider has to fit the field that names it, so a shop's id sent as repairworkerID
  // finds nobody.
  const provider = providers.find((one) => String(one.id) === id && one.is_product === (sellerID ? 1 : 0));
  const goods: Good[] = sellerID ? products : services;
  // A known provider with nothing to offer gets an empty list, an unknown one undefined. Callers
  // count on the difference: the first is answered with zeros, the second is refused.
  return provider && goods.filter(({ nhacungcap_id }) => nhacungcap_id === provider.id);
}

const countOf =
  (counters: string[]): Handler =>
  (fields, market) => {
    const goods = ownGoods(market, fields);
    const counts = Object.values(tabs).map((test) => goods?.filter(test).length ?? 0);
    return goods ? done(Object.fromEntries(counters.map((name, at) => [name, counts[at]]))) : refused();
  };

/**
 * What lists can be sorted by. Services have no amount, which is why the list for repair companies
 * offers no sorting by stock.
 */
type Row = { daban: number; luotxem: number; amount?: number };

/** `by`: what each sort kind looks at, and the field that tells its direction. */
const listOfGoods =
  (row: (good: Good) => object, by: [keyof Row, string][]): Handler =>
  (fields, market) => {
    // An unknown tab has no test, and then the provider isn't even looked up; both failures meet
    // in the refusal below.
    const test = tabs[fields.nametab ?? ''];
    const goods = test && ownGoods(market, fields)?.filter(test);
    if (!goods) return refused();
    // Asked for once per call, ahead of the loop, and then used for each good.
    const soldOf = salesIn(market);
    // 0 stands for no filter. A missing field or one that is no number ends up there too.
    const category = Number(fields.categoryProductFilter) || 0;
    const rows = goods
      .filter((good) => !category || good.categories.includes(category))
      .map((good) => {
        const daban = soldOf(good);
        // Only the looks of the last weeks are kept one by one; people look several times before they buy.
        const luotxem = 4 * good.soldBefore + market.views.filter(({ item }) => item === good.id).length;
        // A good with 30 sold before and 5 looks on record shows 4 * 30 + 5 = 125 looks. All goods
        // of one list share their flag, since hidden is a tab of its own.
        return { ...(row(good) as Row & { id: number }), daban, luotxem, flag: good.state === 'hidden' ? 1 : 0 };
      });
    // Sort kinds count from 1: for products, "1" sorts by amount and reads its direction from
    // filterByStock. Any other type leaves key undefined, and the rows keep the order of the
    // market.
    const [key, direction] = by[Number(fields.type) - 1] ?? [];
    // Only the exact text ASC sorts upwards; everything else, a missing direction included, puts
    // the highest first.
    const sign = direction && fields[direction] === 'ASC' ? 1 : -1;
    // Sorts in place, which is fine because map has made a new array; the market's own order
    // stays.
    if (key) rows.sort((one, other) => sign * (Number(one[key]) - Number(other[key])));
    return done(rows.map(asSent));
  };

const productRow = (good: Good) => {
  // The rest of the product is collected only to be handed to inStock together with Capacity; it
  // isn't sent.
  const { id, imageCourse, title, price, discount, Capacity, ...product } = good as Product;
  const variant = Capacity.map(({ product_code, price }) => ({ product_code, price }));
  return { id, imageCourse, title, variant, price, discount, amount: inStock({ Capacity, ...product }) };
};

const serviceRow = (good: Good) => {
  const { id, image, name, price } = good as Service;
  return { id, image, name, price };
};

/**
 * Handler that moves one good to a state. Goods are looked up within their kind, so the id of a
 * service finds nothing among the products.
 */
const put =
  (kind: 'products' | 'services', state: Good['state']): Handler =>
  ({ id }, market) => {
    const good = (market[kind] as Good[]).find((one) => String(one.id) === id);
    // Deleted is final, and a good in violation can't be hidden, shown or deleted from here.
    // Setting the state it already has is accepted.
    if (!good || good.state === 'deleted' || good.state === 'violating') return refused();
    good.state = state;
    return done();
  };

/** Whether an account may publish: 0 yes, 1 not before its dossier is complete. */
const accountStatus: Handler = ({ sellerID, repairworkerID }, { providers }) => {
  // Both status calls share this handler, so the id may come in either field. The status is sent
  // as text, in a list of one.
  const provider = providers.find(({ id }) => String(id) === (sellerID ?? repairworkerID));
  return provider ? done([{ status: mayPublish(provider) ? '0' : '1' }]) : refused();
};

/** What shops and repair companies have to offer, as they see it themselves. */
export const providerItems: Room = {
  scripts: {
    'CountProductSeller.php': countOf(['soluongconhang', 'soluonghethang', 'soluongvipham', 'soluongbian']),
    'ListProductSeller.php': listOfGoods(productRow, [
      ['amount', 'filterByStock'],
      ['daban', 'filterByProduct'],
      ['luotxem', 'filterByView'],
    ]),
    'CountProductRepairworker.php': countOf(['soluongkhadung', 'soluongkhongkhadung', 'soluongvipham', 'soluongbian']),
    'ListProductRepairworker.php': listOfGoods(serviceRow, [
      ['daban', 'filterByProduct'],
      ['luotxem', 'filterByView'],
    ]),
  },
  get: {
    gdanhmucsanpham: ({ level }, { partCategories }) =>
      level === '5' ? done(partCategories.map(({ id, name, imgicon: img }) => ({ id, name, img }))) : refused(),
    gListServiceOther: (_, { serviceCategories }) =>
      done(serviceCategories.map(({ id, services_name }) => ({ id, services_name }))),
    checkStatusSeller: accountStatus,
    checkStatusRepairworker: accountStatus,
    uProductSellerHidden: put('products', 'hidden'),
    uProductSellerShow: put('products', 'shown'),
    dProductSeller: put('products', 'deleted'),
    uProductRepairworkerHidden: put('services', 'hidden'),
    uProductRepairworkerShow: put('services', 'shown'),
    dProductRepairwworker: put('services', 'deleted'),
  },
};
