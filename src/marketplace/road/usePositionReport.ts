import { useEffect, useRef } from 'react';
import { logFailure } from '~/core/backend/http';
import { type Position, readPosition } from '~/core/device/position';
import { isShown } from '~/core/screen/frame';

interface Options {
  route: string;
  /** Of the visit; 0 reports nothing. */
  entry: number;
  /** How long after entering the first report is due, in ms. */
  first?: number;
  /** Shows where the device is. */
  apply: (position: Position) => void;
  post: (position: Position) => Promise<unknown>;
  /** The next report waits for the answer to this one, and ends with one that fails. */
  waits?: boolean;
  /** Whoever leaves the screen is reported once more. */
  afterwards?: boolean;
  /** The first report has come to its end, whichever. */
  begun?: () => void;
}

const PERIOD = 10_000;

/**
 * The chain of each screen. It outlives the page, which may be thrown away as one leaves it, and the next visit to the
 * screen puts its own in place of it.
 */
const chains = new Map<string, () => void>();

/** Tells the backend every ten seconds where the device is. A position that can't be read ends it for the visit. */
export function usePositionReport(options: Options): void {
  const { route, entry } = options;
  const latest = useRef(options);
  latest.current = options;

  useEffect(() => {
    if (!entry) return;
    let timer = 0;
    const { first = PERIOD, begun } = latest.current;

    const arm = () => {
      if (isShown(route)) timer = window.setTimeout(run, PERIOD);
    };
    const report = async () => {
      const { apply, post, waits, afterwards } = latest.current;
      if (!afterwards && !isShown(route)) return;
      const position = await readPosition();
      if (chains.get(route) !== end) return;
      apply(position);
      if (!waits) arm();
      // A device that knows nothing says 0.
      if (position.lat && position.lng) {
        const sent = await post(position).then(
          () => true,
          (error) => logFailure('Error getting location', error),
        );
        if (waits && !sent) return;
      }
      if (waits && chains.get(route) === end) arm();
    };
    // A position that can't be read has been logged, and nothing follows it.
    const run = () => report().catch(() => undefined);
    const end = () => window.clearTimeout(timer);

    chains.get(route)?.();
    chains.set(route, end);
    if (first) timer = window.setTimeout(run, first);
    else void run().then(begun);
  }, [route, entry]);
}
