import { useCallback, useRef } from 'react';
import type { Position } from '../device/position';

/**
 * Returns a function that reads the device's position, once for each entry to a screen: all requests of that entry share
 * the answer. Undefined when the position can't be read, or not within `patience` (ms).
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
