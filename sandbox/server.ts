import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { control } from './control';
import { Market } from './market';
import { picture } from './pictures';
import { type Fields, fieldsOf, type Handler } from './protocol';
import { rooms } from './rooms';
import { outside } from './services/outside';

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

export class Sandbox {
  market = this.open();
  readonly trouble = new Map<string, Trouble>();
  /** Every call since the last reset, oldest first. */
  calls: Call[] = [];

  private open(): Market {
    const market = new Market();
    market.push = (notice, token) => void (token && this.deliver({ event: 'received', notice }, token));
    return market;
  }

  reset(): void {
    this.market = this.open();
    this.trouble.clear();
    this.calls = [];
  }

  /** Takes the backend's, the outside services' and the control door's addresses; leaves the app's own to `next`. */
  handle = async (request: IncomingMessage, response: ServerResponse, next: () => void): Promise<void> => {
    const url = new URL(request.url ?? '/', 'http://sandbox');
    try {
      if (url.pathname.startsWith('/API_v1/')) return await this.answer(url, request, response);
      if (url.pathname.startsWith('/sandbox/control')) return send(response, await control(this, url, request));
      const page = picture(url) ?? (await outside(this, url, request));
      if (page === undefined) return next();
      send(response, page.body, page.type, page.status);
    } catch (error) {
      console.error(`The sandbox failed at ${url.pathname}:`, error);
      send(response, { message: String(error) }, undefined, 500);
    }
  };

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

  private async answer(url: URL, request: IncomingMessage, response: ServerResponse): Promise<void> {
    this.market.origin = `http://${request.headers.host}`;
    const fields = await fieldsOf(request, url);
    const script = url.pathname.slice('/API_v1/'.length);
    const func = script === 'get.php' || script === 'post.php' ? fields.func : undefined;
    const name = func ?? script;
    this.calls.push({ name, fields });

    const trouble = this.trouble.get(name);
    if (trouble) {
      trouble.times = (trouble.times ?? 1) - 1;
      if (trouble.times <= 0) this.trouble.delete(name);
      if (trouble.wait) await new Promise((resolve) => setTimeout(resolve, trouble.wait));
      if (trouble.fail === 0) return breakOff(response);
      if (trouble.fail) return send(response, { status: 1, message: 'as asked for' }, undefined, trouble.fail);
      if (trouble.reply) return send(response, trouble.reply);
    }

    const handler = handlerOf(script, func);
    if (handler && trouble?.late) {
      setTimeout(() => handler(fields, this.market), trouble.late);
      return breakOff(response);
    }
    if (handler && trouble?.lost) {
      handler(fields, this.market);
      return breakOff(response);
    }
    if (handler) return send(response, handler(fields, this.market));
    console.warn(`The sandbox has no ${name}`);
    send(response, { status: 0, message: `Không có ${name}` }, undefined, 404);
  }
}

function handlerOf(script: string, func: string | undefined): Handler | undefined {
  for (const room of rooms) {
    const kind = script === 'get.php' ? room.get : script === 'post.php' ? room.post : room.scripts;
    const handler = kind?.[func ?? script];
    if (handler) return handler;
  }
  return undefined;
}

/** Ends the connection in the middle of the answer; browsers quietly repeat a call that was cut before it. */
function breakOff(response: ServerResponse): void {
  response.writeHead(200, { 'content-length': 2 });
  response.write('{', () => response.destroy());
}

function send(response: ServerResponse, body: object | string, type = 'application/json', status = 200): void {
  response.writeHead(status, { 'content-type': `${type}; charset=utf-8`, 'cache-control': 'no-store' });
  response.end(typeof body === 'string' || body instanceof Uint8Array ? body : JSON.stringify(body));
}
