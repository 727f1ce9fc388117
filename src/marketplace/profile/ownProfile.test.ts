import { expect, test } from 'vitest';
import { changeProfile } from './ownProfile';

test.each([
  ['a corrected number', { masothue: '0312' }, { masothue: 312 }, false],
  ['a name', { hoten: 'Phát' }, { hoten: 'Phát', masothue: 312 }, true],
  ['a place', { diachi: 'Huế', lat: 16.46, lng: 107.5 }, { diachi: 'Huế', lat: '16.460000', lng: '107.50' }, true],
])('without an answer, %s counts as saved only where it is stored', async (_, wanted, stored, made) => {
  const silence = new Error('cut');
  const saved = changeProfile(
    () => Promise.reject(silence),
    async () => stored,
    wanted,
  ).then(() => true);
  expect(await saved.catch(() => false)).toBe(made);
});
