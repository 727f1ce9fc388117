import { memo } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { discounted, formatPrice, shortCount, wholeNumber } from '~/core/format/numbers';
import { isSoldOut, type ProductCard } from '~/marketplace/items/records';
import { Tile } from '~/marketplace/items/tiles';
import { StarRating } from '~/marketplace/reviews/StarRating';

interface Props {
  item: ProductCard;
  /** Keep it the same from one drawing to the next. Without it, the tile can't be opened. */
  onOpen?: (item: ProductCard) => void;
  unit?: 'đ' | 'đồng';
  /** Before the price, and before how many were sold. */
  priceLabel?: string;
  soldLabel?: string;
  /** The picture at the left. */
  wide?: boolean;
  /** Where it says by how much a price is reduced. */
  reduction?: 'picture' | 'words';
}

/** A part with all its stars, two to a row or one. */
export const RatedTile = memo((props: Props) => {
  const { item, onOpen, unit = 'đ', priceLabel = '', soldLabel = 'Đã bán ', wide, reduction } = props;
  const { title, price, discount, daban, star } = item;
  const percent = wholeNumber(discount);
  const reduced = percent > 0;
  // The small ones say nothing of what nobody has counted.
  const counted = wide || Number.parseInt(String(daban), 10) >= 0;
  return (
    <Tile
      onOpen={onOpen && (() => onOpen(item))}
      wide={wide}
      picture={uploaded(item.imageCourse)}
      over={reduced && reduction === 'picture' && <span className="tile-reduced">{percent}%</span>}
      name={title}
      warning={isSoldOut(item) ? ' (Hết hàng)' : undefined}
      oldPrice={reduced ? formatPrice(price) : undefined}
      price={
        <span className="price-words">
          {priceLabel}
          {formatPrice(reduced ? discounted(price, discount) : price)} {unit}
        </span>
      }
      reduction={reduced && reduction === 'words' ? `Giảm giá ${percent}%` : undefined}
      count={counted ? soldLabel + shortCount(daban) : undefined}
      stars={<StarRating value={star} />}
      star={star}
      kilomet={false}
    />
  );
});
