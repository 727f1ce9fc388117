import { chevronForward } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Icon } from '~/core/widgets/Icon';
import './home.css';

interface Props {
  title: string;
  /** Written in capitals. */
  upper?: boolean;
  /** Whether it hints at more than it shows. */
  more?: boolean;
  children: ReactNode;
}

/** A part of a home under its name. */
export const FeedSection = ({ title, upper = false, more = true, children }: Props) => (
  <section>
    <h2 className={upper ? 'feed-title upper' : 'feed-title'}>
      <span className="grow">{title}</span>
      {more && <Icon icon={chevronForward} className="muted" />}
    </h2>
    {children}
  </section>
);
