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

const YEARS = 90;

const options = (first: number, count: number, last = Number.POSITIVE_INFINITY) =>
  Array.from({ length: count }, (_, at) => first + at).map((value) => ({
    ...{ value, text: twoDigits(value), disabled: value > last },
  }));

/** The last month and day that a year and a month offer: nobody was born after this month. */
function limitsOf({ month, year }: WheelDate, now: Date) {
  const lastMonth = year === now.getFullYear() ? now.getMonth() + 1 : 12;
  return { lastMonth, lastDay: getDaysInMonth(new Date(year, Math.min(month, lastMonth) - 1)) };
}

/** The same date, or the nearest one that there is. */
export function possible(date: WheelDate, now = marketTime()): WheelDate {
  const { lastMonth, lastDay } = limitsOf(date, now);
  return { year: date.year, month: Math.min(date.month, lastMonth), day: Math.min(date.day, lastDay) };
}

interface Options {
  /** Where the wheels were left the last time. */
  start: WheelDate | undefined;
  /** Told of each turn, whichever way the sheet is closed later. */
  onTurn: (date: WheelDate) => void;
}

/** Lets one choose a day of the last ninety years; undefined when the wheels are closed without a choice. */
export const pickDate = ({ start, onTurn }: Options): Promise<WheelDate | undefined> =>
  openSheet<WheelDate>({ label: 'Chọn ngày', swipe: false }, (close) => (
    <DateWheels start={start} onTurn={onTurn} close={close} />
  ));

function DateWheels({ start, onTurn, close }: Options & { close: (date?: WheelDate) => void }) {
  const now = marketTime();
  const first = now.getFullYear() - YEARS;
  const [date, setDate] = useState(start ?? { day: 1, month: 1, year: first });
  const { lastMonth, lastDay } = limitsOf(date, now);
  const turn = (part: Partial<WheelDate>) => {
    const turned = possible({ ...date, ...part }, now);
    setDate(turned);
    onTurn(turned);
  };
  return (
    <Wheels close={() => close()} choose={() => close(date)}>
      <Wheel label="Ngày" options={options(1, 31, lastDay)} value={date.day} onTurn={(day) => turn({ day })} />
      <Wheel label="Tháng" options={options(1, 12, lastMonth)} value={date.month} onTurn={(month) => turn({ month })} />
      <Wheel label="Năm" options={options(first, YEARS + 1)} value={date.year} onTurn={(year) => turn({ year })} />
    </Wheels>
  );
}
