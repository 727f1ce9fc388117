import { useEffect, useRef } from 'react';
import { within } from '~/core/backend/within';
import { signedInId } from '~/core/screen/session';
import type { CartBefore } from './addToCart';
import { loadCart } from './cart/api';

const PATIENCE = 2000; // ms

const look = (): Promise<CartBefore> => {
  const buyer = signedInId('buyer');
  return buyer ? loadCart(buyer).catch(() => undefined) : Promise.resolve(undefined);
};

/**
 * What is in the cart before something is added to it. It is asked for at each entry, so that a tap hardly waits for it,
 * and a buyer whose cart can't be read can fill it all the same.
 */
export function useInCart(entry: number) {
  const asked = useRef<Promise<CartBefore>>(undefined);
  const ask = () => {
    asked.current = look();
    return asked.current;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked at each entry
  useEffect(() => {
    if (entry) void ask();
  }, [entry]);
  return {
    before: (): Promise<CartBefore> =>
      within(
        PATIENCE,
        Promise.resolve(asked.current).then((cart) => cart ?? ask()),
      ).catch(() => undefined),
    /** After a change. */
    ask,
  };
}
