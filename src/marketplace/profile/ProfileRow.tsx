import { chevronForward } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Icon } from '~/core/widgets/Icon';
import './profile.css';

interface Props {
  icon?: string;
  label: string;
  /** As the backend tells it. */
  value?: string | number;
  /** Makes it a control. */
  onOpen?: () => void;
}

/** A long e-mail address goes on in the next line from its "@". */
function breakable(value: string): ReactNode {
  const [name, domain] = value.split('@');
  if (!domain) return value;
  return (
    <>
      {name}
      <wbr />@{domain}
    </>
  );
}

/** One fact of a profile, or a way on. */
export function ProfileRow({ icon, label, value, onOpen }: Props) {
  const content = (
    <>
      {icon && <Icon icon={icon} color="primary" />}
      <span className="grow profile-fact">
        <span>{breakable(label)}</span>
        {value !== undefined && <span className="muted">{breakable(String(value))}</span>}
      </span>
      {onOpen && <Icon icon={chevronForward} className="muted" />}
    </>
  );
  if (!onOpen) return <div className="row">{content}</div>;
  return (
    <button type="button" className="plain row" onClick={onOpen}>
      {content}
    </button>
  );
}

export const ProfileSection = ({ title, children }: { title?: string; children: ReactNode }) => (
  <section className="card profile-section">
    {title && <h2>{title}</h2>}
    {children}
  </section>
);
