import type { ReactNode } from 'react';
import { InfoNote } from '~/core/widgets/InfoNote';
import './editor.css';

/** One of an editor's cards. */
export const FormSection = ({ title, children }: { title?: string; children: ReactNode }) => (
  <section className="card form-section">
    {title && <h2>{title}</h2>}
    {children}
  </section>
);

interface PartProps {
  label: string;
  /** Explains the label. */
  note?: string;
  /** Short advice below the fields. */
  hints?: string[];
  /** A button at the end of the label's line. */
  end?: ReactNode;
  children: ReactNode;
}

/** One or more fields under a common label. */
export const FormPart = ({ label, note, hints = [], end, children }: PartProps) => (
  <div className="form-part">
    <div className="form-label">
      <h3 className="grow">
        {label} {note && <InfoNote about={label} text={note} />}
      </h3>
      {end}
    </div>
    {children}
    {hints.map((hint) => (
      <p key={hint} className="small muted">
        {hint}
      </p>
    ))}
  </div>
);
