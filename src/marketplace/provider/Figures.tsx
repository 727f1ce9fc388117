import type { Count } from '../notices/count';
import './home.css';

interface Props {
  /** What is counted, how much it is, and how that differs from before. */
  figures: [label: string, count: Count, change: string][];
}

/** A few figures side by side. */
export const Figures = ({ figures }: Props) => (
  <dl className="home-figures">
    {figures.map(([label, count, change]) => (
      <div key={label}>
        <dt className="small">{label}</dt>
        <dd className="price">{count}</dd>
        <dd className="small muted">{change}</dd>
      </div>
    ))}
  </dl>
);
