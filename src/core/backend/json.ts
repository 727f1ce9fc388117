const isPlain = (value: unknown) => value !== null && typeof value !== 'object';

function withoutNull(value: object): object {
  if (Array.isArray(value)) return value.some(isPlain) ? value : value.filter(Boolean).map(withoutNull);
  const record = value as Record<string, unknown>;
  for (const [name, held] of Object.entries(record)) {
    if (held === null) record[name] = undefined;
    else if (typeof held === 'object') record[name] = withoutNull(held);
  }
  return record;
}

/**
 * Reads the JSON of a reply, or a text that `jsonOf` has written. The backend sends null for a field without a value: it
 * becomes undefined, and the key stays, so that `jsonOf` can write null again. null is removed from a list of records, but
 * not from a list of plain values, such as a chart's figures, whose places count.
 */
export function readJson(text: string): unknown {
  const value: unknown = JSON.parse(text);
  return value !== null && typeof value === 'object' ? withoutNull(value) : value;
}

/** Writes a record of a reply as JSON, to send it back or to store it. Fields without a value become null again. */
export const jsonOf = (record: unknown): string => JSON.stringify(record, (_, value) => value ?? null);
