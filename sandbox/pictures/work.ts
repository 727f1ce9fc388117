import { block, deep, disc, glass, iron, line, placed, repeated, rubber, shape, steel, tint, turned } from './strokes';

const wheel = (x: number, y: number, r: number) =>
  disc(x, y, r, rubber) + disc(x, y, r * 0.62, steel) + disc(x, y, r * 0.2, '#2b333d');

const car =
  shape(
    'M18 262Q14 216 62 206L112 198Q152 142 196 138H258Q300 142 334 200Q380 206 386 232V270Q386 282 372 282H32Q18 282 18 262Z',
    tint,
  ) +
  shape('M130 198Q160 156 198 154H214V200Z', glass) +
  shape('M228 154H256Q288 158 312 200H228Z', glass) +
  line('M30 246H380', '#00000022', 5) +
  line('M236 222H258', '#ffffffb0', 6) +
  block(18, 222, 26, 16, '#fff3c0', 6) +
  block(366, 220, 20, 18, '#e2483d', 6) +
  wheel(102, 280, 40) +
  wheel(304, 280, 40);

/** Vehicles as they come to be repaired, from the side. */
export const vehicles: Record<string, string> = {
  car,
  motorbike:
    line('M296 270L258 122L224 112', iron, 13) +
    line('M110 276L196 246', iron, 20) +
    shape(
      'M92 196Q140 170 196 184L216 232Q240 246 262 218L250 150L276 148L306 236Q276 284 214 274H148Q88 270 92 196Z',
      tint,
    ) +
    shape('M88 178Q150 154 208 178L202 194H100Z', rubber) +
    disc(270, 146, 19, '#fff3c0') +
    block(76, 200, 20, 16, '#e2483d', 5) +
    wheel(104, 280, 46) +
    wheel(306, 280, 46),
  truck:
    block(22, 96, 236, 164, '#f3f5f8', 8) +
    repeated(8, 28, 0, block(40, 104, 3, 146, '#cfd6df')) +
    shape('M268 142H326Q342 142 350 158L380 214V266H268Z', tint) +
    shape('M284 158H322L346 212H284Z', glass) +
    block(22, 260, 358, 22, iron, 4) +
    block(362, 236, 20, 14, '#fff3c0', 4) +
    wheel(84, 290, 36) +
    wheel(162, 290, 36) +
    wheel(318, 290, 36),
  ship:
    shape('M24 226H376L328 308Q322 318 308 318H92Q76 318 70 306Z', tint) +
    shape('M32 240H368L360 254H40Z', '#ffffffc0') +
    shape('M120 226V156H252L278 226Z', '#f7f9fb') +
    block(138, 172, 34, 28, glass, 5) +
    block(184, 172, 34, 28, glass, 5) +
    block(176, 76, 8, 80, iron) +
    shape('M184 78L236 96L184 114Z', '#d6342c') +
    line('M12 326Q44 308 76 326T140 326T204 326T268 326T332 326T396 326', '#5aa2d6', 14),
};

/** Vehicles that are being helped. */
export const rescues: Record<string, string> = {
  foam:
    car +
    [
      [70, 186, 30],
      [112, 164, 38],
      [168, 132, 42],
      [226, 124, 36],
      [282, 142, 42],
      [334, 186, 30],
      [200, 108, 24],
    ]
      .map(([x = 0, y = 0, r = 0]) => disc(x, y, r, '#ffffffe8') + disc(x - r / 3, y - r / 3, r / 4, '#cfe6f7'))
      .join('') +
    repeated(5, 66, 0, line('M62 62l-8 22M86 34l-8 22', '#5aa2d6', 7)),
  tow: placed(
    0,
    0,
    1,
    shape('M250 150H318Q334 150 344 168L384 222V280H250Z', tint) +
      shape('M268 168H314L344 220H268Z', glass) +
      block(262, 136, 44, 14, '#f08a24', 5) +
      block(14, 252, 246, 26, iron, 4) +
      line('M236 250L176 120L60 150', '#f0a021', 16) +
      line('M60 150V196', '#2b333d', 6) +
      line('M60 196q18 14 2 26', steel, 9) +
      block(364, 246, 20, 14, '#fff3c0', 4) +
      wheel(92, 290, 38) +
      wheel(316, 290, 38),
  ),
  flatbed:
    placed(6, 12, 0.62, car.replaceAll(tint, deep)) +
    shape('M262 160H320Q336 160 344 176L384 226V282H262Z', tint) +
    shape('M278 176H316L344 222H278Z', glass) +
    block(274, 146, 40, 14, '#f08a24', 5) +
    block(8, 214, 256, 20, '#f0a021', 4) +
    block(8, 234, 256, 42, iron, 4) +
    wheel(78, 290, 34) +
    wheel(152, 290, 34) +
    wheel(322, 290, 34),
  flooded:
    car +
    shape('M0 262Q34 242 68 262T136 262T204 262T272 262T340 262T408 262V352H0Z', '#3d8fe0d0') +
    line('M20 300Q50 286 80 300T140 300M220 306Q250 292 280 306T340 306', '#ffffff80', 7),
  charging:
    placed(0, 0, 1, car) +
    block(300, 40, 74, 112, '#f7f9fb', 12) +
    shape('M344 52L318 100H336L328 140L358 88H340Z', '#2fa36b') +
    line('M300 130C250 130 250 200 262 226', '#2b333d', 9),
};

/** What repair workers bring. */
export const tools: Record<string, string> = {
  tools:
    turned(
      42,
      block(182, 116, 36, 204, steel, 14) +
        shape('M150 44L176 92H224L250 44Q286 84 252 126L218 146H182L148 126Q114 84 150 44Z', steel) +
        disc(200, 316, 28, steel) +
        disc(200, 316, 12, '#4a5563'),
    ) +
    turned(
      -42,
      block(172, 44, 56, 124, tint, 18) +
        repeated(3, 16, 0, block(180, 58, 6, 92, '#00000030', 3)) +
        block(190, 166, 20, 132, steel) +
        shape('M182 296H218L212 338H188Z', iron),
    ),
  diagnosis:
    line('M200 300C200 380 340 350 350 250', rubber, 13) +
    block(326, 200, 52, 60, rubber, 8) +
    block(62, 50, 240, 262, tint, 30) +
    block(82, 74, 200, 142, '#12181f', 12) +
    line('M96 160H130L146 110L170 190L190 136L204 160H268', '#7df0b0', 8) +
    [0, 1, 2].map((at) => disc(124 + at * 58, 262, 18, ['#3ba672', '#fff', '#e2483d'][at] ?? '')).join(''),
  airConditioning:
    line('M110 250C60 330 150 350 130 300M290 250C340 330 250 350 270 300', '#2b333d', 15) +
    line('M110 250C70 310 130 340 120 322', '#2f7fd6', 15) +
    line('M290 250C330 310 270 340 280 322', '#d6342c', 15) +
    block(70, 214, 260, 50, iron, 14) +
    [
      [120, '#2f7fd6', -40],
      [280, '#d6342c', 50],
    ]
      .map(
        ([x, colour, angle]) =>
          disc(Number(x), 146, 80, String(colour)) +
          disc(Number(x), 146, 64, '#fff') +
          turned(Number(angle), line(`M${x} 146V100`, '#1b2430', 8), Number(x), 146) +
          disc(Number(x), 146, 10, '#1b2430'),
      )
      .join(''),
  key: turned(
    38,
    block(186, 26, 28, 130, steel, 5) +
      repeated(4, 0, 26, shape('M214 46l-10 9 10 9z', '#5d6977')) +
      block(140, 146, 120, 168, rubber, 40) +
      [190, 236, 278].map((y, at) => disc(200, y, 19 - at * 2, ['#e9eef4', '#e9eef4', '#e2483d'][at] ?? '')).join('') +
      line('M200 326A26 26 0 1 1 199 326', steel, 8),
  ),
  fuel:
    line('M230 82L300 44', rubber, 26) +
    shape('M84 110Q84 88 106 88H236L316 156V318Q316 338 296 338H104Q84 338 84 318Z', '#d6342c') +
    line('M122 124H220', '#8f1f1a', 22) +
    line('M118 186L282 312M282 186L118 312', '#8f1f1a', 13) +
    disc(200, 248, 46, '#fff') +
    shape('M200 212Q232 250 218 272Q200 286 182 272Q168 250 200 212Z', '#f08a24'),
  paint:
    shape('M76 176H216V316Q146 344 76 316Z', steel) +
    disc(146, 176, 70, iron, 20) +
    disc(146, 176, 58, tint, 15) +
    block(76, 222, 140, 62, tint) +
    line('M84 170Q146 50 208 170', '#7d8a99', 6) +
    turned(
      24,
      block(252, 60, 76, 46, tint, 8) + block(258, 102, 64, 22, steel) + block(278, 122, 24, 130, '#c7853a', 10),
      290,
      160,
    ),
};
