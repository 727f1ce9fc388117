import type { Clock } from '../clock';

/** A percentage off chosen products or services for some days. */
export interface Programme {
  id: number;
  provider: number;
  title: string;
  percent: number;
  /** How many orders it is good for. */
  limit: number;
  /** As yyyy-MM-dd. */
  first: string;
  last: string;
  items: number[];
}

/** How a provider's goods are advertised: one set for each. It is kept as it was sent. */
export interface Advertising {
  provider: number;
  limited: string;
  money: string;
  first: string;
  /** Nothing while it goes on without end. */
  last: string | null;
  automatic: string;
  items: number[];
}

const seeded: [provider: number, title: string, percent: number, first: number, last: number, items: number[]][] = [
  [101, 'Tuần lễ lọc gió', 12, -3, 4, [1033, 1034]],
  [101, 'Mừng khách mới', 10, 5, 12, [1012, 1022]],
  [101, 'Xả kho gạt mưa', 25, -40, -30, [1102, 1103]],
  [201, 'Kiểm tra xe trước chuyến đi xa', 15, -2, 20, [3031, 3081]],
  [201, 'Điều hòa mát sâu', 10, 10, 40, [3051]],
  [201, 'Đèn pha sáng lại', 20, -60, -45, [3151]],
  [202, 'Yên tâm trên đường', 10, -15, 45, [4022, 4042, 4062, 4102]],
];

export const programmes = (clock: Clock): Programme[] =>
  seeded.map(([provider, title, percent, first, last, items], at) => ({
    id: 8501 + at,
    provider,
    title,
    percent,
    items: [...items],
    limit: 100,
    first: clock.day(first).slice(0, 10),
    last: clock.day(last).slice(0, 10),
  }));

export const advertised: [provider: number, items: number[]][] = [
  [101, [1011, 2021, 1021, 1031, 2041]],
  [102, [1041]],
  [103, [1211]],
  [104, [2011]],
  [105, [2511]],
  [202, [4012, 4022]],
];

export const advertising = (clock: Clock): Advertising[] =>
  advertised.map(([provider, items]) => ({
    provider,
    items: [...items],
    limited: '0',
    money: '0',
    automatic: '1',
    first: clock.day(-20).slice(0, 10),
    last: null,
  }));
