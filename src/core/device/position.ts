import { type Position as Found, Geolocation } from '@capacitor/geolocation';
import { logFailure } from '../backend/http';
import { isIos } from './phone';

export interface Position {
  lat: number;
  lng: number;
}

/** What the plugin fails with when the device took too long, and when an iPhone doesn't know yet and goes on searching. */
const TOO_LATE = 'OS-PLUG-GLOC-0010';
const NOT_YET = 'OS-PLUG-GLOC-0002';

/** Asks an Android phone for its exact position, or for one that may be two kilometres off. */
async function ask(exact: boolean): Promise<Found> {
  try {
    return await Geolocation.getCurrentPosition({ enableHighAccuracy: exact, timeout: exact ? 15_000 : 10_000 });
  } catch (error) {
    // In a building there may be no exact one.
    if (exact && (error as { code?: string }).code === TOO_LATE) return ask(false);
    throw error;
  }
}

const RECENT = 60_000; // ms
const LONGEST = 10_000; // ms
const PATIENCE = 3_000; // ms
const EXACT = 100; // m
const ROUGH = 1_000; // m

/**
 * Watches an iPhone until it knows its position. One that is asked takes ten seconds for that. One that is watched tells at
 * once where it was last, and soon, ever more exactly, where it is.
 */
function watch(): Promise<Found> {
  const begun = Date.now();
  let latest: Found | undefined;
  let id: Promise<string>;
  return new Promise<Found>((resolve, reject) => {
    const late = { code: TOO_LATE, message: 'Not found in time' };
    const end = (error: unknown = late) => (latest ? resolve(latest) : reject(error));
    // It says nothing while it asks whether it may tell, and the answer to that may never come.
    setTimeout(end, 60_000);
    id = Geolocation.watchPosition({ enableHighAccuracy: true, timeout: LONGEST }, (found, error) => {
      if (!found) return error.code === NOT_YET ? void setTimeout(end, LONGEST, error) : end(error);
      // Where it was some time ago doesn't count. If it may only tell the area, though, it looks for that once in a while.
      const oldest = begun - (found.coords.accuracy > ROUGH ? 20 * RECENT : RECENT);
      if (found.timestamp < oldest) return void setTimeout(end, LONGEST);
      latest = found;
      if (found.timestamp >= begun && found.coords.accuracy <= EXACT) end();
      else setTimeout(end, PATIENCE);
    });
  }).finally(async () => Geolocation.clearWatch({ id: await id }));
}

/** What an iPhone is watched for by all who want to know its position meanwhile. */
let watched: Promise<Found> | undefined;

const watchTogether = (): Promise<Found> => {
  watched ??= watch().finally(() => {
    watched = undefined;
  });
  return watched;
};

async function locateIphone(exact: boolean): Promise<Found> {
  const begun = Date.now();
  let found = await watchTogether();
  const isExact = () => found.coords.accuracy <= EXACT && found.timestamp >= begun;
  // On a lonely road, it knows the area, or where it was before, long before the place.
  for (let more = 2; exact && !isExact() && more > 0; more--) found = await watchTogether().catch(() => found);
  return found;
}

async function locate(exact = true): Promise<Position> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/position')).readPosition();
  const { coords } = await (isIos() ? locateIphone(exact) : ask(exact));
  return { lat: coords.latitude, lng: coords.longitude };
}

let last: { position: Position; at: number } | undefined;

async function remember(search: Promise<Position>): Promise<Position> {
  try {
    const position = await search;
    last = { position, at: Date.now() };
    return position;
  } catch (error) {
    logFailure('Error getting location', error);
    throw error;
  }
}

/** Whether the device may still find out where it is, as after a tunnel. All other failures need somebody to do something. */
export const isPassing = (error: unknown): boolean => [TOO_LATE, NOT_YET].includes((error as { code: string }).code);

/** Where the device is now. Fails when the user refuses or the device can't tell. */
export const readPosition = (): Promise<Position> => remember(locate());

/** For what only tells how far away things are: a device takes a second or more to find out where it is now. */
export const recentPosition = async (): Promise<Position> =>
  last && Date.now() - last.at < RECENT ? last.position : remember(locateUnasked());

/** Android would ask at each list to switch the position on, and whoever allows only the rough one for the exact one. */
async function locateUnasked(): Promise<Position> {
  if (__SANDBOX__) return locate();
  // This fails where the position is switched off.
  const { location, coarseLocation } = await Geolocation.checkPermissions();
  return locate(!isIos() && (location === 'granted' || coarseLocation !== 'granted'));
}

const NEEDED = 'Hệ thống cần bạn cho phép dịch vụ định vị để cấp quyền xác định vị trí.';

/** For what can't do without the position: asks for the permission until the user gives it. No screen calls it. */
export async function checkGPSPermission(): Promise<void> {
  for (;;) {
    try {
      let allowed = await Geolocation.checkPermissions();
      if (allowed.coarseLocation !== 'granted') {
        if (allowed.location === 'granted') return;
        allowed = await Geolocation.requestPermissions({ permissions: ['coarseLocation'] });
      }
      if (allowed.coarseLocation === 'granted') {
        const found = await Geolocation.getCurrentPosition({ enableHighAccuracy: true }).catch(() => undefined);
        if (found) return;
      }
    } catch (error) {
      return window.alert(String(error));
    }
    window.alert(NEEDED);
  }
}
