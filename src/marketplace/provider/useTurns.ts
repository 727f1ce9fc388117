import { useRef } from 'react';

/**
 * Lets the requests of one visit follow one another, since the backend works each of them out from all the orders. Those
 * of the next visit don't wait for them.
 */
export function useTurns(entry: number) {
  const line = useRef({ entry, last: Promise.resolve<unknown>(undefined) });
  return <T>(request: () => Promise<T>, evenAfterFailure = true): Promise<T> => {
    if (line.current.entry !== entry) line.current = { entry, last: Promise.resolve() };
    const { last } = line.current;
    const turn = (evenAfterFailure ? last.catch(() => undefined) : last).then(request);
    line.current.last = turn;
    return turn;
  };
}
