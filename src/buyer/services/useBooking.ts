import { equals } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { untilItsEnd, workerCalendar } from '../times/calendars';
import { type Choice, firstShown, type PickOptions, pickDayAndSlot, TODAY } from '../times/pickDayAndSlot';

interface Options {
  entry: number;
  service: string;
  /** Undefined until it is known who does it. */
  worker: number | string | undefined;
}

/** When a repair is to be done: the worker's next free time, until the buyer chooses another one. */
export function useBooking({ entry, service, worker = '' }: Options) {
  const dialogs = useDialogs();
  const work = useWork();
  const key = worker ? `${service} ${worker} ${entry}` : null;
  const [picked, setPicked] = useVisitState<Choice | undefined>(key, undefined);
  const options: PickOptions = {
    calendar: workerCalendar(worker, service),
    otherwiseDay: 'today',
    ...untilItsEnd,
    // On another day every slot is still to come.
    opens: (slot, now, day) => day.text !== TODAY || untilItsEnd.opens(slot, now),
  };

  const { data: first } = useRecord<Choice | undefined>({
    key,
    async load() {
      const shown = await firstShown(options);
      return shown?.slot && { day: shown.day, slot: shown.slot };
    },
  });
  const choice = picked ?? first;

  const change = async () => {
    if (!worker) return;
    const chosen = { day: choice?.day.value, slot: choice?.slot.value };
    const missing = () => void dialogs.message(NETWORK);
    const now = await pickDayAndSlot(
      { ...options, chosen, missing, header: 'Thông báo', keepsTime: true },
      work,
      dialogs,
    );
    if (now) setPicked(now);
  };

  /** After a refusal: whether the time in view can still be had. If not, the next one takes its place. */
  const isFree = async (): Promise<boolean> => {
    if (!choice) return true;
    const shown = await firstShown({ ...options, chosen: { day: choice.day.value, slot: choice.slot.value } });
    if (!shown?.slot) return true;
    const { day, slot } = shown;
    setPicked({ day, slot });
    return equals(day.value, choice.day.value) && equals(slot.value, choice.slot.value);
  };

  const words = choice && [choice.day.text, choice.slot.text];
  const label = words && (words.every(Boolean) ? words.join(picked ? ' , ' : ' ,') : 'Chưa có');
  return { choice, label, change, isFree };
}
