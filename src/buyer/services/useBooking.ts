import { equals } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { untilItsEnd, workerCalendar } from '../times/calendars';
import { type Choice, firstShown, type PickOptions, pickDayAndSlot, TODAY } from '../times/pickDayAndSlot';

export const CHOOSE_TIME = 'Vui lòng chọn thời gian giao dự kiến!';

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
    const now = await pickDayAndSlot(
      { ...options, chosen, missing: NETWORK, header: 'Thông báo', keepsTime: true },
      work,
      dialogs,
    );
    if (now) setPicked(now);
  };

  /**
   * After a refusal: the page may have been open since yesterday. The next free time takes the place of one that can't
   * be had any more; resolves with whether the buyer has been told so.
   */
  const lookAgain = async (): Promise<boolean> => {
    const chosen = { day: choice?.day.value, slot: choice?.slot.value };
    const shown = await firstShown({ ...options, chosen }).catch(() => undefined);
    if (!shown?.slot) return false;
    const { day, slot } = shown;
    setPicked({ day, slot });
    if (equals(day.value, chosen.day ?? '') && equals(slot.value, chosen.slot ?? '')) return false;
    void dialogs.message(CHOOSE_TIME);
    return true;
  };

  const words = choice && [choice.day.text, choice.slot.text];
  const label = words && (words.every(Boolean) ? words.join(picked ? ' , ' : ' ,') : 'Chưa có');
  return { choice, label, change, lookAgain };
}
