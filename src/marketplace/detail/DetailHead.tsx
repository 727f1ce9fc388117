import type { ReactNode } from 'react';
import { StarRating } from '../reviews/StarRating';
import './detail.css';

interface Props {
  name: ReactNode;
  /** A control beside the name. */
  end?: ReactNode;
  price: string;
  before?: string;
  star?: number | string;
  facts: ReactNode;
}

/** What a product's page says first: name, price and rating. */
export const DetailHead = ({ name, end, price, before, star, facts }: Props) => (
  <section className="block product-head">
    <div className="product-title">
      <h2 className="grow">{name}</h2>
      {end}
    </div>
    <p className="prices">
      <span className="price">{price}</span>
      {before !== undefined && <s className="old-price">{before}</s>}
    </p>
    <p className="muted product-facts">
      <StarRating value={star} />
      {facts}
    </p>
  </section>
);
