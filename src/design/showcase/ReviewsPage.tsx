/*
 * Lists the synthetic oil's reviews for reading in full, with one shared text and photo in place
 * of their own.
 */
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { CartBadge } from '~/core/widgets/badges';
import { ReviewRow } from '~/marketplace/reviews/ReviewRow';
import { pictures } from '../pictures';
import { synthetic } from './products';

const content = 'Sản phẩm tốt, giá hợp lý, phục vụ nhiệt tình, mình đã mua ở đây hai lần.';
/**
 * Used four times for a review that has photos. One without img keeps it undefined, so of the two
 * reviews only the second shows pictures.
 */
const photo = { image: pictures['review-photo'] };

/** All reviews of a product: what two buyers wrote. */
export const ReviewsPage = () => (
  <Screen title="Danh sách đánh giá" back={goBack} end={<CartBadge />}>
    <section className="block">
      {synthetic.reviews.map(({ img, ...review }) => (
        <ReviewRow
          key={review.id}
          review={{ ...review, content, img: img && [photo, photo, photo, photo] }}
          forProvider
        />
      ))}
    </section>
  </Screen>
);
