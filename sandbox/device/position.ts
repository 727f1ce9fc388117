import type { Position } from '../../src/core/device/position';

/** A browser that was allowed to tells its own position; otherwise the device is where the sandbox says. */
export async function readPosition(): Promise<Position> {
  const answer = await fetch('/sandbox/position');
  if (!answer.ok) throw new Error('User denied Geolocation');
  const permission = await navigator.permissions.query({ name: 'geolocation' });
  if (permission.state !== 'granted') return answer.json();
  const { coords } = await new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject),
  );
  return { lat: coords.latitude, lng: coords.longitude };
}
