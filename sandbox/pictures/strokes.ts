/** What every drawing is made of. All are drawn on a canvas of 400, standing on a ground at 340. */

const paint = (name: string) => `url(#${name})`;

/** The colour of the kind of part, and darker; the others are the same everywhere. */
export const [tint, deep, steel, iron, rubber, glass] = ['tint', 'deep', 'steel', 'iron', 'rubber', 'glass'].map(
  paint,
) as [string, string, string, string, string, string];

export const disc = (x: number, y: number, r: number, fill: string, ry = r) =>
  `<ellipse cx='${x}' cy='${y}' rx='${r}' ry='${ry}' fill='${fill}'/>`;

export const block = (x: number, y: number, width: number, height: number, fill: string, r = 0) =>
  `<rect x='${x}' y='${y}' width='${width}' height='${height}' rx='${r}' fill='${fill}'/>`;

export const shape = (d: string, fill: string) => `<path d='${d}' fill='${fill}'/>`;

export const line = (d: string, colour: string, width: number, dashes = '') =>
  `<path d='${d}' fill='none' stroke='${colour}' stroke-width='${width}' stroke-dasharray='${dashes}' stroke-linecap='${dashes ? 'butt' : 'round'}' stroke-linejoin='round'/>`;

export const turned = (angle: number, drawing: string, x = 200, y = 200) =>
  `<g transform='rotate(${angle} ${x} ${y})'>${drawing}</g>`;

export const placed = (x: number, y: number, scale: number, drawing: string) =>
  `<g transform='translate(${x} ${y}) scale(${scale})'>${drawing}</g>`;

/** The same thing several times around the middle. */
export const around = (times: number, drawing: string) =>
  Array.from({ length: times }, (_, at) => turned((at * 360) / times, drawing)).join('');

/** The same thing several times in a row. */
export const repeated = (times: number, dx: number, dy: number, drawing: string) =>
  Array.from({ length: times }, (_, at) => `<g transform='translate(${at * dx} ${at * dy})'>${drawing}</g>`).join('');

export const text = (words: string, x: number, y: number, size: number, fill = '#fff') =>
  `<text x='${x}' y='${y}' font-size='${size}' fill='${fill}' text-anchor='middle' font-weight='700' font-family='Arial,sans-serif'>${words}</text>`;

/** Stands for the maker's name. */
export const brand = '{brand}';
