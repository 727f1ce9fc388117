import { expect, test } from 'vitest';
import { formatTravelTime } from './travelTime';

test.each([
  [0, ''],
  [0.5, '1 phút '],
  [59.5, '60 phút '],
  [60, '1 giờ '],
  [90, '1 giờ, 30 phút '],
  [1440, '1 Ngày '],
  [1441, '1 Ngày 1 phút '],
  [1500, '1 ngày, 1 giờ '],
  [2000, '1 ngày, 9 giờ, 20 phút '],
  [Number.NaN, ''],
])('%s minutes read "%s"', (minutes, text) => expect(formatTravelTime(minutes)).toBe(text));
