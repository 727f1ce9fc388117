import { useLayoutEffect, useMemo } from 'react';
import { handOn, isHere, useFrame, useVisitedAddress } from './frame';
import { arrival } from './navigation';
import { cover, runAt } from './waiting';

export interface Work {
  /**
   * Does what a tap asks for. Until that has ended, and what it opened stands in front, the screen is covered and a
   * second tap does nothing, also after the user has left the screen and come back to it. Whoever has left is neither
   * led elsewhere nor spoken to: `isHere` tells the task so, and the answer is undefined, as it is for a second tap.
   */
  run<T>(task: (isHere: () => boolean) => Promise<T>): Promise<T | undefined>;
}

export function useWork(): Work {
  const frame = useFrame();
  return useMemo(
    () => ({
      run(task) {
        const { address } = frame;
        const stays = () => isHere(frame, address);
        return runAt(address, async () => {
          const result = await task(stays);
          const answer = stays() ? result : undefined;
          await arrival();
          return answer;
        }).finally(() => handOn(frame, address));
      },
    }),
    [frame],
  );
}

/** Covers the screen while it loads what it can't be used without. */
export function useCover(loading: boolean): void {
  const address = useVisitedAddress();
  useLayoutEffect(() => (loading ? cover(address) : undefined), [loading, address]);
}
