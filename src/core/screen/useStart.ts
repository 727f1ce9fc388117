import { useRef } from 'react';
import type { Visit } from './frame';

/**
 * The visit whose state the screen shows. If `returns` is true, the user has only come back, and the earlier visit is kept,
 * with all state that belongs to it.
 */
export function useStart(visit: Visit, returns: (start: Visit) => boolean): Visit {
  const start = useRef(visit);
  if (!start.current.entry || visit.anew || !returns(start.current)) start.current = visit;
  return start.current;
}
