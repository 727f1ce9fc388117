import { type UseIonRouterResult, useIonRouter } from '@ionic/react';
import { useEffect, useLayoutEffect } from 'react';
import { type NavigateFunction, useLocation, useNavigate } from 'react-router-dom';
import { pause } from '../pause';
import { dropSecondTap } from './secondTap';

export type RouteState = Record<string, unknown>;

interface Router extends Pick<UseIonRouterResult, 'push' | 'routeInfo'> {
  navigate: NavigateFunction;
}

export let router: Router | undefined;

/** The paths of the history entries by their index, as far as they were visited since the app was started. */
const paths: string[] = [];
const index = (): number => window.history.state?.idx ?? 0;

export const isFirst = (): boolean => index() === 0;

/** How many steps back the newest history entry with this path is; undefined when there is none. */
export function stepsTo(path: string): number | undefined {
  const found = paths.lastIndexOf(path, index() - 1);
  return index() > 0 && found >= 0 ? index() - found : undefined;
}

/** Whether the newest navigation led back to a screen that had been open before. */
let returned = false;
export const hasReturned = (): boolean => returned;

/** How many history entries right before the present one have one of these paths. */
export function stepsOver(over: string[]): number {
  let steps = 0;
  while (over.includes(paths[index() - steps - 1] ?? '')) steps++;
  return steps;
}

/** Set while `takePlace` steps back itself: called at that step, of which the router isn't told. */
let unheard: (() => void) | undefined;

/** Set while `stepBack` goes back: the new address and the additional state for the entry that it leads to. */
let returning: { address?: string; state?: RouteState } | undefined;

/** Handles each popstate event before the router does. */
function hear(step: PopStateEvent): void {
  if (unheard) {
    step.stopImmediatePropagation();
    unheard();
    unheard = undefined;
  } else if (returning) {
    returned = true;
    // Changed before the router reads it, the entry looks as if it had been opened with that address and state.
    const { address, state } = returning;
    returning = undefined;
    const entry = window.history.state;
    window.history.replaceState({ ...entry, usr: { ...entry?.usr, ...state } }, '', address);
  } else if (moving) {
    step.stopImmediatePropagation();
    held = true;
  } else {
    returned = true;
    void travel(() => undefined);
  }
}

const awaiting = new Set<() => void>();

/** Resolves at the next history entry, be it reached by the app or by the phone's back button. */
export const nextEntry = (): Promise<void> => new Promise((resolve) => awaiting.add(resolve));

/** Makes the router available outside of React. Used by one component, so that no screen has to subscribe to the router. */
export function useRouter(): void {
  const location = useLocation();
  const navigate = useNavigate();
  const { push, routeInfo } = useIonRouter();
  router = { navigate, push, routeInfo };
  useLayoutEffect(() => {
    window.addEventListener('popstate', hear);
    return () => window.removeEventListener('popstate', hear);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs at each new location
  useEffect(() => {
    paths[index()] = window.location.pathname;
    for (const tell of awaiting) tell();
    awaiting.clear();
  }, [location]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the UI kit updates routeInfo after the location
  useEffect(tellAddress, [routeInfo]);
}

/**
 * Tells the UI kit the present address after `replaceState`, of which it doesn't hear. Otherwise it would ignore a
 * navigation to the old address, and show the wrong page after the step back from there.
 */
export function tellAddress(): void {
  const { pathname, search } = window.location;
  if (router?.routeInfo.pathname === pathname) router.routeInfo.search = search;
}

/** Goes back some history entries. The entry reached gets the address and the additional state, if there are any. */
export function stepBack(steps: number, address?: string, state?: RouteState): void {
  returning = { address, state };
  router?.navigate(-steps);
}

/** Navigates to an address, with a new history entry or in place of the present one. */
export function openOver(address: string, state: RouteState | undefined, replace: boolean): void {
  returned = false;
  router?.navigate(address, { state, replace });
}

/** Replaces the present screen, and as many history entries before it as `over` says. */
export async function takePlace(
  direction: 'forward' | 'back',
  address: string,
  state?: RouteState,
  over = 0,
): Promise<void> {
  if (over) {
    await new Promise<void>((resolve) => {
      unheard = resolve;
      window.history.go(-over);
    });
  }
  returned = direction === 'back' && stepsTo(address.split('?')[0] ?? '') !== undefined;
  // `push` tells the UI kit the direction of the page transition. Without it, the pages get no enter and leave events.
  router?.push('', direction, 'replace');
  router?.navigate(address, { state, replace: true });
}

/** Whether the page transition has ended. The UI kit has no event for all of them, but each ends with one visible page. */
function isInFront(): boolean {
  const [page, ...others] = document.querySelectorAll(
    'ion-router-outlet > .ion-page:not(.ion-page-hidden, .ion-page-invisible)',
  );
  return others.length === 0 && Boolean(page?.hasAttribute('data-shown'));
}

const STEP = 20; // ms
const LONGEST = 2000; // ms

async function arrive(leave: () => void): Promise<void> {
  const entry = nextEntry();
  leave();
  const came = await Promise.race([entry.then(() => true), pause(LONGEST)]);
  if (!came) returning = undefined;
  for (let waited = 0; waited < LONGEST && !isInFront(); waited += STEP) await pause(STEP);
}

/**
 * The navigation that is under way. If another one begins during a page transition, the UI kit shows the wrong page, or
 * none. So each navigation waits for the one before it, and so does the phone's back button.
 */
let moving: Promise<void> | undefined;
/** Whether the user has gone back during that navigation. The router is told when it has ended. */
let held = false;

/** Calls `leave`, which navigates, and resolves when the new screen is in front. */
export function travel(leave: () => void): Promise<void> {
  moving = arrive(leave).finally(() => {
    moving = undefined;
    if (!held) return;
    held = false;
    window.dispatchEvent(new PopStateEvent('popstate', { state: window.history.state }));
  });
  void dropSecondTap(moving);
  return moving;
}

/** Resolves when no navigation is under way. */
export async function standstill(): Promise<void> {
  while (moving) await moving;
}
