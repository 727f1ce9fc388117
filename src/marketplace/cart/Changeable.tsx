import { chevronDown } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Icon } from '~/core/widgets/Icon';
import './cart.css';

/** Something of a line in the cart that a tap changes: its variant, its time. */
export const Changeable = ({ onClick, children }: { onClick: () => void; children: ReactNode }) => (
  <button type="button" className="plain small cart-changeable" onClick={onClick}>
    <span>{children}</span>
    <Icon icon={chevronDown} />
  </button>
);
