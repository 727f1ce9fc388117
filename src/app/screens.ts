import { type LateScreen, lateScreen } from './lateScreen';
import { routes } from './routes';

interface AppScreen extends LateScreen {
  /** The route that answers for it. */
  path: string;
}

/** Addresses that only lead on to another one. */
export const moved: Record<string, string | undefined> = {
  '/': '/selectrolestart5vi',
  // A worker's screen names the seller's home so.
  '/homeseller1': '/homeseller',
};

const screens = new Map<string, AppScreen>(
  Object.entries(routes).map(([path, load]) => [path.toLowerCase(), { path, ...lateScreen(load) }]),
);
const missing = lateScreen(() => import('./MissingPage'));

/**
 * The screen of an address, in whatever letter case. An address without a screen has a route of its own too: the UI kit
 * loses pages that take each other's place on one route. What a route can't spell falls to the last one.
 */
export const screenAt = (address: string): AppScreen => {
  const path = address.replace(/[?#].*/, '');
  return screens.get(path.toLowerCase()) ?? { path: /^(\/\w+)+$/.test(path) ? path.toLowerCase() : '*', ...missing };
};

/** Brings a screen's script; undefined when it is here. */
export const prepare = (address: string): Promise<unknown> | undefined => screenAt(address).prepare();
