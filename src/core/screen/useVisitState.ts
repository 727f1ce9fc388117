import { type SetStateAction, useState } from 'react';

/** State that is reset at each entry to a screen, or whenever another value is passed as `entry`. */
export function useVisitState<T>(entry: unknown, first: T): [T, (value: SetStateAction<T>) => void] {
  const [held, setHeld] = useState({ entry, value: first });
  const set = (value: SetStateAction<T>) =>
    setHeld((held) => {
      const present = held.entry === entry ? held.value : first;
      return { entry, value: value instanceof Function ? value(present) : value };
    });
  return [held.entry === entry ? held.value : first, set];
}
