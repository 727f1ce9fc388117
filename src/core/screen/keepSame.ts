const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' &&
  value !== null &&
  [Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value));

const textOf = (value: unknown) => JSON.stringify(value);

/**
 * Returns `now`, but with the old objects from `before` wherever their content is equal, so that React doesn't draw those
 * parts again. Rows of a list are matched by their content, since an added or removed row shifts the others.
 */
export function keepSame<T>(before: unknown, now: T): T {
  if (!isPlain(before) || !isPlain(now)) return now;
  let parts: unknown;
  if (Array.isArray(now)) {
    if (!Array.isArray(before)) return now;
    const known = new Map(before.map((one) => [textOf(one), one]));
    parts = now.map((one) => keepSame(known.get(textOf(one)), one));
  } else {
    parts = Object.fromEntries(Object.entries(now).map(([name, one]) => [name, keepSame(before[name], one)]));
  }
  return holdsAll(before, parts as object) ? (before as T) : (parts as T);
}

const holdsAll = (before: Record<string, unknown>, parts: object) =>
  Object.keys(before).length === Object.keys(parts).length &&
  Object.entries(parts).every(([name, one]) => name in before && Object.is(before[name], one));
