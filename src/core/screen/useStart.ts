import { useRef } from 'react';
import type { Visit } from './frame';

/**
 * The visit with which a screen last started anew. Detail pages lead back to a list with a mark in its query; then
 * `returns` says yes, and the list stays as it was left, unless there is nothing yet that could stay.
 */
export function useStart(visit: Visit, returns: (start: Visit) => boolean): Visit {
  const start = useRef(visit);
  if (!start.current.entry || !returns(start.current)) start.current = visit;
  return start.current;
}
