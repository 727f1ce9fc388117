import { useEffect, useState } from 'react';
import { get } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { rowsOf } from '~/core/backend/reply';
import { findRoute, type Route } from '~/core/device/maps';
import type { Position } from '~/core/device/position';
import { isShown } from '~/core/screen/frame';
import { loadDistance } from '../places/distance';
import { formatTravelTime } from './travelTime';

export type Coordinate = number | string | null | undefined;

/** Where the two ends of an order are: its customer, and its courier or repair worker. */
export type DeliveryPosition = Record<
  'latcus' | 'lngcus' | 'lat_ship' | 'lng_ship' | 'tsc_lat' | 'tsc_lng',
  Coordinate
>;

interface Options {
  route: string;
  /** Of the visit: each entry begins anew. */
  entry: number;
  /** Null follows nothing. */
  order: string | null;
  party: 'shipper' | 'worker';
  /** Without it only the travel time is asked for. */
  withRoute?: boolean;
}

export interface Tracking {
  customer?: Position;
  traveller?: Position;
  way?: Route;
  /** In words; 0 until the first estimate, undefined while nobody knows where one of the two is. */
  time?: string | 0;
}

const PERIOD = 10_000;

/** A place that isn't known comes as nothing, or as 0, 0. */
export function positionOf(lat: Coordinate, lng: Coordinate): Position | undefined {
  const at = { lat: Number(lat), lng: Number(lng) };
  return Number.isFinite(at.lat) && Number.isFinite(at.lng) && (at.lat || at.lng) ? at : undefined;
}

const loadPlaces = async (banhang_id: string) =>
  rowsOf(await get<DeliveryPosition[]>({ func: 'gdeliverylatlngbyorrderID', banhang_id }))[0];

/**
 * Follows whoever brings an order or does its job, every ten seconds while the screen is in front. A slow reply doesn't
 * hold up the next round; it counts unless a later one has been shown already.
 */
export function useDeliveryTracking({ route, entry, order, party, withRoute = true }: Options): Tracking {
  const key = `${party} ${order}`;
  const [held, setHeld] = useState<Tracking & { key: string }>({ key, time: 0 });

  useEffect(() => {
    if (!entry || order === null) return;
    let timer = 0;
    let rounds = 0;
    const told = { places: 0, way: 0, time: 0 };
    let ended = false;
    setHeld((held) => ({ ...(held.key === key && held), key, time: 0 }));

    const tell = (what: keyof typeof told, round: number, news: Partial<Tracking>) => {
      if (ended || round < told[what]) return;
      told[what] = round;
      setHeld((held) => ({ ...held, ...news }));
    };

    const follow = async (round: number) => {
      const place = await loadPlaces(order);
      if (!place) return;
      const { latcus, lngcus } = place;
      const [lat, lng] = party === 'shipper' ? [place.lat_ship, place.lng_ship] : [place.tsc_lat, place.tsc_lng];
      const [customer, traveller] = [positionOf(latcus, lngcus), positionOf(lat, lng)];
      if (withRoute) tell('places', round, { customer, traveller });
      if (!customer || !traveller) return tell('time', round, { time: undefined });
      if (withRoute) void findRoute(customer, traveller).then((way) => way && tell('way', round, { way }));
      const { time_value } = await loadDistance(
        { lat: lat ?? '', lng: lng ?? '' },
        { lat: latcus ?? '', lng: lngcus ?? '' },
      );
      tell('time', round, { time: formatTravelTime(Number(time_value)) });
    };

    const step = () => {
      if (!isShown(route)) return;
      follow(++rounds).catch((error) => logFailure('An order was not followed', error));
      timer = window.setTimeout(step, PERIOD);
    };
    step();
    return () => {
      ended = true;
      window.clearTimeout(timer);
    };
  }, [route, entry, order, party, withRoute, key]);

  return held.key === key ? held : { time: 0 };
}
