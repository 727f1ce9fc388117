import type { Params } from './client';

const LARGE = 1_000_000; // letters

/** A stored id that isn't there travels as "null" in a form: the backend tells a signed-out caller by it. */
export function formOf(params: Params): Pick<RequestInit, 'body' | 'headers'> {
  const fields = Object.entries(params).filter(([, value]) => value !== undefined);
  const texts = fields.filter(([, value]) => !(value instanceof File)).map(([name, value]) => [name, String(value)]);
  if (texts.length === fields.length && texts.some(([, text = '']) => text.length > LARGE)) return largeFormOf(texts);
  const form = new FormData();
  for (const [name, value] of fields) form.append(name, value instanceof File ? value : String(value));
  return { body: form };
}

/**
 * As `formOf`, for texts of many megabytes, which hold pictures. Over those the browser's own form stands still for so long
 * that people take the app for dead.
 */
function largeFormOf(texts: string[][]): Pick<RequestInit, 'body' | 'headers'> {
  const boundary = `form-${Math.random()}-${Date.now()}`;
  const parts = texts.flatMap(([name, text = '']) => [
    `--${boundary}\r\nContent-Disposition: form-data; name="${name}"\r\n\r\n`,
    text,
    '\r\n',
  ]);
  return {
    body: new Blob([...parts, `--${boundary}--\r\n`]),
    headers: { 'Content-Type': `multipart/form-data; boundary=${boundary}` },
  };
}
