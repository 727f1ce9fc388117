import { equals, unlessRefused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { loadReviews, type ReviewDraft, type ReviewItem, reviewProduct } from '~/marketplace/reviews/reviews';

/** A review for a product's own page, and which ones there were before it was first sent. */
export interface OwnReview extends ReviewDraft {
  before?: ReviewItem[];
}

/** Some backends refuse an empty list. Once there were reviews, a refusal proves nothing. */
function newest(product: string, before: ReviewItem[] = []): Promise<ReviewItem[]> {
  const items = loadReviews(product, { limit: 20, offset: 0 }).then(({ items }) => items);
  return before.length ? items : unlessRefused(items, []);
}

/** Nothing keeps a buyer from rating a product twice, so a review without an answer is looked for before it is sent again. */
export async function sendOwnReview(
  product: string,
  buyer: string,
  draft: OwnReview,
  review: ReviewDraft,
): Promise<void> {
  const before = await (draft.before ?? newest(product));
  draft.before = before;
  const known = before.map(({ id }) => String(id));
  const isIt = ({ id, content, star }: ReviewItem) =>
    !known.includes(String(id)) && content.trim() === review.content.trim() && equals(star, review.star);
  await sure<void>(
    () => reviewProduct(product, buyer, review),
    async () => (await newest(product, before)).some(isIt) && undefined,
    `review ${product}`,
  );
  draft.before = undefined;
}
