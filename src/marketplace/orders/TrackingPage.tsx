import { timeOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Screen } from '~/core/screen/Screen';
import { Icon } from '~/core/widgets/Icon';
import './orders.css';

interface Props {
  title: string;
  back: string | (() => void);
  end?: ReactNode;
  /** One of the maps of a route, with a key of its order: the first route of an order sets the view. */
  map: ReactNode;
  footer?: ReactNode;
  /** Cards below the map. They scroll. */
  children: ReactNode;
}

/** Someone on the way to someone. */
export const TrackingPage = ({ title, back, end, map, footer, children }: Props) => (
  <Screen title={title} back={back} end={end} footer={footer}>
    <div className="tracking">
      <div className="tracking-map">{map}</div>
      <div className="tracking-cards">{children}</div>
    </div>
  </Screen>
);

/** When whoever is on the way will be there. */
export const ArrivalCard = ({ title, time }: { title: string; time?: string | number }) => (
  <section className="card row">
    <Icon icon={timeOutline} color="primary" />
    <div className="grow">
      <h2>{title}</h2>
      {time !== undefined && <p>Đến trong {time}</p>}
    </div>
  </section>
);
