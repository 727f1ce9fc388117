import { addDays, addMinutes, format, isValid, parseISO } from 'date-fns';

export type DateLike = Date | string | number | null | undefined;

/** A day without a time is that day here, not midnight in Greenwich. */
function dateOf(value: DateLike): Date | undefined {
  if (value === null || value === undefined) return undefined;
  const iso = typeof value === 'string' ? parseISO(value) : new Date(value);
  const date = isValid(iso) ? iso : new Date(value);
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
