/*
 * Wraps an icon's inner markup in one 512 by 512 SVG. Icons come from a hand-drawn path or from
 * ionicons with the outer tag removed, and an unknown name gets the image icon. The group supplies
 * the colour to both kinds, and its style rules give meaning to the class names in the ionicons
 * markup.
 */
import * as icons from 'ionicons/icons';

/**
 * The path sets its own fill and stroke width because the group would otherwise pass on a solid
 * fill and a width of 0. Circles end .1 beside their start, since an arc back to the very same
 * point is not drawn.
 */
const drawn = (path: string) =>
  `<path d='${path}' fill='none' stroke-width='32' stroke-linecap='round' stroke-linejoin='round'/>`;
/**
 * Strips the data prefix with the opening svg tag, and the closing tag. The g flag is needed for
 * both: without it only the first match would go and a stray closing tag would end the outer SVG
 * early.
 */
const inside = (icon: string) => icon.replace(/^data:[^<]*<svg[^>]*>|<\/svg>$/g, '');

/** Of categories and types of vehicles, by their file's name. The first are those that the icon set lacks. */
const known: Record<string, string> = {
  truck: drawn(
    'M84 352H32V128h272v224H172M304 208h96l80 72v72h-52M340 352h-36M128 308a44 44 0 1 0 .1 0M384 308a44 44 0 1 0 .1 0',
  ),
  tow: drawn(
    'M84 352H32v-72h240v72H172M272 280V160h112l96 112v80h-52M340 352h-68M64 280 176 96v88a22 22 0 1 1-22 22M128 308a44 44 0 1 0 .1 0M384 308a44 44 0 1 0 .1 0',
  ),
  trailer: drawn('M204 352H32V144h400v208h-20M432 320h56M248 308a44 44 0 1 0 .1 0M368 308a44 44 0 1 0 .1 0'),
  motorbike: drawn(
    'M112 308a60 60 0 1 0 .1 0M400 308a60 60 0 1 0 .1 0M400 368l-56-224h-56M372 248l-40 88H216c0-64-44-96-104-96H64M112 200h136l-24 136',
  ),
  tyre: drawn(
    'M256 40a216 216 0 1 0 .1 0M256 136a120 120 0 1 0 .1 0M256 216a40 40 0 1 0 .1 0M256 136v80M370 219l-76 25M326 353l-47-65M186 353l47-65M142 219l76 25',
  ),
  filter: drawn('M64 128h384v256H64zM128 192v128M192 192v128M256 192v128M320 192v128M384 192v128'),
  belt: drawn(
    'M190 122l202 40a96 96 0 0 1 0 188l-202 40a136 136 0 1 1 0-268M168 192a64 64 0 1 0 .1 0M376 224a32 32 0 1 0 .1 0',
  ),
  shock: drawn('M256 32v64M176 96h160M336 144l-160 40 160 48-160 48 160 48-160 40M176 416h160M256 416v64'),
  wiper: drawn('M48 224a296 296 0 0 1 416 0L352 400H160zM256 400l96-192'),
  brake: inside(icons.discOutline),
  battery: inside(icons.batteryChargingOutline),
  oil: inside(icons.waterOutline),
  spark: inside(icons.flashOutline),
  gear: inside(icons.settingsOutline),
  lamp: inside(icons.bulbOutline),
  cooling: inside(icons.thermometerOutline),
  camera: inside(icons.videocamOutline),
  wrench: inside(icons.buildOutline),
  wash: inside(icons.sparklesOutline),
  bus: inside(icons.busOutline),
  ship: inside(icons.boatOutline),
  car: inside(icons.carSportOutline),
};

/** A small icon without a ground: the app lays it on its own colours. */
export const iconPicture = (name: string): string =>
  `<svg xmlns='http://www.w3.org/2000/svg' width='96' height='96' viewBox='0 0 512 512'>
    <style>g{fill:#12467f;stroke:#12467f;stroke-width:0}.ionicon-fill-none{fill:none}.ionicon-stroke-width{stroke-width:32px}</style>
    <g>${known[name] ?? inside(icons.imageOutline)}</g></svg>`;
