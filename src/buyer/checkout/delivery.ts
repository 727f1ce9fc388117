import { addMinutes, format, getUnixTime, isSameDay, parse } from 'date-fns';
import { marketTime } from '~/core/format/dates';
import type { DistanceEstimate } from '~/marketplace/places/distance';
import { isProduct } from '../cart/chosen';
import type { CartGroup } from '../cart/records';
import { type Choice, TODAY } from '../times/pickDayAndSlot';
import type { CheckoutGroup, ShownGroup } from './api';

/** What a shop needs before its goods are on their way, in minutes. */
const PACKING = 45;

const isAmount = (value: unknown): boolean => Number.isFinite(Number.parseFloat(String(value)));

const WRITTEN = 'HH:mm, dd/MM/yyyy';

/** When something ordered now should arrive, after that many minutes on the road. */
function arrivalOf(time_value: number, now: Date) {
  const arrival = addMinutes(now, time_value + PACKING);
  const time = format(arrival, 'HH:mm');
  const day = isSameDay(arrival, now) ? TODAY : format(arrival, 'dd/MM');
  return {
    ngaygiao_dukien: format(arrival, WRITTEN),
    ngaygiao_dukien_text: `${time}, ${day}`,
    ngaygiao_tmp: `${time} - ${day}`,
  };
}

/**
 * A group with the time at which it should arrive, and what that costs. A repair worker comes for nothing and at the
 * booked time, so nobody needs to know the way.
 */
export function withEstimate(group: CartGroup, estimate: Partial<DistanceEstimate>, now: Date): ShownGroup {
  const { time_value, distance_value = '', fee } = estimate;
  // Without one of these the order's total would be a guess.
  const needed = isProduct(group) ? [group.tongtien, time_value, fee] : [group.tongtien];
  if (!needed.every(isAmount)) return group;
  const travel = { time_value: Number(time_value) || 0, sokm: distance_value, phivanchuyen: Number(fee) || 0 };
  return { ...group, ...arrivalOf(travel.time_value, now), ...travel };
}

export const isEstimated = (group: ShownGroup): group is CheckoutGroup => group.time_value !== undefined;

export const isPast = ({ ngaygiao_dukien }: CheckoutGroup, now: Date): boolean =>
  parse(ngaygiao_dukien, WRITTEN, now) < now;

/** The same group, expected later when the time has passed while the buyer was still looking. */
export const stillToCome = (group: CheckoutGroup, now: Date): CheckoutGroup =>
  isPast(group, now) ? { ...group, ...arrivalOf(group.time_value, now) } : group;

/** The same group, to be delivered when the buyer has chosen. */
export function withChoice<Group extends ShownGroup>(group: Group, choice: Choice | undefined): Group {
  if (!choice) return group;
  const { day, slot } = choice;
  return {
    ...group,
    ngaygiao_dukien: `${slot.text}, ${day.date_text}`,
    ngaygiao_dukien_text: `${slot.text}, ${day.text}`,
    orderTime: getUnixTime(parse(`${slot.text} ${day.date_text}`, 'HH:mm dd/MM/yyyy', new Date())),
  };
}

/** When a group should arrive, as it is shown: "Hôm nay" gives way to its date once that day is over. */
export function shownArrival({ ngaygiao_dukien = '', ngaygiao_dukien_text = '…' }: ShownGroup): string {
  const now = marketTime();
  const isToday = isSameDay(parse(ngaygiao_dukien, WRITTEN, now), now);
  return ngaygiao_dukien_text.endsWith(TODAY) && !isToday ? ngaygiao_dukien : ngaygiao_dukien_text;
}
