import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import type { CartGroup, CartLine } from '../cart/records';
import { untilItsEnd, workerCalendar } from '../times/calendars';
import { type Choice, pickDayAndSlot } from '../times/pickDayAndSlot';
import { pickShopTime } from '../times/pickShopTime';

/** When a shop is to deliver what is being ordered. */
export const pickDeliveryTime = (
  { nhacungcap_id = '' }: CartGroup,
  before: Choice | undefined,
  work: Work,
  dialogs: Dialogs,
) => pickShopTime(nhacungcap_id, { day: before?.day.value, slot: before?.slot.value }, work, dialogs);

/** When a repair worker is to come. */
export const pickServiceTime = (
  { thosuachua_id = '' }: CartGroup,
  { calendar_id, timing_id }: CartLine,
  work: Work,
  dialogs: Dialogs,
) =>
  pickDayAndSlot(
    {
      calendar: workerCalendar(thosuachua_id),
      chosen: { day: calendar_id, slot: timing_id },
      otherwiseDay: 'first',
      ...untilItsEnd,
    },
    work,
    dialogs,
  );
