import { getDaysInMonth } from 'date-fns';
import { useState } from 'react';
import { marketTime } from '../format/dates';
import { openSheet } from '../screen/sheet';
import { Wheel, Wheels } from './wheels';

/** As the wheels stand. */
export interface WheelDate {
  day: number;
  month: number;
  year: number;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "05/03/1990" */
export const writtenDate = ({ day, month, year }: WheelDate): string => `${twoDigits(day)}/${twoDigits(month)}/${year}`;

/** The years that can be chosen from, and the last month of them all. */
interface Span {
  first: number;
  count: number;
  lastMonth: number;
}

const YEARS = 90;

const spans = {
  /** The last ninety years: nobody was born after this month. */
  past: (now: Date): Span => ({ first: now.getFullYear() - YEARS, count: YEARS + 1, lastMonth: now.getMonth() + 1 }),
  /** This year and the next. */
  coming: (now: Date): Span => ({ first: now.getFullYear(), count: 2, lastMonth: 12 }),
};

const options = (first: number, count: number, last = Number.POSITIVE_INFINITY) =>
  Array.from({ length: count }, (_, at) => first + at).map((value) => ({
    value,
    text: twoDigits(value),
    disabled: value > last,
  }));

/** The last month and day that a year and a month offer. */
function limitsOf({ month, year }: WheelDate, span: Span) {
  const lastMonth = year === span.first + span.count - 1 ? span.lastMonth : 12;
  return { lastMonth, lastDay: getDaysInMonth(new Date(year, Math.min(month, lastMonth) - 1)) };
}

/** The same date, or the nearest one that there is. */
function possible(date: WheelDate, span: Span): WheelDate {
  const { lastMonth, lastDay } = limitsOf(date, span);
  return { year: date.year, month: Math.min(date.month, lastMonth), day: Math.min(date.day, lastDay) };
}

interface Options {
  /** Which days there are to choose from. */
  of?: keyof typeof spans;
  /** What closes it without a choice. */
  closing?: string;
  /** Where the wheels were left the last time. */
  start: WheelDate | undefined;
  /** Told of each turn, whichever way the sheet is closed later. */
  onTurn: (date: WheelDate) => void;
}

/** Lets one choose a day; undefined when the wheels are closed without a choice. */
export const pickDate = (options: Options): Promise<WheelDate | undefined> =>
  openSheet<WheelDate>({ label: 'Chọn ngày', swipe: false }, (close) => <DateWheels {...options} close={close} />);

function DateWheels({ of = 'past', closing, start, onTurn, close }: Options & { close: (date?: WheelDate) => void }) {
  const span = spans[of](marketTime());
  const { first, count } = span;
  const [date, setDate] = useState(start && start.year >= first ? start : { day: 1, month: 1, year: first });
  const { lastMonth, lastDay } = limitsOf(date, span);
  const turn = (part: Partial<WheelDate>) => {
    const turned = possible({ ...date, ...part }, span);
    setDate(turned);
    onTurn(turned);
  };
  return (
    <Wheels closing={closing} close={() => close()} choose={() => close(date)}>
      <Wheel label="Ngày" options={options(1, 31, lastDay)} value={date.day} onTurn={(day) => turn({ day })} />
      <Wheel label="Tháng" options={options(1, 12, lastMonth)} value={date.month} onTurn={(month) => turn({ month })} />
      <Wheel label="Năm" options={options(first, count)} value={date.year} onTurn={(year) => turn({ year })} />
    </Wheels>
  );
}
