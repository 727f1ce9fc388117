import type { ReactNode } from 'react';
import type { Route } from '~/core/device/maps';
import type { Position } from '~/core/device/position';
import { TrackingPage } from '../orders/TrackingPage';
import type { Travel } from './useTravel';

interface Props {
  title: string;
  back: string | (() => void);
  end?: ReactNode;
  order: string | undefined;
  /** Where the way begins. */
  point: Position | undefined;
  travel: Travel;
  map: (ends: { way?: Route; point: Position; traveller: Position }) => ReactNode;
  /** The buttons of the step. */
  footer: ReactNode;
  children: ReactNode;
}

const nowhere: Position = { lat: 0, lng: 0 };

/** Someone's own way to a shop or a customer. */
export const TravelPage = ({ order, point = nowhere, travel, map, footer, ...page }: Props) => (
  <TrackingPage
    {...page}
    footer={<div className="actions">{footer}</div>}
    map={
      <div key={order} className="map">
        {map({ way: travel.way, point, traveller: travel.at ?? nowhere })}
      </div>
    }
  />
);
