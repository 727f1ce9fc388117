import { addDays, format, parseISO } from 'date-fns';

/** The market's time: it runs on like any clock, from whatever moment it was set to. */
export class Clock {
  private ahead = 0;

  now = (): Date => new Date(Date.now() + this.ahead);

  /** Undefined goes back to the machine's own time. */
  set(time: string | undefined): void {
    this.ahead = time === undefined ? 0 : new Date(time).getTime() - Date.now();
  }

  /** A moment some days from today, written as below. */
  day = (days: number, time = '08:00:00'): string => `${format(addDays(this.now(), days), 'yyyy-MM-dd')} ${time}`;
}

/** A moment as the backend writes it. */
export const written = (date: Date): string => format(date, 'yyyy-MM-dd HH:mm:ss');

/** What is written so, as people read it. */
export const shownDate = (written: string): string => format(parseISO(written.replace(' ', 'T')), 'dd/MM/yyyy');
export const shownTime = (written: string): string => format(parseISO(written.replace(' ', 'T')), 'HH:mm dd/MM/yyyy');
