import { useRef, useState } from 'react';
import { post } from '~/core/backend/client';
import { accepted, equals } from '~/core/backend/reply';
import { sureGone } from '~/core/backend/sure';
import {
  changeTimes,
  idsIn,
  isNew,
  isSameWeek,
  loadWeek,
  newTime,
  storedTimes,
  updateWeek,
  type WeekScripts,
  type WorkingDay,
  type WorkingTime,
} from './week';

export interface WeekKeeper extends WeekScripts {
  /** The func that deletes a time. */
  remove: string;
}

/** A week that is being changed. What it says of new times is stored once, however often it has to be sent. */
export function useWeek(keeper: WeekKeeper, account: string, stored: WorkingDay[]) {
  const [days, setDays] = useState(stored);
  const sent = useRef<WorkingDay[]>([]);
  const load = () => loadWeek(keeper, account);

  const removeStored = (id: WorkingTime['id']) =>
    sureGone(
      async () => accepted(await post({ func: keeper.remove, id })),
      async () => !idsIn(await load()).some((one) => equals(one, id)),
    );

  /**
   * The week as a further try sends it: new times have the ids that an earlier one gave them, and those taken away since
   * are deleted. What another phone has deleted meanwhile is new again.
   */
  async function settled(): Promise<WorkingDay[]> {
    if (!sent.current.length) return days;
    const now = await load();
    const found = storedTimes(stored, sent.current, now);
    const left = idsIn(days);
    for (const [own, id] of found) {
      if (!left.includes(own)) await removeStored(id);
    }
    const there = idsIn(now);
    const settle = (time: WorkingTime): WorkingTime => {
      const id = found.get(time.id) ?? time.id;
      return isNew(time) || there.some((one) => equals(one, id)) ? { ...time, id } : { ...time, id: newTime().id };
    };
    const week = changeTimes(days, (times) => times.map(settle));
    setDays(week);
    return week;
  }

  return {
    days,
    change: (change: Parameters<typeof changeTimes>[1]) => setDays((days) => changeTimes(days, change)),
    async remove(time: WorkingTime) {
      if (!isNew(time)) await removeStored(time.id);
      setDays((days) => changeTimes(days, (times) => times.filter(({ id }) => id !== time.id)));
    },
    async send() {
      const now = await settled();
      sent.current = now;
      await updateWeek(keeper, account, now);
    },
    made: async () => isSameWeek(days, await load()),
  };
}
