import { block, brand, deep, disc, iron, line, repeated, rubber, shape, steel, text, tint, turned } from './strokes';

/** What an engine needs, and drinks. */
export const engine: Record<string, string> = {
  spark: turned(
    32,
    block(186, 26, 28, 34, steel, 6) +
      block(174, 54, 52, 122, '#f7f4ee', 12) +
      repeated(4, 0, 16, block(170, 66, 60, 7, '#d9d4c8', 4)) +
      block(178, 134, 44, 14, tint) +
      shape('M148 172h104l10 14v32l-10 12H148l-10-12v-32z', steel) +
      block(176, 172, 48, 58, '#ffffff70') +
      block(166, 230, 68, 16, iron) +
      block(172, 246, 56, 84, steel) +
      repeated(8, 0, 10, line('M172 250L228 256', '#7d8a99', 4)) +
      block(194, 330, 12, 16, '#c7853a') +
      line('M222 332V360H200', iron, 9),
  ),
  airFilter: turned(
    -7,
    block(48, 120, 304, 190, deep, 20) +
      block(48, 106, 304, 188, tint, 20) +
      block(72, 128, 256, 144, '#fffaf0', 6) +
      repeated(14, 18, 0, block(76, 128, 8, 144, '#d8cdb4')) +
      line('M72 200H328', '#ffffffb0', 8),
  ),
  cabinFilter: turned(
    -7,
    block(56, 122, 288, 176, '#2b333d', 10) +
      block(56, 108, 288, 176, '#5b6675', 10) +
      repeated(15, 18, 0, block(68, 118, 9, 156, '#343d49')) +
      block(56, 186, 288, 26, '#ffffffe0') +
      text(`${brand} →`, 200, 206, 19, '#12467f'),
  ),
  canister:
    block(112, 112, 176, 214, tint, 22) +
    block(112, 112, 40, 214, '#ffffff40', 22) +
    repeated(11, 15, 0, block(120, 286, 8, 40, '#00000030', 4)) +
    disc(200, 116, 88, steel, 26) +
    disc(200, 114, 74, rubber, 20) +
    disc(200, 114, 60, steel, 15) +
    disc(200, 114, 24, '#2b333d', 7) +
    text(brand, 204, 222, 32) +
    line('M140 242H266', '#fff', 5),
  belt:
    [
      [rubber, 42],
      ['#5d6977', 30],
      ['#252c35', 24],
      ['#5d6977', 16],
      ['#252c35', 10],
    ]
      .map(([colour, width]) =>
        line(
          'M112 92C40 128 70 322 152 318S216 226 270 240S366 178 322 104S174 60 112 92Z',
          String(colour),
          Number(width),
        ),
      )
      .join('') + line('M92 122C62 180 78 270 118 300', '#ffffff40', 5),
  radiator:
    block(56, 70, 288, 250, iron, 14) +
    block(74, 104, 252, 184, '#aeb9c6') +
    repeated(21, 12, 0, block(76, 104, 5, 184, '#76828f')) +
    repeated(7, 0, 26, block(74, 112, 252, 7, '#dbe2ea')) +
    block(50, 64, 300, 42, rubber, 14) +
    block(50, 286, 300, 42, rubber, 14) +
    disc(110, 60, 26, tint, 14) +
    line('M344 84H380M56 306H24', '#3a424d', 22),
  battery:
    shape('M58 138L92 100H352L342 138Z', '#46515f') +
    block(52, 138, 296, 186, rubber, 12) +
    block(52, 138, 296, 36, deep, 10) +
    block(52, 190, 296, 92, tint) +
    text(brand, 200, 232, 40) +
    text('12V', 200, 268, 26) +
    repeated(6, 38, 0, disc(118, 120, 11, '#2b333d', 5)) +
    block(88, 78, 40, 34, '#d3302f', 6) +
    block(292, 78, 40, 34, '#1d232b', 6) +
    block(52, 300, 296, 24, '#00000040', 10),
  oil:
    shape(
      'M104 156Q104 118 142 110L150 74H214L222 108L286 146Q304 158 304 182V318Q304 338 284 338H124Q104 338 104 318Z',
      tint,
    ) +
    shape('M250 170Q272 168 274 190V262Q272 280 252 270Z', deep) +
    block(146, 48, 74, 38, '#2b333d', 8) +
    repeated(6, 11, 0, block(152, 52, 4, 30, '#ffffff40')) +
    block(118, 186, 116, 116, '#fff', 10) +
    text(brand, 176, 214, 22, '#1b2430') +
    shape('M176 226Q204 262 190 278Q176 292 162 278Q148 262 176 226Z', tint) +
    line('M118 148Q122 132 146 124', '#ffffff90', 8),
  coolant:
    shape('M92 132H262L300 170V322Q300 338 284 338H108Q92 338 92 322Z', tint) +
    shape('M262 132L300 170V322Q300 338 284 338H262Z', deep) +
    block(116, 84, 60, 50, '#3a424d', 8) +
    line('M196 132V102H268L276 146', '#3a424d', 20) +
    block(108, 200, 140, 96, '#fff', 8) +
    text(brand, 178, 232, 25, '#1b2430') +
    text('COOLANT', 178, 262, 20, '#d3302f') +
    line('M124 278H232', '#d3302f', 5),
};
