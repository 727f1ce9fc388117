import { useEffect, useRef } from 'react';
import { isShown, useVisit } from './frame';

/** Tells, when something has come late, whether the visit that asked for it is still the one in front. */
export function useStillHere(route: string): () => boolean {
  const { entry } = useVisit(route);
  const newest = useRef(entry);
  newest.current = entry;
  // A screen that was closed may stand in front again, as another one.
  useEffect(
    () => () => {
      newest.current = -1;
    },
    [],
  );
  return () => newest.current === entry && isShown(route);
}
