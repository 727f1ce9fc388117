import { readJson } from './json';

/** A request that got no usable answer. Holds a status and a message only: addresses and bodies carry keys and phones. */
export class RequestFailed extends Error {
  override name = 'RequestFailed';
  constructor(
    readonly status: number | undefined,
    message: string,
  ) {
    super(message);
  }
}

/** One request to the backend or an outside service; the reply's text, or RequestFailed. */
export async function fetchText(url: string, init: RequestInit = {}): Promise<string> {
  let response: Response;
  try {
    response = await fetch(url, {
      cache: 'no-store',
      ...init,
      headers: { Accept: 'application/json', ...init.headers },
    });
    if (response.ok) return await response.text();
  } catch {
    throw new RequestFailed(undefined, 'No answer');
  }
  throw new RequestFailed(response.status, `HTTP ${response.status}`);
}

/** The reply read as a JSON object; anything else reads as an object without keys, so it never counts as success. */
export async function fetchJson<T extends object>(url: string, init?: RequestInit): Promise<Partial<T>> {
  const text = await fetchText(url, init);
  try {
    const reply = readJson(text);
    return reply !== null && typeof reply === 'object' ? (reply as Partial<T>) : {};
  } catch {
    return {};
  }
}

/** For the diagnostic log: what went wrong, never what was sent. */
export function logFailure(what: string, error: unknown): void {
  const status = error instanceof RequestFailed ? error.status : undefined;
  // What browsers and plugins fail with has a message, but isn't always an Error.
  const message = (error as Partial<Error> | undefined)?.message ?? String(error);
  console.warn(`${what}: ${status ?? ''} ${message}`.trim());
}
