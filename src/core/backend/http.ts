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

const isPlain = (value: unknown) => value !== null && typeof value !== 'object';

/**
 * What the backend has nothing of, it leaves out or calls null: both read as absent, also in a list. Only among plain
 * values, such as a chart's figures, null keeps the places of the others.
 */
function withoutNull(value: object): object {
  if (Array.isArray(value)) return value.some(isPlain) ? value : value.filter(Boolean).map(withoutNull);
  const record = value as Record<string, unknown>;
  for (const [name, held] of Object.entries(record)) {
    if (held === null) delete record[name];
    else if (typeof held === 'object') record[name] = withoutNull(held);
  }
  return record;
}

/** The reply read as a JSON object; anything else reads as an object without keys, so it never counts as success. */
export async function fetchJson<T extends object>(url: string, init?: RequestInit): Promise<Partial<T>> {
  const text = await fetchText(url, init);
  try {
    const reply: unknown = JSON.parse(text);
    return reply !== null && typeof reply === 'object' ? (withoutNull(reply) as Partial<T>) : {};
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
