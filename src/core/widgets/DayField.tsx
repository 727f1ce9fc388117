import { IonDatetime } from '@ionic/react';
import { addYears, format, isValid, parseISO } from 'date-fns';
import { chevronForward } from 'ionicons/icons';
import { dateOf, formatDate, marketTime } from '../format/dates';
import { openSheet } from '../screen/sheet';
import { Icon } from './Icon';
import './widgets.css';

interface Props {
  label: string;
  /** Shown while no day is known. */
  placeholder?: string;
  /** As text: "yyyy-MM-dd", or whatever else tells a date. */
  value: string;
  onPick: (value: string) => void;
  /**
   * Holds the calendar's own value, also an empty one, or one with a time behind the day. Otherwise it is always "yyyy-MM-dd",
   * and "Đặt lại" changes nothing.
   */
  asPicked?: boolean;
  /** Shows the text as it is, not as people write a day. */
  plain?: boolean;
  /** Offers no day to come. */
  past?: boolean;
}

const YEARS_AHEAD = 10;

/** A day, chosen from a calendar. */
export function DayField(props: Props) {
  const { label, placeholder, value, onPick, asPicked = false, plain = false, past = false } = props;
  const pick = (picked: string) => {
    if (asPicked) return onPick(picked);
    const day = parseISO(picked);
    if (isValid(day)) onPick(format(day, 'yyyy-MM-dd'));
  };
  const known = dateOf(value);
  // The calendar circles today, and people take that for chosen. Nobody was born today.
  const marked = known ?? (past ? undefined : marketTime());
  const open = () =>
    openSheet({ label, swipe: false }, () => (
      <IonDatetime
        className="day-calendar"
        presentation="date"
        locale="vi-VN"
        showDefaultButtons
        showClearButton
        cancelText="Đóng"
        clearText="Đặt lại"
        doneText="Xong"
        // Left alone, its list of years ends with this one.
        max={format(addYears(marketTime(), past ? 0 : YEARS_AHEAD), 'yyyy-MM-dd')}
        value={marked && format(marked, 'yyyy-MM-dd')}
        onIonChange={({ detail }) => pick(String(detail.value ?? ''))}
      />
    ));
  return (
    <button type="button" className="plain row" aria-haspopup="dialog" onClick={() => void open()}>
      <span className="grow row wraps">
        <span className="grow">{label}</span>
        <span className="muted">{(plain ? value : formatDate(value)) || placeholder}</span>
      </span>
      <Icon icon={chevronForward} className="muted" />
    </button>
  );
}
