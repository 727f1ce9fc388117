import { Geolocation } from '@capacitor/geolocation';
import { logFailure } from '../backend/http';

export interface Position {
  lat: number;
  lng: number;
}

async function locate(): Promise<Position> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/position')).readPosition();
  const { coords } = await Geolocation.getCurrentPosition();
  return { lat: coords.latitude, lng: coords.longitude };
}

let last: { position: Position; at: number } | undefined;

/** Where the device is now. Fails when the user refuses or the device can't tell. */
export async function readPosition(): Promise<Position> {
  try {
    const position = await locate();
    last = { position, at: Date.now() };
    return position;
  } catch (error) {
    logFailure('Error getting location', error);
    throw error;
  }
}

const RECENT = 60_000; // ms

/** For what only tells how far away things are: a device takes a second or more to find out where it is now. */
export const recentPosition = async (): Promise<Position> =>
  last && Date.now() - last.at < RECENT ? last.position : readPosition();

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
