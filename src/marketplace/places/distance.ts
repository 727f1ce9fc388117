import { requestUrl } from '~/core/backend/client';

/** The way by road to a buyer. Numbers may arrive as text. */
export interface DistanceEstimate {
  /** In minutes. */
  time_value: number | string;
  /** In km. */
  distance_value: number | string;
  /** What a delivery over this way costs, in đồng. */
  fee: number | string;
}

/** A position as the backend gave it. */
export interface Place {
  lat?: number | string;
  lng?: number | string;
}

export const loadDistance = (from: Place, customer: Place): Promise<Partial<DistanceEstimate>> =>
  requestUrl<unknown, DistanceEstimate>('get-distance.php', 'post', {
    lat: from.lat ?? null,
    lng: from.lng ?? null,
    clat: customer.lat ?? null,
    clng: customer.lng ?? null,
  });
