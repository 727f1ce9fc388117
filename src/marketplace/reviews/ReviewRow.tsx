import { memo } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage, photoFallbackImage } from '~/core/widgets/pictures';
import { PhotoViewerSheet } from '../media/PhotoViewerSheet';
import type { ReviewItem } from './reviews';
import { StarRating } from './StarRating';
import './reviews.css';

interface Props {
  review: ReviewItem;
  /** Tells what the reviewer had bought. */
  bought?: boolean;
  photosInRow?: 4 | 5;
  /** Only to be read: its photos don't open. */
  forProvider?: boolean;
  /** Tells its own number behind its text. */
  numbered?: boolean;
  /** What a tap on a photo does, unless it opens in the viewer; false for nothing. */
  onPhoto?: false | ((image: string) => unknown);
}

/** One review. Its photos open in the viewer. */
export const ReviewRow = memo((props: Props) => {
  const { review, bought = false, photosInRow = 5, forProvider, numbered, onPhoto = PhotoViewerSheet } = props;
  const { id, fullname, photo_url, time, star, content, img = [], Category = [] } = review;
  return (
    <article className="review">
      <Picture className="review-avatar" src={photo_url} fallback={defaultAvatarImage} />
      <div className="grow">
        <p>
          <span className={forProvider ? 'strong person-name' : 'strong'}>{fullname}</span>{' '}
          <span className="muted small">- {time}</span>
        </p>
        <StarRating value={star} />
        {bought && Category.length > 0 && <p className="muted small review-bought">{describeBought(Category)}</p>}
        <p className="review-text">
          {content}
          {numbered && <span className="muted"> {id}</span>}
        </p>
        {img.length > 0 && (
          <div className="review-photos" style={{ gridTemplateColumns: `repeat(${photosInRow}, 1fr)` }}>
            {img.map(({ image }, index) =>
              forProvider || !onPhoto ? (
                <Picture
                  key={index}
                  src={uploaded(image)}
                  fallback={forProvider ? defaultAvatarImage : photoFallbackImage}
                />
              ) : (
                <button
                  key={index}
                  type="button"
                  className="plain"
                  aria-label={`Xem hình ảnh ${index + 1}`}
                  onClick={() => onPhoto(image)}
                >
                  <Picture src={uploaded(image)} fallback={photoFallbackImage} />
                </button>
              ),
            )}
          </div>
        )}
      </div>
    </article>
  );
});

/** As a product's own page shows a review. */
export const ProductReviewRow = ({ review, photosInRow = 4 }: Pick<Props, 'review' | 'photosInRow'>) => (
  <ReviewRow review={review} bought photosInRow={photosInRow} />
);

export const describeBought = (entries: NonNullable<ReviewItem['Category']>): string =>
  entries
    .flatMap(({ product_code, services_name }) => [
      ...(product_code ? [`Phân loại hàng:${product_code}`] : []),
      ...(services_name ? [`Dịch vụ:${services_name}`] : []),
    ])
    .join(',');
