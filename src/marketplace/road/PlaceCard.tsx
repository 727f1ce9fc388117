import { locationOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { open, type RouteState } from '~/core/screen/navigation';
import { OrderSection } from '../orders/OrderCard';
import { CallLink } from '../orders/PersonRow';
import { nameAndNumber, nameAndPhone } from '../provider/OrderBody';
import './road.css';

interface Props {
  title: string;
  end?: ReactNode;
  /** Whom one meets there. */
  name?: string;
  phone?: string;
  /** Writes the number in groups, and leaves out what is none. */
  grouped?: boolean;
  address?: string;
  /** Leads on to the order, as a tap on anything but the call. */
  to?: string;
  state?: RouteState;
  marked?: boolean;
  children?: ReactNode;
}

/** Where a courier or a repair worker has to go, and whom to call there. */
export function PlaceCard({ title, end, name, phone, grouped, address, to, state, marked, children }: Props) {
  const text = (
    <>
      <strong>{(grouped ? nameAndPhone : nameAndNumber)(name, phone)}</strong>
      <span>{address}</span>
    </>
  );
  return (
    <OrderSection icon={locationOutline} title={title} end={end} marked={marked}>
      <div className="row">
        {to ? (
          <button type="button" className="plain grow place place-way" onClick={() => void open(to, state)}>
            {text}
          </button>
        ) : (
          <p className="grow place">{text}</p>
        )}
        <CallLink name={name} phone={phone} />
      </div>
      {children}
    </OrderSection>
  );
}
