/*
 * Builds the SVG fragments for things inside a vehicle as strings by kind, which goodPicture later
 * looks up and wraps. Where the mat and the washer bottle carry a maker's name they draw the
 * imported brand text, which goodPicture replaces in the finished markup, so a fixed word there
 * would stay the same for all makers. The mat's grid comes from two passes: way 1 slants from 92,
 * 110 to 132, 296 and way -1 from 92, 296 to 132, 110. The steering wheel's arcs end at x = 199,
 * not 200, because SVG leaves out an arc that ends where it starts.
 */
import {
  block,
  brand,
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
 * One folded towel, 40 high and drawn from y = 0, so that the caller alone decides where it lies.
 * "towels" puts the five at 112 + at * 44, that is 112, 156, 200, 244 and 288, which leaves a gap
 * of 4 between them and ends the stack at 328; a higher towel needs a larger step. The fold and
 * the seam are see-through black and white (hex alpha 22 is about 13%, 45 about 27%), so they
 * shade whatever colour is passed. The pairs in that list mix strings and numbers, hence the
 * String and Number calls that satisfy the type checker.
 */
const towel = (colour: string) =>
  block(64, 0, 272, 40, colour, 18) + line('M84 30H316', '#00000022', 4) + line('M330 20H92', '#ffffff45', 5, '3 6');

/** What is at hand inside. */
export const cabin: Record<string, string> = {
  dashcam:
    block(150, 52, 100, 26, iron, 8) +
    block(184, 70, 32, 60, rubber) +
    block(44, 122, 312, 164, rubber, 34) +
    block(56, 132, 288, 142, '#343d49', 28) +
    disc(146, 204, 62, steel) +
    disc(146, 204, 52, '#12181f') +
    disc(146, 204, 34, '#2a4d78') +
    disc(132, 190, 13, '#bfe0ff') +
    disc(160, 220, 5, '#7fb2e6') +
    block(232, 160, 88, 56, glass, 6) +
    shape('M232 204l30-22 22 14 18-12 18 14v18h-88z', '#7b8895') +
    disc(240, 244, 6, '#ef4a43') +
    text('2K', 296, 252, 24),
  phoneHolder:
    disc(200, 326, 84, rubber, 18) +
    line('M200 320L214 236', iron, 24) +
    turned(
      8,
      block(128, 36, 150, 256, '#12181f', 24) +
        block(138, 50, 130, 228, glass, 14) +
        line('M154 250L190 180L232 150L248 74', '#2f6fd6', 10) +
        disc(248, 78, 12, '#e2483d') +
        block(114, 150, 20, 64, tint, 6) +
        block(272, 150, 20, 64, tint, 6),
    ),
  steering:
    line('M200 62A138 138 0 1 1 199 62', rubber, 42) +
    line('M200 62A138 138 0 1 1 199 62', tint, 28) +
    line('M200 52A148 148 0 0 1 336 150', '#ffffff50', 6) +
    line('M200 76A124 124 0 1 1 199 76', '#fff3d6', 3, '8 7') +
    shape('M74 184H326L316 218H250L224 318H176L150 218H84Z', iron) +
    shape('M140 172H260L250 240Q200 262 150 240Z', rubber) +
    disc(200, 206, 20, steel),
  mat: turned(
    -5,
    shape('M72 84Q200 58 328 84L346 314Q200 344 54 314Z', rubber) +
      shape('M88 100Q200 78 312 100L328 300Q200 324 72 300Z', tint) +
      [-1, 1]
        .map((way) =>
          repeated(7, 36, 0, line(`M${92} ${way > 0 ? 110 : 296}L${108 + 24} ${way > 0 ? 296 : 110}`, '#fff2dc66', 3)),
        )
        .join('') +
      block(150, 262, 100, 34, rubber, 8) +
      text(brand, 200, 286, 19),
  ),
  seat:
    block(154, 30, 92, 62, deep, 22) +
    block(176, 88, 10, 24, steel) +
    block(214, 88, 10, 24, steel) +
    shape('M118 140Q118 104 156 104H244Q282 104 282 140L296 258H104Z', deep) +
    shape('M146 128Q146 118 160 118H240Q254 118 254 128L260 252H140Z', tint) +
    repeated(4, 0, 28, line('M148 148Q200 156 252 148', '#00000030', 4)) +
    block(78, 244, 244, 78, deep, 30) +
    block(112, 244, 176, 70, tint, 18) +
    repeated(3, 44, 0, line('M156 250V308', '#00000030', 4)) +
    block(96, 318, 208, 16, iron, 6),
  towels: [
    ['#6aa9dc', 0],
    ['#f0b254', 1],
    ['#7cc49a', 2],
    ['#e98174', 3],
    ['#8f8bd8', 4],
  ]
    .map(([colour, at]) => placed(0, 112 + Number(at) * 44, 1, towel(String(colour))))
    .join(''),
  washer:
    shape('M128 150Q128 122 170 112V84H230V112Q272 122 272 150V318Q272 338 252 338H148Q128 338 128 318Z', glass) +
    shape('M128 186H272V318Q272 338 252 338H148Q128 338 128 318Z', '#3d8fe0') +
    block(164, 46, 72, 44, '#1d4f91', 8) +
    block(140, 206, 120, 96, '#fff', 8) +
    text(brand, 200, 236, 22, '#1d4f91') +
    line('M164 278Q200 236 236 278M182 288Q200 268 218 288', '#3d8fe0', 7) +
    line('M146 160V300', '#ffffff80', 8),
  extinguisher:
    line('M232 88C330 80 322 190 296 236', rubber, 14) +
    shape('M284 224h26l12 62h-50z', rubber) +
    shape('M134 160Q134 110 200 110T266 160V322Q266 340 248 340H152Q134 340 134 322Z', '#d6342c') +
    block(146, 150, 18, 170, '#ffffff50', 9) +
    block(180, 84, 40, 30, steel) +
    line('M150 62L246 76M156 92H246', '#2b333d', 13) +
    disc(176, 96, 14, '#fff') +
    block(134, 200, 132, 84, '#fff') +
    text('ABC 1KG', 200, 232, 22, '#1b2430') +
    shape('M200 240q20 20 8 34h-18q-10-14 10-34z', '#f08a24'),
  firstAid:
    line('M148 118V84Q148 70 164 70H236Q252 70 252 84V118', '#8f1f1a', 16) +
    block(54, 112, 292, 218, '#d6342c', 30) +
    block(54, 112, 292, 60, '#e8574e', 30) +
    line('M60 178H340', '#ffffff90', 5, '12 7') +
    disc(200, 240, 64, '#fff') +
    block(186, 194, 28, 92, '#d6342c', 4) +
    block(154, 226, 92, 28, '#d6342c', 4),
};
