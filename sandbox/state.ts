import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import type { Market } from './market';
import type { Fields } from './protocol';
import { openMarket } from './rules/openMarket';

/** What the next calls of a script or func do instead of answering at once. */
export interface Trouble {
  /** An HTTP status to fail with; 0 cuts the connection. */
  fail?: number;
  /** Does what was asked, and cuts the connection before the answer. */
  lost?: boolean;
  /** Cuts the connection at once, and does what was asked so many milliseconds later. */
  late?: number;
  /** Milliseconds to wait before the answer. */
  wait?: number;
  /** Answers this in place of the market's own reply. */
  reply?: object;
  /** How many calls it meets; 1 unless told. */
  times?: number;
}

export interface Call {
  name: string;
  fields: Fields;
}

/** What the server, the control door and the outside services share. */
export class State {
  market = this.open();
  readonly trouble = new Map<string, Trouble>();
  /** Every call since the last reset, oldest first, without the files that came with it. */
  calls: Call[] = [];

  private open(): Market {
    const market = openMarket();
    market.push = (notice, token) => Boolean(token && this.deliver({ event: 'received', notice }, token));
    return market;
  }

  reset(): void {
    this.market = this.open();
    this.trouble.clear();
    this.calls = [];
  }

  /** Connects a device that waits for pushes; leaves other sockets alone. */
  upgrade = (request: IncomingMessage, socket: Duplex, head: Buffer): void => {
    const url = new URL(request.url ?? '/', 'http://sandbox');
    if (url.pathname !== '/sandbox/push/listen') return;
    this.sockets.handleUpgrade(request, socket, head, (device) => {
      const token = url.searchParams.get('token') ?? '';
      const deliver = (notice: object) => device.send(JSON.stringify(notice));
      const devices = this.devices.get(token) ?? new Set();
      this.devices.set(token, devices.add(deliver));
      device.on('close', () => devices.delete(deliver));
    });
  };

  private readonly sockets = new WebSocketServer({ noServer: true });
  private readonly devices = new Map<string, Set<(notice: object) => void>>();

  /** Brings a notice to one device, or to all; tells how many took it. */
  deliver(notice: object, token?: string): number {
    const reached = token === undefined ? [...this.devices.values()] : [this.devices.get(token) ?? new Set()];
    const takers = reached.flatMap((devices) => [...devices]);
    for (const take of takers) take(notice);
    return takers.length;
  }
}
