import { useEffect, useRef } from 'react';
import { logFailure } from '~/core/backend/http';
import { isPassing, type Position, readPosition } from '~/core/device/position';
import { isShown } from '~/core/screen/frame';

interface Options {
  route: string;
  /** Of the visit; 0 reports nothing. */
  entry: number;
  /** How long after entering the first report is due, in ms. */
  first?: number;
  /** Shows where the device is. */
  apply: (position: Position) => void;
  /** Nothing while nobody is signed in. */
  post: ((position: Position) => Promise<unknown>) | undefined;
  /** The next report waits for the answer to this one, and there is none after one that fails or isn't sent to anybody. */
  waits?: boolean;
  /** Reports the position once more after the user has left the screen. */
  reportsLeaving?: boolean;
  /** The visit's first position is here, or can't be read. */
  begun?: () => void;
}

const PERIOD = 10_000;

/**
 * The chain of each screen. It outlives the page, which may be thrown away as one leaves it, and the next visit to the
 * screen puts its own in place of it.
 */
const chains = new Map<string, () => void>();

/** Tells the backend every ten seconds where the device is. A refused position ends it for the visit. */
export function usePositionReport(options: Options): void {
  const { route, entry } = options;
  const latest = useRef(options);
  latest.current = options;

  useEffect(() => {
    if (!entry) return;
    let timer = 0;
    const end = () => window.clearTimeout(timer);
    const isLast = () => chains.get(route) === end;
    const arm = () => {
      if (isLast() && isShown(route)) timer = window.setTimeout(report, PERIOD);
    };

    async function report() {
      const { apply, post, waits, reportsLeaving, begun } = latest.current;
      if (!reportsLeaving && !isShown(route)) return;
      let goesOn = true;
      const position = await readPosition().catch((error) => {
        goesOn = isPassing(error);
      });
      if (!isLast()) return;
      if (position) apply(position);
      begun?.();
      if (!position) return goesOn && (post || !waits) ? arm() : undefined;
      if (!waits) arm();
      try {
        // A device that knows nothing says 0.
        if (position.lat && position.lng) await post?.(position);
      } catch (error) {
        logFailure('Error getting location', error);
        return;
      }
      if (waits && post) arm();
    }

    chains.get(route)?.();
    chains.set(route, end);
    const { first = PERIOD } = latest.current;
    if (first) timer = window.setTimeout(report, first);
    else void report();
  }, [route, entry]);
}
