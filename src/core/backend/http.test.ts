import { afterEach, expect, test, vi } from 'vitest';
import { fetchJson } from './http';

afterEach(() => vi.unstubAllGlobals());

test.each([
  [
    'what the backend has nothing of',
    '{"data":{"id":0,"img":null,"shop":{"name":"","city":null}}}',
    { data: { id: 0, shop: { name: '' } } },
  ],
  ['rows that aren’t any', '{"data":[null,{"Category":[null],"note":null}]}', { data: [{ Category: [] }] }],
  ['the places of figures', '{"sales":[null,"5",0]}', { sales: [null, '5', 0] }],
  ['no reply', 'null', {}],
  ['a page of the server', '<html>', {}],
])('a reply reads without null: %s', async (_, text, read) => {
  vi.stubGlobal('fetch', async () => new Response(text));
  expect(await fetchJson('/')).toStrictEqual(read);
});
