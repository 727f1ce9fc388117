import type { ReactNode } from 'react';
import { AppLink } from '~/core/screen/AppLink';
import type { RouteState } from '~/core/screen/navigation';
import { OrderCardRow } from '../orders/OrderCard';
import '../orders/orders.css';
import './provider.css';

interface Row {
  icon?: string;
  text: ReactNode;
  end?: ReactNode;
}

export interface OrderCardView {
  /** Whose it is, who does it, when it was. */
  rows: Row[];
  /** One OrderLineRow for each line. */
  lines: ReactNode[];
  /** How much there is of it, and what it comes to. */
  sum?: { count: string; label: string; amount: string };
  /** What is told at the end. */
  last?: Row;
  /** The provider hasn't looked at it yet. */
  unseen?: boolean;
}

interface Props {
  to: string;
  state?: RouteState;
  view: OrderCardView;
}

/** An order in a provider's list; the whole card leads to its detail. */
export const ProviderOrderCard = ({ to, state, view: { rows, lines, sum, last, unseen } }: Props) => (
  <AppLink to={to} state={state} className={`card order-card provider-card${unseen ? ' new' : ''}`}>
    {rows.map(({ icon, text, end }, index) => (
      <OrderCardRow key={index} icon={icon} end={end}>
        {text}
      </OrderCardRow>
    ))}
    {lines}
    {sum && (
      <OrderCardRow
        end={
          <>
            {sum.label} <span className="price">{sum.amount}</span>
          </>
        }
      >
        <span className="muted">{sum.count}</span>
      </OrderCardRow>
    )}
    {last && (
      <OrderCardRow icon={last.icon} end={last.end}>
        {last.text}
      </OrderCardRow>
    )}
  </AppLink>
);
