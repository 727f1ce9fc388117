import { useRef } from 'react';
import type { Visit } from './frame';

/**
 * The visit with which a screen last started anew. Detail pages lead back with a mark in the query; then `returns` says
 * yes, and everything stays as it was left, unless there is nothing yet that could stay.
 */
export function useStart(visit: Visit, returns: (start: Visit) => boolean): Visit {
  const start = useRef(visit);
  if (!start.current.entry || !returns(start.current)) start.current = visit;
  return start.current;
}
