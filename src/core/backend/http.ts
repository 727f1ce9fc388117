import { readJson } from './json';

/** A request without a usable response. It keeps no address or body, since those hold keys and phone numbers. */
export class RequestFailed extends Error {
  override name = 'RequestFailed';
  constructor(
    readonly status: number | undefined,
    message: string,
  ) {
    super(message);
  }
}

/** Sends a request to the backend or another service. Returns the response's text, or throws RequestFailed. */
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

/** The response as a JSON object. Anything else gives an empty object, which never counts as a success. */
export async function fetchJson<T extends object>(url: string, init?: RequestInit): Promise<Partial<T>> {
  const text = await fetchText(url, init);
  try {
    const reply = readJson(text);
    return reply !== null && typeof reply === 'object' ? (reply as Partial<T>) : {};
  } catch {
    return {};
  }
}

/** Logs an error, but nothing of the request. */
export function logFailure(what: string, error: unknown): void {
  const status = error instanceof RequestFailed ? error.status : undefined;
  // Browsers and plugins may throw objects with a message that aren't Errors.
  const message = (error as Partial<Error> | undefined)?.message ?? String(error);
  console.warn(`${what}: ${status ?? ''} ${message}`.trim());
}
