/*
 * Builds the SVG fragments for brakes, suspension, chain and tyre as strings by kind. The key
 * "disc" is only a property name: the calls to disc inside the record still reach the imported
 * helper. The shoes are one half drawn twice, the second through translate(400 0) scale(-1 1),
 * which sends x to 400 - x, so 168 becomes 232 and the halves mirror about x = 200. The chain
 * strokes one path twice, dark at width 24 and then dashed at 14, which leaves a dark rim of 5 on
 * either side; swapped, the dark stroke would hide the links.
 */
import {
  around,
  block,
  brand,
  deep,
  disc,
  iron,
  line,
  placed,
  repeated,
  rubber,
  shape,
  steel,
  text,
  tint,
  turned,
} from './strokes';

/**
 * One brake pad, symmetrical about x = 200: the rivets at 120 and 280, and at 142 and 258, each
 * add up to 400. The iron lining covers the middle of the coloured plate and leaves its rim and
 * ears in view, so it has to follow the plate. "pads" shows it twice: at 0.78 the centre falls on
 * x = 220 and the lowest corners on y = 190, at 0.92 on x = 198 and y = 329, so the smaller pad
 * stands above the larger one.
 */
const pad =
  shape('M76 92Q200 56 324 92L330 118H366V158H334L322 236Q200 204 78 236L66 158H34V118H70Z', deep) +
  shape('M84 100Q200 66 316 100L318 118H82Z', '#ffffff30') +
  shape('M98 112Q200 84 302 112L292 216Q200 190 108 216Z', iron) +
  shape('M104 118Q200 92 296 118L295 132Q200 106 105 132Z', '#ffffff38') +
  line('M200 98V194', '#2b333d', 8) +
  [120, 142, 258, 280].map((x) => disc(x, 168, 3, '#2b333d')).join('');

/** What a vehicle rolls, springs and stops on. */
export const chassis: Record<string, string> = {
  pads: placed(64, 6, 0.78, pad) + placed(14, 112, 0.92, pad),
  disc:
    disc(208, 206, 152, '#6f7c8a') +
    disc(200, 200, 152, steel) +
    disc(200, 200, 142, '#00000010') +
    around(12, disc(200, 74, 7, '#5d6977') + disc(212, 96, 6, '#5d6977')) +
    disc(200, 200, 84, iron) +
    disc(200, 200, 74, tint) +
    around(5, disc(200, 152, 10, '#2b333d')) +
    disc(200, 200, 26, '#2b333d'),
  shoes:
    [1, -1]
      .map(
        (side) =>
          `<g transform='translate(${side > 0 ? 0 : 400} 0) scale(${side} 1)'>${
            line('M168 60A150 150 0 0 0 168 340', iron, 36) + line('M176 78A128 128 0 0 0 176 322', tint, 22)
          }</g>`,
      )
      .join('') +
    line(
      'M158 116l10-12 10 24 10-24 10 24 10-24 10 24 10-24 10 12M158 290l10-12 10 24 10-24 10 24 10-24 10 24 10-24 10 12',
      '#7d8a99',
      6,
    ),
  shock: turned(
    20,
    disc(200, 52, 62, iron, 16) +
      disc(200, 46, 62, steel, 14) +
      block(190, 18, 20, 90, steel, 4) +
      block(170, 170, 60, 156, iron, 10) +
      block(176, 170, 12, 150, '#ffffff30') +
      repeated(6, 0, 28, line('M140 98L258 82', deep, 13)) +
      repeated(6, 0, 28, line('M142 84L258 110', tint, 17)) +
      disc(200, 232, 70, steel, 14) +
      disc(200, 340, 26, iron) +
      disc(200, 340, 12, '#dfe5ec'),
  ),
  mount:
    block(76, 296, 248, 30, iron, 8) +
    disc(102, 310, 10, '#dfe5ec') +
    disc(298, 310, 10, '#dfe5ec') +
    shape('M106 296L132 176H268L294 296Z', steel) +
    disc(200, 190, 92, iron) +
    disc(200, 190, 76, rubber) +
    around(3, disc(200, 138, 13, '#0f141a')) +
    disc(200, 190, 36, steel) +
    disc(200, 190, 18, tint) +
    block(188, 54, 24, 60, steel, 5),
  link: turned(
    -48,
    block(88, 190, 224, 20, steel, 10) +
      [70, 330]
        .map(
          (x) =>
            disc(x, 200, 40, iron) +
            disc(x, 200, 28, rubber) +
            disc(x - 8, 192, 9, '#ffffff50') +
            block(x - 11, 100, 22, 66, steel, 4) +
            repeated(5, 0, 9, line(`M${x - 10} 108h20`, '#7d8a99', 3)) +
            block(x - 22, 140, 44, 24, tint, 5),
        )
        .join(''),
  ),
  chain:
    disc(200, 200, 140, steel) +
    around(6, disc(200, 122, 26, '#00000038')) +
    disc(200, 200, 60, tint) +
    around(4, disc(200, 160, 8, '#2b333d')) +
    disc(200, 200, 24, '#2b333d') +
    line('M200 54A146 146 0 1 1 199 54', '#2b333d', 24) +
    line('M200 54A146 146 0 1 1 199 54', '#d2ab56', 14, '17 8.5'),
  tyre:
    disc(200, 200, 158, rubber) +
    around(36, block(192, 42, 16, 20, '#0f141a', 3)) +
    disc(200, 200, 134, '#333c47') +
    `<g opacity='.8'>${text(brand, 200, 96, 20, '#cdd5de')}</g>` +
    disc(200, 200, 96, steel) +
    disc(200, 200, 86, '#2b333d') +
    around(5, shape('M186 186L176 116H224L214 186Z', steel) + line('M200 120V180', '#7d8a99', 5)) +
    disc(200, 200, 28, steel) +
    disc(200, 200, 15, tint) +
    line('M96 130A126 126 0 0 1 150 84', '#ffffff40', 8),
};
