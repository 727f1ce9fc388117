import type { ReactNode } from 'react';
import { DeliveryDirectionsMap, WorkerDirectionsMap } from '~/core/widgets/maps';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { type MoneyRow, MoneyRows } from '../orders/MoneyRows';
import { OrderSection } from '../orders/OrderCard';
import { PersonRow } from '../orders/PersonRow';
import { ArrivalCard, TrackingPage } from '../orders/TrackingPage';
import { useDeliveryTracking } from '../orders/useDeliveryTracking';
import { nameAndPhone } from './OrderBody';
import { type ProviderOrderSettings, useProviderOrder } from './useProviderOrder';
import './provider.css';

export interface OnTheWayView {
  traveller: { picture?: string; name?: string; phone?: string };
  customer: { name?: string; phone?: string; address?: string };
  /** When it is to be there. */
  due: ReactNode;
  rows: MoneyRow[];
}

interface Props<T> {
  settings: ProviderOrderSettings<T>;
  party: 'shipper' | 'worker';
  titles: { arrival: string; traveller: string; contents: string };
  view: (order: T | undefined) => OnTheWayView;
}

const nowhere = { lat: '', lng: '' };

/** A provider follows whoever brings an order or does its job. */
export function OrderOnTheWay<T>({ settings, party, titles, view }: Props<T>) {
  const { bar, id, account, entry, data, missing, reload } = useProviderOrder(settings);
  const order = (account && id) || null;
  const { way, customer, traveller, time } = useDeliveryTracking({ route: settings.route, entry, order, party });
  const ends = { directions: way, locatShiper: traveller ?? nowhere };
  const shown = view(data);
  return (
    <TrackingPage
      {...bar}
      map={
        party === 'shipper' ? (
          <DeliveryDirectionsMap key={order} {...ends} locaturrent={customer ?? nowhere} />
        ) : (
          <WorkerDirectionsMap key={order} {...ends} locatcurrent={customer ?? nowhere} />
        )
      }
    >
      <ArrivalCard title={titles.arrival} time={time} />
      {missing && <RetryNotice onRetry={reload} />}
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
        <MoneyRows rows={shown.rows} />
      </OrderSection>
    </TrackingPage>
  );
}
