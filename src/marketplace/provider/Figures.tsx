import type { Count } from '../notices/count';
import './home.css';

interface Props {
  /** What is counted, how much it is, and how that differs from before. What isn't known yet has no digits. */
  figures: [label: string, count: Count | undefined, change: string | undefined][];
}

/** A few figures side by side. */
export const Figures = ({ figures }: Props) => (
  <dl className="home-figures">
    {figures.map(([label, count, change]) => (
      <div key={label}>
        <dt className="small">{label}</dt>
        <dd className="price">{count || count === 0 ? count : '…'}</dd>
        <dd className="small muted">{change}</dd>
      </div>
    ))}
  </dl>
);
