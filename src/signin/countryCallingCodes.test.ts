import { expect, test } from 'vitest';
import { countryCallingCodes } from './countryCallingCodes';

test('every country is read whole', () => {
  const isoCodes = new Set(countryCallingCodes.map(({ isoCode }) => isoCode));
  expect(isoCodes.size).toBe(246);
  expect(countryCallingCodes.filter(({ name, dialCode }) => !name || !/^\+\d{1,4}$/.test(dialCode))).toEqual([]);
  expect(countryCallingCodes[239]).toEqual({ name: 'Vietnam', dialCode: '+84', isoCode: 'VN', flag: 'vn.svg' });
  expect(countryCallingCodes.at(-1)?.name).toBe('Zimbabwe');
});
