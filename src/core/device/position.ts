import { Geolocation } from '@capacitor/geolocation';
import { logFailure } from '../backend/http';
import { isIos } from './phone';

export interface Position {
  lat: number;
  lng: number;
}

/** What the plugin fails with when the device took too long. */
const TOO_LATE = 'OS-PLUG-GLOC-0010';

/** Asks the device for its exact position, or for one that may be two or three kilometres off. */
async function locate(exact: boolean): Promise<Position> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/position')).readPosition();
  try {
    // iPhones take up to ten seconds for the exact one.
    const timeout = exact ? 15_000 : 10_000;
    const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy: exact, timeout });
    return { lat: coords.latitude, lng: coords.longitude };
  } catch (error) {
    // In a building there may be no exact one.
    if (exact && (error as { code?: string }).code === TOO_LATE) return locate(false);
    throw error;
  }
}

let last: { position: Position; at: number } | undefined;

async function remember(search: () => Promise<Position>): Promise<Position> {
  try {
    const position = await search();
    last = { position, at: Date.now() };
    return position;
  } catch (error) {
    logFailure('Error getting location', error);
    throw error;
  }
}

/** Ends with the latest search for a rough position. */
let rough: Promise<unknown> | undefined;

/** Where the device is now. Fails when the user refuses or the device can't tell. */
export const readPosition = (): Promise<Position> =>
  remember(async () => {
    // An iPhone answers all its searches at once, and this one would get the rough position.
    await rough;
    return locate(true);
  });

const RECENT = 60_000; // ms

/** For what only tells how far away things are: a device takes a second or more to find out where it is now. */
export async function recentPosition(): Promise<Position> {
  if (last && Date.now() - last.at < RECENT) return last.position;
  const search = remember(async () => {
    // This fails where the position is switched off. Otherwise, Android would ask at each list to switch it on.
    if (!__SANDBOX__) await Geolocation.checkPermissions();
    // The exact one of an iPhone would keep people waiting.
    return locate(!isIos());
  });
  if (isIos()) rough = search.catch(() => undefined);
  return search;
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
