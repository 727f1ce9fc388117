import * as icons from 'ionicons/icons';
import { create } from 'qrcode';
import type { Page } from './protocol';
import { mapTile } from './tiles';
import { video } from './video';

const folders = /^\/(upload|quanlythongtin\/upload|mobile\/drivana_v3\/src\/assets\/img)\//;

/** Drawings that the icon set lacks, as lines on a canvas of 512. */
const own = {
  truck:
    'M84 352H32V128h272v224H172M304 208h96l80 72v72h-52M340 352h-36M128 308a44 44 0 1 0 .1 0M384 308a44 44 0 1 0 .1 0',
  tow: 'M84 352H32v-72h240v72H172M272 280V160h112l96 112v80h-52M340 352h-68M64 280 176 96v88a22 22 0 1 1-22 22M128 308a44 44 0 1 0 .1 0M384 308a44 44 0 1 0 .1 0',
  trailer: 'M204 352H32V144h400v208h-20M432 320h56M248 308a44 44 0 1 0 .1 0M368 308a44 44 0 1 0 .1 0',
  motorbike:
    'M112 308a60 60 0 1 0 .1 0M400 308a60 60 0 1 0 .1 0M400 368l-56-224h-56M372 248l-40 88H216c0-64-44-96-104-96H64M112 200h136l-24 136',
  tyre: 'M256 40a216 216 0 1 0 .1 0M256 136a120 120 0 1 0 .1 0M256 216a40 40 0 1 0 .1 0M256 136v80M370 219l-76 25M326 353l-47-65M186 353l47-65M142 219l76 25',
  filter: 'M64 128h384v256H64zM128 192v128M192 192v128M256 192v128M320 192v128M384 192v128',
  belt: 'M190 122l202 40a96 96 0 0 1 0 188l-202 40a136 136 0 1 1 0-268M168 192a64 64 0 1 0 .1 0M376 224a32 32 0 1 0 .1 0',
  shock: 'M256 32v64M176 96h160M336 144l-160 40 160 48-160 48 160 48-160 40M176 416h160M256 416v64',
  mirror: 'M96 176a48 48 0 0 1 48-48h240a64 64 0 0 1 64 64v64a96 96 0 0 1-96 96H176a80 80 0 0 1-80-80zM240 352v80h-64',
  wiper: 'M48 224a296 296 0 0 1 416 0L352 400H160zM256 400l96-192',
  seat: 'M152 64h88l40 208h128v80H200zM216 352v96M376 352v96',
  steering: 'M256 48a208 208 0 1 0 .1 0M256 200a56 56 0 1 0 .1 0M200 256H48M312 256h152M256 312v152',
};

/** What is drawn for a file, by a word in its name. The first that fits counts. */
const drawings: [words: string, icon: string][] = [
  ...Object.entries(own).map(([name, path]): [string, string] => [
    name,
    `<path d='${path}' stroke-linecap='round' stroke-linejoin='round' class='ionicon-fill-none ionicon-stroke-width'/>`,
  ]),
  ['brake', icons.discOutline],
  ['battery', icons.batteryChargingOutline],
  ['oil', icons.waterOutline],
  ['spark', icons.flashOutline],
  ['gear', icons.settingsOutline],
  ['chain', icons.cogOutline],
  ['lamp', icons.bulbOutline],
  ['cooling', icons.thermometerOutline],
  ['camera', icons.videocamOutline],
  ['wrench', icons.buildOutline],
  ['wash', icons.sparklesOutline],
  ['paint', icons.colorPaletteOutline],
  ['gauge', icons.speedometerOutline],
  ['fuel', icons.flaskOutline],
  ['key', icons.keyOutline],
  ['phone', icons.phonePortraitOutline],
  ['fire', icons.flameOutline],
  ['torch', icons.flashlightOutline],
  ['first-aid', icons.medkitOutline],
  ['horn', icons.megaphoneOutline],
  ['mat', icons.gridOutline],
  ['propeller', icons.apertureOutline],
  ['life-vest', icons.helpBuoyOutline],
  ['rope', icons.infiniteOutline],
  ['box', icons.cubeOutline],
  ['voucher', icons.ticketOutline],
  ['bus', icons.busOutline],
  ['ship', icons.boatOutline],
  ['car', icons.carSportOutline],
  ['provider-1 store shop', icons.storefrontOutline],
  ['provider-2', icons.constructOutline],
  ['person avatar', icons.personOutline],
  ['flag', icons.flagOutline],
];

const inside = (icon: string) => icon.replace(/^data:[^<]*<svg[^>]*>|<\/svg>$/g, '');

function draw(path: string): string {
  const icon = drawings.find(([words]) => words.split(' ').some((word) => path.includes(word)))?.[1];
  // Small icons have no ground of their own: the app lays them on its own colours.
  const small = path.includes('/icon/');
  const close = /-detail|provider|person|avatar|store|flag/.test(path);
  const size = small ? 512 : close ? 1100 : 1850;
  const ground = small
    ? ''
    : `<rect x='${-size}' y='${-size}' width='${3 * size}' height='${3 * size}' fill='#e8edf5'/>`;
  const from = (512 - size) / 2;
  return `<svg xmlns='http://www.w3.org/2000/svg' width='600' height='600' viewBox='${from} ${from} ${size} ${size}'>
    <style>.i{color:${small ? '#12467f' : '#9db0cb'};fill:currentColor;stroke:currentColor;stroke-width:0}
    .ionicon-fill-none{fill:none}.ionicon-stroke-width{stroke-width:32px}</style>
    ${ground}<g class='i'>${inside(icon ?? icons.imageOutline)}</g></svg>`;
}

/** What is uploaded for an order when it is placed: its code, for scanners. */
function qrPicture(code: string): string {
  const { size, data } = create(code).modules;
  const dark = Array.from(data, (bit, index) => (bit ? `M${index % size} ${Math.floor(index / size)}h1v1h-1z` : ''));
  return `<svg xmlns='http://www.w3.org/2000/svg' width='480' height='480' viewBox='-1 -1 ${size + 2} ${size + 2}'
    shape-rendering='crispEdges'><path fill='#fff' d='M-1-1h${size + 2}v${size + 2}H-1z'/><path d='${dark.join('')}'/></svg>`;
}

/** The pictures of the market, all drawn. A name with "missing" in it has none. */
export function picture({ pathname }: URL): Page | undefined {
  const [, z, x, y] = /^\/sandbox\/tiles\/(\d+)\/(\d+)\/(\d+)\.svg$/.exec(pathname) ?? [];
  if (z) return { body: mapTile(Number(z), Number(x), Number(y)), type: 'image/svg+xml' };
  const [, code] = /^\/upload\/qr\/(\w+)\.svg$/.exec(pathname) ?? [];
  if (code) return { body: qrPicture(code), type: 'image/svg+xml' };
  if (!folders.test(pathname)) return undefined;
  if (pathname.includes('missing')) return { body: '', type: 'text/plain', status: 404 };
  if (pathname.endsWith('.mp4')) return { body: video, type: 'video/mp4' };
  return { body: draw(pathname.replace(folders, '/')), type: 'image/svg+xml' };
}
