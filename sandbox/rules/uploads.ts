import type { Market } from '../market';
import type { Page } from '../protocol';

type Kind = 'image' | 'video' | 'application/pdf';

const dataUrl = /^data:((\w+)\/(\w+)[^;,]*)[^,]*;base64,/;

/**
 * Keeps a file that came in a field, or as an entry of one, for as long as the market runs. Gives the path to store with
 * a good or a person, or nothing for what isn't of these kinds. A provider's `files` holds the path without its "/".
 */
export function keepFile(market: Market, sent: unknown, ...kinds: [Kind, ...Kind[]]): string | undefined {
  const text = String(sent);
  const [head = '', type = '', family, format] = dataUrl.exec(text.slice(0, 200)) ?? [];
  const body = Buffer.from(text.slice(head.length), 'base64');
  if (!head || !body.length || !kinds.some((kind) => kind === family || kind === type)) return undefined;
  const path = `/${market.nextId()}.${format}`;
  market.uploads.set(path, { type, body });
  return path;
}

/** Both folders in which the app looks for what was sent. */
const folders = /^\/(quanlythongtin\/)?upload(?=\/)/;

export const keptFile = ({ uploads }: Market, { pathname }: URL): Page | undefined =>
  folders.test(pathname) ? uploads.get(pathname.replace(folders, '')) : undefined;

/** The same fields without the bytes of the files in them. */
export const withoutFiles = <T extends object>(fields: T): T =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      typeof value === 'string' ? value.replace(/(data:[^,"]*,)[^"]*/g, '$1') : value,
    ]),
  ) as T;
