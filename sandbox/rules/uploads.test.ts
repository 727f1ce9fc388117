import { Readable } from 'node:stream';
import { expect, test } from 'vitest';
import { Market } from '../market';
import { fieldsOf } from '../protocol';
import { keepFile, keptFile, withoutFiles } from './uploads';

const market = new Market();
const at = (path: string) => keptFile(market, new URL(path, 'http://sandbox'));

test('what was sent, as text or as a part of a form, is served where the app looks for it', async () => {
  const form = new FormData();
  form.append('CVFile', new File(['%PDF'], 'cv.pdf', { type: 'application/pdf' }));
  form.append('avatar', 'data:image/png;base64,YQ==');
  const { headers, body } = new Request('http://sandbox', { method: 'POST', body: form });
  const request = Object.assign(Readable.fromWeb(body as never), {
    method: 'POST',
    headers: Object.fromEntries(headers),
  });
  const { CVFile, avatar } = await fieldsOf(request as never, new URL('http://sandbox'));

  const path = keepFile(market, avatar, 'image');
  expect(at(`/upload${path}`)).toEqual({ type: 'image/png', body: Buffer.from('a') });
  expect(at(`/quanlythongtin/upload${path}`)).toEqual(at(`/upload${path}`));
  expect(at(path ?? '')).toBeUndefined();
  expect(at(`/upload${keepFile(market, CVFile, 'image', 'application/pdf')}`)?.body).toEqual(Buffer.from('%PDF'));
  expect(keepFile(market, CVFile, 'image', 'video')).toBeUndefined();
});

test.each(['', 'null', '/brake.svg', 'data:image/png;base64,', 'data:video/mp4;base64,YQ=='])(
  '%j is no picture',
  (sent) => expect(keepFile(market, sent, 'image')).toBeUndefined(),
);

test('calls hold no files', () => {
  const file = 'data:image/png;base64,YQ==';
  expect(withoutFiles({ name: 'Má phanh', list: JSON.stringify([{ type: 0, name: file }, { name: file }]) })).toEqual({
    name: 'Má phanh',
    list: '[{"type":0,"name":"data:image/png;base64,"},{"name":"data:image/png;base64,"}]',
  });
});
