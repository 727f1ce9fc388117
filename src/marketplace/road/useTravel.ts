import { useCallback, useEffect, useRef, useState } from 'react';
import { findRoute, type Route } from '~/core/device/maps';
import { type Position, readPosition } from '~/core/device/position';
import { usePositionReport } from './usePositionReport';

interface Options {
  route: string;
  entry: number;
  /** The order that one is on the way for: another one has a way of its own. */
  order: string | undefined;
  /** Where the order's way begins; undefined until that is known. */
  point: Position | undefined;
  post: ((position: Position) => Promise<unknown>) | undefined;
  reportsLeaving?: boolean;
}

export interface Travel {
  /** Where the device is. */
  at?: Position;
  way?: Route;
}

/** Someone drives to a point: their place is reported, and the way between the two drawn anew each time. */
export function useTravel({ route, entry, order, point, post, reportsLeaving }: Options): Travel {
  const [held, setHeld] = useState<Travel & { order?: string }>({ order });
  const latest = useRef({ order, rounds: 0, drawn: 0 });
  latest.current.order = order;
  const { lat, lng } = point ?? {};

  const draw = useCallback(
    async (at: Position) => {
      const round = ++latest.current.rounds;
      const tell = (news: Travel) => {
        if (order === latest.current.order) {
          setHeld((held) => ({ ...(held.order === order && held), ...news, order }));
        }
      };
      tell({ at });
      if (lat === undefined || lng === undefined || !(at.lat || at.lng)) return;
      const way = await findRoute({ lat, lng }, at);
      // A slow one counts unless a later one has been drawn already.
      if (!way || round < latest.current.drawn) return;
      latest.current.drawn = round;
      tell({ way });
    },
    [order, lat, lng],
  );

  // The first way doesn't wait for a report to be due.
  useEffect(() => {
    if (entry && lat !== undefined) readPosition().then(draw, () => undefined);
  }, [entry, lat, draw]);

  usePositionReport({ route, entry, apply: draw, post, reportsLeaving });
  return held.order === order ? held : {};
}
