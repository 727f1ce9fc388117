import { boatOutline, carOutline } from 'ionicons/icons';
import { vehicleKinds } from '../vehicles';

/** Drawn in lines like the kit's own, which has none of these. */
const lines = (d: string) =>
  `data:image/svg+xml;utf8,<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 512 512' class='ionicon'><path stroke-linecap='round' stroke-linejoin='round' d='${d}' class='ionicon-fill-none ionicon-stroke-width'/></svg>`;
const wheel = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

export const motorbike = lines(
  `${wheel(104, 352, 56)}${wheel(408, 352, 56)}M160 352h120l48-112h-88l-32 40H96M328 240l-24-112h-48M304 128l56 16M328 240l80 112`,
);
const truck = lines(
  `${wheel(144, 368, 40)}${wheel(376, 368, 40)}M104 368H48V128h256v240H184M304 192h88l72 88v88h-48M336 368h-32M392 192v88h72`,
);
const tractor = lines(
  `${wheel(160, 336, 96)}${wheel(408, 376, 56)}M112 248V112h144l32 128h144q24 0 24 24v64M256 336h96M376 240v-80M176 112v120`,
);
const digger = lines(
  'M88 360h208a36 36 0 0 1 0 72H88a36 36 0 0 1 0-72ZM96 360V232h112v-72h72v200M264 232l64-128 120 72-24 112M464 288h-88q0 64 56 64Z',
);

const drawings = [motorbike, carOutline, truck, boatOutline, tractor, digger];

export const kinds = vehicleKinds.map((text, at) => ({ text, icon: drawings[at] }));
