import { useState, useSyncExternalStore } from 'react';

const kept = new Map<string, unknown>();
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/**
 * State that stays between visits: a page that one goes back from is gone, and with it what it held. What it still had
 * to do reaches the page that took its place. It ends where the app starts anew, as with another account.
 */
export function useKeptState<T>(key: string, first: T): [T, (value: T) => void] {
  const [start] = useState(() => first);
  const value = useSyncExternalStore(subscribe, () => (kept.has(key) ? (kept.get(key) as T) : start));
  const keep = (value: T) => {
    kept.set(key, value);
    for (const listener of listeners) listener();
  };
  return [value, keep];
}
