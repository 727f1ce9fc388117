import { format } from 'date-fns';
import { useRef, useState } from 'react';
import { equals, unlessRefused } from '~/core/backend/reply';
import { formatDate, marketTime } from '~/core/format/dates';
import { openSheet } from '~/core/screen/sheet';
import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import { Wheel, Wheels } from '~/core/widgets/wheels';

/** A day on which a shop delivers (`date_text`, "DD/MM/YYYY") or a repair worker comes (`date`). */
export interface CalendarDay {
  value: number | string;
  text: string;
  date?: string;
  date_text?: string;
  /** The weekday, 0 for Sunday. */
  day_value: number | string;
}

export interface TimeSlot {
  value: number | string;
  text: string;
  /** Of a repair worker: when the slot ends, "HH:mm". */
  gioketthuc?: string;
}

/** Both reject when the backend refuses or doesn't answer. */
export interface Calendar {
  days(): Promise<CalendarDay[]>;
  slots(day: CalendarDay['value']): Promise<TimeSlot[]>;
}

export interface Choice {
  day: CalendarDay;
  slot: TimeSlot;
}

/** What was chosen before, by its id or by whatever else is known of it. An empty text and "null" count as none. */
type Known<T> = number | string | null | ((item: T) => boolean);

export interface PickOptions {
  calendar: Calendar;
  chosen?: { day?: Known<CalendarDay>; slot?: Known<TimeSlot> };
  /** The day shown first when the chosen one isn't there. */
  otherwiseDay: 'today' | 'from today' | 'first';
  /** Whether a slot may be the one shown first. `now` is "HH:mm", as are the slots' times. */
  opens: (slot: TimeSlot, now: string, day: CalendarDay) => boolean;
  /** Whether a slot of today is over. Choosing it then says so and chooses nothing. */
  refuses?: (slot: TimeSlot, now: string) => boolean;
  /** Of the message that says so. */
  header?: string;
  /** Another day is offered at the time of day that was in view, not at its first. */
  keepsTime?: boolean;
  /** Told when the backend doesn't answer. Without it, nothing is told, not even that no day is free. */
  missing?: string;
}

export const TODAY = 'Hôm nay';
/** Stands on the wheel of a day that has nothing left. */
const NO_SLOT = [{ value: '', text: 'Kín lịch', disabled: true }];
const FULL = 'Hiện chưa có thời gian trống. Vui lòng quay lại sau!';
const timeNow = () => format(marketTime(), 'HH:mm');

/**
 * Lets the user turn two wheels, the days and the day's time slots. Resolves with the choice; with undefined when there
 * was none, or no calendar to choose from.
 */
export async function pickDayAndSlot(options: PickOptions, work: Work, dialogs: Dialogs): Promise<Choice | undefined> {
  const { calendar, refuses, header = 'Thông Báo', keepsTime, missing } = options;
  const first = await work.run(async (isHere) => {
    const shown = await firstShown(options).catch(() => null);
    if (!shown && missing && isHere()) void dialogs.message(shown === null ? missing : FULL, header);
    return shown;
  });
  if (!first) return undefined;

  const choice = await openSheet<Choice>({ label: 'Chọn thời gian', swipe: false }, (close) => (
    <CalendarWheels {...first} calendar={calendar} keepsTime={keepsTime} close={close} />
  ));
  const now = timeNow();
  if (choice && choice.day.text === TODAY && refuses?.(choice.slot, now)) {
    await dialogs.message(`Vui lòng chọn thời gian giao hàng sau ${now}`, header);
    return undefined;
  }
  return choice;
}

interface Shown {
  day: CalendarDay;
  slots: TimeSlot[];
  slot: TimeSlot | undefined;
}

/** The choice that is offered first. */
export async function firstShown({ calendar, chosen = {}, otherwiseDay, opens }: PickOptions) {
  // Some backends refuse a calendar without a free day.
  const days = withToday(await unlessRefused(calendar.days(), []), marketTime());
  const weekday = marketTime().getDay();
  const otherwise = {
    today: () => days.find(({ text }) => text === TODAY),
    'from today': () => days.find(({ day_value }) => Number(day_value) >= weekday),
    first: () => undefined,
  }[otherwiseDay];
  const chosenDay = days.find(matching(chosen.day));
  const day = chosenDay ?? otherwise() ?? days[0];
  if (!day) return undefined;
  const slots = await calendar.slots(day.value);
  const now = timeNow();
  // On another day a slot's number may stand for a time that the user never chose; the time itself doesn't.
  const isTold = chosenDay || typeof chosen.slot === 'function';
  const chosenSlot = isTold ? slots.find(matching(chosen.slot)) : undefined;
  return { days, day, slots, slot: chosenSlot ?? slots.find((slot) => opens(slot, now, day)) ?? slots[0] };
}

const matching =
  <T extends { value: number | string }>(known: Known<T> | undefined) =>
  (item: T): boolean =>
    typeof known === 'function' ? known(item) : equals(item.value, known ?? '');

/** A whole date, with the year or the day first. In any other form nobody can tell the day from the month. */
const CERTAIN = /^(\d{4}-\d\d-\d\d|\d\d[/-]\d\d[/-]\d{4})/;

/** A calendar may reach into the next week, so a weekday alone doesn't make a day today where its date is known. */
function withToday(days: CalendarDay[], now: Date): CalendarDay[] {
  const isOther = (date = '') => CERTAIN.test(date) && ![undefined, formatDate(now)].includes(formatDate(date));
  const today = days.find(
    ({ day_value, date_text, date }) => equals(day_value, now.getDay()) && !isOther(date_text ?? date),
  );
  return days.map((day) => (day === today ? { ...day, text: TODAY } : day));
}

interface CalendarWheelsProps extends Shown, Pick<PickOptions, 'calendar' | 'keepsTime'> {
  days: CalendarDay[];
  close: (choice?: Choice) => void;
}

function CalendarWheels({ days, calendar, keepsTime, close, ...first }: CalendarWheelsProps) {
  const [shown, setShown] = useState<Shown>(first);
  // Where the wheel stands: another day than the shown one until that day's slots are here.
  const [turnedTo, setTurnedTo] = useState(first.day);
  const newest = useRef(first.day);
  const { day, slots, slot } = shown;

  const turnTo = async (to: CalendarDay) => {
    newest.current = to;
    setTurnedTo(to);
    if (to === day) return;
    try {
      const slots = await calendar.slots(to.value);
      if (newest.current !== to) return;
      setShown(({ slot }) => {
        const same = keepsTime && slots.find(({ text }) => text === slot?.text);
        return { day: to, slots, slot: same || slots[0] };
      });
    } catch {
      // Back to the day whose slots are in view.
      if (newest.current !== to) return;
      newest.current = day;
      setTurnedTo(day);
    }
  };

  // A tap may come while the wheel still turns: then the slots in view aren't those of the day on the wheel.
  const choose = () => newest.current === day && close(slot && { day, slot });

  return (
    <Wheels close={() => close()} choose={turnedTo === day && slot ? choose : undefined}>
      <Wheel
        label="Ngày"
        options={days}
        value={turnedTo.value}
        onTurn={(turned) => {
          const to = days.find(({ value }) => value === turned);
          if (to) void turnTo(to);
        }}
      />
      <Wheel
        label="Giờ"
        className={turnedTo === day ? '' : 'picker-waiting'}
        options={slots.length ? slots : NO_SLOT}
        value={slot?.value}
        onTurn={(turned) =>
          setShown((shown) => ({ ...shown, slot: shown.slots.find(({ value }) => value === turned) }))
        }
      />
    </Wheels>
  );
}
