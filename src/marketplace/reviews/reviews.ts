import { requestUrl } from '~/core/backend/client';
import { accepted, dataOf } from '~/core/backend/reply';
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
    await requestUrl<{ service: ReviewItem[]; total: number | string }>('ListReview.php', 'post', {
      ...{ method: 'getdata', service_id },
      ...page,
    }),
  );
  return { items: service, total };
}

export async function reviewProduct(
  service_id: number | string,
  nguoilienhe: string,
  { content, star, photos }: ReviewDraft,
): Promise<void> {
  const img = JSON.stringify(photos);
  accepted(
    await requestUrl('ListReview.php', 'post', { method: 'adddata', service_id, nguoilienhe, content, star, img }),
  );
}
