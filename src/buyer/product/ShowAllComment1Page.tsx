import { useVisit } from '~/core/screen/frame';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { usePagedList } from '~/core/screen/usePagedList';
import { CartBadge } from '~/core/widgets/badges';
import { PagedRows } from '~/core/widgets/PagedRows';
import { ReviewRow } from '~/marketplace/reviews/ReviewRow';
import { loadReviews } from '~/marketplace/reviews/reviews';
import { useCartCount } from '../counts';

export function ShowAllComment1Page() {
  const { entry, query } = useVisit('/showallcomment1');
  const { id = '' } = query;
  const cart = useCartCount(entry);
  const list = usePagedList({
    key: entry ? id : null,
    revision: entry,
    size: 10,
    load: (page) => loadReviews(id, page),
    idOf: (review) => review.id,
    covered: true,
  });
  return (
    <Screen title="Danh sách đánh giá" back={goBack} end={<CartBadge Numcart={cart.count} />}>
      <PagedRows list={list}>
        <div className="block">
          {list.items.map((review) => (
            <ReviewRow key={review.id} review={review} />
          ))}
        </div>
      </PagedRows>
    </Screen>
  );
}
