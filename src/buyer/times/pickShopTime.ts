import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import { shopCalendar } from './calendars';
import { type PickOptions, pickDayAndSlot } from './pickDayAndSlot';

/** When a shop is to deliver. Its slots are points in time. */
export const pickShopTime = (shop: number | string, chosen: PickOptions['chosen'], work: Work, dialogs: Dialogs) =>
  pickDayAndSlot(
    {
      calendar: shopCalendar(shop),
      chosen,
      otherwiseDay: 'from today',
      opens: (slot, now) => slot.text >= now,
      refuses: (slot, now) => slot.text < now,
    },
    work,
    dialogs,
  );
