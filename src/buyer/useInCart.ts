import { useSignedInId } from '~/core/screen/session';
import { useRecord } from '~/core/screen/useRecord';
import type { CartBefore } from './addToCart';
import { loadCart } from './cart/api';

/** What is in the cart before something is added to it. It is asked for at each entry, so that no tap waits for it. */
export function useInCart(entry: number) {
  const buyer = useSignedInId('buyer');
  const load = () => loadCart(buyer);
  const { data, loading, reload } = useRecord({ key: entry ? buyer : null, revision: entry, load });
  const known = loading ? undefined : data;
  return { before: async (): Promise<CartBefore> => known ?? (await load().catch(() => undefined)), reload };
}
