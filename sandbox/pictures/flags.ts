/*
 * Draws a 90 by 60 flag from a short code of direction and colours. Stripes are of equal size, so
 * a broader band repeats its colour: Thailand's six entries are 10 high each and the doubled
 * middle one makes 20. Without a code, a plain ground gets the letters, or for "vn" the star.
 */
import { shape, text } from './strokes';

/** Flags of plain stripes: "|" side by side, "=" one below the other. */
const stripes: Record<string, string> = {
  fr: '|0055a4 fff ef4135',
  it: '|009246 fff ce2b37',
  ie: '|169b62 fff ff883e',
  be: '|000 fae042 ed2939',
  ro: '|002b7f fcd116 ce1126',
  ng: '|008751 fff 008751',
  pe: '|d91023 fff d91023',
  ci: '|f77f00 fff 009e60',
  de: '=000 d00 ffce00',
  nl: '=ae1c28 fff 21468b',
  ru: '=fff 0039a6 d52b1e',
  at: '=ed2939 fff ed2939',
  hu: '=cd2a3e fff 436f4d',
  bg: '=fff 00966e d62612',
  pl: '=fff dc143c',
  ua: '=005bbb ffd500',
  id: '=ce1126 fff',
  lt: '=fdb913 006a44 c1272d',
  ee: '=0072ce 000 fff',
  lu: '=ed2939 fff 00a1de',
  mc: '=ce1126 fff',
  th: '=a51931 fff 2d2a4a 2d2a4a fff a51931',
  co: '=fcd116 fcd116 003893 ce1126',
};

const star = shape(
  'M45 12L49.500 25.800H64L52.300 34.300L56.700 48L45 39.600L33.300 48L37.700 34.300L26 25.800H40.500Z',
  '#ff0',
);

/** A flag by its country's two letters. Those that are hard to draw show the letters. */
export function flagPicture(country: string): string {
  // Puts a space after the direction sign so that one split yields both: "|0055a4 fff ef4135"
  // gives "|" and three colours. An unknown country gives an empty direction and no colours, so
  // nothing is drawn and the ground is used.
  const [way, ...colours] = (stripes[country] ?? '').replace(/^./, '$& ').split(' ');
  // Three upright stripes are 90 / 3 = 30 wide, two level ones 60 / 2 = 30 high.
  const size = (way === '|' ? 90 : 60) / colours.length;
  const drawn = colours.map((colour, at) => {
    const from = at * size;
    return shape(way === '|' ? `M${from} 0h${size}v60h-${size}z` : `M0 ${from}h90v${size}H0z`, `#${colour}`);
  });
  const ground = shape('M0 0H90V60H0z', country === 'vn' ? '#da251d' : '#5b7596');
  const sign = country === 'vn' ? star : text(country.toUpperCase(), 45, 42, 34);
  return `<svg xmlns='http://www.w3.org/2000/svg' width='90' height='60' viewBox='0 0 90 60'>${
    drawn.length ? drawn.join('') : ground + sign
  }</svg>`;
}
