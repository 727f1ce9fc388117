import type { ReactNode } from 'react';
import type { Route } from '~/core/device/maps';
import type { Position } from '~/core/device/position';
import { OrderSection } from '../orders/OrderCard';
import { PersonRow } from '../orders/PersonRow';
import { ArrivalCard, TrackingPage } from '../orders/TrackingPage';
import { useDeliveryTracking } from '../orders/useDeliveryTracking';
import { nameAndPhone } from './OrderBody';
import { type ProviderOrderFrame, useProviderOrder } from './useProviderOrder';
import './provider.css';

export interface OnTheWayView {
  traveller: { picture?: string; name?: string; phone?: string };
  customer: { name?: string; phone?: string; address?: string };
  /** When it is to be there. */
  due: ReactNode;
  rows: (readonly [label: ReactNode, value: ReactNode])[];
}

interface Props<T> {
  frame: ProviderOrderFrame<T>;
  party: 'shipper' | 'worker';
  map: (ends: { way?: Route; customer: Position; traveller: Position }) => ReactNode;
  titles: { arrival: string; traveller: string; contents: string };
  view: (order: T | undefined) => OnTheWayView;
}

const nowhere: Position = { lat: 0, lng: 0 };

/** A provider follows whoever brings an order or does its job. */
export function OrderOnTheWay<T>({ frame, party, map, titles, view }: Props<T>) {
  const { bar, id, account, entry, data } = useProviderOrder(frame);
  const order = (account && id) || null;
  const {
    way,
    customer = nowhere,
    traveller = nowhere,
    time,
  } = useDeliveryTracking({
    ...{ route: frame.route, entry, order, party },
  });
  const shown = view(data);
  return (
    <TrackingPage
      {...bar}
      map={
        <div key={order} className="map">
          {map({ way, customer, traveller })}
        </div>
      }
    >
      <ArrivalCard title={titles.arrival} time={time} />
      <section className="card">
        <PersonRow label={titles.traveller} {...shown.traveller} />
      </section>
      <OrderSection>
        <p className="strong">{nameAndPhone(shown.customer.name, shown.customer.phone)}</p>
        <p>{shown.customer.address}</p>
      </OrderSection>
      <OrderSection>
        <p>
          <span className="muted">Thời gian giao:</span> {shown.due}
        </p>
      </OrderSection>
      <OrderSection title={titles.contents}>
        <dl className="money-rows">
          {shown.rows.map(([label, value], index) => (
            <div key={index}>
              <dt>{label}</dt>
              <dd className="unbroken">{value}</dd>
            </div>
          ))}
        </dl>
      </OrderSection>
    </TrackingPage>
  );
}
