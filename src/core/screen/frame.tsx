import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { type Location, useLocation } from 'react-router-dom';
import { finish, isLeaving, type RouteState } from './navigation';
import { hasReturned } from './travel';

/** What a screen was opened with. */
export interface Visit {
  /** Grows each time the screen is entered, or opened with another query; 0 before the first time. */
  entry: number;
  query: Readonly<Record<string, string | undefined>>;
  state: Readonly<Record<string, unknown>>;
  /** Grows with each entry that doesn't lead back to what was there. */
  start: number;
  /** Path and query as a return target names them: without the leading slash. */
  name: string;
  /** The step of the phone's history: whoever goes back to it goes on with the same visit. */
  step: string;
}

/** What the parts of one screen share. */
export interface Frame {
  route: string;
  /** What it shows, or showed last; a sheet has an address of its own. */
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
  /** Which addresses the screen answers, where that isn't just its own path. */
  answers?: (path: string) => boolean;
  children: ReactNode;
}

/**
 * Stands around every screen. Screens stay mounted behind the one in front, and the router then tells them that one's
 * location; the frame listens to the router in their place and passes on only what is their own.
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
    living.set(frame, () =>
      setSeen(({ location, visit }) => ({ location, visit: { ...visit, entry: visit.entry + 1 } })),
    );
    return () => void living.delete(frame);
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

/** Stands around what lies over the screen in front, outside of its tree: work covers it, dialogs go with the screen. */
export function OverlayFrame({ children }: { children: ReactNode }) {
  const [frame] = useState(() => newFrame(window.location.pathname, `overlay ${++overlays}`));
  return <FrameContext value={frame}>{children}</FrameContext>;
}

const samePath = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

export const useFrame = (): Frame => useContext(FrameContext);

/**
 * The newest entry to the screen's own path. Letter case counts: a screen that is reached by another spelling, or that
 * serves a second path, shows itself but was not visited.
 */
export function useVisit(route: string): Visit {
  const frame = useFrame();
  const visit = useContext(VisitContext);
  return frame.route === route ? visit : nowhere;
}

/** Whether this screen is the one in front. */
export const useShown = (): boolean => useContext(ShownContext);

/** As `useShown`, asked when something has come late. Whoever is about to leave has seen enough of it. */
export const isShown = (route: string): boolean => !isLeaving() && samePath(window.location.pathname, route);

/** Whether the user is still, or again, where something began that took a while. */
export const isHere = (frame: Frame, address: string): boolean => frame.address === address && isShown(frame.route);

/** `isHere` for what isn't told so by `work.run`. */
export function useIsHere(): () => boolean {
  const frame = useFrame();
  const address = useVisitedAddress();
  return () => isHere(frame, address);
}

/** The screens that are mounted, each with what begins its visit anew. */
const living = new Map<Frame, () => void>();

/** What lies over a screen has a frame, too. */
export const isScreen = (frame: Frame): boolean => living.has(frame);

/** Begins the visit anew, as if the screen had just been entered: for what failed as a whole. */
export function useNewVisit(): () => void {
  const frame = useFrame();
  return () => living.get(frame)?.();
}

/** A screen that is closed can't show what its work has changed. Whoever is there again by now sees it all the same. */
export function handOn(frame: Frame, address: string): void {
  if (living.has(frame)) return;
  for (const [other, begin] of living) if (isHere(other, address)) begin();
}

/** As `handOn`, for a list whose form was left before the change was made: whoever is back there by now sees it too. */
export function beginAnew(route: string): void {
  for (const [frame, begin] of living) if (frame.route === route && isShown(route)) begin();
}

/** Leaves a form that is done for its list. Whoever has left it before that, and is there by now, sees the change too. */
export async function leaveForm(list: string, isHere: () => boolean, state?: RouteState): Promise<void> {
  if (isHere()) await finish(list, state);
  else beginAnew(list);
}

/** The frame's address, for what is to be drawn anew with it. */
export function useVisitedAddress(): string {
  useContext(VisitContext);
  return useFrame().address;
}
