import { useRef } from 'react';
import type { Visit } from './frame';

/**
 * The visit with which the screen's state began. Some detail pages lead back with another query, which looks like a new
 * visit; `returns` tells such a return, and the earlier visit is kept, and with it all state that belongs to it.
 */
export function useStart(visit: Visit, returns: (start: Visit) => boolean): Visit {
  const start = useRef(visit);
  if (!start.current.entry || !returns(start.current)) start.current = visit;
  return start.current;
}
