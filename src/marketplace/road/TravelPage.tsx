import type { ReactNode } from 'react';
import type { Route } from '~/core/device/maps';
import type { Position } from '~/core/device/position';
import { RetryNotice } from '~/core/widgets/RetryNotice';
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
  /** Asks once more for an order that didn't come; stands in place of what there is to read of it. */
  retry: (() => void) | undefined;
  /** The buttons of the step. */
  footer: ReactNode;
  children: ReactNode;
}

const nowhere: Position = { lat: 0, lng: 0 };

/** Someone's own way to a shop or a customer. */
export const TravelPage = ({ order, point = nowhere, travel, map, retry, footer, children, ...page }: Props) => (
  <TrackingPage
    {...page}
    footer={<div className="actions">{footer}</div>}
    map={
      <div key={order} className="map">
        {map({ way: travel.way, point, traveller: travel.at ?? nowhere })}
      </div>
    }
  >
    {retry ? <RetryNotice onRetry={retry} /> : children}
  </TrackingPage>
);
