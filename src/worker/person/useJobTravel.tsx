import type { ComponentProps } from 'react';
import type { Position } from '~/core/device/position';
import { WorkerDirectionsMap } from '~/core/widgets/maps';
import type { ProviderOrder } from '~/marketplace/provider/useProviderOrder';
import type { TravelPage } from '~/marketplace/road/TravelPage';
import { useTravel } from '~/marketplace/road/useTravel';
import { reportPosition } from './api';

type Parts = Pick<ComponentProps<typeof TravelPage>, 'title' | 'back' | 'order' | 'point' | 'travel' | 'map' | 'retry'>;

/** A worker's way to a point of the job, for TravelPage. */
export function useJobTravel(
  route: string,
  { id, entry, account, bar, missing, reload }: ProviderOrder<unknown>,
  point: Position | undefined,
): Parts {
  const travel = useTravel({
    route,
    entry,
    order: id,
    point,
    post: account ? (position) => reportPosition(position, account) : undefined,
  });
  return {
    ...bar,
    order: id,
    point,
    travel,
    retry: missing ? reload : undefined,
    map: ({ way, point, traveller }) => (
      <WorkerDirectionsMap directions={way} locatcurrent={point} locatShiper={traveller} />
    ),
  };
}
