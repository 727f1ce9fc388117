import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { type Location, useLocation } from 'react-router-dom';
import { finish, isLeaving, type RouteState } from './navigation';
import { hasReturned } from './travel';

/** One stay on a screen, and the query and state that it was opened with. */
export interface Visit {
  /** Grows each time the screen is entered, or opened with another query; 0 before the first time. */
  entry: number;
  query: Readonly<Record<string, string | undefined>>;
  state: Readonly<Record<string, unknown>>;
  /** Grows with each entry, but not when the user comes back to the screen from one that was opened over it. */
  start: number;
  /** Path and query without the leading slash, as other screens take them in `linknavigate`. */
  name: string;
  /** The key of the browser's history entry. It is the same again when the user goes back to that entry. */
  step: string;
  /** Begun by "Thử lại" for the whole screen: `useStart` keeps no earlier visit. */
  anew?: boolean;
}

/** Identifies one mounted screen, or a sheet or dialog, to the hooks used in it. */
export interface Frame {
  route: string;
  /** The path and query that the screen shows, or showed last. A sheet has a made-up address of its own. */
  address: string;
}

const newFrame = (route: string, address = ''): Frame => ({ route, address });
const nowhere: Visit = { entry: 0, start: 0, query: {}, state: {}, name: '', step: '' };
const FrameContext = createContext(newFrame(''));
const VisitContext = createContext(nowhere);
const ShownContext = createContext(false);

interface Seen {
  location: Location;
  visit: Visit;
}

function visitAt(location: Location, route: string, before?: Seen): Visit {
  const last = before?.visit ?? nowhere;
  if (location.pathname !== route) return last;
  const reopened = before?.location.pathname !== route || before.location.search !== location.search;
  return {
    entry: last.entry + (reopened ? 1 : 0),
    start: last.start + (reopened && !hasReturned() ? 1 : 0),
    query: Object.fromEntries(new URLSearchParams(location.search)),
    state: location.state ?? {},
    name: route.slice(1) + location.search,
    step: location.key,
  };
}

interface FrameProps {
  route: string;
  /** Which paths show this screen, if not only its own. */
  answers?: (path: string) => boolean;
  children: ReactNode;
}

/**
 * Wraps every screen. Screens stay mounted behind the one in front, and the router gives all of them the location of that
 * one. So only the frame reads the router's location, and passes on those that belong to its own screen.
 */
export function ScreenFrame({ route, answers = (path) => samePath(path, route), children }: FrameProps) {
  const location = useLocation();
  const [frame] = useState(() => newFrame(route));
  const [seen, setSeen] = useState<Seen>(() => ({ location, visit: visitAt(location, route) }));
  let { visit } = seen;
  const shown = answers(location.pathname);
  if (shown) frame.address = location.pathname + location.search;
  if (seen.location !== location) {
    visit = visitAt(location, route, seen);
    setSeen({ location, visit });
  }
  useEffect(() => {
    living.set(frame, (anew) =>
      setSeen(({ location, visit }) => ({ location, visit: { ...visit, entry: visit.entry + 1, anew } })),
    );
    closed.delete(frame);
    return () => {
      living.delete(frame);
      closed.add(frame);
    };
  }, [frame]);
  return (
    <FrameContext value={frame}>
      <VisitContext value={visit}>
        <ShownContext value={shown}>{children}</ShownContext>
      </VisitContext>
    </FrameContext>
  );
}

let overlays = 0;

/** Wraps the content of a sheet, which has a React root of its own, so that `useWork` and `useDialogs` work in it. */
export function OverlayFrame({ children }: { children: ReactNode }) {
  const [frame] = useState(() => newFrame(window.location.pathname, `overlay ${++overlays}`));
  return <FrameContext value={frame}>{children}</FrameContext>;
}

const samePath = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export const useFrame = (): Frame => useContext(FrameContext);

/**
 * The newest visit to this screen. Only a location with exactly the path `route` counts as one, letter case included: a
 * screen that was opened by another spelling, or by its second path, is shown, but its `entry` doesn't grow.
 */
export function useVisit(route: string): Visit {
  const frame = useFrame();
  const visit = useContext(VisitContext);
  return frame.route === route ? visit : nowhere;
}

/** Whether this screen is the one in front. */
export const useShown = (): boolean => useContext(ShownContext);

/** As `useShown`, for use after a request. False as soon as the user has tapped something that leads to another screen. */
export const isShown = (route: string): boolean => !isLeaving() && samePath(window.location.pathname, route);

/** Whether the user is on this screen, with the same address as when a task began there. */
export function isHere(frame: Frame, address: string): boolean {
  if (frame.address !== address || !isShown(frame.route)) return false;
  // A screen that was closed meanwhile may be open again, for something else.
  return !closed.has(frame) || address === window.location.pathname + window.location.search;
}

/** Tells whether the user is still on this screen, for tasks outside `work.run`. */
export function useIsHere(): () => boolean {
  const frame = useFrame();
  const address = useVisitedAddress();
  return () => isHere(frame, address);
}

/** All mounted screens, each with the function that begins its visit anew. */
const living = new Map<Frame, (anew?: boolean) => void>();

const closed = new WeakSet<Frame>();

/** False for sheets, which have a frame, too. */
export const isScreen = (frame: Frame): boolean => living.has(frame);

/** Begins the visit anew, as if the user had just entered the screen. For "Thử lại" when the whole screen failed. */
export function useNewVisit(): () => void {
  const frame = useFrame();
  return () => living.get(frame)?.(true);
}

/** After a task whose screen was closed meanwhile: if the same address is open again in a new screen, that one reloads. */
export function handOn(frame: Frame, address: string): void {
  if (living.has(frame)) return;
  for (const [other, begin] of living) if (isHere(other, address)) begin();
}

/** Reloads a list if it is in front: for a form that was left before its change was saved. */
export function beginAnew(route: string): void {
  for (const [frame, begin] of living) if (frame.route === route && isShown(route)) begin();
}

/** Goes from a saved form to its list. If the user has left the form already and is on the list, the list reloads. */
export async function leaveForm(list: string, isHere: () => boolean, state?: RouteState): Promise<void> {
  if (isHere()) await finish(list, state);
  else beginAnew(list);
}

/** The frame's address. The component is drawn again whenever it changes. */
export function useVisitedAddress(): string {
  useContext(VisitContext);
  return useFrame().address;
}
