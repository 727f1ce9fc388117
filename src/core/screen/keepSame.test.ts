import { expect, it } from 'vitest';
import { keepSame } from './keepSame';

const before = {
  total: 3,
  rows: [
    { id: 1, lines: [{ price: '5' }] },
    { id: 2, lines: [] },
    { id: 3, lines: [] },
  ],
};
const [first, second, third] = before.rows;

it('a reload that brings the same is no change, and rows that stay as they were stay the same rows', () => {
  expect(keepSame(before, structuredClone(before))).toBe(before);

  const now = structuredClone(before);
  now.rows[1] = { id: 2, lines: [{ price: '7' }] };
  const changed = keepSame(before, now);
  expect(changed).toEqual(now);
  expect(changed.rows.map((row) => before.rows.includes(row))).toEqual([true, false, true]);

  const moved = keepSame(before, { total: 3, rows: structuredClone([{ id: 4, lines: [] }, first, third]) });
  expect(moved.rows[1]).toBe(first);
  expect(moved.rows[2]).toBe(third);
  expect(moved.rows).toHaveLength(3);
});

it.each([
  ['a key that is gone', { a: 1, b: undefined }, { a: 1 }],
  ['a key of another name', { a: undefined }, { b: undefined }],
  ['fewer rows', [second, third], [second]],
  ['what has no text of its own', [new Set([1])], [new Set([2])]],
  ['an empty list where there was a record', {}, []],
])('%s is a change', (_, before, now) => {
  expect(keepSame<unknown>(before, now)).toStrictEqual(now);
});
