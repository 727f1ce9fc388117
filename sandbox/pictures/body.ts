/*
 * Builds the SVG markup for the outer parts of a vehicle once, when the module loads, and keeps it
 * as strings by kind. Each value is a sum of fragments, and SVG paints later elements over earlier
 * ones, so the order of the terms is the stacking order: in the headlight the rubber housing comes
 * first and the translucent sheen last. goodPicture finds a drawing here by the first part of a
 * picture's name and puts it in a 400 by 400 space. The keys are merged with those of the sibling
 * records, where a later duplicate would replace an earlier one.
 */
import {
  block,
  deep,
  disc,
  glass,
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
 * One bulb, used twice in "bulbs" and leant by -8 and 8 about 120, 200. The parts share the centre
 * line x = 120 (70 + 100 / 2, 84 + 72 / 2, 104 + 32 / 2), so a part that gets wider must also move
 * left by half the gain. The two yellow windows come last because they lie wholly within the steel
 * block and would vanish beneath it.
 */
const bulb =
  repeated(6, 0, 15, block(70, 216, 100, 9, iron, 4)) +
  block(84, 176, 72, 40, rubber, 6) +
  disc(120, 176, 54, steel, 14) +
  block(104, 74, 32, 98, steel, 8) +
  block(110, 88, 20, 22, '#ffe680', 3) +
  block(110, 120, 20, 22, '#ffe680', 3);

/**
 * One wiper with the steel joint last, so that it covers both strokes. "wipers" draws it again at
 * 0.86 with the offset 46, 56: the right end at x = 330 lands at 329.8, almost where it was, while
 * the left end moves from 62 to 99.3. The pair therefore lines up on the right only as long as
 * scale and offset change together.
 */
const blade =
  line('M62 300L330 92', rubber, 14) +
  line('M62 288Q210 130 330 80', deep, 12) +
  shape('M176 166l44-34 20 26-44 34z', steel);

/** What is seen of a vehicle from outside. */
export const body: Record<string, string> = {
  headlight:
    shape('M34 222C64 128 196 92 366 108C366 190 338 268 282 292C180 312 78 296 34 222Z', rubber) +
    shape('M52 220C84 142 200 108 350 122C348 190 324 256 274 276C184 294 92 280 52 220Z', '#4a5563') +
    disc(236, 200, 54, steel) +
    disc(236, 200, 42, glass) +
    disc(224, 188, 14, '#fff') +
    disc(138, 220, 38, steel) +
    disc(138, 220, 28, glass) +
    disc(130, 212, 9, '#fff') +
    line('M72 206C116 144 220 124 330 134', '#fff7d6', 11) +
    disc(310, 176, 16, '#f5a742') +
    shape('M60 214C96 146 190 118 262 116L120 276C92 264 70 244 60 214Z', '#ffffff28'),
  bulbs: placed(0, 20, 1, turned(-8, bulb, 120, 200)) + placed(150, 34, 1, turned(8, bulb, 120, 200)),
  worklights: [0, 1]
    .map((at) =>
      placed(
        at * 176,
        at * 26,
        1,
        block(38, 118, 160, 140, rubber, 18) +
          block(50, 130, 136, 116, steel, 10) +
          repeated(3, 44, 0, disc(74, 164, 18, '#fff3b8') + disc(74, 212, 18, '#fff3b8')) +
          line('M60 262v30h116v-30', iron, 12),
      ),
    )
    .join(''),
  markers:
    turned(
      -6,
      block(52, 92, 296, 84, rubber, 20) +
        block(64, 102, 272, 60, '#e3572f', 14) +
        repeated(6, 42, 0, disc(94, 132, 12, '#ffc9a8')),
    ) +
    turned(
      -6,
      block(52, 214, 296, 84, rubber, 20) +
        block(64, 224, 272, 60, '#f0a021', 14) +
        repeated(6, 42, 0, disc(94, 254, 12, '#fff0bf')),
    ),
  wipers: blade + placed(46, 56, 0.86, blade),
  mirror:
    shape('M302 236L372 270V318L282 296Z', rubber) +
    shape('M40 186Q42 92 148 88L270 96Q340 104 336 182L326 238Q318 292 240 290L120 284Q40 276 40 186Z', tint) +
    shape('M66 190Q66 118 152 114L258 120Q310 126 308 186L300 230Q294 266 236 264L128 260Q66 254 66 190Z', glass) +
    shape('M70 214L150 176L210 206L256 170L306 200L300 230Q294 266 236 264L128 260Q80 256 70 214Z', '#6f9f7c') +
    shape('M96 130L178 116L116 250Q84 244 72 212Z', '#ffffff55'),
  horns: [0, 1]
    .map((at) =>
      placed(
        at * 150 + 4,
        at * 84 + 26,
        0.6,
        line('M200 148A60 60 0 1 0 262 214', iron, 40) +
          disc(200, 200, 118, rubber) +
          disc(200, 200, 96, tint) +
          disc(200, 200, 66, deep) +
          disc(200, 200, 36, rubber) +
          shape('M280 110L392 70V226L306 236Z', tint) +
          disc(392, 148, 24, '#12181f', 78),
      ),
    )
    .join(''),
  camera: turned(
    -12,
    line('M300 220C380 220 372 330 250 330', rubber, 12) +
      block(90, 120, 220, 156, rubber, 24) +
      disc(190, 198, 70, steel) +
      disc(190, 198, 58, '#12181f') +
      disc(190, 198, 36, '#2a4d78') +
      disc(174, 182, 14, '#bfe0ff') +
      disc(206, 216, 6, '#7fb2e6') +
      [0, 1, 2, 3].map((at) => disc(284, 146 + at * 34, 7, '#f5e3a4')).join(''),
  ),
  tyreSensors:
    block(66, 70, 268, 150, rubber, 26) +
    block(80, 84, 240, 122, '#12181f', 16) +
    [
      [130, 126],
      [270, 126],
      [130, 186],
      [270, 186],
    ]
      .map(([x, y]) => text('2.3', Number(x), Number(y), 32, '#7df0b0'))
      .join('') +
    block(184, 100, 32, 88, '#3c4856', 12) +
    repeated(
      4,
      72,
      0,
      block(66, 268, 52, 62, rubber, 10) +
        disc(92, 268, 26, tint, 10) +
        line('M76 290v28M92 290v28M108 290v28', '#5b6675', 4),
    ),
};
