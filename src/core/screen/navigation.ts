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

/** Brings what an address needs before it can be shown; undefined when nothing is missing. */
type Prepare = (address: string) => Promise<unknown> | undefined;

let prepare: Prepare = () => undefined;

export const setPrepare = (by: Prepare): void => {
  prepare = by;
};

let underWay: Promise<void> = Promise.resolve();

/** Resolves when the screen to which the app is on its way stands in front. */
export const arrival = (): Promise<void> => underWay;

/** The way that waits for something before it leaves the present screen. */
let waiting: object | undefined;

const entry = (): unknown => window.history.state?.key;

/** Tells later whether the user has gone elsewhere since, is about to, or sees something else on the same screen. */
export function whetherLeft(): () => boolean {
  const from = entry();
  return () => isLeaving() || entry() !== from;
}

export const isLeaving = (): boolean => waiting !== undefined;

/**
 * The present screen stays in front until the next one can be drawn. Whoever has gone elsewhere meanwhile stays there,
 * and of two ways that wait the newer one counts.
 */
async function setOut(leave: () => void, missing: Promise<unknown> | undefined): Promise<void> {
  const way = {};
  const from = entry();
  const isWanted = () => waiting === way && entry() === from;
  waiting = way;
  await standstill();
  // A screen whose script doesn't come says so itself.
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

/** Opens a screen over the present one, which stays as it is. People tap twice: the second tap adds no step to go back. */
export const open = (address: string, state?: RouteState): Promise<void> =>
  go(address, () => openOver(address, state, address === window.location.pathname + window.location.search));

/** Opens a screen in place of the present one: for forms that are done with. */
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
 * Goes back to a screen and leaves nothing of the present one behind. It finds the address and the state beside what it
 * was opened with. Where it isn't the screen before, it takes the present one's place.
 */
export const back = (address: string, state?: RouteState): Promise<void> => goBackTo(address, state, 1);

/**
 * As `back`, for what is done with, in one screen or several: nothing that was opened since is found again. Where the
 * target is new, `over` names the screens that led here and are done with, too.
 */
export const finish = (address: string, state?: RouteState, over?: string[]): Promise<void> =>
  goBackTo(address, state, Number.POSITIVE_INFINITY, over);

/** One step back; from the first screen of a run, to the start. */
export function goBack(): Promise<void> {
  if (isFirst()) return back('/');
  underWay = setOut(() => stepBack(1), undefined);
  return underWay;
}

/** Notes with what the phone's own back button is to find the present screen again. The screen itself doesn't notice. */
export function keepPlace(address: string, state?: RouteState): void {
  // The second of two taps comes when the next screen is there already.
  if (address.split('?')[0] !== window.location.pathname) return;
  window.history.replaceState({ ...window.history.state, usr: state }, '', address);
  tellAddress();
}

/** Starts the app anew at an address: nothing that a screen or a module holds survives. */
export function reloadAt(address: string): void {
  // Some browsers keep the app as it is now, and show it so to whoever goes back.
  window.addEventListener('pageshow', ({ persisted }) => persisted && window.location.reload());
  window.location.assign(address);
}

/** The screen that a route state names as the way back ("productdetail2?id=5"), or the screen's default. */
export const returnAddress = (linknavigate: unknown, otherwise: string): string =>
  typeof linknavigate === 'string' && linknavigate ? `/${linknavigate}` : otherwise;
