import { Icon } from '~/core/widgets/Icon';
import './showcase.css';

interface Props {
  rows: { icon?: string; name: string; value: string }[];
}

/** Names with what belongs to them at the end of the row. */
export const Facts = ({ rows }: Props) => (
  <dl className="card facts">
    {rows.map(({ icon, name, value }) => (
      <div key={name} className="row wraps">
        <dt className="grow">
          {icon && <Icon icon={icon} color="primary" />}
          {name}
        </dt>
        <dd className={icon ? 'accent' : 'muted'}>{value}</dd>
      </div>
    ))}
  </dl>
);
