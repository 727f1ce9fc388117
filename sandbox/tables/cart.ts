import type { Clock } from '../clock';

/** A product in a buyer's cart. `variant` and `addOn` are ids, 0 for none. */
export interface ProductRow {
  id: number;
  buyer: number;
  product: number;
  variant: number;
  addOn: number;
  quantity: number;
}

/** A repair service in a buyer's cart. `day` and `slot` are those of the worker's calendar, 0 until they are chosen. */
export interface ServiceRow {
  id: number;
  buyer: number;
  service: number;
  worker: number;
  day: number;
  slot: number;
}

export type CartRow = ProductRow | ServiceRow;

/** A day of a repair worker's calendar, counted from today. */
const day = (clock: Clock, days: number) => Number(clock.day(days).slice(0, 10).replaceAll('-', ''));

export const cart = (clock: Clock): CartRow[] => [
  { id: 9001, buyer: 11, product: 1011, variant: 1, addOn: 3043, quantity: 2 },
  { id: 9002, buyer: 11, product: 2021, variant: 4, addOn: 0, quantity: 1 },
  { id: 9003, buyer: 11, product: 2121, variant: 0, addOn: 0, quantity: 1 },
  // This variant is sold out, the other isn't.
  { id: 9004, buyer: 11, product: 2061, variant: 6, addOn: 0, quantity: 1 },
  { id: 9005, buyer: 11, service: 3011, worker: 201, day: day(clock, 1), slot: 2 },
  // Over since yesterday.
  { id: 9006, buyer: 11, service: 3121, worker: 201, day: day(clock, -1), slot: 3 },
];
