import { isSet } from '~/core/backend/reply';
import { recentPosition } from '~/core/device/position';
import { distance } from '~/core/format/numbers';
import { useRecord } from '~/core/screen/useRecord';
import type { Place } from '~/marketplace/places/distance';

/**
 * Tells how far away a place is, as the device itself reckons it; undefined while that isn't known. Where the device was
 * found last counts until it is found anew. An entry of 0 asks for nothing.
 */
export function useDistance(entry: number) {
  const { data: here } = useRecord({ key: entry ? 'here' : null, revision: entry, load: recentPosition });
  return ({ lat = 0, lng = 0 }: Place) =>
    here && isSet(lat) && isSet(lng) ? distance(lat, lng, here.lat, here.lng) : undefined;
}
