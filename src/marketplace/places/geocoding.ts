import { getJson } from '~/core/backend/client';
import { GEOCODEURL, MAPSKEY, needed } from '~/core/backend/settings';
import type { Position } from '~/core/device/position';

interface GeocodeReply {
  status: string;
  results: { formatted_address: string; geometry: { location: { lat: number | string; lng: number | string } } }[];
}

export interface PlacedAddress extends Position {
  address: string;
}

/** The service answered, but knows no such place. */
export class PlaceUnknown extends Error {
  override name = 'PlaceUnknown';
}

export const PLACE_UNKNOWN = 'Dữ liệu không tìm thấy';

async function geocode(params: { latlng: string } | { address: string }): Promise<GeocodeReply['results']> {
  const key = needed('MAPSKEY', MAPSKEY);
  const reply = await getJson<GeocodeReply>(needed('GEOCODEURL', GEOCODEURL), { ...params, key });
  if (reply.status !== 'OK') throw new PlaceUnknown(PLACE_UNKNOWN);
  return reply.results ?? [];
}

/** The address of a position: the second result, since the first is a code that nobody writes on a parcel. */
export const addressOfPosition = async ({ lat, lng }: Position): Promise<string | undefined> =>
  (await geocode({ latlng: `${lat},${lng}` }))[1]?.formatted_address;

/** Where a typed address is, and how the service writes it. */
export async function positionOfAddress(address: string): Promise<PlacedAddress> {
  const [first] = await geocode({ address });
  if (!first) throw new PlaceUnknown(PLACE_UNKNOWN);
  const { lat, lng } = first.geometry.location;
  return { lat: Number(lat), lng: Number(lng), address: first.formatted_address };
}
