import { type RefObject, useRef, useState, useSyncExternalStore } from 'react';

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
export function useKeptState<T>(key: string, first: T): [T, (value: T | ((now: T) => T)) => void] {
  const [start] = useState(() => first);
  const now = () => (kept.has(key) ? (kept.get(key) as T) : start);
  const value = useSyncExternalStore(subscribe, now);
  const keep = (value: T | ((now: T) => T)) => {
    kept.set(key, value instanceof Function ? value(now()) : value);
    for (const listener of listeners) listener();
  };
  return [value, keep];
}

const keptRefs = new Map<string, RefObject<unknown>>();

/** A ref that stays in the same way, where it has a key. */
export function useKeptRef<T>(key: string | undefined): RefObject<T | undefined> {
  const own = useRef<T>(undefined);
  if (!key) return own;
  const ref = (keptRefs.get(key) as typeof own | undefined) ?? own;
  keptRefs.set(key, ref);
  return ref;
}
