import { formatPrice } from './numbers';

const isOpen = (text: string) => /[.,]\d{0,2}$/.test(text);

/** What has come between the start and the end that both texts have. */
function newIn(text: string, before: string): string {
  let [start, end] = [0, 0];
  while (start < text.length && text[start] === before[start]) start++;
  while (end < Math.min(text.length, before.length) - start && text.at(-1 - end) === before.at(-1 - end)) end++;
  return text.slice(start, text.length - end);
}

/**
 * A price while it is typed: what counts, written as the app does, and what stands behind that. A "," begins a
 * fraction, and so does a "." until three digits have followed it; neither counts, or 12,5 would be 125.
 */
export function typedPrice(text: string, before: string): [price: string, behind: string] {
  const added = newIn(text, before);
  const typed = isOpen(before) || text === `${before}.` || text === `${before},`;
  // The other dots are those that the app wrote itself: a digit more or less moves them.
  if (!typed && !(added.length > 1 && /[.,]/.test(added))) return [formatPrice(text.replace(/\D/g, '')), ''];
  const [, whole, behind = ''] = /^\D*(\d*)(\.\d{0,2}|,)?/.exec(text.replace(/\.(?=\d{3}(?!\d))/g, '')) ?? [];
  return [formatPrice(whole), typed ? behind : ''];
}
