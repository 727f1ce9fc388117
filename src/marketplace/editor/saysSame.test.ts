import { expect, test } from 'vitest';
import { saysSame } from './saysSame';

test.each([
  ['an amount with its decimals', 150_000, '150000.00', true],
  ['less than one', 0.5, '0.50', true],
  ['a code that has lost its 0', '0100', '100', false],
  ['a day as the backend writes it', '2027-01-12T09:00:00', '12/01/2027', true],
  ['ids in another order', [2, 1], '[1,2]', true],
])('%s', (_, said, stored, same) => {
  expect(saysSame({ value: said }, { value: stored })).toBe(same);
});
