import type { ReactNode } from 'react';
import { Icon } from '~/core/widgets/Icon';
import './register.css';

/** A field of a registration beside its icon, with what belongs to it below. */
export const Line = ({ icon, children }: { icon: string; children: ReactNode }) => (
  <div className="register-line">
    <Icon icon={icon} />
    {children}
  </div>
);
