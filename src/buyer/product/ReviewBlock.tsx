import { AppLink } from '~/core/screen/AppLink';
import { link } from '~/core/screen/navigation';
import { useRecord } from '~/core/screen/useRecord';
import { ProductReviewRow } from '~/marketplace/reviews/ReviewRow';
import { loadReviews } from '~/marketplace/reviews/reviews';

const SHOWN = 2;

interface Props {
  product: string;
  /** Another one asks for the reviews again. */
  revision: number;
}

/** The newest reviews of a product, and the way to all of them. */
export function ReviewBlock({ product, revision }: Props) {
  const { data } = useRecord({
    key: product,
    revision,
    load: () => loadReviews(product, { limit: SHOWN, offset: 0 }),
  });
  const { items = [], total = 0 } = data ?? {};
  return (
    <section className="block">
      <h2>Đánh giá {data && `(${Number(total) > 0 ? `${items.length}/${total}` : 'chưa có đánh giá'})`}</h2>
      {items.map((review) => (
        <ProductReviewRow key={review.id} review={review} />
      ))}
      {Number(total) > SHOWN && (
        <AppLink className="accent all-reviews" to={link('/showallcomment1', { id: product })}>
          Xem tất cả
        </AppLink>
      )}
    </section>
  );
}
