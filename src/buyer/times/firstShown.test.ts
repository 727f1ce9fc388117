// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { untilItsEnd } from './calendars';
import { firstShown, type PickOptions, TODAY } from './pickDayAndSlot';

const slots = ['08:00 - 10:00', '13:00 - 15:00'].map((text, index) => ({ value: index + 1, text }));
const calendar = {
  days: async () => [{ value: 20270112, text: 'Thứ Ba', date: '2027-01-12', day_value: 2 }],
  slots: async () => slots,
};

test.each<[string, PickOptions['chosen'], string | undefined]>([
  ['its number', { day: 20270112, slot: 2 }, slots[1]?.text],
  ['its number, which on another day means another time', { day: 20261201, slot: 2 }, slots[0]?.text],
  ['its time, on any day', { day: () => false, slot: ({ text }) => text === slots[1]?.text }, slots[1]?.text],
])('the slot of before is found by %s', async (_, chosen, text) => {
  const shown = await firstShown({ calendar, chosen, otherwiseDay: 'first', opens: () => true });
  expect(shown?.slot?.text).toBe(text);
});

test.each([
  ['2027-01-05', TODAY],
  ['05/01/2027', TODAY],
  // The same weekday of the next week.
  ['2027-01-12', 'Thứ Ba'],
  ['12/01/2027', 'Thứ Ba'],
  // These may mean any day or month, and the weekday alone tells.
  ['5/1/2027', TODAY],
  ['05/01', TODAY],
])('on 5 January, the Tuesday that is written %s is shown as %s', async (date, text) => {
  vi.setSystemTime('2027-01-05T09:00+07:00');
  const days = async () => [{ value: 1, text: 'Thứ Ba', date, day_value: 2 }];
  const shown = await firstShown({ calendar: { ...calendar, days }, otherwiseDay: 'first', opens: () => true });
  expect(shown?.day.text).toBe(text);
  vi.useRealTimers();
});

test.each([
  ['08:00 - 10:00', '10:00', true],
  ['08:00 - 10:00', '10:01', false],
  // Until after midnight, and around the clock.
  ['22:00 - 02:00', '20:30', true],
  ['00:00 - 00:00', '20:30', true],
])('whether the slot %s can be had at %s: %s', (text, now, isOpen) => {
  const slot = { value: 1, text, gioketthuc: text.slice(8) };
  expect([untilItsEnd.opens(slot, now), !untilItsEnd.refuses(slot, now)]).toEqual([isOpen, isOpen]);
});
