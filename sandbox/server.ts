/*
 * Routes each HTTP request by its path. Backend calls are logged, may meet a trouble that was set
 * for their name, and then run a handler from the rooms on the shared market. Control calls,
 * stored files, pictures and outside services are answered without that log, and whatever nobody
 * claims goes on to `next`.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { control } from './control';
import { picture } from './pictures/pictures';
import { fieldsOf, type Handler } from './protocol';
import { rooms } from './rooms';
import { keptFile, withoutFiles } from './rules/uploads';
import { outside } from './services/outside';
import { State } from './state';

export class Sandbox extends State {
  /** Takes the backend's, the outside services' and the control door's addresses; leaves the app's own to `next`. */
  handle = async (request: IncomingMessage, response: ServerResponse, next: () => void): Promise<void> => {
    const url = new URL(request.url ?? '/', 'http://sandbox');
    try {
      // The await keeps a rejected call inside this try; returning the bare promise would skip the
      // 500 below.
      if (url.pathname.startsWith('/API_v1/')) return await this.answer(url, request, response);
      if (url.pathname.startsWith('/sandbox/control')) return send(response, await control(this, url, request));
      // The first source that has something wins, and the outside services are only asked when
      // there is neither a kept file nor a picture.
      const page = keptFile(this.market, url) ?? picture(url) ?? (await outside(this, url, request));
      if (page === undefined) return next();
      send(response, page.body, page.type, page.status);
    } catch (error) {
      console.error(`The sandbox failed at ${url.pathname}:`, error);
      send(response, { message: String(error) }, undefined, 500);
    }
  };

  private async answer(url: URL, request: IncomingMessage, response: ServerResponse): Promise<void> {
    this.market.origin = `http://${request.headers.host}`;
    const fields = await fieldsOf(request, url);
    const script = url.pathname.slice('/API_v1/'.length);
    // Only the two shared scripts are told apart by `func`; any other script goes by its own file
    // name, in the log, the troubles and the handlers alike.
    const func = script === 'get.php' || script === 'post.php' ? fields.func : undefined;
    const name = func ?? script;
    this.calls.push({ name, fields: withoutFiles(fields) });

    const trouble = this.trouble.get(name);
    if (trouble) {
      // Counted down before any waiting, so a second call that comes meanwhile doesn't meet a
      // trouble that is used up. Without `times`, 1 - 1 = 0 removes it at once, while 3 leaves 2
      // for later calls.
      trouble.times = (trouble.times ?? 1) - 1;
      if (trouble.times <= 0) this.trouble.delete(name);
      if (trouble.wait) await new Promise((resolve) => setTimeout(resolve, trouble.wait));
      // 0 is falsy, so it needs its own test before the check for a status.
      if (trouble.fail === 0) return breakOff(response);
      if (trouble.fail) return send(response, { status: 1, message: 'as asked for' }, undefined, trouble.fail);
      if (trouble.reply) return send(response, trouble.reply);
    }

    const handler = handlerOf(script, func);
    if (handler && trouble?.late) {
      setTimeout(() => handler(fields, this.market), trouble.late);
      return breakOff(response);
    }
    // The handler changes the market first; only its reply is thrown away.
    if (handler && trouble?.lost) {
      handler(fields, this.market);
      return breakOff(response);
    }
    if (handler) return send(response, travelling(handler(fields, this.market)));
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
  // Two bytes are promised and one is sent. The socket is destroyed once that byte is written, so
  // the client sees a body that stops short.
  response.writeHead(200, { 'content-length': 2 });
  response.write('{', () => response.destroy());
}

/** The names of amounts, whose columns keep a fraction. */
const AMOUNT = /price|tien$|^(dongia|giagoc|gia_tri_don_hang|muc_gia_km|doanhthu|phi\w+)$/;

/** A reply as it travels. The backend calls null whatever it has nothing of, and so an empty list. */
const travelling = (reply: object): string =>
  JSON.stringify(reply, (name, value) => {
    // Positive amounts become text with two decimals, 15000 as "15000.00"; zero and null pass on
    // to the next line.
    if (AMOUNT.test(name) && Number(value) > 0) return Number(value).toFixed(2);
    // JSON.stringify would leave out a key whose value is undefined; null keeps it in the reply.
    return Array.isArray(value) && !value.length ? null : (value ?? null);
  });

/**
 * Text goes out as it is, which replies from `travelling` rely on: a second JSON.stringify would
 * wrap them in quotes.
 */
function send(response: ServerResponse, body: object | string, type = 'application/json', status = 200): void {
  response.writeHead(status, { 'content-type': `${type}; charset=utf-8`, 'cache-control': 'no-store' });
  response.end(typeof body === 'string' || body instanceof Uint8Array ? body : JSON.stringify(body));
}
