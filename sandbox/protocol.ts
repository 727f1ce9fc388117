import type { IncomingMessage } from 'node:http';
import { Readable } from 'node:stream';
import type { Market } from './market';

/** What a call carries. Everything is text, files too: as data URLs, whichever way they came. */
export type Fields = Record<string, string>;

export type Handler = (fields: Fields, market: Market) => object;

/** The part of the backend that one room of the app talks to. */
export interface Room {
  /** By file name, letter for letter. */
  scripts?: Record<string, Handler>;
  /** The reading operations of get.php, by `func`. */
  get?: Record<string, Handler>;
  /** The changing operations of post.php, by `func`. */
  post?: Record<string, Handler>;
}

export const done = (data: unknown = null, more: object = {}) => ({ status: 1, data, ...more });
export const refused = (message = '', status = 0) => ({ status, message });

const textOf = async (value: string | File): Promise<string> =>
  typeof value === 'string'
    ? value
    : `data:${value.type};base64,${Buffer.from(await value.arrayBuffer()).toString('base64')}`;

export async function fieldsOf(request: IncomingMessage, url: URL): Promise<Fields> {
  const fields: Fields = Object.fromEntries(url.searchParams);
  if (request.method !== 'POST') return fields;
  const type = request.headers['content-type'] ?? '';
  const body = new Response(Readable.toWeb(request) as ReadableStream, { headers: { 'content-type': type } });
  if (type.startsWith('multipart/')) {
    for (const [name, value] of await body.formData()) fields[name] = await textOf(value);
  } else {
    // Whatever it says it is: curl calls everything a form.
    Object.assign(fields, JSON.parse((await body.text()) || '{}'));
  }
  return fields;
}

/** One page of a list, as nearly every list script answers it. */
export function pageOf<T>(rows: T[], { limit, offset }: Fields): T[] {
  const from = Number(offset) || 0;
  return rows.slice(from, limit ? from + Number(limit) : undefined);
}

export const listOf = <T>(json: string | undefined): T[] => {
  try {
    const value: unknown = JSON.parse(json || '[]');
    return Array.isArray(value) ? value : [];
  } catch {
    return [];
  }
};

export interface Page {
  body: object | string;
  type?: string;
  status?: number;
}
