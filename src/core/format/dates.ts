import { addDays, addMinutes, format, isValid, parseISO } from 'date-fns';

export type DateLike = Date | string | number | null | undefined;

/**
 * A day without a time is that day here, not midnight in Greenwich. People write the day first, and so may the backend;
 * browsers would take it for the month.
 */
export function dateOf(value: DateLike): Date | undefined {
  if (value === null || value === undefined) return undefined;
  const told = typeof value === 'string' ? value.replace(/^(\d\d)[/-](\d\d)[/-](\d{4})/, '$3-$2-$1') : value;
  const iso = typeof told === 'string' ? parseISO(told) : new Date(told);
  const date = isValid(iso) ? iso : new Date(told);
  return isValid(date) ? date : undefined;
}

/** What a clock and a calendar in Vietnam show, wherever the phone is: the market's people live by them. */
export const marketTime = (date = new Date()): Date => addMinutes(date, date.getTimezoneOffset() + 7 * 60);

/** "DD/MM/YYYY", or nothing for what is no date. */
export function formatDate(value: DateLike): string | undefined {
  const date = dateOf(value);
  return date && format(date, 'dd/MM/yyyy');
}

/** "DD-MM-YYYY" of a date plus some days, or nothing for what is no date. */
export function GetPlusDay(value: DateLike, days: number): string | undefined {
  const date = dateOf(value);
  return date && format(addDays(date, days), 'dd-MM-yyyy');
}
