import { useSyncExternalStore } from 'react';

let count = 0;
const listeners = new Set<() => void>();

/** An order has changed after whoever asked for it left its screen: a list in view would show it as it was. */
export function tellLateChange(): void {
  count++;
  for (const listener of listeners) listener();
}

/** Grows with each such change. */
export const useLateChanges = (): number =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => count,
  );
