import { type Params, requestUrl } from '~/core/backend/client';
import { dataOf, type Id, listOf } from '~/core/backend/reply';
import type { Calendar, CalendarDay, PickOptions, TimeSlot } from './pickDayAndSlot';

function calendarOf(script: string, provider: Params): Calendar {
  const ask = async (params: Params) =>
    dataOf(await requestUrl<{ calendar?: CalendarDay[]; timing?: TimeSlot[] }>(script, 'post', params));
  return {
    days: async () => listOf((await ask({ ...provider, method: 'getcalendar' })).calendar),
    slots: async (calendar_id) => listOf((await ask({ ...provider, calendar_id, method: 'gettiming' })).timing),
  };
}

/** When a repair worker comes; with a service's id, for that service. */
export const workerCalendar = (thosuachua: Id, ServiceID?: Id): Calendar =>
  calendarOf('get-thosuachua-calendar.php', { thosuachua, ServiceID });

/** Whether a slot of today, "HH:mm - HH:mm", has ended. One that goes on after midnight hasn't. */
const isOver = (text: string, now: string, end = text.slice(8)) => text.slice(0, 5) < end && end < now;

/** A repair worker's slot is good until it ends. */
export const untilItsEnd = {
  opens: ({ text, gioketthuc }, now) => !isOver(text, now, gioketthuc),
  refuses: ({ text }, now) => isOver(text, now),
} satisfies Pick<PickOptions, 'opens' | 'refuses'>;

/** When a shop delivers. */
export const shopCalendar = (nhacungcap: Id): Calendar => calendarOf('get-shop-calendar.php', { nhacungcap });
