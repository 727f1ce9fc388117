import { heart, heartOutline } from 'ionicons/icons';
import { inDong } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import { DetailHead } from '~/marketplace/detail/DetailHead';
import { isFavourite } from './api';
import { isComplete, isForSale, priceOf } from './choice';
import type { ShownProduct } from './useProduct';
import './product.css';

interface Props {
  product: ShownProduct;
  /** How far away the shop is. */
  kilomet: string | undefined;
  onMark: () => void;
}

/** Name, price and rating, and whether it is on the buyer's wishlist. */
export function ProductHead({ product, kilomet, onMark }: Props) {
  const { info, choice } = product;
  const { price, before } = priceOf(product, choice);
  const marked = isFavourite(info);
  const soldOut = !isForSale(product) || !isComplete(product, choice);
  const facts = [info.star, `Đã bán : ${info.daban ?? 0}`, kilomet].filter((fact) => fact || fact === 0);
  return (
    <DetailHead
      name={
        <>
          {info.title} {soldOut && <span className="danger">(Hết hàng)</span>}
        </>
      }
      end={
        <button
          type="button"
          className="plain reach heart"
          aria-label="Yêu thích"
          aria-pressed={marked}
          onClick={onMark}
        >
          <Icon icon={marked ? heart : heartOutline} color={marked ? 'danger' : 'medium'} />
        </button>
      }
      price={inDong(price)}
      before={before === undefined ? undefined : inDong(before)}
      star={info.star}
      facts={facts.join(' | ')}
    />
  );
}
