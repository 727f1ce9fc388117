import type { Position } from '../src/core/device/position';
import { Clock } from './clock';
import { buyers, providers, shippers } from './seed/people';

/** Numbers that the market hands out: for orders, cart lines, everything that the app creates. */
export type NextId = () => number;

export interface Buyer {
  id: number;
  phone: string;
  fullname: string;
  diachi: string;
  /** The push token of the device that signed in last. */
  device_identifier: string;
  /** The delivery partner's token, stored at sign-in. */
  partnerToken: string;
}

/** A shop (is_product 1) or a repair worker (is_product 0). Sellers and workers sign in as theirs; ids don't overlap. */
export interface Provider {
  id: number;
  is_product: 0 | 1;
  /** Of a repair worker: 0 a company, 1 a single person. */
  role: 0 | 1;
  phone: string;
  name: string;
  /** The picture's file name; empty for none. */
  files: string;
  address: string;
  lat: number;
  lng: number;
  /** The day on which the provider joined, as shown. */
  timejoin: string;
  star: number;
  device_identifier: string;
}

export interface Shipper {
  id: number;
  phone: string;
  fullname: string;
  lat: number;
  lng: number;
  device_identifier: string;
}

/** The whole market. A buyer's order is the one that the seller hands over and the courier carries. */
export class Market {
  readonly clock = new Clock();

  /** Where the device is; undefined when it refuses to tell. */
  position: Position | undefined = { lat: 16.4637, lng: 107.5909 };

  private lastId = 100_000;
  readonly nextId: NextId = () => ++this.lastId;

  readonly buyers: Buyer[] = buyers();
  readonly providers: Provider[] = providers();
  readonly shippers: Shipper[] = shippers();

  /** What the push service was given to send. */
  readonly pushes: { to: string; title: string; body: string }[] = [];
}
