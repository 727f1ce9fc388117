import { equals } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { loadReviews, type ReviewDraft, type ReviewItem, reviewProduct } from '~/marketplace/reviews/reviews';

/** A review for a product's own page, and which ones there were before it was first sent. */
export interface OwnReview extends ReviewDraft {
  before?: Promise<ReviewItem[] | undefined>;
}

const newest = async (product: string) => (await loadReviews(product, { limit: 20, offset: 0 })).items;

/** Nothing keeps a buyer from rating a product twice, so a review without an answer is looked for before it is sent again. */
export async function sendOwnReview(
  product: string,
  buyer: string,
  draft: OwnReview,
  review: ReviewDraft,
): Promise<void> {
  draft.before ??= newest(product).catch(() => undefined);
  const before = await draft.before;
  const isIt = ({ id, content, star }: ReviewItem) =>
    content.trim() === review.content.trim() && equals(star, review.star) && !before?.some((one) => equals(one.id, id));
  await sure<void>(
    () => reviewProduct(product, buyer, review),
    async () => before !== undefined && (await newest(product)).some(isIt) && undefined,
    `review ${product}`,
  );
  draft.before = undefined;
}
