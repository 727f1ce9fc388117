import { useEffect, useRef } from 'react';
import { tryAgain } from '../backend/tryAgain';
import { isHere, isScreen, useFrame } from './frame';

const LONG = 3 * 60_000; // ms

/** Controls that hold input of the user. A search field doesn't count. */
const FORM =
  'input:not([enterkeyhint="search"]), textarea, select, ion-checkbox, ion-radio, ion-toggle, [role="radio"]';
/** A sheet that is part of a screen stays in the document while it is closed. */
const OVER_IT = 'ion-modal:not(.overlay-hidden), ion-alert';

/**
 * Loads something in the background; undefined when that fails, without a message, since the user hasn't asked for it. It
 * tries three times: a phone that wakes up may need a moment for its network.
 */
export const quietly = <T>(load: () => Promise<T>): Promise<T | undefined> =>
  tryAgain(load, [1000, 4000]).catch(() => undefined);

const watchers = new Set<() => void>();

/** Called when a notice comes: reloads the data of the screen in front, without a cover. */
export function lookNow(): void {
  for (const look of watchers) look();
}

/**
 * Calls `look` when the user returns to the app after some minutes and, if `atNotices`, when a notice comes, since the
 * data on the screen may be outdated then. Only for the screen in front, and not while a sheet or a dialog is open, or
 * the screen has a form: the user's input must not be lost.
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
