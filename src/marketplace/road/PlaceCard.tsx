import { locationOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { open, type RouteState } from '~/core/screen/navigation';
import { OrderSection } from '../orders/OrderCard';
import { CallLink } from '../orders/PersonRow';
import { nameAndNumber, nameAndPhone } from '../provider/OrderBody';
import './road.css';

interface Place {
  /** Whom one meets there. */
  name?: string;
  phone?: string;
  /** Writes the number in groups, and leaves out what is none. */
  grouped?: boolean;
  address?: string;
}

/** Read at arm's length. */
export const PlaceText = ({ name, phone, grouped, address }: Place) => (
  <span className="place">
    <strong>{(grouped ? nameAndPhone : nameAndNumber)(name, phone)}</strong>
    <span>{address}</span>
  </span>
);

interface Props extends Place {
  title: string;
  end?: ReactNode;
  /** Leads on to the order, as a tap on anything but the call. */
  to?: string;
  state?: RouteState;
  marked?: boolean;
  children?: ReactNode;
}

/** Where a courier or a repair worker has to go, and whom to call there. */
export const PlaceCard = ({ title, end, to, state, marked, children, ...place }: Props) => (
  <OrderSection icon={locationOutline} title={title} end={end} marked={marked}>
    <div className="row">
      {to ? (
        <button type="button" className="plain grow place-way" onClick={() => void open(to, state)}>
          <PlaceText {...place} />
        </button>
      ) : (
        <p className="grow">
          <PlaceText {...place} />
        </p>
      )}
      <CallLink name={place.name} phone={place.phone} />
    </div>
    {children}
  </OrderSection>
);
