import type { ReactNode } from 'react';
import { formatPrice } from '~/core/format/numbers';
import { StarRating } from '~/marketplace/reviews/StarRating';
import '~/marketplace/detail/detail.css';

interface Props {
  name?: string;
  /** Undefined shows none. */
  price?: number | string;
  star?: number | string;
  dadung?: number | string;
  kilomet?: string;
  /** Beside the name: how far an order for it is. */
  stage?: ReactNode;
}

/** A service in a few words: on its own page, and where it is ordered. */
export function ServiceSummary({ name, price, star, dadung, kilomet, stage }: Props) {
  const facts = [star, `Đã dùng : ${dadung ?? 0}`, kilomet].filter((fact) => fact || fact === 0);
  return (
    <>
      <div className="product-title">
        <h2 className="grow two-lines">{name}</h2>
        {stage && <strong className="danger order-end">{stage}</strong>}
      </div>
      <p className="muted product-facts">
        <StarRating value={star} />
        {facts.join(' | ')}
      </p>
      <p className="price">{formatPrice(price)}</p>
    </>
  );
}
