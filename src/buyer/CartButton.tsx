import { open } from '~/core/screen/navigation';
import { CartBadge } from '~/core/widgets/badges';
import type { Count } from '~/marketplace/notices/count';

interface Props {
  count: Count | undefined;
  /** The screen to which the cart's back control returns, as a route name: "listwishlist"; without it, to the home. */
  from?: string;
}

/** The way into the cart, for the end of a buyer's header. */
export const CartButton = ({ count, from }: Props) => (
  <CartBadge Numcart={count} onClick={() => open('/cart1', { linknavigate: from })} />
);
