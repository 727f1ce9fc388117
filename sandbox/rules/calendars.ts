import { addDays, format, parse, startOfMinute } from 'date-fns';
import type { Market } from '../market';
import { dayIds, timings, weekdays } from '../tables/hours';
import type { Provider } from '../tables/people';

/** A day on which a shop delivers (`date_text`) or a repair worker comes (`date`). */
export interface CalendarDay {
  value: number;
  text: string;
  /** 0 is Sunday. */
  day_value: number;
  date?: string;
  date_text?: string;
}

export interface TimeSlot {
  value: number;
  text: string;
  /** Of a repair worker: when the slot ends. */
  gioketthuc?: string;
}

const DAYS = 7;

/** Takes no job for the same day. */
const BOOKED_A_DAY_AHEAD = 204;
/** Has nothing left on the last day of the calendar. */
const BOOKED_OUT_AT_LAST = 203;

const providerOf = ({ providers }: Market, provider: number | string) =>
  providers.find(({ id }) => id === Number(provider));

/** Sunday is 0 or 7. */
const timesOn = ({ week }: Provider, weekday: number) =>
  timings.filter(({ id }) => week.some(({ day, timing }) => day % 7 === weekday % 7 && timing === id));

/** The days of the week on which a repair worker works, with their times; nothing for nobody known. */
export function workingDaysOf(market: Market, worker: number | string | undefined) {
  const known = providerOf(market, worker ?? '');
  if (!known || known.is_product) return undefined;
  return dayIds
    .map((id) => ({ id, ngay: weekdays[id % 7] ?? '', time: timesOn(known, id) }))
    .filter(({ time }) => time.length);
}

const idOfDay = (date: Date) => Number(format(date, 'yyyyMMdd'));

/** Shops deliver at the beginning of a time, repair workers come until its end. */
const lastMoment = (provider: Provider, { giobatdau, gioketthuc }: (typeof timings)[number]) =>
  provider.is_product === 1 ? giobatdau : gioketthuc;

/** The coming days on which a shop or a repair worker works, from today if anything is left of it. */
export function daysOf(market: Market, provider: number | string): CalendarDay[] {
  const known = providerOf(market, provider);
  if (!known) return [];
  const shop = known.is_product === 1;
  const now = format(market.clock.now(), 'HH:mm');
  const isTodayOver = timesOn(known, market.clock.now().getDay()).every((timing) => lastMoment(known, timing) < now);
  const first = known.id === BOOKED_A_DAY_AHEAD || isTodayOver ? 1 : 0;
  return Array.from({ length: DAYS - first }, (_, at) => addDays(market.clock.now(), first + at))
    .filter((date) => timesOn(known, date.getDay()).length)
    .map((date) => ({
      value: idOfDay(date),
      text: `${weekdays[date.getDay()]} ${format(date, 'dd/MM')}`,
      day_value: date.getDay(),
      [shop ? 'date_text' : 'date']: format(date, 'dd/MM/yyyy'),
    }));
}

/** The times of one of these days, those of today that have passed included; none for any other day. */
export function slotsOf(market: Market, provider: number | string, calendarId: number | string): TimeSlot[] {
  const known = providerOf(market, provider);
  const day = daysOf(market, provider).find(({ value }) => value === Number(calendarId));
  if (!known || !day) return [];
  if (known.id === BOOKED_OUT_AT_LAST && day.value === idOfDay(addDays(market.clock.now(), DAYS - 1))) return [];
  return timesOn(known, day.day_value).map(({ id, giobatdau, gioketthuc }) =>
    known.is_product === 1
      ? { value: id, text: giobatdau }
      : { value: id, text: `${giobatdau} - ${gioketthuc}`, gioketthuc },
  );
}

/** How the app tells a time that a buyer chose: the ids of its day and slot, and the texts that belong to these. */
interface Booking {
  calendar_id?: string;
  delivery_date?: string;
  timing_id?: string;
  delivery_time?: string;
}

/**
 * The day and the slot of a repair worker's calendar; undefined when these don't exist or are called otherwise, or when
 * a service isn't done on that day of the week.
 */
export function bookedTime(
  market: Market,
  worker: number,
  booking: Booking,
  workdays?: number[],
): { day: number; slot: number } | undefined {
  const { calendar_id = '', delivery_date, timing_id, delivery_time } = booking;
  const day = daysOf(market, worker).find(
    ({ value, date, day_value }) =>
      String(value) === calendar_id && date === delivery_date && (workdays?.includes(day_value) ?? true),
  );
  const slot = slotsOf(market, worker, calendar_id).find(
    ({ value, text }) => String(value) === timing_id && text === delivery_time,
  );
  return day && slot && { day: day.value, slot: slot.value };
}

const moment = (calendarId: number | string, time: string) =>
  parse(`${calendarId} ${time}`, 'yyyyMMdd HH:mm', new Date()).getTime();

/** Whether a chosen time can no longer be kept: it has ended, or the provider doesn't offer it any more. */
export function hasLapsed(
  market: Market,
  provider: number | string,
  calendarId: string | number,
  timingId: string | number,
) {
  const slot = slotsOf(market, provider, calendarId).find(({ value }) => value === Number(timingId));
  const timing = timings.find(({ id }) => id === slot?.value);
  return !timing || moment(calendarId, timing.gioketthuc) < startOfMinute(market.clock.now()).getTime();
}

/** When someone can first come: the start of the next time that has not ended. */
export function nextOpening(market: Market, provider: number | string): number {
  for (const { value: day } of daysOf(market, provider)) {
    const timing = timings.find(({ id }) => !hasLapsed(market, provider, day, id));
    if (timing) return moment(day, timing.giobatdau);
  }
  return Number.MAX_SAFE_INTEGER;
}
