import type { TimingOption } from '../../src/marketplace/hours/week';

/** The times that everyone in the market chooses from. */
export const timings = [
  { id: 1, giobatdau: '08:00', gioketthuc: '10:00' },
  { id: 2, giobatdau: '10:00', gioketthuc: '12:00' },
  { id: 3, giobatdau: '13:00', gioketthuc: '15:00' },
  { id: 4, giobatdau: '15:00', gioketthuc: '17:00' },
  { id: 5, giobatdau: '17:00', gioketthuc: '19:00' },
  { id: 6, giobatdau: '19:00', gioketthuc: '21:00' },
] satisfies TimingOption[];

/** From Sunday on, as dates count them. */
export const weekdays = ['Chủ Nhật', 'Thứ Hai', 'Thứ Ba', 'Thứ Tư', 'Thứ Năm', 'Thứ Sáu', 'Thứ Bảy'];

/** The days of a week as people plan it: Monday is 1, Sunday 7. */
export const dayIds = [1, 2, 3, 4, 5, 6, 7];

/** A time at which a shop delivers or a repair worker comes, every week. */
export interface WorkingTime {
  id: number;
  day: number;
  timing: number;
}

/** What a provider begins with: shops are closed on Sundays. The ids tell whose times they are. */
export const usualWeek = (provider: number, is_product: 0 | 1): WorkingTime[] =>
  dayIds
    .filter((day) => !is_product || day < 7)
    .flatMap((day) => timings.map(({ id: timing }) => ({ id: provider * 100 + day * 10 + timing, day, timing })));
