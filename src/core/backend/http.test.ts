import { afterEach, expect, test, vi } from 'vitest';
import { fetchJson } from './http';
import { jsonOf } from './json';

afterEach(() => vi.unstubAllGlobals());

test.each([
  [
    'what the backend has nothing of',
    '{"data":{"id":0,"img":null,"shop":{"name":"","city":null}}}',
    { data: { id: 0, img: undefined, shop: { name: '', city: undefined } } },
  ],
  [
    'rows that aren’t any',
    '{"data":[null,{"Category":[null],"note":null}]}',
    { data: [{ Category: [], note: undefined }] },
  ],
  ['the places of figures', '{"sales":[null,"5",0]}', { sales: [null, '5', 0] }],
  ['no reply', 'null', {}],
  ['a page of the server', '<html>', {}],
])('a reply reads without null: %s', async (_, text, read) => {
  vi.stubGlobal('fetch', async () => new Response(text));
  expect(await fetchJson('/')).toStrictEqual(read);
});

test('a record goes back as it came, null included', async () => {
  const text = '{"id":0,"img":null,"lines":[{"name":"","soluong":null}],"sales":[null,"5"]}';
  vi.stubGlobal('fetch', async () => new Response(text));
  expect(jsonOf(await fetchJson('/'))).toBe(text);
});
