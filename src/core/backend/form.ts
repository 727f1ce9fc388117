import type { Params } from './client';

const LARGE = 1_000_000; // letters

/** The body of a form request. null is sent as the text "null": that is how the backend recognises a signed-out user. */
export function formOf(params: Params): Pick<RequestInit, 'body' | 'headers'> {
  const fields = Object.entries(params).filter(([, value]) => value !== undefined);
  const texts = fields.filter(([, value]) => !(value instanceof File)).map(([name, value]) => [name, String(value)]);
  if (texts.length === fields.length && texts.some(([, text = '']) => text.length > LARGE)) return largeFormOf(texts);
  const form = new FormData();
  for (const [name, value] of fields) form.append(name, value instanceof File ? value : String(value));
  return { body: form };
}

/** As `formOf`, for texts of more than a million letters, such as pictures: FormData would block the app for seconds. */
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
