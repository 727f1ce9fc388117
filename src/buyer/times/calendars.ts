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

/** A repair worker's slot, "HH:mm - HH:mm", is good until it ends. */
export const untilItsEnd = {
  opens: ({ gioketthuc = '' }, now) => gioketthuc >= now,
  refuses: ({ text }, now) => text.slice(8) < now,
} satisfies Pick<PickOptions, 'opens' | 'refuses'>;

/** When a shop delivers. */
export const shopCalendar = (nhacungcap: Id): Calendar => calendarOf('get-shop-calendar.php', { nhacungcap });
