import { Refused } from '~/core/backend/reply';
import { open, type RouteState } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { toast } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { addToCart, type CartAddition, notAdded } from '../addToCart';
import type { CartLine } from '../cart/records';
import { useInCart } from '../useInCart';

interface Options {
  entry: number;
  signIn: () => void;
  /** What the cart is told of what was bought. */
  handOver?: (line: CartLine['id']) => RouteState;
  /** Something was added, and the buyer stays. */
  added?: () => void;
  /** Looks again at what the page offers; resolves with whether the buyer has been told what is new. */
  lookAgain: () => Promise<boolean>;
}

/** The two ways of a product into the cart: to go there with it, or to stay. */
export function useAdding({ entry, signIn, handOver, added, lookAgain }: Options) {
  const work = useWork();
  const inCart = useInCart(entry);

  return (addition: Omit<CartAddition, 'nguoilienhe'>, buyNow: boolean) =>
    work.run(async (isHere) => {
      const nguoilienhe = signedInId('buyer');
      if (!nguoilienhe) return signIn();
      try {
        const line = await addToCart({ ...addition, nguoilienhe }, await inCart.before());
        if (buyNow && isHere()) return await open('/cart1', handOver?.(line));
        added?.();
        void inCart.ask();
        // Until it can be read: people tap twice, and would buy twice.
        await toast('Thêm vào giỏ hàng thành công');
      } catch (error) {
        const isTold = error instanceof Refused && isHere() && (await lookAgain());
        if (!isTold) void toast(...notAdded(error));
      }
    });
}
