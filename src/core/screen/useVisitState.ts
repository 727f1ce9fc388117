import { useState } from 'react';

/** State that begins anew at each entry of a screen, or with whatever else it belongs to. */
export function useVisitState<T>(entry: unknown, first: T): [T, (value: T) => void] {
  const [held, setHeld] = useState({ entry, value: first });
  return [held.entry === entry ? held.value : first, (value) => setHeld({ entry, value })];
}
