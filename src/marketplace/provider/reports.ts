import type { Count } from '../notices/count';

export const periods = {
  reportCurrentTime: 'Hiện tại',
  reportYesterday: 'Hôm qua',
  reportWeekend: '7 ngày',
  reportMonth: '30 ngày',
} as const;

export type ReportPeriod = keyof typeof periods;

/** One indicator in a period, and its change in percent against the period before. */
export interface Measure {
  count: Count;
  percent: Count;
}

/** What shops and repair companies are told about a period. */
export interface SalesReport {
  order: Measure;
  sales: Measure;
  /** Orders for each hundred visits. */
  rate: Measure;
  SalesPerOrder: Measure;
  AccessTimes: Measure;
  PagesView: Measure;
  /** The period, as shown. */
  day: string;
}

/** An indicator over a period; its oldest point comes first. */
export interface ReportSeries {
  label: string[];
  value: Count[];
}
