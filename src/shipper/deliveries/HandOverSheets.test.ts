// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { dueDay } from './HandOverSheets';

// Months from getMonth start at zero. An order of December (11) due in month 1 moves to 2027,
// since 1 <= 11; one of January (0) keeps its year.
test.each([
  ['15:00, 13/01', '12-01-2027', '15:00, 13/01/2027'],
  ['15:00, 02/01', '30-12-2026', '15:00, 02/01/2027'],
  ['15:00, 31/12', '30/12/2026', '15:00, 31/12/2026'],
  ['15:00, Hôm nay', '12-01-2027', '15:00, Hôm nay'],
  ['13/01/2027', '12-01-2027', '13/01/2027'],
  [undefined, '12-01-2027', ''],
])('what is due %s and was ordered on %s is due “%s”', (ngdk, date, due) => {
  expect(dueDay({ ngdk, date })).toBe(due);
});
