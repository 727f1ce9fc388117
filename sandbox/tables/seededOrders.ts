/*
 * Expands compact rows into full orders. A row gives an id, a good and whatever departs from the
 * usual course; `orderOf` works out the rest from the catalogue, the buyer and the clock. `orders`
 * feeds it three sources: a generated past for the regulars, rows for the first buyer, and packed
 * parcels for the second. Dates are counted back from the clock, so the orders keep their age
 * whenever they are built.
 */
import { addDays, format } from 'date-fns';
import { discounted } from '../../src/core/format/numbers';
import { type OrderLine, Stage } from '../../src/marketplace/orders/records';
import { type Clock, written } from '../clock';
import { drivenBy } from './driven';
import { fitsOneOf } from './goods';
import { type Order, serviceLine, untouched } from './orders';
import type { Buyer } from './people';
import type { Product } from './products';
import type { Service } from './services';

const { waiting, accepted, underWay, done, refunded, cancelled } = Stage;

const FEE = 15_000;

/** What differs from an order that takes its usual course. */
interface Told extends Partial<Omit<Order, 'id' | 'lines' | 'since'>> {
  /** Days ago: when it was ordered, and when it came to its present stage. */
  ago: number;
  /**
   * Equals `ago` when left out. It is a number of days, whereas the `since` of an order maps a
   * stage to a moment, which is why the inherited field is omitted above.
   */
  since?: number;
  /** How many more goods of the same shop it holds. */
  more?: number;
  /**
   * Applies to the first good alone and is 1 when left out; goods added through `more` come one
   * apiece.
   */
  quantity?: number;
  /**
   * Takes the first service offered with the good, and changes nothing where none is offered.
   */
  addOn?: boolean;
}

/**
 * `good` is the id of a product or of a service. `orderOf` looks among the products first, and a
 * row whose id is found in neither list yields no order.
 */
type Row = [id: number, good: number, told: Told];

/**
 * `as const` keeps `by` a literal type here and below; without it the type would widen to any
 * string.
 */
const byBuyer = { by: 'buyer', reason: 'Tôi muốn thay đổi địa chỉ giao hàng' } as const;
const byProvider = { by: 'provider', reason: 'Người mua không liên lạc được' } as const;

/** Every kind at every stage, for the first buyer. */
const ofFirstBuyer: Row[] = [
  // Parts
  [401, 1011, { ago: 0, more: 2, addOn: true, note: 'Gọi trước khi giao 15 phút' }],
  [402, 2021, { ago: 0, quantity: 2, paymentMethod: 3, transaction_ref: 'T400402' }],
  [403, 2101, { ago: 1 }],
  [404, 2041, { ago: 1, since: 0, stage: accepted }],
  [405, 1031, { ago: 2, since: 1, stage: accepted, more: 1 }],
  [406, 1061, { ago: 2, since: 0, stage: underWay, assigned: 301, addOn: true }],
  [407, 2111, { ago: 3, since: 0, stage: underWay, assigned: 302 }],
  [408, 2061, { ago: 3, since: 1, stage: done, assigned: 301, more: 3 }],
  [409, 2031, { ago: 10, since: 8, stage: done, assigned: 302, quantity: 4 }],
  [410, 1051, { ago: 12, since: 10, stage: done, assigned: 301, received: true, addOn: true }],
  [
    411,
    2121,
    { ago: 20, since: 18, stage: done, assigned: 302, received: true, rated: ['product 2121', 'shop', 'shipper'] },
  ],
  [412, 2151, { ago: 5, since: 3, stage: done, assigned: 301, refundAsked: true }],
  [413, 2071, { ago: 16, since: 12, stage: refunded, assigned: 302, refundAsked: true }],
  [414, 1091, { ago: 6, since: 6, stage: cancelled, ended: byBuyer }],
  [415, 2011, { ago: 9, since: 8, stage: cancelled, ended: byProvider, quantity: 2 }],
  // Repairs: a company's staff or a worker who works alone
  [421, 3011, { ago: 0 }],
  [422, 3051, { ago: 1, since: 0, stage: accepted, assigned: 211 }],
  [423, 3023, { ago: 0, stage: accepted, assigned: 203 }],
  [424, 3041, { ago: 1, since: 0, stage: underWay, assigned: 212 }],
  [425, 3063, { ago: 2, since: 1, stage: done, assigned: 203 }],
  [426, 3121, { ago: 15, since: 14, stage: done, assigned: 211, received: true }],
  [427, 3024, { ago: 21, since: 20, stage: refunded, assigned: 204, refundAsked: true }],
  [428, 3074, { ago: 4, since: 4, stage: cancelled, ended: byProvider, assigned: 204 }],
  [429, 3091, { ago: 7, since: 7, stage: cancelled, ended: byBuyer }],
  // Rescues
  [431, 4012, { ago: 0 }],
  [432, 4032, { ago: 0, stage: accepted, assigned: 221 }],
  [433, 4052, { ago: 0, since: 0, stage: underWay, assigned: 222 }],
  [434, 4013, { ago: 30, since: 30, stage: done, assigned: 203, received: true }],
  [435, 4042, { ago: 13, since: 13, stage: cancelled, ended: byBuyer }],
];

/** Packed, and waiting for a courier: what the control door offers. */
const packed: Row[] = [
  [71, 1011, { ago: 1, since: 0, stage: accepted, addOn: true }],
  [72, 2021, { ago: 1, since: 0, stage: accepted }],
  [73, 2121, { ago: 1, since: 0, stage: accepted }],
];

type Goods = { products: Product[]; services: Service[] };

/**
 * Price, variant id and code must come from the same variant. The first one is taken even when it
 * is sold out, and a product without variants falls back to its own price, id 0 and an empty code.
 */
const productLine = (good: Product, quantity: number, addOn: boolean): OrderLine => {
  const [variant] = good.Capacity;
  const service = addOn ? good.services_other[0] : undefined;
  return {
    id: good.id,
    title: good.title,
    imageCourse: good.imageCourse,
    nhacungcap_id: good.nhacungcap_id,
    dongia: variant?.price ?? good.price,
    discount: good.discount,
    soluong: quantity,
    service_capacitor_id: variant?.id ?? 0,
    product_code: variant?.product_code ?? '',
    services_other_id: service?.id ?? 0,
    services_other_name: service?.services_name ?? '',
    price_services_other: service?.price ?? 0,
  };
};

/**
 * The discount and the quantity apply to the good only. The add-on is added once per line at its
 * full price, and only on lines that have a title.
 */
const costOf = ({ dongia, discount, soluong, price_services_other, title }: OrderLine) =>
  discounted(dongia, discount) * Number(soluong) + (title ? Number(price_services_other) : 0);

/**
 * Returns a list of one or none, so that the caller's `flatMap` drops rows without a good.
 */
function orderOf(clock: Clock, { products, services }: Goods, buyer: Buyer, [id, first, told]: Row): Order[] {
  // The names taken out here are instructions for building the order and must not reach it. What
  // stays in `rest` is spread last below and overrides the defaults, among them `stage`,
  // `assigned` and `rated`.
  const { ago, since = ago, more = 0, quantity = 1, addOn = false, ...rest } = told;
  const product = products.find((one) => one.id === first);
  const service = services.find((one) => one.id === first);
  if (!product && !service) return [];
  const good = product ?? (service as Service);
  // 1 is an order of goods, 2 a rescue and 0 a repair. The dates, the fee and the `time` lookup
  // below all depend on it.
  const kind = product ? 1 : service?.is_cuuho ? 2 : 0;
  const { ids, vehicle } = drivenBy(buyer.id, good);
  // Extra goods come from the same shop, since an order has one `provider`, and must suit the
  // vehicle chosen for the first good. If fewer than `more` qualify, the order simply holds fewer
  // lines.
  const others = product
    ? products.filter((one) => one.id !== first && one.nhacungcap_id === product.nhacungcap_id && fitsOneOf(ids)(one))
    : [];
  const lines = product
    ? [productLine(product, quantity, addOn), ...others.slice(0, more).map((other) => productLine(other, 1, false))]
    : [serviceLine(service as Service)];
  // Charged once per order of goods, however many lines it has; repairs and rescues get none.
  const fee = product ? FEE : 0;
  const stage = told.stage ?? waiting;
  // What is on its way set out a few minutes ago, and nothing has happened later than that.
  const lately = written(new Date(clock.now().getTime() - 6 * 60_000));
  // Spreads orders from 08 to 18 o'clock by id. Order 409 gives 2863 % 11 = 3, so 11 o'clock; with
  // `since` 8 it came to its stage eight days ago at 11:30.
  const hour = String(8 + ((id * 7) % 11)).padStart(2, '0');
  const then = clock.day(-since, `${hour}:30:00`);
  // Both are date strings of one layout, so comparing them as text compares the moments. The cap
  // matters for `since` 0, when the hour drawn from the id may still lie ahead.
  const came = stage === Stage.underWay || then > lately ? lately : then;
  // Shops are closed on Sundays.
  const next = product && addDays(clock.now(), 1).getDay() === 0 ? 2 : 1;
  // Whoever has broken down calls for help at once, and not for the day after.
  const created = kind === 2 ? (ago ? clock.day(-ago, `${hour}:00:00`) : lately) : clock.day(-ago);
  // A rescue happens on the day of the call. For the others, a stage beyond accepted takes the day
  // it was reached, and an earlier one takes the next working day.
  const day = kind === 2 ? created : clock.day(stage > Stage.accepted ? -since : next);
  const time = { 0: '13:00 - 15:00', 1: '15:00', 2: created.slice(11, 16) }[kind];
  const received = rest.received ?? false;
  return [
    {
      ...untouched(),
      id,
      quote: id + 1000,
      code: `DV${id}`,
      qrcode: `/upload/qr/DV${id}.svg`,
      kind,
      buyer: buyer.id,
      provider: good.nhacungcap_id,
      created,
      since: { [stage]: came },
      day: day.slice(0, 10),
      time,
      receiver: {
        fullname: buyer.fullname,
        phone: buyer.phone,
        address: buyer.diachi,
        lat: 16.4637 + (buyer.id % 7) / 900,
        lng: 107.5909 + (buyer.id % 5) / 900,
      },
      vehicle,
      lines,
      fee,
      total: lines.reduce((total, line) => total + costOf(line), fee),
      closed: received ? format(new Date(came.replace(' ', 'T')), 'dd-MM-yyyy') : '',
      seen: { buyer: stage !== Stage.cancelled, provider: stage > Stage.waiting && stage !== Stage.cancelled },
      ...rest,
    },
  ];
}

/** What the market lived on before: a few orders a week for everyone, each delivered. */
function earlier({ products, services }: Goods, buyers: Buyer[]): { row: Row; buyer: Buyer }[] {
  // Order matters: the place of a provider in this list enters the ids, dates and buyers below, so
  // adding a provider in front changes the orders of those after it.
  const providers = [...new Set([...products, ...services].map(({ nhacungcap_id }) => nhacungcap_id))];
  return providers.flatMap((provider, place) => {
    const goods = [...products, ...services].filter(({ nhacungcap_id }) => nhacungcap_id === provider);
    const shop = provider < 200;
    // For the first provider the 36 orders reach from yesterday (index 0) back to 191 days ago
    // (index 35: 35 * 38 / 7 = 190, plus 1).
    return Array.from({ length: 36 }, (_, index) => {
      // Parts that are fitted by whoever brings them, where the shop sells such.
      const fitted =
        index % 5 > 1 ? [] : goods.filter((good) => 'services_other' in good && good.services_other.length);
      const choice = fitted.length ? fitted : goods;
      const good = choice[(index * 7 + place) % choice.length];
      // Closer together towards today.
      const ago = 1 + Math.round((index * (index + 3 + (place % 3))) / 7);
      // Goods alternate between couriers 301 and 302. Companies 201 and 202 send one of three
      // staff members in turn, and any other provider does the work in person.
      const assigned = shop
        ? 301 + (index % 2)
        : ({ 201: 211 + (index % 3), 202: 221 + (index % 3) }[provider] ?? provider);
      const told = {
        ago,
        since: ago - 1,
        stage: done,
        assigned,
        received: true,
        // Most customers say how a repair went.
        rated: shop || index % 4 === 3 ? [] : ['worker'],
        quantity: 1 + (index % 3 ? 0 : 1),
        addOn: fitted.length > 0,
      };
      // Each provider has a block of 100 ids, so its 36 orders can't run into the next block, and
      // all lie above the ids of the fixed rows. Place 1, index 5 gives 2105.
      const row: Row = [2000 + place * 100 + index, good?.id ?? 0, told];
      // `buyers` must not be empty: the cast hides the undefined that would result, and `orderOf`
      // reads the buyer's id.
      return { row, buyer: buyers[(index + place) % buyers.length] as Buyer };
    });
  });
}

/**
 * `buyers` needs at least two entries, as the fixed rows belong to the first and the second by
 * position; `regulars` take turns in the generated past.
 */
export function orders(clock: Clock, goods: Goods, buyers: Buyer[], regulars: Buyer[]): Order[] {
  const [first, second] = buyers as [Buyer, Buyer];
  const rows = [
    ...earlier(goods, regulars),
    ...ofFirstBuyer.map((row) => ({ row, buyer: first })),
    ...packed.map((row) => ({ row, buyer: second })),
  ];
  // Oldest first. `created` starts with the year, so text order is time order.
  return rows
    .flatMap(({ row, buyer }) => orderOf(clock, goods, buyer, row))
    .sort((one, other) => one.created.localeCompare(other.created));
}
