import { Geolocation } from '@capacitor/geolocation';
import { logFailure } from '../backend/http';

export interface Position {
  lat: number;
  lng: number;
}

/** Where the device is now. Fails when the user refuses or the device can't tell. */
export async function readPosition(): Promise<Position> {
  try {
    if (__SANDBOX__) return await (await import('../../../sandbox/device/position')).readPosition();
    const { coords } = await Geolocation.getCurrentPosition();
    return { lat: coords.latitude, lng: coords.longitude };
  } catch (error) {
    logFailure('Error getting location', error);
    throw error;
  }
}
