import { requestUrl } from '~/core/backend/client';
import { accepted, type Id, isSet, listOf } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { type RatedOrder, type ReviewDraft, reviewProduct } from '~/marketplace/reviews/reviews';

/** A product of an order, and whether the buyer has rated it. */
export interface RatingPreviewItem {
  sanpham_id: Id;
  imageCourse?: string;
  title: string;
  detail?: { product_code?: string; services_name?: string }[];
  dadanhgia?: Id;
}

/** Who had a part in an order: its shop, its repair worker, its courier. */
export interface RatingTargets {
  chiutrachnhiem?: Id;
  tsc_ship?: Id;
  shipper_id?: Id;
}

export interface RatingPreview {
  items: RatingPreviewItem[];
  targets: RatingTargets;
}

/** What there is to rate of an order. */
export async function loadRatingPreview({ banhang_id, is_product }: RatedOrder): Promise<RatingPreview> {
  const { data, info } = accepted(
    await requestUrl<RatingPreviewItem[], { info: RatingTargets }>('List-Products-Preview.php', 'post', {
      banhang_id,
      is_product,
    }),
  );
  return { items: listOf(data), targets: info ?? {} };
}

/** A product of an order is rated once, so a review without an answer may have been taken. */
export const rateProduct = (product: Id, buyer: string, review: ReviewDraft, order: RatedOrder): Promise<void> =>
  sure<void>(
    () => reviewProduct(product, buyer, review, order),
    async () => {
      const { items } = await loadRatingPreview(order);
      return items.some(({ sanpham_id, dadanhgia }) => sanpham_id === product && isSet(dadanhgia)) && undefined;
    },
  );

/** The variants and repair services with which a product was bought. */
export const formatPreviewOptions = (detail: NonNullable<RatingPreviewItem['detail']>): string =>
  detail
    .flatMap(({ product_code, services_name }) => [
      ...(product_code ? [product_code] : []),
      ...(services_name ? [`Dịch vụ:${services_name}`] : []),
    ])
    .join(',');

interface Party {
  title: string;
  script: string;
  /** What the script calls whom it is about. */
  field: string;
  id: keyof RatingTargets;
  missing: string;
}

/** Whom a buyer can rate beside the products. */
export const parties = {
  shop: {
    title: 'Đánh giá cửa hàng',
    script: 'AddReviewShop.php',
    field: 'nhacungcap',
    id: 'chiutrachnhiem',
    missing: 'Không tìm thấy người bán.',
  },
  shipper: {
    title: 'Đánh giá người giao hàng',
    script: 'AddReviewShipper.php',
    field: 'shipper',
    id: 'shipper_id',
    missing: 'Không tìm thấy người giao.',
  },
  repair: {
    title: 'Đánh giá thợ bảo dưỡng',
    script: 'AddReviewTSC.php',
    field: 'tsc_id',
    id: 'tsc_ship',
    missing: 'Không tìm thấy thợ bão dưỡng.',
  },
} as const satisfies Record<string, Party>;
