/**
 * What the pictures are put together from. Goods stand on a canvas of 400 and a ground at 340; "tint" and "deep" are the
 * picture's colour, light and dark.
 */
const [tint, deep, steel, rubber, glass] = ['tint', 'deep', 'steel', 'rubber', 'glass'].map((name) => `url(#${name})`);
const iron = '#5d6977';
const ink = '#1b2430';

const shape = (d: string, fill = tint) => `<path d='${d}' fill='${fill}'/>`;
const line = (d: string, colour: string, width: number) =>
  `<path d='${d}' fill='none' stroke='${colour}' stroke-width='${width}' stroke-linecap='round' stroke-linejoin='round'/>`;
const block = (x: number, y: number, width: number, height: number, fill = tint, r = 0) =>
  `<rect x='${x}' y='${y}' width='${width}' height='${height}' fill='${fill}' rx='${r}'/>`;
const disc = (x: number, y: number, r: number, fill = tint, ry = r) =>
  `<ellipse cx='${x}' cy='${y}' rx='${r}' ry='${ry}' fill='${fill}'/>`;
const words = (text: string, x: number, y: number, size: number, fill = '#fff') =>
  `<text x='${x}' y='${y}' font-size='${size}' fill='${fill}' text-anchor='middle' font-weight='700' font-family='Arial,sans-serif'>${text}</text>`;
const around = (times: number, drawing: string) =>
  Array.from({ length: times }, (_, at) => `<g transform='rotate(${(at * 360) / times} 200 200)'>${drawing}</g>`).join(
    '',
  );
export const placed = (x: number, y: number, scale: number, drawing: string, angle = 0) =>
  `<g transform='translate(${x} ${y}) scale(${scale}) rotate(${angle} 200 200)'>${drawing}</g>`;

const across = (id: string, from: string, to: string) =>
  `<linearGradient id='${id}' x2='1' y2='1'><stop stop-color='${from}'/><stop offset='1' stop-color='${to}'/></linearGradient>`;

/** An address that holds the whole picture. */
export function svg(width: number, height: number, hue: number, drawing: string, stretched = false): string {
  const colours =
    across('tint', `hsl(${hue} 64% 56%)`, `hsl(${hue} 62% 42%)`) +
    across('deep', `hsl(${hue} 54% 38%)`, `hsl(${hue} 58% 26%)`) +
    across('steel', '#f6f8fa', '#9eabb9') +
    across('rubber', '#4a5461', '#1a2028') +
    across('glass', '#eef8ff', '#a9cfe8') +
    `<radialGradient id='ground' cx='.5' cy='.42' r='.75'><stop stop-color='hsl(${hue} 70% 97%)'/><stop offset='1' stop-color='hsl(${hue} 52% 82%)'/></radialGradient>`;
  const fit = stretched ? ` preserveAspectRatio='none'` : '';
  const text = `<svg xmlns='http://www.w3.org/2000/svg' width='${width}' height='${height}' viewBox='0 0 ${width} ${height}'${fit}><defs>${colours}</defs>${drawing}</svg>`;
  return `data:image/svg+xml,${encodeURIComponent(text)}`;
}

const ground = block(0, 0, 400, 400, 'url(#ground)');
const standing = (drawing: string) =>
  disc(200, 340, 160, '#1b243026', 16) + disc(200, 339, 120, '#1b24302e', 10) + drawing;

/** How a good is shown: whole, from near, or two side by side. */
export const whole = (drawing: string) => ground + placed(32, 24, 0.84, standing(drawing));
export const near = (drawing: string) => ground + placed(-110, -150, 1.7, standing(drawing), -12);
export const pair = (drawing: string) =>
  ground + placed(134, 30, 0.66, standing(drawing)) + placed(-14, 76, 0.74, standing(drawing));

/** Four litres of oil. */
export const can = (maker: string, grade: string) =>
  shape(
    'M104 156Q104 118 142 110L150 74H214L222 108L286 146Q304 158 304 182V318Q304 338 284 338H124Q104 338 104 318Z',
  ) +
  shape('M250 170Q272 168 274 190V262Q272 280 252 270Z', deep) +
  block(146, 46, 74, 40, '#2b333d', 8) +
  line('M156 54V78M168 54V78M180 54V78M192 54V78M204 54V78', '#ffffff40', 4) +
  block(116, 176, 122, 134, '#fff', 10) +
  block(116, 262, 122, 34, deep) +
  words(maker, 177, 203, 20, ink) +
  shape('M177 208Q196 234 186 246Q177 254 168 246Q158 234 177 208Z') +
  words(grade, 177, 287, 24) +
  line('M118 148Q122 132 146 124', '#ffffff90', 8);

/** Up to a litre of it. */
export const bottle = (maker: string, grade: string) =>
  shape('M132 168Q132 136 164 122L168 88H232L236 122Q268 136 268 168V318Q268 338 248 338H152Q132 338 132 318Z') +
  shape('M236 122Q268 136 268 168V318Q268 338 248 338H240Q250 240 236 122Z', deep) +
  block(162, 40, 76, 52, '#2b333d', 8) +
  line('M174 50V82M187 50V82M200 50V82M213 50V82M226 50V82', '#ffffff40', 4) +
  block(132, 184, 118, 112, '#fff') +
  block(132, 250, 118, 32, deep) +
  words(maker, 191, 213, 19, ink) +
  shape('M191 218Q205 236 198 244Q191 249 184 244Q177 236 191 218Z') +
  words(grade, 191, 274, 23) +
  line('M146 166Q148 150 162 142', '#ffffff90', 7);

const wheel = (x: number, y: number, r: number) =>
  disc(x, y, r, rubber) + disc(x, y, r * 0.62, steel) + disc(x, y, r * 0.2, '#2b333d');

export const car =
  shape(
    'M18 262Q14 216 62 206L112 198Q152 142 196 138H258Q300 142 334 200Q380 206 386 232V270Q386 282 372 282H32Q18 282 18 262Z',
  ) +
  shape('M130 198Q160 156 198 154H214V200Z', glass) +
  shape('M228 154H256Q288 158 312 200H228Z', glass) +
  line('M30 246H380', '#00000022', 5) +
  line('M236 222H258', '#ffffffb0', 6) +
  block(18, 222, 26, 16, '#fff3c0', 6) +
  block(366, 220, 20, 18, '#e2483d', 6) +
  wheel(102, 280, 40) +
  wheel(304, 280, 40);

/** A higher one, with room for a family. */
export const offRoader =
  shape(
    'M16 262V218Q18 204 60 196L104 188L136 128Q144 116 164 116H344Q362 116 368 134L384 206V268Q384 280 370 280H30Q16 280 16 262Z',
  ) +
  shape('M126 188L154 138H212V188Z', glass) +
  shape('M226 138H290V188H226Z', glass) +
  shape('M304 138H344L356 188H304Z', glass) +
  line('M160 104H338', iron, 7) +
  line('M28 240H378', '#00000022', 5) +
  line('M230 210H252M308 210H328', '#ffffffb0', 6) +
  block(16, 214, 26, 16, '#fff3c0', 5) +
  block(370, 204, 16, 26, '#e2483d', 5) +
  wheel(102, 280, 46) +
  wheel(304, 280, 46);

export const spanner =
  shape('M150 44L176 92H224L250 44Q286 84 252 126L218 146V316Q200 340 182 316V146L148 126Q114 84 150 44Z', steel) +
  disc(200, 306, 9, iron);

export const brakeDisc =
  disc(206, 206, 144, iron) +
  disc(200, 200, 144, steel) +
  around(12, disc(200, 80, 7, iron) + disc(212, 102, 6, iron)) +
  disc(200, 200, 82, iron) +
  disc(200, 200, 72) +
  around(5, disc(200, 154, 10, '#2b333d')) +
  disc(200, 200, 26, '#2b333d');

export const tyre =
  disc(200, 200, 146, rubber) +
  around(28, line('M200 56V74', '#10151b', 8)) +
  disc(200, 200, 98, '#10151b') +
  disc(200, 200, 92, steel) +
  around(5, shape('M182 128L218 128L210 186H190Z', '#2b333d')) +
  disc(200, 200, 30) +
  around(5, disc(200, 184, 4, '#fff'));

export const steeringWheel =
  line('M200 68A132 132 0 1 1 199 68', '#2b333d', 34) +
  line('M92 128A132 132 0 0 1 308 128', tint ?? '', 34) +
  line('M74 204H326M200 220V322', '#3a424d', 30) +
  disc(200, 204, 54, '#2b333d') +
  disc(200, 204, 30);

export const helmet =
  shape('M62 236Q56 92 204 84Q344 88 346 232L338 300Q334 316 316 316H236Q226 316 222 306L206 264H70Q62 262 62 236Z') +
  shape('M66 176Q74 148 104 148H224Q252 152 250 186L240 244H82Q60 240 66 176Z', rubber) +
  line('M92 172Q98 164 112 164H160', '#ffffff70', 8) +
  line('M258 112Q322 142 322 226', '#ffffff60', 10);

/** The sign of a maker or a shop. */
export const nameplate = (name: string, round = false) => {
  const size = Math.min(64, (round ? 320 : 430) / name.length);
  return round
    ? block(0, 0, 400, 400, deep) + disc(200, 200, 168, '#fff') + disc(200, 200, 152) + words(name, 200, 216, size)
    : block(0, 0, 400, 400, '#fff') +
        shape('M200 66L262 102V150L200 186L138 150V102Z') +
        shape('M200 96L236 117V139L200 160L164 139V117Z', '#fff') +
        words(name, 200, 272, size, ink) +
        line('M120 312H280', tint ?? '', 12);
};

/** Hills of colour along the lower edge. */
export const wave = (colours: string[]) =>
  colours
    .map((colour, at) =>
      shape(`M0 ${40 + at * 50}C130 ${at * 60 - 10} 250 ${150 + at * 24} 400 ${50 + at * 46}V240H0Z`, colour),
    )
    .join('');

/** A phone that has just got its code. */
export const phone =
  block(120, 24, 160, 320, '#2b333d', 26) +
  block(130, 36, 140, 296, '#fff', 18) +
  block(146, 92, 108, 62, tint, 14) +
  shape('M180 150L196 150L176 172Z', deep) +
  words('• • • •', 200, 134, 30) +
  [146, 174, 202, 230].map((x) => block(x, 200, 22, 30, '#e9eef4', 5)).join('') +
  block(146, 258, 108, 32, deep, 10) +
  line('M184 46H216', '#2b333d', 6);

export const discount = (text: string) =>
  around(12, block(176, 66, 48, 268, '#d3302f', 12)) + disc(200, 200, 112, '#d3302f') + words(text, 200, 222, 62);

export const flag =
  block(0, 0, 30, 20, '#da251d') +
  shape('M15 4l1.4 4.2h4.4l-3.6 2.6 1.4 4.2-3.6-2.6-3.6 2.6 1.4-4.2-3.6-2.6h4.4z', '#ff0');

export { block, shape, words };
