import {
  isFirst,
  nextEntry,
  openOver,
  type RouteState,
  standstill,
  stepBack,
  stepsOver,
  stepsTo,
  takePlace,
  tellAddress,
  travel,
} from './travel';

export type { RouteState };

/** Loads the script of the screen at an address; undefined when it is loaded already. */
type Prepare = (address: string) => Promise<unknown> | undefined;

let prepare: Prepare = () => undefined;

export const setPrepare = (by: Prepare): void => {
  prepare = by;
};

let underWay: Promise<void> = Promise.resolve();

/** Resolves when the navigation that is under way has ended, with the new screen in front. */
export const arrival = (): Promise<void> => underWay;

/** Identifies the newest navigation while it waits for the next screen to be ready. */
let waiting: object | undefined;

const entry = (): unknown => window.history.state?.key;

/** Returns a function that tells whether the user has left this history entry since, or is about to. */
export function whetherLeft(): () => boolean {
  const from = entry();
  return () => isLeaving() || entry() !== from;
}

export const isLeaving = (): boolean => waiting !== undefined;

/**
 * Waits until the next screen can be drawn, then calls `leave`, which navigates. A newer navigation, or a step back by the
 * user, cancels one that is still waiting.
 */
async function setOut(leave: () => void, missing: Promise<unknown> | undefined): Promise<void> {
  const way = {};
  const from = entry();
  const isWanted = () => waiting === way && entry() === from;
  waiting = way;
  await standstill();
  // If its script can't be loaded, the screen shows that itself.
  if (missing && isWanted()) await Promise.race([missing.catch(() => undefined), nextEntry()]);
  const wanted = isWanted();
  if (waiting === way) waiting = undefined;
  if (wanted) await travel(leave);
}

function go(address: string, leave: () => void): Promise<void> {
  underWay = setOut(leave, prepare(address));
  return underWay;
}

type QueryValue = string | number | null | undefined;

/** An address with its values encoded. Values that are absent or empty are left out. */
export function link(path: string, query: Record<string, QueryValue> = {}): string {
  const values = Object.entries(query).filter(([, value]) => value !== undefined && value !== null && value !== '');
  const text = values.map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&');
  return text ? `${path}?${text}` : path;
}

/** Opens a screen over the present one, which stays as it is. A second tap on the same link adds no history entry. */
export const open = (address: string, state?: RouteState): Promise<void> =>
  go(address, () => openOver(address, state, address === window.location.pathname + window.location.search));

/** Opens a screen in place of the present one, to which the user can't go back then. */
export const replace = (address: string, state?: RouteState): Promise<void> =>
  go(address, () => takePlace('forward', address, state));

const goBackTo = (
  address: string,
  state: RouteState | undefined,
  farthest: number,
  over: string[] = [],
): Promise<void> =>
  go(address, () => {
    const steps = stepsTo(address.split('?')[0] ?? '');
    if (steps && steps <= farthest) stepBack(steps, address, state);
    else void takePlace('back', address, state, stepsOver(over));
  });

/**
 * Goes back to a screen, which gets the new address, and `state` in addition to its own. If the previous history entry
 * is another screen, the target replaces the present screen.
 */
export const back = (address: string, state?: RouteState): Promise<void> => goBackTo(address, state, 1);

/**
 * As `back`, but to an entry any number of steps ago: for a form or a wizard that is done, to which the user shall not
 * return. If the target isn't in the history, it replaces the present screen, and those right before it that `over` names.
 */
export const finish = (address: string, state?: RouteState, over?: string[]): Promise<void> =>
  goBackTo(address, state, Number.POSITIVE_INFINITY, over);

/** One step back. From the first screen since the app was started, to the start screen. */
export function goBack(): Promise<void> {
  if (isFirst()) return back('/');
  underWay = setOut(() => stepBack(1), undefined);
  return underWay;
}

/** Gives the present history entry another address and state, for when the user comes back to it. Nothing is drawn anew. */
export function keepPlace(address: string, state?: RouteState): void {
  // A second tap may come when the next screen is in front already.
  if (address.split('?')[0] !== window.location.pathname) return;
  window.history.replaceState({ ...window.history.state, usr: state }, '', address);
  tellAddress();
}

/** Reloads the app at an address. Nothing that a screen or a module holds in memory survives. */
export function reloadAt(address: string): void {
  // Some browsers keep the present page in memory and show it again, with its old state, when the user goes back.
  window.addEventListener('pageshow', ({ persisted }) => persisted && window.location.reload());
  window.location.assign(address);
}

/** The screen that a route state names as the way back ("productdetail2?id=5"), or the screen's default. */
export const returnAddress = (linknavigate: unknown, otherwise: string): string =>
  typeof linknavigate === 'string' && linknavigate ? `/${linknavigate}` : otherwise;
