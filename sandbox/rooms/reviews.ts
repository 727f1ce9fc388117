/*
 * Stores what buyers say about products, shops, couriers and repair workers, and gives it back to
 * buyers and providers. Reviews tied to an order pass through rateable, and order.rated remembers
 * what has been rated, so each thing is rated once per order. What is said goes to one of three
 * places: product reviews to market.reviews, those of shops and workers to market.orderReviews,
 * and a courier's stars to the courier. Reading filters these lists by owner and cuts them into
 * pages.
 */
import type { RatingPreviewItem, RatingTargets } from '../../src/buyer/orders/ratings';
import type { ReviewTab, ReviewTotals, SentReview } from '../../src/marketplace/provider/ProviderReviews';
import type { ReviewItem } from '../../src/marketplace/reviews/reviews';
import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, pageOf, type Room, refused } from '../protocol';
import { orderById } from '../rules/orders';
import { buyerWith, customerOf, nameOf } from '../rules/people';
import { ordersOf } from '../rules/providerOrders';
import { keepFile } from '../rules/uploads';
import type { Order } from '../tables/orders';
import { portrait } from '../tables/people';
import { timeOf } from '../tables/reviews';

/**
 * Needs text as well as stars. A missing star becomes NaN, which fails both comparisons.
 */
const isWritten = ({ star, content = '' }: Fields): boolean =>
  content.trim() !== '' && Number(star) >= 1 && Number(star) <= 5;

/** The order of which a buyer may still rate something: "shop", "shipper", "worker" or "product 1011". */
function rateable(market: Market, fields: Fields, what: string): Order | undefined {
  const order = orderById(market, fields.banhang_id);
  // The order must have been received, must belong to the buyer who asks, and must not have this
  // mark yet. An unknown buyer gives undefined, which equals no buyer's id.
  const may =
    order?.received && order.buyer === buyerWith(market, fields.nguoilienhe)?.id && !order.rated.includes(what);
  return may ? order : undefined;
}

/** What an order holds of a product, which may be several variants. */
const boughtOf = ({ lines }: Order, product: number | string) =>
  lines
    .filter(({ id }) => String(id) === String(product))
    .map(({ product_code, services_other_name }) => ({ product_code, services_name: services_other_name }));

/** The photos of a review, kept; undefined when one of them is none. */
function keptPhotos(market: Market, { img }: Fields): { image: string }[] | undefined {
  const kept = listOf(img).map((photo) => keepFile(market, photo, 'image'));
  // One photo that can't be kept refuses them all; an empty list is fine, as a review needs no
  // photos. The default for image is only there for the types, since undefined has been ruled out
  // by then.
  return kept.includes(undefined) ? undefined : kept.map((image = '') => ({ image }));
}

/** A product may be rated on its own page, or as part of an order: then once. */
function reviewProduct(market: Market, fields: Fields): object {
  const { service_id, star, content = '', banhang_id } = fields;
  const product = market.products.find(({ id }) => String(id) === service_id);
  const buyer = buyerWith(market, fields.nguoilienhe);
  // Without banhang_id there is no order to check or mark, and the review counts as one from the
  // product's page.
  const order = banhang_id ? rateable(market, fields, `product ${service_id}`) : undefined;
  const bought = order && product ? boughtOf(order, product.id) : [];
  // An order that is foreign, not received or already rated leaves bought empty, and so does one
  // that doesn't hold the product. With banhang_id given, that one test refuses them all.
  if (!product || !buyer || !isWritten(fields) || (banhang_id && !bought.length)) return refused();
  const img = keptPhotos(market, fields);
  if (!img) return refused();
  // Marked only after the photos are kept, because a refusal after this point would use up the
  // buyer's one chance.
  order?.rated.push(`product ${product.id}`);
  const id = market.nextId();
  // A review from an order carries the name of that order's customer, one from the product's page
  // the name of the buyer's account.
  const fullname = order ? customerOf(market, order).fullname : nameOf(market, buyer);
  // Put in front, so the newest comes first on the first page.
  market.reviews.unshift({
    id,
    service_id: product.id,
    fullname,
    photo_url: '',
    star: Number(star),
    content,
    time: timeOf(market.clock.now()),
    img,
    Category: bought,
  });
  return done();
}

/**
 * Handler for rating a party to an order. `what` is the mark left in order.rated, `key` the field
 * that names the party, and `party` tells who it has to be.
 */
const reviewParty =
  (what: string, key: string, party: (order: Order) => number): Handler =>
  (fields, market) => {
    const order = rateable(market, fields, what);
    // The party named in the request has to be the one on the order, so stars can't land on
    // somebody else.
    if (!order || !isWritten(fields) || fields[key] !== String(party(order))) return refused();
    const img = keptPhotos(market, fields);
    if (!img) return refused();
    order.rated.push(what);
    // Of a courier's review only the stars are kept, for the average on the courier's rating page;
    // the text is still required. The others are stored whole with the order's id, from which
    // ofJobs finds its way back.
    if (what === 'shipper') {
      market.shippers.find(({ id }) => id === order.assigned)?.stars.push(Number(fields.star));
    } else {
      const review = { id: market.nextId(), order: order.id, star: Number(fields.star), content: fields.content ?? '' };
      market.orderReviews.unshift({ ...review, img, time: timeOf(market.clock.now()) });
    }
    return done();
  };

/** What people have said about a shop's products. */
const ofProducts = ({ reviews, products, origin }: Market, { sellerID }: Fields): SentReview[] => {
  // Reviews know only their product, so the seller's product ids are gathered first. The state
  // isn't looked at: reviews of deleted products still show. An unknown seller gets an empty list.
  const own = new Set(products.filter(({ nhacungcap_id }) => String(nhacungcap_id) === sellerID).map(({ id }) => id));
  return reviews
    .filter(({ service_id }) => own.has(service_id))
    .map(({ time, img, photo_url, ...review }) => ({
      ...review,
      time_review: time,
      image_review: img,
      photo_url: photo_url && origin + photo_url,
    }));
};

/** What people have said about the repairs of a company, or of a worker. */
const ofJobs = (market: Market, { repairworkerID }: Fields): SentReview[] => {
  // For an unknown provider ordersOf may give undefined, which makes an empty map and so no
  // reviews.
  const own = new Map(ordersOf(market, repairworkerID)?.map((order) => [order.id, order]));
  return market.orderReviews.flatMap(({ order, time, img, ...review }) => {
    const fullname = own.get(order)?.receiver.fullname;
    // No name means that the order isn't one of this provider's; the empty list makes flatMap drop
    // the review.
    if (fullname === undefined) return [];
    const photo_url = `${market.origin}/upload${portrait(fullname)}`;
    return [{ ...review, fullname, photo_url, time_review: time, image_review: img }];
  });
};

/**
 * 0 for all means no filter, so an unknown tab has to be told by undefined and not by a falsy
 * value.
 */
const stars: Record<ReviewTab, number> = { all: 0, fiveStar: 5, fourStar: 4, threeStar: 3, twoStar: 2, oneStar: 1 };

/** What a provider reads: one page, and how many there are of each kind. */
const toRead =
  (of: (market: Market, fields: Fields) => SentReview[]): Handler =>
  (fields, market) => {
    const star = stars[fields.nametab as ReviewTab];
    const all = of(market, fields);
    const those = (star: number) => (star ? all.filter((review) => review.star === star) : all);
    if (star === undefined) return refused();
    // Counted over all reviews, whatever tab or page is asked for. Stars of 5, 5 and 3 give a
    // total of 3, with two under five stars and one under three.
    const totals: ReviewTotals = {
      total_review: all.length,
      total_fivestar: those(5).length,
      total_fourstar: those(4).length,
      total_threestar: those(3).length,
      total_twostar: those(2).length,
      total_onestar: those(1).length,
    };
    return done(pageOf(those(star), fields), totals);
  };

/** What buyers say about products, shops, couriers and repair workers. */
export const reviews: Room = {
  scripts: {
    'ListReview.php': (fields, market) => {
      // One script both adds and lists; the field method tells which.
      if (fields.method === 'adddata') return reviewProduct(market, fields);
      const all = market.reviews.filter(({ service_id }) => String(service_id) === fields.service_id);
      const service = pageOf(all, fields).map(({ service_id, photo_url, ...review }): ReviewItem => {
        return { ...review, photo_url: photo_url && market.origin + photo_url };
      });
      // The total covers all reviews of the product, not just this page.
      return done({ service, total: all.length });
    },

    'List-Products-Preview.php': ({ banhang_id }, market) => {
      const order = orderById(market, banhang_id);
      if (!order?.received) return refused();
      const { kind, provider, assigned, rated } = order;
      // Other kinds have no products to rate, only whoever did the work: the assigned worker, or
      // the provider when nobody is assigned. AddReviewTSC.php expects the same id.
      if (kind !== 1) return done([], { info: { tsc_ship: assigned || provider } satisfies RatingTargets });
      // One entry per product, however many variants were bought: lines with the ids 7, 7 and 9
      // give two entries, and boughtOf lists both variants of 7 in the first. dadanhgia looks for
      // the very mark that reviewProduct leaves.
      const products = [...new Map(order.lines.map((line) => [line.id, line])).values()];
      const items: RatingPreviewItem[] = products.map(({ id, imageCourse, title = '' }) => ({
        sanpham_id: id,
        imageCourse,
        title,
        detail: boughtOf(order, id),
        dadanhgia: rated.includes(`product ${id}`) ? 1 : 0,
      }));
      return done(items, { info: { chiutrachnhiem: provider, shipper_id: assigned } satisfies RatingTargets });
    },

    'ListReviewProductSeller.php': toRead(ofProducts),
    'ListReviewProductRepairworker.php': toRead(ofJobs),
    'ListReviewRepairworker.php': toRead(ofJobs),

    'AddReviewShop.php': reviewParty('shop', 'nhacungcap', ({ provider }) => provider),
    'AddReviewShipper.php': reviewParty('shipper', 'shipper', ({ assigned }) => assigned),
    'AddReviewTSC.php': reviewParty('worker', 'tsc_id', ({ assigned, provider }) => assigned || provider),
  },
};
