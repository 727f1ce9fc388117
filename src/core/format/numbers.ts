/** The number at the start of what the backend sent, with its fraction: "150000.00", "10%". 0 where there is none. */
export const numberOf = (value: unknown): number => Number.parseFloat(String(value)) || 0;

/** Its whole part. */
export const wholeNumber = (value: unknown): number => Math.trunc(numberOf(value));

/** Digits with a "." between thousands. */
export const inThousands = (digits: string): string => digits.replace(/\B(?=(\d{3})+$)/g, '.');

/**
 * Money as the app shows it, be it computed or sent: "." between thousands, and no fraction, since đồng has none.
 * Nothing for what is no number.
 */
export function formatPrice(value: number | string | null | undefined): string {
  const whole = Math.round(Number.parseFloat(String(value)));
  return Number.isNaN(whole) ? '' : inThousands(String(whole));
}

/**
 * An amount on one line: its blank doesn't break. One that is absent has no digits, since 0 đ would be a statement.
 */
export const inDong = (value: number | string | null | undefined): string => `${formatPrice(value)}\u00a0đ`;

const steps = [
  [1e18, 'E'],
  [1e15, 'P'],
  [1e12, 'T'],
  [1e9, 'G'],
  [1e6, 'M'],
  [1e3, 'k'],
  [1, ''],
] as const;

/** A count in short: 12 345 with one decimal is 12.3k. Below 1, and for what is no number, "0". */
export function nFormatter(count: number, decimals: number): string {
  const step = steps.find(([size]) => count >= size);
  if (!step) return '0';
  const [size, suffix] = step;
  return (count / size).toFixed(decimals).replace(/\.0+$|(\.\d*[1-9])0+$/, '$1') + suffix;
}

/** How often something was sold or used, as cards show it. */
export const shortCount = (value: unknown): string => nFormatter(wholeNumber(value), 1);

/**
 * A whole number as people type it. The app itself prints 150.000, so a "." before exactly three digits separates
 * thousands. Undefined for everything that is not a whole number.
 */
export function typedNumber(text: string): number | undefined {
  const digits = text.trim().replace(/\.(?=\d{3}(?:\D|$))/g, '');
  return /^\d+$/.test(digits) ? Number(digits) : undefined;
}

/** A price less its discount in percent. */
export const discounted = (price: unknown, percent: unknown): number => {
  const full = wholeNumber(price);
  return full - (full * wholeNumber(percent)) / 100;
};

/** A random whole number below 10135. No screen calls it. */
export const RandKey = (): number => Math.floor(Math.random() * 10135);

const radians = (degrees: number | string) => (Number(degrees) * Math.PI) / 180;
const EARTH_RADIUS = 6371; // km

/** The great-circle distance between two positions, as "1.2 Km". */
export function distance(lat1: number | string, lng1: number | string, lat2: number | string, lng2: number | string) {
  const h =
    Math.sin((radians(lat2) - radians(lat1)) / 2) ** 2 +
    Math.cos(radians(lat1)) * Math.cos(radians(lat2)) * Math.sin((radians(lng2) - radians(lng1)) / 2) ** 2;
  return `${(2 * EARTH_RADIUS * Math.asin(Math.sqrt(h))).toFixed(1)} Km`;
}
