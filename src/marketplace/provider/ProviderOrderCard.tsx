import type { ReactNode } from 'react';
import { AppLink } from '~/core/screen/AppLink';
import { amount } from '../orders/MoneyRows';
import { OrderCardRow } from '../orders/OrderCard';
import '../orders/orders.css';
import './provider.css';

export interface OrderCardView {
  /** Whose it is, who does it, when it was. */
  rows: { icon?: string; text: ReactNode; end?: ReactNode }[];
  /** One OrderLineRow for each line. */
  lines: ReactNode[];
  /** What the lines are counted in. */
  unit: 'sản phẩm' | 'dịch vụ';
  sum: { label: string; amount: number | string };
  /** The provider hasn't looked at it yet. */
  unseen?: boolean;
}

/** An order in a provider's list; the whole card leads to its detail. */
export const ProviderOrderCard = ({ to, view }: { to: string; view: OrderCardView }) => (
  <AppLink to={to} className={`card order-card provider-card${view.unseen ? ' new' : ''}`}>
    {view.rows.map(({ icon, text, end }, index) => (
      <OrderCardRow key={index} icon={icon} end={end}>
        {text}
      </OrderCardRow>
    ))}
    {view.lines}
    <OrderCardRow
      end={
        <>
          {view.sum.label} <span className="price">{amount(view.sum.amount)}</span>
        </>
      }
    >
      <span className="muted">
        {view.lines.length} {view.unit}
      </span>
    </OrderCardRow>
  </AppLink>
);
