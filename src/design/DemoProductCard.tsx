import type { ReactNode } from 'react';
import { useFrame } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { Tile } from '~/marketplace/items/tiles';
import type { DemoProduct } from './products';

interface Props {
  product: DemoProduct;
  /** As it is written: "50", "1k". */
  sold: string;
  /** Where it isn't the product's own. */
  star?: string;
  /** The page that it opens. The others aren't built yet, and say so. */
  to?: '/productdetail' | '/productdetail2';
  /** The screen to which that page returns, where that isn't the one that shows the card. */
  from?: string;
  stock?: string;
  oldPrice?: string;
  over?: ReactNode;
}

/** A product for sale, for a grid of `tiles two` or a carousel. */
export function DemoProductCard({ product, sold, star = product.star, to, from, ...more }: Props) {
  const { route } = useFrame();
  const { inDevelopment } = useDialogs();
  return (
    <Tile
      {...product}
      {...more}
      count={`Đã bán ${sold}`}
      star={star}
      kilomet={false}
      onOpen={() => (to ? open(to, { linknavigate: from ?? route.slice(1) }) : inDevelopment())}
    />
  );
}
