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
 * Reads the JSON of a reply, or what `jsonOf` has stored. The backend sends null for a field without a value: it reads as
 * undefined, and its key stays, so that `jsonOf` can give it back. Lists lose their empty rows. Only among plain values,
 * such as a chart's figures, null keeps the places of the others.
 */
export function readJson(text: string): unknown {
  const value: unknown = JSON.parse(text);
  return value !== null && typeof value === 'object' ? withoutNull(value) : value;
}

/** Writes a record of a reply to send it back or to store it. Its fields without a value are null again. */
export const jsonOf = (record: unknown): string => JSON.stringify(record, (_, value) => value ?? null);
