/*
 * Draws a 400 by 400 avatar from a name such as "person-LA". A person gets a disc, others a full
 * square with a lift for "garage" and an awning otherwise.
 */
import { block, disc, shape, text } from './strokes';

/**
 * Equal initials give equal hues, whatever their order: "LA" is (76 + 65) * 47 + 214 = 6841, which
 * leaves 1.
 */
const hueOf = (name: string) => [...name].reduce((sum, letter) => sum + letter.charCodeAt(0) * 47, 214) % 360;

const awning = [0, 1, 2, 3, 4, 5]
  .map((at) =>
    shape(
      `M${50 + at * 50} 96H${100 + at * 50}V150A25 25 0 0 1 ${50 + at * 50} 150Z`,
      at % 2 ? '#fff' : 'hsl(8 66% 54%)',
    ),
  )
  .join('');
const lift =
  block(76, 118, 20, 190, '#f0a021') + block(304, 118, 20, 190, '#f0a021') + block(60, 104, 280, 24, '#f0a021', 6);

/** "person-LA", "shop-ML" or "garage-ĐP": initials, over a shop's awning or in a garage's lift. */
export function initialsPicture(name: string): string {
  // A name containing "store" becomes a shop without initials, so its hue is the starting value,
  // 214.
  const [who = '', initials = ''] = name.includes('store') ? ['shop'] : name.split('-');
  const hue = hueOf(initials);
  const ground = `<linearGradient id='a' x2='1' y2='1'><stop stop-color='hsl(${hue} 48% 50%)'/><stop offset='1' stop-color='hsl(${hue + 24} 56% 32%)'/></linearGradient>`;
  const drawing =
    who === 'person'
      ? disc(200, 200, 280, 'url(#a)') + text(initials, 200, 258, 164)
      : block(0, 0, 400, 400, 'url(#a)') +
        (who === 'garage' ? lift : awning) +
        text(initials, 200, 286, who === 'shop' ? 124 : 104);
  return `<svg xmlns='http://www.w3.org/2000/svg' width='400' height='400' viewBox='0 0 400 400'><defs>${ground}</defs>${drawing}</svg>`;
}
