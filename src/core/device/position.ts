import { Geolocation } from '@capacitor/geolocation';
import { logFailure } from '../backend/http';
import { isIos } from './phone';

export interface Position {
  lat: number;
  lng: number;
}

/** What the plugin fails with when the device took too long. */
const TOO_LATE = 'OS-PLUG-GLOC-0010';

/** Asks for the exact position, or for one that may be two or three kilometres off. */
async function locate(enableHighAccuracy: boolean): Promise<Position> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/position')).readPosition();
  try {
    const { coords } = await Geolocation.getCurrentPosition({ enableHighAccuracy, timeout: 15_000 });
    return { lat: coords.latitude, lng: coords.longitude };
  } catch (error) {
    // In a building there may be no exact one.
    if (enableHighAccuracy && (error as { code?: string }).code === TOO_LATE) return locate(false);
    throw error;
  }
}

let last: { position: Position; at: number } | undefined;

/** Where the device is now. Fails when the user refuses or the device can't tell. */
export async function readPosition(exact = true): Promise<Position> {
  try {
    const position = await locate(exact);
    last = { position, at: Date.now() };
    return position;
  } catch (error) {
    logFailure('Error getting location', error);
    throw error;
  }
}

const RECENT = 60_000; // ms

/** For what only tells how far away things are: a device takes a second or more to find out where it is now. */
export async function recentPosition(): Promise<Position> {
  if (last && Date.now() - last.at < RECENT) return last.position;
  // This fails where the position is switched off. To find it then, Android would ask at each list to switch it on.
  if (!__SANDBOX__) await Geolocation.checkPermissions();
  // iPhones take up to ten seconds for the exact one.
  return readPosition(!isIos());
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
