import { useCallback, useRef } from 'react';
import type { Position } from '../device/position';

/**
 * Where the buyer is, read once for each entry to a screen: everything that the screen then loads waits for the same
 * answer. Undefined when the device doesn't tell, or not within `patience` (ms), for a screen that can do without.
 */
export function usePosition(
  entry: number,
  read: () => Promise<Position>,
  patience?: number,
): () => Promise<Position | undefined> {
  const held = useRef<{ entry: number; position: Promise<Position | undefined> }>(undefined);
  return useCallback(() => {
    if (held.current?.entry !== entry) {
      const answer = read().catch(() => undefined);
      const end = new Promise<undefined>((resolve) => patience && setTimeout(resolve, patience));
      held.current = { entry, position: Promise.race([answer, end]) };
    }
    return held.current.position;
  }, [entry, read, patience]);
}
