import { IonIcon } from '@ionic/react';
import { locationOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { open, type RouteState } from '~/core/screen/navigation';
import { CallLink } from '../orders/PersonRow';
import './road.css';

interface Props {
  title: string;
  end?: ReactNode;
  /** Whom one meets there, as shown: "Lan Anh | 0901 234 567". */
  who: string;
  name?: string;
  phone?: string;
  address?: string;
  /** Leads on to the order, as a tap on anything but the call. */
  to?: string;
  state?: RouteState;
  marked?: boolean;
  children?: ReactNode;
}

/** Where a courier or a repair worker has to go, and whom to call there. */
export function PlaceCard({ title, end, who, name, phone, address, to, state, marked, children }: Props) {
  const text = (
    <>
      <strong>{who}</strong>
      <span>{address}</span>
    </>
  );
  return (
    <section className={`card place ${marked ? 'place-marked' : ''}`}>
      <header className="row">
        <IonIcon icon={locationOutline} color="primary" aria-hidden="true" />
        <h2 className="grow">{title}</h2>
        {end}
      </header>
      <div className="row">
        {to ? (
          <button type="button" className="plain grow place-text" onClick={() => void open(to, state)}>
            {text}
          </button>
        ) : (
          <p className="grow place-text">{text}</p>
        )}
        <CallLink name={name} phone={phone} />
      </div>
      {children}
    </section>
  );
}
