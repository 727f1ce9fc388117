import { formatPrice, inThousands } from './numbers';
import { plain } from './search';

/** 450k, 1tr2 or 2 triệu, as people write to each other: the digits alone are another price. */
const isShort = (text: string) => /\d\s*(k|nghin|ngan|tr|trieu|t[iy])d?(?![a-z])/.test(plain(text));

const isOpen = (text: string) => /\.\d{0,2}$/.test(text);

/** What has come between the start and the end that both texts have. */
function newIn(text: string, before: string): string {
  let [start, end] = [0, 0];
  while (start < text.length && text[start] === before[start]) start++;
  while (end < Math.min(text.length, before.length) - start && text.at(-1 - end) === before.at(-1 - end)) end++;
  return text.slice(start, text.length - end);
}

/**
 * A price while it is typed: what counts, and what the field shows until it is left, both written as the app does. A "."
 * or "," begins a fraction until three digits have followed it. A fraction doesn't count, or 12,5 would be 125.
 */
export function typedPrice(input: string, before: string): [price: string, shown: string] {
  const written = isShort(input) ? before : input;
  const text = written.replaceAll(',', '.');
  const added = newIn(written, before);
  const typed = isOpen(before) || text === `${before}.`;
  // The other dots are those that the app wrote itself: a digit more or less moves them.
  if (!typed && !(added.length > 1 && /[.,]/.test(added))) {
    const digits = text.replace(/\D/g, '');
    const price = formatPrice(digits);
    // Whoever takes the first digit away is about to type another one before the same zeros.
    return [price, added ? price : inThousands(digits)];
  }
  const [, whole, behind = ''] = /^\D*(\d*)(\.\d{0,2})?/.exec(text.replace(/\.(?=\d{3}(?!\d))/g, '')) ?? [];
  const price = formatPrice(whole);
  return [price, typed ? price + behind : price];
}
