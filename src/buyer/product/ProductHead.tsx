import { heart, heartOutline } from 'ionicons/icons';
import { inDong } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import { StarRating } from '~/marketplace/reviews/StarRating';
import { isFavourite } from './api';
import { isComplete, isForSale, priceOf } from './choice';
import type { ShownProduct } from './useProduct';
import '../detail/detail.css';
import './product.css';

/** Name, price and rating, and whether it is on the buyer's wishlist. */
export function ProductHead({ product, onMark }: { product: ShownProduct; onMark: () => void }) {
  const { info, choice } = product;
  const { price, before } = priceOf(product, choice);
  const marked = isFavourite(info);
  const soldOut = !isForSale(product) || !isComplete(product, choice);
  const facts = [info.star, `Đã bán : ${info.daban ?? 0}`, info.kilomet].filter((fact) => fact || fact === 0);
  return (
    <section className="block product-head">
      <div className="product-title">
        <h2 className="grow">
          {info.title} {soldOut && <span className="danger">(Hết hàng)</span>}
        </h2>
        <button
          type="button"
          className="plain reach heart"
          aria-label="Yêu thích"
          aria-pressed={marked}
          onClick={onMark}
        >
          <Icon icon={marked ? heart : heartOutline} color={marked ? 'danger' : 'medium'} />
        </button>
      </div>
      <p className="prices">
        <span className="price">{inDong(price)}</span>
        {before !== undefined && <s className="old-price">{inDong(before)}</s>}
      </p>
      <p className="muted product-facts">
        <StarRating value={info.star} />
        {facts.join(' | ')}
      </p>
    </section>
  );
}
