import type { ReactNode } from 'react';
import './cart.css';

interface Props {
  label: string;
  total: string;
  /** What can be done for it. */
  children: ReactNode;
}

/** What it all comes to, and the button beside that: the foot of a cart and of a checkout. */
export const TotalBar = ({ label, total, children }: Props) => (
  <div className="row cart-bar">
    <div className="grow">
      <p className="small muted">{label}</p>
      <p className="price cart-total">{total}</p>
    </div>
    {children}
  </div>
);
