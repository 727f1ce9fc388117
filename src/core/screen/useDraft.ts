import { useRef } from 'react';

/**
 * What a sheet writes into as it is filled, so that one can close it and go on later. It belongs to a key, the order or
 * the visit in view: another one begins anew.
 */
export function useDraft<T extends object>(key: unknown, make: () => T): T {
  const held = useRef<{ key: unknown; draft: T }>(undefined);
  if (!held.current || held.current.key !== key) held.current = { key, draft: make() };
  return held.current.draft;
}
