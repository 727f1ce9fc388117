import { addDays, addHours, format, startOfDay } from 'date-fns';
import { Stage } from '../../src/marketplace/orders/records';
import { written } from '../clock';
import type { Market } from '../market';
import { type Order, sinceOf } from '../tables/orders';
import { courierFees, providerFees } from './fees';
import { holderOf } from './people';
import { ordersOf } from './providerOrders';

/** From one moment to another, as the backend writes them; the second is no longer part of it. */
export interface Span {
  from: string;
  to: string;
}

const within = ({ from, to }: Span, time: string) => from <= time && time < to;
const span = (from: Date, to: Date): Span => ({ from: written(from), to: written(to) });

/** What was done is earned: orders that came to their end, and weren't paid back. */
const earned = (orders: Order[] | undefined, when: Span) =>
  (orders ?? []).filter((order) => order.stage === Stage.done && within(when, sinceOf(order)));

const sum = (orders: Order[], amount: (order: Order) => number) =>
  orders.reduce((total, order) => total + amount(order), 0);
const ratio = (part: number, whole: number) => (whole ? part / whole : 0);
const rounded = (value: number) => Math.round(value * 10) / 10;

/** Indicators under the names that replies give them, in the order of the numbers by which calls name them. */
export type Measures<Name extends string> = (
  market: Market,
  id: string | undefined,
  when: Span,
) => Record<Name, number>;

/** How a shop or a repair worker did. */
export function providerMeasures(market: Market, id: string | undefined, when: Span) {
  const done = earned(ordersOf(market, id), when);
  const sales = sum(done, (order) => providerFees(order).doanhthu);
  const goods = new Set(
    [...market.products, ...market.services]
      .filter(({ nhacungcap_id }) => String(nhacungcap_id) === id)
      .map((good) => good.id),
  );
  const views = market.views.filter(({ item, time }) => goods.has(item) && within(when, time));
  const visits = new Set(views.map(({ buyer, time }) => `${buyer} ${time.slice(0, 10)}`)).size;
  return {
    order: done.length,
    sales,
    // Some order twice at one visit.
    rate: Math.min(rounded(ratio(done.length, visits) * 100), 100),
    SalesPerOrder: Math.round(ratio(sales, done.length)),
    AccessTimes: visits,
    PagesView: views.length,
  };
}

/** How many repairs go with an order, or did: of what was handed over those that nobody has done are gone. */
export const addOnsOf = ({ lines }: Order): number =>
  lines.filter(({ services_other_id }) => Number(services_other_id)).length;

export const deliveriesOf = ({ orders }: Market, courier: string | undefined): Order[] =>
  orders.filter(({ kind, assigned }) => kind === 1 && String(assigned) === courier).reverse();

/** How a courier did. */
export function courierMeasures(market: Market, id: string | undefined, when: Span) {
  const done = earned(deliveriesOf(market, id), when);
  return {
    soluongdichvu: sum(done, addOnsOf),
    soluongdonhangdagiao: done.length,
    doanhthu: sum(done, (order) => courierFees(order).doanhthu),
  };
}

const periods: Record<string, { ago: number; days: number }> = {
  reportCurrentTime: { ago: 0, days: 1 },
  reportYesterday: { ago: 1, days: 1 },
  reportWeekend: { ago: 6, days: 7 },
  reportMonth: { ago: 29, days: 30 },
};

/** A period of the reports: what it is called, the one before it, and the points of its chart. */
export function periodOf({ clock }: Market, type: string | undefined) {
  const period = periods[type ?? ''];
  if (!period) return undefined;
  const { ago, days } = period;
  const from = addDays(startOfDay(clock.now()), -ago);
  const last = addDays(from, days - 1);
  const shown = (day: Date) => format(day, 'dd/MM/yyyy');
  const points =
    days > 1
      ? Array.from({ length: days }, (_, index) => addDays(from, index)).map((day) => ({
          label: format(day, 'dd/MM'),
          when: span(day, addDays(day, 1)),
        }))
      : Array.from({ length: 8 }, (_, index) => addHours(from, index * 3)).map((hour) => ({
          label: format(hour, "H'h'"),
          when: span(hour, addHours(hour, 3)),
        }));
  return {
    day: days > 1 ? `${shown(from)} - ${shown(last)}` : shown(from),
    when: span(from, addDays(from, days)),
    before: span(addDays(from, -days), from),
    points,
  };
}

/** A change in percent. From nothing to something counts as all of it. */
export const changeOf = (now: number, before: number): number =>
  before ? rounded(((now - before) / before) * 100) : now ? 100 : 0;

export const changeInWords = (change: number): string => {
  const whole = Math.round(Math.abs(change));
  return whole ? `${change > 0 ? 'Tăng' : 'Giảm'} ${whole}%` : 'Không đổi';
};

const WEEKS = 8;

/** What the homes look back on: the last weeks, newest first, and the last thirty days beside those before them. */
export function lately({ clock }: Market) {
  const tomorrow = addDays(startOfDay(clock.now()), 1);
  const back = (days: number, length: number) => span(addDays(tomorrow, -days - length), addDays(tomorrow, -days));
  return {
    weeks: Array.from({ length: WEEKS }, (_, index) => ({
      label: format(addDays(tomorrow, -index * 7 - 1), 'dd/MM'),
      when: back(index * 7, 7),
    })),
    month: back(0, 30),
    before: back(30, 30),
  };
}

/** Money on its way to whom the orders belong: it waits for the buyer to confirm, and is paid out a week after the end. */
export function statementOf(market: Market, id: string | undefined) {
  const done = market.orders.filter((order) => order.stage === Stage.done && String(holderOf(market, order)) === id);
  const total = (orders: Order[]) => String(sum(orders, (order) => providerFees(order).doanhthu));
  const paid = market.clock.day(-7, '00:00:00');
  return {
    waiting: total(done.filter(({ received }) => !received)),
    under: total(done.filter((order) => order.received && sinceOf(order) >= paid)),
    paid: total(done.filter((order) => order.received && sinceOf(order) < paid)),
  };
}
