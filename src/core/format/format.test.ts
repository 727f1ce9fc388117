import { expect, test, vi } from 'vitest';
import {
  callLink,
  formatPhoneNumber,
  fullPhone,
  nationalDigits,
  typedCode,
  typedPhone,
  validateEmail,
} from './contacts';
import { formatDate, GetPlusDay, isDayBefore, marketTime } from './dates';
import { discounted, distance, formatPrice, nFormatter, typedNumber } from './numbers';
import { plain } from './search';
import { typedPrice } from './typedPrice';

test.each([
  [undefined, ''],
  [0, '0'],
  [999, '999'],
  [-1000, '-1.000'],
  [1000000000, '1.000.000.000'],
  ['1250000', '1.250.000'],
  [discounted(45990, 13), '40.011'],
  ['659605.400', '659.605'],
  ['Liên hệ', ''],
])('money %s reads %s', (value, text) => expect(formatPrice(value)).toBe(text));

test.each([
  [0.5, '0'],
  [Number.NaN, '0'],
  [999, '999'],
  [1000, '1k'],
  [1150, '1.1k'],
  [1250, '1.3k'],
  [999_999, '1000k'],
  [2_500_000, '2.5M'],
])('a count of %s reads %s', (count, text) => expect(nFormatter(count, 1)).toBe(text));

test.each([
  ['150.000', 150000],
  ['1.500.000', 1500000],
  ['12', 12],
  ['1.5', undefined],
  ['-3', undefined],
  ['', undefined],
])('typed "%s" is %s', (text, value) => expect(typedNumber(text)).toBe(value));

test.each<[string, string, string, string, string?]>([
  ['a digit more', '150.000', '150.0005', '1.500.005'],
  ['a digit less', '150.000', '150.00', '15.000'],
  ['the first digit less', '500.000', '00.000', '0', '00.000'],
  ['another in its place', '00.000', '700.000', '700.000'],
  ['the first of a fraction', '12', '12,', '12', '12.'],
  ['a fraction', '12.', '12.5', '12', '12.5'],
  ['what may be thousands', '12.5', '12.50', '12', '12.50'],
  ['thousands', '12.50', '12.500', '12.500'],
  ['a price as the backend sends it', '150.000', '2150000.00', '2.150.000'],
  ['a price as the app shows it', '', '2.150.000 đ', '2.150.000'],
  ['a price as many write it', '', '2,150,000', '2.150.000'],
  ['a price in short', '50', '450kđ', '50'],
  ['a fraction over a price that begins alike', '1.000', '1,5', '1'],
  ['a price in words', '', '1,2 triệu', ''],
  ['a count with its unit', '', '20 kg', '20'],
  ['a percentage', '', '7.5', '7'],
  ['a 0 before the number', '500', '0500', '500'],
])('%s typed into a price: "%s" becomes "%s"', (_, before, text, price, shown = price) => {
  expect(typedPrice(text, before)).toEqual([price, shown]);
});

test('a search knows what a phone’s keyboard makes of it', () => {
  expect(plain('Lốp xe ô tô')).toContain(plain('Lop xe. '));
});

test.each([
  ['0901234567', '901234567'],
  ['901234567', '901234567'],
  ['0901 234 567', '901234567'],
  ['+84 901.234.567', '901234567'],
  ['84901234567', undefined],
  ['+6612345678', undefined],
  ['09012345', undefined],
  ['', undefined],
])('the phone %s has the digits %s', (typed, digits) => {
  expect(nationalDigits(typed)).toBe(digits);
  expect(fullPhone(typed)).toBe(digits && `0${digits}`);
});

test.each([
  ['+84905111222', '0905111222'],
  ['+84 (0)905.111.222', '0905111222'],
  ['0905 111 222 333', '0905111222'],
  ['+66901234567', '+66901234567'],
  ['024 3825 1234', '02438251234'],
  // One digit too many, typed into a number that is whole
  ['09050111222', '0905111222', '0905111222'],
  ['0905111222+84 905 333 442', '0905333442', '0905111222'],
])('a field for 10 digits takes of %s only %s', (typed, phone, before = '') =>
  expect(typedPhone(typed, '+84', 10, before)).toBe(phone),
);

test.each([
  ['123 456', '', '123456'],
  ['1234567', '123456', '123456'],
  ['123456654326', '123456', '654326'],
  ['123654321456', '123456', '123456'],
])('a field for codes takes of %s after "%s" only %s', (typed, before, code) =>
  expect(typedCode(typed, before)).toBe(code),
);

test('phones are shown in groups only when they are whole', () => {
  expect(formatPhoneNumber('0901 234 567')).toBe('0901 234 567');
  expect(formatPhoneNumber(901234567)).toBeUndefined();
});

test('a stored number is dialled without its leading 0, and nothing where there is none', () => {
  expect(['0901234567', '0901 234 567', 901234567].map(callLink)).toEqual(Array(3).fill('tel:+84901234567'));
  expect(['', null, undefined, 0, 'null'].map(callLink)).toEqual(Array(5).fill(undefined));
});

test.each([
  ['lan.anh@gmail.com', true],
  ['"lan anh"@[10.0.0.1]', true],
  ['lan..anh@gmail.com', false],
  ['lan@gmail', false],
  ['lan@gmail.c0m', false],
  ['ánh@gmail.com', true],
  ['lan@gmáil.com', false],
])('%s is an e-mail address: %s', (text, valid) => expect(validateEmail(text)).toBe(valid));

test('dates roll over months and years, and what is no date gives nothing', () => {
  expect(formatDate('2026-12-25 23:30:00')).toBe('25/12/2026');
  expect(formatDate('02/01/2027')).toBe('02/01/2027');
  expect(GetPlusDay('2028-02-28', 7)).toBe('06-03-2028');
  expect(GetPlusDay('2026-12-25', 7)).toBe('01-01-2027');
  expect(formatDate('sắp tới')).toBeUndefined();
});

test.each([
  ['2027-01-11', '2027-01-12', true],
  ['2027-01-12', '2027-01-12T09:30:00', false],
  ['2027-01-12T08:00:00', '2027-01-12 23:59:59', false],
  ['28/02/2027', '01/03/2027', true],
  ['01-03-2027', '2027-02-28', false],
  // Midnight in Vietnam, as other time zones write it.
  ['2027-01-11T17:00:00.000Z', '2027-01-12', false],
  ['2027-01-11T00:00:00+07:00', '2027-01-12', true],
  // Nobody knows whether the day or the month comes first, or there is no such day.
  ['1/2/2027', '2027-03-01', false],
  ['12/31/2026', '2027-03-01', false],
  ['2027-02-30', '2027-03-31', false],
  ['0000-00-00', '2027-01-12', false],
  ['sắp tới', '2027-01-12', false],
  ['', '2027-01-12', false],
])('%s is a day before %s: %s', (one, other, before) => {
  for (const zone of ['America/Los_Angeles', 'Asia/Ho_Chi_Minh']) {
    vi.stubEnv('TZ', zone);
    expect(isDayBefore(one, other)).toBe(before);
  }
  vi.unstubAllEnvs();
});

test.each(['America/Los_Angeles', 'Asia/Ho_Chi_Minh', 'Pacific/Auckland'])('it is Vietnam’s time in %s', (zone) => {
  vi.stubEnv('TZ', zone);
  expect(marketTime(new Date('2026-12-31T18:30:00Z')).toString()).toMatch('Jan 01 2027 01:30:00');
  vi.unstubAllEnvs();
});

test('distances', () => {
  expect(distance(16.46, 107.59, '16.46', '107.59')).toBe('0.0 Km');
  // A degree of latitude
  expect(distance(16, 107, 17, 107)).toBe('111.2 Km');
});
