import { useRef } from 'react';
import { Refused } from '~/core/backend/reply';

/**
 * Lets the requests of one visit follow one another, since the backend works each of them out from all the orders. Those
 * of the next visit don't wait for them.
 */
export function useTurns(entry: number) {
  const line = useRef({ entry, last: Promise.resolve<unknown>(undefined) });
  return <T>(request: () => Promise<T>, evenAfterFailure = true): Promise<T> => {
    if (line.current.entry !== entry) line.current = { entry, last: Promise.resolve() };
    const { last } = line.current;
    // A refusal is an answer.
    const turn = last
      .catch((error) => {
        if (!evenAfterFailure && !(error instanceof Refused)) throw error;
      })
      .then(request);
    line.current.last = turn;
    return turn;
  };
}
