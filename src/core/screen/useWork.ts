import { useLayoutEffect, useMemo } from 'react';
import { handOn, isHere, useFrame, useVisitedAddress } from './frame';
import { arrival } from './navigation';
import { cover, runAt } from './waiting';

export interface Work {
  /**
   * Runs the task of a button. The screen is covered, and a second tap does nothing, until the task has ended and the
   * screen that it opened is in front, even if the user leaves this screen and comes back meanwhile. `isHere` tells the
   * task whether the user has left: then it must neither navigate nor show a message. Undefined for a second tap, and when
   * the user has left.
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

/** Covers the screen while `loading` is true. */
export function useCover(loading: boolean): void {
  const address = useVisitedAddress();
  useLayoutEffect(() => (loading ? cover(address) : undefined), [loading, address]);
}
