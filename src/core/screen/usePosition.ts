import { useCallback, useRef } from 'react';
import { type Position, readPosition } from '../device/position';

/**
 * Where the buyer is, read once for each entry to a screen: everything that the screen then loads waits for the same
 * answer. Undefined when the device doesn't tell, or not within `patience` (ms), for a screen that can do without.
 */
export function usePosition(entry: number, patience?: number): () => Promise<Position | undefined> {
  const read = useRef<{ entry: number; position: Promise<Position | undefined> }>(undefined);
  return useCallback(() => {
    if (read.current?.entry !== entry) {
      const answer = readPosition().catch(() => undefined);
      const end = new Promise<undefined>((resolve) => patience && setTimeout(resolve, patience));
      read.current = { entry, position: Promise.race([answer, end]) };
    }
    return read.current.position;
  }, [entry, patience]);
}
