import { type UseIonRouterResult, useIonRouter } from '@ionic/react';
import { useEffect, useLayoutEffect } from 'react';
import { type NavigateFunction, useLocation, useNavigate } from 'react-router-dom';
import { dropSecondTap } from './secondTap';

export type RouteState = Record<string, unknown>;

interface Router extends Pick<UseIonRouterResult, 'push' | 'routeInfo'> {
  navigate: NavigateFunction;
}

export let router: Router | undefined;

/** The paths of the history's entries, as far as this run of the app has seen them. */
const paths: string[] = [];
const index = (): number => window.history.state?.idx ?? 0;

export const isFirst = (): boolean => index() === 0;

/** How many steps back the newest entry of a path is; undefined when none is known. */
export function stepsTo(path: string): number | undefined {
  const found = paths.lastIndexOf(path, index() - 1);
  return index() > 0 && found >= 0 ? index() - found : undefined;
}

/** Whether the newest way led back to something, which then is as it was left. */
let returned = false;
export const hasReturned = (): boolean => returned;

/** How many of the entries right before the present one show screens of these paths. */
export function stepsOver(over: string[]): number {
  let steps = 0;
  while (over.includes(paths[index() - steps - 1] ?? '')) steps++;
  return steps;
}

/** Waits for a step back that nobody else is to hear of. */
let unheard: (() => void) | undefined;

/** What a step back of the app's own brings to the entry that it leads to. */
let returning: { address?: string; state?: RouteState } | undefined;

/** Hears of each step before the router does. */
function hear(step: PopStateEvent): void {
  if (unheard) {
    step.stopImmediatePropagation();
    unheard();
    unheard = undefined;
  } else if (returning) {
    returned = true;
    // The router then finds the entry as if it had been opened so.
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

/** Resolves when the app has got to another entry, whoever led there. */
export const nextEntry = (): Promise<void> => new Promise((resolve) => awaiting.add(resolve));

/** For one component within the router, so that no screen needs to listen to it. */
export function useRouter(): void {
  const location = useLocation();
  const navigate = useNavigate();
  const { push, routeInfo } = useIonRouter();
  router = { navigate, push, routeInfo };
  useLayoutEffect(() => {
    window.addEventListener('popstate', hear);
    return () => window.removeEventListener('popstate', hear);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each location is an arrival
  useEffect(() => {
    paths[index()] = window.location.pathname;
    for (const tell of awaiting) tell();
    awaiting.clear();
  }, [location]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the UI kit's record comes after the location
  useEffect(tellAddress, [routeInfo]);
}

/**
 * Entries get other addresses later, of which the UI kit doesn't hear. It takes a way to the old one for none, and shows
 * the wrong page on the way back from there.
 */
export function tellAddress(): void {
  const { pathname, search } = window.location;
  if (router?.routeInfo.pathname === pathname) router.routeInfo.search = search;
}

/** Goes back to an entry, which may get another address and more state. */
export function stepBack(steps: number, address?: string, state?: RouteState): void {
  returning = { address, state };
  router?.navigate(-steps);
}

/** Opens a screen over the present one, or in its place. */
export function openOver(address: string, state: RouteState | undefined, replace: boolean): void {
  returned = false;
  router?.navigate(address, { state, replace });
}

/** Puts another screen in the present one's place, and in that of some entries before it. */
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
  // From the first call the UI kit takes how the pages change. Without it, they don't even hear that they enter or leave.
  router?.push('', direction, 'replace');
  router?.navigate(address, { state, replace: true });
}

/** The UI kit tells of some ways in which it changes pages only, but each ends with one page in view. */
function isInFront(): boolean {
  const [page, ...others] = document.querySelectorAll(
    'ion-router-outlet > .ion-page:not(.ion-page-hidden, .ion-page-invisible)',
  );
  return others.length === 0 && Boolean(page?.hasAttribute('data-shown'));
}

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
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
 * The way that the app is on. The UI kit changes one page at a time: told of another way meanwhile, it leaves the wrong
 * page in front, or none. So each way waits for the one before, the phone's own back key too.
 */
let moving: Promise<void> | undefined;
/** Whether the phone has gone back during that; the router hears of it afterwards. */
let held = false;

/** Goes somewhere, and resolves when that stands in front. */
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

/** Resolves when the app is on no way. */
export async function standstill(): Promise<void> {
  while (moving) await moving;
}
