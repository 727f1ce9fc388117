import { expect, test } from 'vitest';
import { upToDate } from './upToDate';

const opened = { name: 'Bugi', stock: 30, kind: 1, value: 50_000, items: [1, 2, 3] };
type Facts = typeof opened;

test.each<[string, Partial<Facts>, Partial<Facts>, Partial<Facts>]>([
  [
    'what others have changed stays',
    { name: 'Bugi NGK' },
    { stock: 28, items: [2] },
    { name: 'Bugi NGK', stock: 28, items: [2] },
  ],
  ['what both have changed is as it is typed here', { stock: 50 }, { stock: 28 }, { stock: 50 }],
  ['an amount doesn’t become a percentage', { value: 60_000 }, { kind: 2, value: 10 }, { kind: 1, value: 60_000 }],
  ['two lists become one', { items: [1, 3, 7] }, { items: [9, 2, 3] }, { items: [9, 3, 7] }],
  ['a list that is only emptied elsewhere stays empty', {}, { items: [] }, { items: [] }],
  ['two phones that take away the rest leave something', { items: [1] }, { items: [2, 3] }, { items: [1] }],
])('%s', (_, typed, changed, wanted) => {
  const [said, now] = [
    { ...opened, ...typed },
    { ...opened, ...changed },
  ];
  expect(upToDate([opened], said, now, [['kind', 'value']])).toEqual({ ...now, ...wanted });
});

test('a list that was chosen for one kind is saved with it, and whole', () => {
  const said = { ...opened, items: [1, 2, 3, 7] };
  expect(upToDate([opened], said, { ...opened, kind: 2, items: [] }, [['kind', 'items']])).toEqual(said);
});

test('what an unheard try may have changed is changed back', () => {
  const tried = { ...opened, name: 'Bugi NGK', items: [1, 2, 7] };
  expect(upToDate([opened, tried], opened, tried)).toEqual({ ...opened, items: [1, 2, 3] });
  // It wasn't taken.
  expect(upToDate([opened, tried], opened, opened)).toEqual(opened);
});
