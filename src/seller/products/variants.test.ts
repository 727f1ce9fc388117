import { expect, test } from 'vitest';
import { isIncomplete, rowsOf } from './variants';

test.each([
  [['a,b', 'x,y,z'], 'a/x a/y a/z b/x b/y b/z'],
  [['đỏ, xanh'], 'đỏ/  xanh/'],
  [['a,b', ''], 'a/ b/'],
  [['', 'x'], ''],
])('the values %j make the variants %j', (values, variants) => {
  const rows = rowsOf(
    values.map((productVariantChildValue) => ({ productVariantChildName: '', productVariantChildValue })),
  );
  expect(rows.map((row) => `${row[0]}/${row[1]}`).join(' ')).toBe(variants);
  expect(isIncomplete(rows)).toBe(rows.length > 0);
  expect(isIncomplete(rows.map((row) => ({ ...row, price: '150.000', count: '1' })))).toBe(false);
});
