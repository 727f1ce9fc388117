import './detail.css';

/** Names and what they stand for, side by side. */
export const DetailRows = ({ rows }: { rows: [name: string, value: string | undefined][] }) => (
  <section className="block">
    <h2>Thông tin chi tiết</h2>
    <dl className="details">
      {rows.map(([name, value]) => (
        <div key={name}>
          <dt className="muted">{name}</dt>
          <dd>{value}</dd>
        </div>
      ))}
    </dl>
  </section>
);
