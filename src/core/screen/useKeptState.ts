import { type RefObject, useRef, useState, useSyncExternalStore } from 'react';

const kept = new Map<string, unknown>();
const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/**
 * State under a key that outlasts the screen. A screen is unmounted when the user goes back from it; opened again, it finds
 * this state, with changes that a late answer has made meanwhile. Reloading the app, as a sign-out does, ends it.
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

/** A ref that outlasts the screen in the same way. Without a key it is an ordinary one. */
export function useKeptRef<T>(key: string | undefined): RefObject<T | undefined> {
  const own = useRef<T>(undefined);
  if (!key) return own;
  const ref = (keptRefs.get(key) as typeof own | undefined) ?? own;
  keptRefs.set(key, ref);
  return ref;
}
