/*
 * Builds the SVG fragments for workshop and boat equipment as strings by kind, for goodPicture to
 * look up and wrap. Order carries the depth: the rope lists its coils from the lowest, y = 286, up
 * to 160, so each higher coil lies over the one below, and each has a dark stroke of 36 under a
 * dashed one of 26, which leaves 5 dark at either edge. The propeller joins a blade with its shade
 * and gleam before around gets them, so they stay together. The second navigation light is shifted
 * by 172: the first base ends at 188, the second starts at 212.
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
 * One cable clamp, drawn about x = 35 with its grip ending at y = 124. "cables" moves it down by
 * 70, so the grip reaches 194 and hides the cable end at 190; the cables must therefore be drawn
 * before the clamps. The offsets 34, 98, 236 and 300 put the centres at 69, 133, 271 and 335,
 * close to the ends at 70, 130, 270 and 330. The red cable joins the outer two ends and the dark
 * one the inner two, so each colour passed has to follow that order. Neighbouring jaws overlap
 * slightly, and the later call lies on top.
 */
const clamp = (colour: string) =>
  line('M20 70L0 10M50 70L70 10', colour, 20) +
  disc(35, 74, 24, colour) +
  block(22, 74, 26, 50, colour, 8) +
  line('M-2 4l12 8M72 4l-12 8', '#c9a14a', 8);

/** What one works with, and what a ship needs. */
export const equipment: Record<string, string> = {
  inflator:
    line('M292 200C380 170 384 330 300 322', rubber, 16) +
    block(72, 86, 216, 246, tint, 40) +
    block(90, 104, 180, 110, '#12181f', 18) +
    text('2.4', 168, 178, 56, '#7df0b0') +
    text('BAR', 238, 178, 18, '#7df0b0') +
    [0, 1, 2].map((at) => disc(126 + at * 54, 256, 17, '#ffffffe0')).join('') +
    line('M112 300H248', '#00000030', 8) +
    block(276, 306, 40, 30, steel, 6),
  cables:
    line('M70 190C40 320 190 350 200 270S330 230 330 190', '#c93029', 14) +
    line('M130 190C120 250 180 330 250 300S280 220 270 190', '#2b333d', 14) +
    placed(34, 70, 1, clamp('#d6342c')) +
    placed(98, 70, 1, clamp('#2b333d')) +
    placed(236, 70, 1, clamp('#2b333d')) +
    placed(300, 70, 1, clamp('#d6342c')),
  jack:
    line('M250 226L372 92', iron, 18) +
    line('M340 128L376 88', rubber, 26) +
    shape('M38 268L90 232H300L342 262V308H38Z', '#d6342c') +
    shape('M86 240L210 150L246 156L180 262Z', deep) +
    disc(222, 148, 44, iron, 13) +
    disc(222, 140, 36, rubber, 10) +
    [86, 300].map((x) => disc(x, 308, 32, rubber) + disc(x, 308, 13, steel)).join('') +
    text(brand, 208, 292, 24),
  torch: turned(
    -30,
    shape('M318 132L420 70V330L318 268Z', '#fff8d890') +
      block(64, 166, 180, 68, rubber, 16) +
      repeated(7, 18, 0, block(88, 170, 7, 60, '#5b6675')) +
      shape('M236 166L276 134H310V266H276L236 234Z', iron) +
      disc(312, 200, 14, '#fff3b0', 66) +
      disc(216, 200, 10, '#ef4a43') +
      block(52, 176, 18, 48, tint, 6),
  ),
  propeller:
    around(
      3,
      shape('M186 190C110 150 118 36 204 34C284 46 262 130 216 190Z', steel) +
        shape('M200 176C214 120 244 96 240 62C274 96 244 150 214 188Z', '#00000022') +
        line('M146 98C150 66 176 50 200 48', '#ffffff90', 6),
    ) +
    disc(200, 200, 46, iron) +
    disc(200, 200, 32, steel) +
    disc(200, 200, 14, '#2b333d'),
  lifeVest:
    shape('M98 70Q130 46 160 62Q166 130 194 150V338H92Q70 338 70 312V190Q104 150 98 70Z', '#f2701d') +
    shape('M302 70Q270 46 240 62Q234 130 206 150V338H308Q330 338 330 312V190Q296 150 302 70Z', '#f2701d') +
    block(70, 214, 260, 20, '#2b333d') +
    block(70, 284, 260, 20, '#2b333d') +
    [214, 284].map((y) => block(180, y - 5, 40, 30, '#f6f2e6', 6)).join('') +
    block(94, 170, 76, 24, '#dfe9ef', 4) +
    block(230, 170, 76, 24, '#dfe9ef', 4),
  rope:
    [
      [140, 286],
      [146, 244],
      [140, 202],
      [132, 160],
    ]
      .map(
        ([r, y]) =>
          `<ellipse cx='200' cy='${y}' rx='${r}' ry='46' fill='none' stroke='#b98d4f' stroke-width='36'/><ellipse cx='200' cy='${y}' rx='${r}' ry='46' fill='none' stroke='#e6c48a' stroke-width='26' stroke-dasharray='13 6'/>`,
      )
      .join('') +
    line('M328 170C380 190 384 270 346 326', '#b98d4f', 30) +
    line('M328 170C380 190 384 270 346 326', '#e6c48a', 20, '13 6'),
  anode:
    shape('M60 192L110 140H336L298 192Z', '#e1e6ec') +
    block(60, 192, 238, 116, steel, 6) +
    shape('M298 192L336 140V252L298 308Z', '#8793a1') +
    [110, 246].map((x) => disc(x, 250, 22, '#5d6977') + disc(x, 250, 11, '#c7853a')).join('') +
    text('Zn', 178, 268, 44, '#4a5563'),
  bilgePump:
    block(112, 276, 176, 50, rubber, 10) +
    repeated(10, 17, 0, block(120, 284, 7, 36, '#5b6675')) +
    block(126, 116, 148, 166, tint, 26) +
    block(140, 130, 18, 136, '#ffffff50', 9) +
    disc(200, 116, 74, deep, 22) +
    line('M270 246H350', '#2b333d', 44) +
    repeated(4, 17, 0, block(292, 220, 6, 52, '#5b6675')) +
    line('M214 100C220 40 270 40 300 60M190 100C190 50 230 24 290 36', '#d6342c', 7) +
    text(brand, 206, 214, 22),
  navigationLights: [
    ['#d63a34', 0],
    ['#27a05f', 172],
  ]
    .map(([colour, x]) =>
      placed(
        Number(x),
        0,
        1,
        block(40, 286, 148, 34, rubber, 10) +
          shape('M54 286V176Q54 104 114 104T174 176V286Z', String(colour)) +
          line('M78 270V180Q80 134 112 130', '#ffffff80', 12) +
          block(46, 94, 136, 26, iron, 12),
      ),
    )
    .join(''),
};
