import { useEffect, useRef } from 'react';
import { tryAgain } from '../backend/tryAgain';
import { isHere, isScreen, useFrame } from './frame';

const LONG = 3 * 60_000; // ms

/** What people fill in or choose from. A search only finds what is there. */
const FORM =
  'input:not([enterkeyhint="search"]), textarea, select, ion-checkbox, ion-radio, ion-toggle, [role="radio"]';
const OVER_IT = 'ion-modal, ion-alert';

/**
 * Nobody has asked for what is looked at again: nobody waits for it, nor hears that it failed. A phone that wakes up may
 * need a moment for its network.
 */
export const quietly = <T>(load: () => Promise<T>): Promise<T | undefined> =>
  tryAgain(load, [1000, 4000]).catch(() => undefined);

const watchers = new Set<() => void>();

/** Something has just happened elsewhere: what is in view may not know of it yet. */
export function lookNow(): void {
  for (const look of watchers) look();
}

/**
 * Looks again when the app comes back to sight after minutes and, if `atNotices`, when a notice comes: what it shows may
 * be old by then. Only for the screen in front, and neither under a sheet nor in a form: nothing that somebody has begun
 * may be lost.
 */
export function useLookAgain(look: () => unknown, atNotices = true): void {
  const frame = useFrame();
  const latest = useRef(look);
  latest.current = look;
  useEffect(() => {
    let hidden = Number.POSITIVE_INFINITY;
    const lookIfFree = () => {
      if (!isScreen(frame) || !isHere(frame, frame.address)) return;
      if (!document.querySelector(`${OVER_IT}, [data-shown] :is(${FORM})`)) latest.current();
    };
    const see = () => {
      if (document.hidden) hidden = Date.now();
      else if (Date.now() - hidden >= LONG) lookIfFree();
    };
    if (atNotices) watchers.add(lookIfFree);
    document.addEventListener('visibilitychange', see);
    return () => {
      watchers.delete(lookIfFree);
      document.removeEventListener('visibilitychange', see);
    };
  }, [frame, atNotices]);
}
