import { get } from '~/core/backend/client';
import { jsonOf } from '~/core/backend/json';
import { accepted, equals, type Id, listOf, rowsOf } from '~/core/backend/reply';
import { askFor, type Earner } from '../provider/earner';

/** A range of hours that everyone in the market chooses from. */
export interface TimingOption {
  id: Id;
  giobatdau: string;
  gioketthuc: string;
}

export interface WorkingTime {
  id: Id;
  /** Nothing until a range was chosen. */
  timing_id?: Id;
}

/** A day of the week as its provider plans it. */
export interface WorkingDay {
  id: Id;
  /** As shown. */
  ngay: string;
  time?: WorkingTime[];
}

/** Whose week it is, and the scripts that keep it. */
export interface WeekScripts {
  earner: Earner;
  detail: string;
  update: string;
}

export const loadTimings = async () => rowsOf(await get<TimingOption[]>({ func: 'gListTimming' }));

export const loadWeek = async ({ detail, earner }: WeekScripts, account: string) =>
  rowsOf(await askFor<WorkingDay[]>(detail, earner, account));

let added = 0;

/** A time that isn't stored yet is told from the others by a negative id, and travels with an empty one. */
export const newTime = (): WorkingTime => ({ id: --added });
export const isNew = ({ id }: WorkingTime): boolean => Number(id) < 0;

export const timesOf = ({ time }: WorkingDay): WorkingTime[] => listOf(time);

export const changeTimes = (days: WorkingDay[], change: (times: WorkingTime[], day: WorkingDay) => WorkingTime[]) =>
  days.map((day) => ({ id: day.id, ngay: day.ngay, time: change(timesOf(day), day) }));

export async function updateWeek({ update, earner }: WeekScripts, account: string, days: WorkingDay[]) {
  const withoutIds = () =>
    changeTimes(days, (times) => times.map((time) => (isNew(time) ? { ...time, id: '' } : time)));
  // Without a new time, the days go back with all that the backend has told of them.
  const sent = days.flatMap(timesOf).some(isNew) ? withoutIds() : days;
  accepted(await askFor(update, earner, account, { listCalendar: jsonOf(sent) }));
}

const rangesOf = (day: WorkingDay | undefined) =>
  String((day ? timesOf(day) : []).map(({ timing_id }) => Number(timing_id)).sort());

/** Whether both tell the same hours, whatever the ids of these. */
export const isSameWeek = (one: WorkingDay[], other: WorkingDay[]): boolean =>
  one.length === other.length &&
  one.every((day) => rangesOf(day) === rangesOf(other.find(({ id }) => equals(id, day.id))));

export const idsIn = (days: WorkingDay[]): Id[] => days.flatMap(timesOf).map(({ id }) => id);

/**
 * Which of the new times that were sent without an answer are stored all the same: by the ids that they had, those that
 * they have now. What was there before is none of them.
 */
export function storedTimes(before: WorkingDay[], sent: WorkingDay[], now: WorkingDay[]): Map<Id, Id> {
  const known = idsIn([...before, ...sent]);
  const found = new Map<Id, Id>();
  for (const day of now) {
    const tried = sent.filter(({ id }) => equals(id, day.id)).flatMap(timesOf);
    for (const { id, timing_id } of timesOf(day)) {
      if (known.some((one) => equals(one, id))) continue;
      const meant = tried.find((time) => isNew(time) && !found.has(time.id) && equals(timing_id, time.timing_id ?? ''));
      if (meant) found.set(meant.id, id);
    }
  }
  return found;
}
