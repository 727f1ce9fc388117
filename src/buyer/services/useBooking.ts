import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { workerCalendar } from '../times/calendars';
import { type Choice, firstShown, type PickOptions, pickDayAndSlot, TODAY } from '../times/pickDayAndSlot';

interface Options {
  entry: number;
  service: string;
  /** Undefined until it is known who does it. */
  worker: number | string | undefined;
}

/** A slot of today must not be over; on another day every slot is still to come. */
const opens: PickOptions['opens'] = ({ gioketthuc = '' }, now, day) => day.text !== TODAY || gioketthuc >= now;

/** When a repair is to be done: the worker's next free time, until the buyer chooses another one. */
export function useBooking({ entry, service, worker = '' }: Options) {
  const dialogs = useDialogs();
  const work = useWork();
  const key = worker ? `${service} ${worker} ${entry}` : null;
  const [picked, setPicked] = useVisitState<Choice | undefined>(key, undefined);
  const calendar = workerCalendar(worker, service);

  const { data: first } = useRecord<Choice | undefined>({
    key,
    async load() {
      const shown = await firstShown({ calendar, otherwiseDay: 'today', opens });
      return shown?.slot && { day: shown.day, slot: shown.slot };
    },
  });
  const choice = picked ?? first;

  const change = async () => {
    if (!worker) return;
    const options: PickOptions = {
      ...{ calendar, opens, otherwiseDay: 'today', refuses: (slot, now) => slot.text.slice(8) < now },
      chosen: { day: choice?.day.value, slot: choice?.slot.value },
    };
    const now = await pickDayAndSlot(options, work, dialogs);
    if (now) setPicked(now);
  };

  const words = choice && [choice.day.text, choice.slot.text];
  const label = words && (words.every(Boolean) ? words.join(picked ? ' , ' : ' ,') : 'Chưa có');
  return { choice, label, change };
}
