import type { NavigateFunction, NavigateOptions } from 'react-router-dom';

export type RouteState = Record<string, unknown>;

/** Brings what an address needs before it can be shown; undefined when nothing is missing. */
type Prepare = (address: string) => Promise<unknown> | undefined;

let navigate: NavigateFunction | undefined;
let prepare: Prepare = () => undefined;

/** The shell hands over the router's function, so that screens needn't listen to the router to use it. */
export const setNavigate = (by: NavigateFunction, first: Prepare = prepare): void => {
  navigate = by;
  prepare = first;
};

let newest = 0;

/**
 * The present screen stays in front until the next one can be drawn. Sent on while it waits for one, the UI kit would
 * leave the wrong page in front. Who has gone elsewhere meanwhile stays there.
 */
async function go(address: string, options: NavigateOptions): Promise<void> {
  const request = ++newest;
  const from = window.location.href;
  const missing = prepare(address);
  if (missing) {
    // A screen whose script doesn't come says so itself.
    await missing.catch(() => undefined);
    if (request !== newest || window.location.href !== from) return;
  }
  navigate?.(address, options);
}

type QueryValue = string | number | null | undefined;

/** An address with its values encoded. Values that are absent or empty are left out. */
export function link(path: string, query: Record<string, QueryValue> = {}): string {
  const values = Object.entries(query).filter(([, value]) => value !== undefined && value !== null && value !== '');
  const text = values.map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`).join('&');
  return text ? `${path}?${text}` : path;
}

/** Opens a screen over the present one, which stays as it is. People tap twice: the second tap adds no step to go back. */
export const open = (address: string, state?: RouteState): void =>
  void go(address, { state, replace: address === window.location.pathname + window.location.search });

/** Opens a screen in place of the present one: for forms that are done with. */
export const replace = (address: string, state?: RouteState): void => void go(address, { state, replace: true });

/** Notes with what the phone's own back button is to find the present screen again. The screen itself doesn't notice. */
export function keepPlace(address: string, state?: RouteState): void {
  // The second of two taps comes when the next screen is there already.
  if (address.split('?')[0] !== window.location.pathname) return;
  window.history.replaceState({ ...window.history.state, usr: state }, '', address);
}

/** One step back; from the first screen of a run, to the start. */
export const goBack = (): void => {
  if (window.history.state?.idx > 0) void navigate?.(-1);
  else replace('/');
};

/** Starts the app anew at an address: nothing that a screen or a module holds survives. */
export const reloadAt = (address: string): void => window.location.assign(address);

/** The screen that a route state names as the way back ("productdetail2?id=5"), or the screen's default. */
export const returnAddress = (linknavigate: unknown, otherwise: string): string =>
  typeof linknavigate === 'string' && linknavigate ? `/${linknavigate}` : otherwise;
