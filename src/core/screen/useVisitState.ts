import { type SetStateAction, useState } from 'react';

/** State that begins anew at each entry of a screen, or with whatever else it belongs to. */
export function useVisitState<T>(entry: unknown, first: T): [T, (value: SetStateAction<T>) => void] {
  const [held, setHeld] = useState({ entry, value: first });
  const set = (value: SetStateAction<T>) =>
    setHeld((held) => {
      const present = held.entry === entry ? held.value : first;
      return { entry, value: value instanceof Function ? value(present) : value };
    });
  return [held.entry === entry ? held.value : first, set];
}
