import { useState } from 'react';

const kept = new Map<string, unknown>();

/**
 * State that stays between visits: a page that one goes back from is gone, and with it what it held. It ends where the
 * app starts anew, as with another account.
 */
export function useKeptState<T>(key: string, first: T): [T, (value: T) => void] {
  const [value, setValue] = useState(() => (kept.has(key) ? (kept.get(key) as T) : first));
  const keep = (value: T) => {
    kept.set(key, value);
    setValue(value);
  };
  return [value, keep];
}
