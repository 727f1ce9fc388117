import { useCallback, useRef } from 'react';
import { type Position, readPosition } from '~/core/device/position';

/**
 * Where the buyer is, read once for each entry to a screen: everything that the screen then loads waits for the same
 * answer. Undefined when the device doesn't tell.
 */
export function usePosition(entry: number): () => Promise<Position | undefined> {
  const read = useRef<{ entry: number; position: Promise<Position | undefined> }>(undefined);
  return useCallback(() => {
    if (read.current?.entry !== entry) {
      read.current = { entry, position: readPosition().catch(() => undefined) };
    }
    return read.current.position;
  }, [entry]);
}
