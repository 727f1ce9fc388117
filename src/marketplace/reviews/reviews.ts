import { type Params, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, listOf, withLists } from '~/core/backend/reply';
import type { Page } from '~/core/screen/usePagedList';

/** What a buyer wrote about a product. */
export interface ReviewItem {
  id: number | string;
  fullname: string;
  /** A complete address. */
  photo_url?: string;
  /** As shown. */
  time: string;
  star: number | string;
  content: string;
  /** Stored files; one without a name is shown as a missing photo. */
  img?: { image: string }[];
  /** What the buyer had bought. */
  Category?: { product_code?: string; services_name?: string }[];
}

/** A review that is being written. */
export interface ReviewDraft {
  /** 1 to 5. */
  star: number;
  content: string;
  /** As data URLs. */
  photos: string[];
}

export const emptyReview = (): ReviewDraft => ({ star: 5, content: '', photos: [] });

export async function loadReviews(
  service_id: number | string,
  page: { limit: number; offset: number },
): Promise<Page<ReviewItem>> {
  const { service, total } = dataOf(
    await requestUrl<{ service?: ReviewItem[]; total: number | string }>('ListReview.php', 'post', {
      method: 'getdata',
      service_id,
      ...page,
    }),
  );
  return { items: listOf(service).map((review) => withLists(review, 'img', 'Category')), total };
}

/** The order for which someone or something is rated. */
export interface RatedOrder {
  banhang_id: number | string;
  is_product: number | string;
}

/** Sends a review to the script that takes it; `about` names what it is about. */
export async function sendReview(
  script: string,
  about: Params,
  nguoilienhe: string,
  { content, star, photos }: ReviewDraft,
  order?: RatedOrder,
): Promise<void> {
  const said = { content, star, img: JSON.stringify(photos) };
  const { banhang_id, is_product } = order ?? {};
  accepted(await requestUrl(script, 'post', { ...about, nguoilienhe, banhang_id, ...said, is_product }));
}

export const reviewProduct = (
  service_id: number | string,
  nguoilienhe: string,
  review: ReviewDraft,
  order?: RatedOrder,
): Promise<void> => sendReview('ListReview.php', { method: 'adddata', service_id }, nguoilienhe, review, order);
