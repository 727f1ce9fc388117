import type { ReactNode } from 'react';
import { AppLink } from '~/core/screen/AppLink';
import { link } from '~/core/screen/navigation';
import { useRecord } from '~/core/screen/useRecord';
import { loadReviews, type ReviewItem } from '~/marketplace/reviews/reviews';
import './product.css';

const SHOWN = 2;

interface Props {
  product: string;
  /** Another one asks for the reviews again. */
  revision: number;
  /** A control beside the heading. */
  end?: ReactNode;
  /** Draws one. */
  children: (review: ReviewItem) => ReactNode;
}

/** The newest reviews of a product, and the way to all of them. */
export function ReviewBlock({ product, revision, end, children }: Props) {
  const { data } = useRecord({
    key: product,
    revision,
    load: () => loadReviews(product, { limit: SHOWN, offset: 0 }),
  });
  const { items = [], total = 0 } = data ?? {};
  return (
    <section className="block">
      <div className="reviews-heading">
        <h2 className="grow">
          Đánh giá {data && `(${Number(total) > 0 ? `${items.length}/${total}` : 'chưa có đánh giá'})`}
        </h2>
        {end}
      </div>
      {items.map(children)}
      {Number(total) > SHOWN && (
        <AppLink className="accent all-reviews" to={link('/showallcomment1', { id: product })}>
          Xem tất cả
        </AppLink>
      )}
    </section>
  );
}
