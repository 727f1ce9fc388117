import type { ReactNode } from 'react';
import { inDong } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import './items.css';

export interface ItemCardView {
  picture: string | undefined;
  fallback: string;
  name: string;
  /** What it costs: one price, or a line for each variant. */
  price: ReactNode;
  figures: { icon: string; text: string }[];
}

interface Props {
  view: ItemCardView;
  /** The buttons. */
  children: ReactNode;
}

/** Something that a provider offers, in the provider's own list. */
export const ProviderItemCard = ({ view: { picture, fallback, name, price, figures }, children }: Props) => (
  <article className="card item-card">
    <div className="order-line">
      <Picture src={picture} fallback={fallback} />
      <div className="grow order-about">
        <h2 className="two-lines">{name}</h2>
        {price}
      </div>
    </div>
    <p className="item-figures muted">
      {figures.map(({ icon, text }) => (
        <span key={text}>
          <Icon icon={icon} /> {text}
        </span>
      ))}
    </p>
    <div className="item-actions">{children}</div>
  </article>
);

export const Price = ({ of }: { of: number | string }) => <span className="price">{inDong(of)}</span>;
