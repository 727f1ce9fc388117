const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' &&
  value !== null &&
  [Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value));

const textOf = (value: unknown) => JSON.stringify(value);

/**
 * What has just come, with every part that says the same as before in the form in which it is held: nobody needs to draw
 * that anew. Rows are found by what they say, since one that comes or goes moves the others.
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
