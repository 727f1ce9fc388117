import { type Params, requestUrl } from '~/core/backend/client';
import { accepted, dataOf } from '~/core/backend/reply';
import type { Calendar, CalendarDay, TimeSlot } from './pickDayAndSlot';
import type { CartLine } from './records';

function calendarOf(script: string, provider: Params): Calendar {
  const ask = async (params: Params) =>
    dataOf(await requestUrl<{ calendar?: CalendarDay[]; timing?: TimeSlot[] }>(script, 'post', params));
  return {
    days: async () => (await ask({ ...provider, method: 'getcalendar' })).calendar ?? [],
    slots: async (calendar_id) => (await ask({ ...provider, calendar_id, method: 'gettiming' })).timing ?? [],
  };
}

/** When a repair worker comes; with a service's id, for that service. */
export const workerCalendar = (thosuachua: number | string, ServiceID?: number | string): Calendar =>
  calendarOf('get-thosuachua-calendar.php', { thosuachua, ServiceID });

/** When a shop delivers. */
export const shopCalendar = (nhacungcap: number | string): Calendar =>
  calendarOf('get-shop-calendar.php', { nhacungcap });

/** Keeps the chosen time of a service in the cart. */
export async function saveServiceSlot(
  cart_id: CartLine['id'],
  { day, slot }: { day: CalendarDay; slot: TimeSlot },
  nguoilienhe: string | null,
): Promise<void> {
  const time = { calendar_id: day.value, delivery_date: day.date, timing_id: slot.value, delivery_time: slot.text };
  accepted(await requestUrl('Update-calendar-cart.php', 'post', { cart_id, ...time, nguoilienhe }));
}
