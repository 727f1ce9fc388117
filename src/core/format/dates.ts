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

/** The day that a text names beyond doubt, as "yyyy-MM-dd". A moment with a time zone belongs to the day in Vietnam. */
function certainDay(text: string): string | undefined {
  const iso = text.trim().replace(/^(\d\d)[/-](\d\d)[/-](\d{4})/, '$3-$2-$1');
  const date = parseISO(iso);
  if (!/^\d{4}-\d\d-\d\d([T ]|$)/.test(iso) || !isValid(date)) return undefined;
  const hasZone = /[T ].*(Z|[+-]\d\d:?\d\d)$/.test(iso);
  return format(hasZone ? marketTime(date) : date, 'yyyy-MM-dd');
}

/** Whether one text names an earlier day than the other; false where either can't be read for certain. */
export function isDayBefore(one: string, other: string): boolean {
  const [day, limit] = [certainDay(one), certainDay(other)];
  return day !== undefined && limit !== undefined && day < limit;
}

/** "DD-MM-YYYY" of a date plus some days, or nothing for what is no date. */
export function GetPlusDay(value: DateLike, days: number): string | undefined {
  const date = dateOf(value);
  return date && format(addDays(date, days), 'dd-MM-yyyy');
}
