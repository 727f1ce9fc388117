import { useCallback, useRef } from 'react';
import { type Position, readPosition } from '../device/position';

/** Indoors a device may search for long; what it is for, a distance, is not worth more. */
const LONGEST_WAIT = 5000; // ms

const soon = (): Promise<Position | undefined> =>
  Promise.race([
    readPosition().catch(() => undefined),
    new Promise<undefined>((resolve) => setTimeout(resolve, LONGEST_WAIT)),
  ]);

/**
 * Where the buyer is, read once for each entry to a screen: everything that the screen then loads waits for the same
 * answer. Undefined when the device doesn't tell, or not soon.
 */
export function usePosition(entry: number): () => Promise<Position | undefined> {
  const read = useRef<{ entry: number; position: Promise<Position | undefined> }>(undefined);
  return useCallback(() => {
    if (read.current?.entry !== entry) read.current = { entry, position: soon() };
    return read.current.position;
  }, [entry]);
}
