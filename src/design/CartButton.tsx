import { useFrame } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { CartBadge } from '~/core/widgets/badges';

interface Props {
  count?: number;
  /** The screen to which the cart returns, where that isn't the one that it is opened from. */
  from?: string;
}

/** The way into the design's cart, for the end of a header. */
export function CartButton({ count, from }: Props) {
  const { route } = useFrame();
  return <CartBadge Numcart={count} onClick={() => open('/cart', { linknavigate: from ?? route.slice(1) })} />;
}
