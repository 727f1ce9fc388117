import { useRef } from 'react';

/**
 * An object into which a sheet writes what the user fills in, so that the user can close the sheet and go on later. It
 * belongs to a key, such as the order's id or the visit: another key begins with a new draft.
 */
export function useDraft<T extends object>(key: unknown, make: () => T): T {
  const held = useRef<{ key: unknown; draft: T }>(undefined);
  if (!held.current || held.current.key !== key) held.current = { key, draft: make() };
  return held.current.draft;
}
