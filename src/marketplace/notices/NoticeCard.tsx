import { timeOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Icon } from '~/core/widgets/Icon';
import './notices.css';

interface Props {
  /** Tells at its start what it is about. */
  mark: ReactNode;
  title: ReactNode;
  time: string;
  /** Nobody has read it yet. */
  isNew?: boolean;
  /** Without it the card can't be tapped. */
  onOpen?: () => void;
  /** What it says. */
  children: ReactNode;
}

/** Something that someone was told. */
export function NoticeCard({ mark, title, time, isNew = false, onOpen, children }: Props) {
  const heading = (
    <>
      {title}
      {isNew && <span className="unseen">, chưa xem</span>}
    </>
  );
  return (
    <article className={`card notice ${isNew ? 'new' : ''}`}>
      <span className="notice-mark">{mark}</span>
      <div className="grow">
        {onOpen ? (
          <button type="button" className="plain strong notice-title" onClick={onOpen}>
            {heading}
          </button>
        ) : (
          <p className="strong">{heading}</p>
        )}
        <div className="small muted">{children}</div>
        <p className="small muted">
          <Icon icon={timeOutline} /> {time}
        </p>
      </div>
    </article>
  );
}
