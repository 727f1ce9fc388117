import { readFileSync } from 'node:fs';
import { create } from 'qrcode';
import type { Page } from '../protocol';
import { flagPicture } from './flags';
import { goodPicture } from './goods';
import { iconPicture } from './icons';
import { initialsPicture } from './people';
import { mapTile } from './tiles';

/** Every good's: a parcel is opened. */
const video = readFileSync(new URL('./unboxing.mp4', import.meta.url));

const folders = /^\/(upload|quanlythongtin\/upload|mobile\/drivana_v3\/src\/assets\/img)\//;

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
  const name = decodeURIComponent(pathname).replace(/^.*\/|\.\w+$/g, '');
  const draw = pathname.includes('/icon/')
    ? iconPicture
    : pathname.includes('/nation_flag/')
      ? flagPicture
      : /^(person|shop|garage)-|store/.test(name)
        ? initialsPicture
        : goodPicture;
  return { body: draw(name), type: 'image/svg+xml' };
}
