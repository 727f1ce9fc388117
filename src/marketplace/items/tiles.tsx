import { star as starIcon } from 'ionicons/icons';
import { memo, type ReactNode } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { discounted, formatPrice, shortCount, wholeNumber } from '~/core/format/numbers';
import { StockOutBadge } from '~/core/widgets/badges';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { isSoldOut, type ProductCard, type ServiceCard } from './records';
import './items.css';

interface ProductTileProps {
  item: ProductCard;
  /** Keep it the same from one drawing to the next: a new page then leaves the earlier tiles alone. */
  onOpen: (item: ProductCard) => void;
  /** Where it says what is sold out. */
  soldOut?: 'over the picture' | 'below the name';
  /** Some lists write a reduced price without the blank before "đ". */
  reducedUnit?: ' đ' | 'đ';
}

/** A part, three to a row. */
export const ProductTile = memo(({ item, onOpen, soldOut, reducedUnit = ' đ' }: ProductTileProps) => (
  <Tile
    onOpen={() => onOpen(item)}
    picture={uploaded(item.imageCourse)}
    over={soldOut === 'over the picture' && isSoldOut(item) && <StockOutBadge />}
    name={item.title}
    warning={soldOut === 'below the name' && isSoldOut(item) ? '(Hết hàng)' : undefined}
    price={
      wholeNumber(item.discount) > 0
        ? formatPrice(discounted(item.price, item.discount)) + reducedUnit
        : `${formatPrice(item.price)} đ`
    }
    count={`Đã bán ${shortCount(item.daban)}`}
    star={item.star}
    kilomet={item.kilomet}
  />
));

interface ServiceTileProps {
  item: ServiceCard;
  onOpen: (item: ServiceCard) => void;
  /** The homes shorten the count and write a missing rating as 0; lists show both as they come. */
  home?: boolean;
  /** One to a row, with the picture at the left and without the provider. */
  wide?: boolean;
  /** In place of the stored one. */
  picture?: string;
}

/** A service, three to a row or one. */
export const ServiceTile = memo(({ item, onOpen, home = false, wide = false, picture }: ServiceTileProps) => (
  <Tile
    onOpen={() => onOpen(item)}
    picture={picture ?? uploaded(item.image)}
    name={item.name}
    provider={wide ? undefined : item.tennhacungcap}
    price={`${formatPrice(item.price)} đ`}
    count={`Đã dùng ${home ? shortCount(item.dadung) : (item.dadung ?? '')}`}
    star={home ? item.star || 0 : item.star}
    kilomet={item.kilomet}
    wide={wide}
  />
));

/** Holds the place of tiles that are on their way. */
export const WaitingTiles = ({ two = false }: { two?: boolean }) => (
  <div className={two ? 'tiles two' : 'tiles'} role="status" aria-label="Đang tải">
    {['1', '2', '3', '4', '5', '6'].map((place) => (
      <span key={place} className="tile tile-waiting">
        <span className="picture" />
      </span>
    ))}
  </div>
);

interface TileProps {
  /** Without it, the tile can't be opened. */
  onOpen?: () => void;
  picture?: string;
  /** Lies over the picture: that it is sold out, a tag in its corner. */
  over?: ReactNode;
  name: string;
  /** Said of it below its name, in red. */
  warning?: string;
  provider?: string;
  /** Before it was reduced, struck through. */
  oldPrice?: string;
  price: ReactNode;
  /** Whether it is there, at the end of the price's line. */
  stock?: string;
  /** By how much it was reduced, in words. */
  reduction?: string;
  /** How many were sold. Without it, the rating is left out too. */
  count?: string;
  star?: number | string;
  /** In place of the one star beside the rating. */
  stars?: ReactNode;
  /** How far away it is. Where nothing tells that, false: the rating then stands beside the count. */
  kilomet?: string | false;
  wide?: boolean;
}

/** The card of everything that is for sale, in a grid of `tiles`; `tiles two` holds two to a row. */
export const Tile = (props: TileProps) => {
  const { onOpen, picture, over, name, warning, provider, oldPrice, price, stock, reduction } = props;
  const { count, star, stars, kilomet, wide } = props;
  const rated = stars || star || star === 0;
  const rating = (
    <span className="tile-star">
      {rated && (stars ?? <Icon icon={starIcon} color="warning" label="Đánh giá" />)}
      {star}
    </span>
  );
  return (
    <button type="button" className={`plain tile ${wide ? 'tile-wide' : ''}`} disabled={!onOpen} onClick={onOpen}>
      <span className="tile-picture">
        <Picture src={picture} />
        {over}
      </span>
      <span className="tile-text">
        <span className="two-lines tile-name">{name}</span>
        {warning && <span className="danger">{warning}</span>}
        {provider !== undefined && <span className="muted tile-provider">{provider}</span>}
        {oldPrice && <s className="old-price">{oldPrice}</s>}
        <span className="tile-facts">
          <span className="price">{price}</span>
          {stock && <span className="muted">{stock}</span>}
        </span>
        {reduction && <span>{reduction}</span>}
        {count !== undefined && (
          <span className="muted tile-facts">
            {count}
            {kilomet === false && rating}
          </span>
        )}
        {count !== undefined && kilomet !== false && (
          <span className="muted tile-facts">
            {rating}
            <span>{kilomet}</span>
          </span>
        )}
      </span>
    </button>
  );
};
