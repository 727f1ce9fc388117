import { logFailure } from '../backend/http';
import type { Position } from './position';

/** A driving route as the maps service found it. Only a map can read it. */
export interface Route {
  readonly found: unknown;
}

export interface Marker {
  at: Position;
  /** Drawn 30 pixels wide and high, its foot on the position; without one it is the service's own marker. */
  picture?: string;
}

export interface MapView {
  recentre(centre: Position): void;
  setMarkers(markers: Marker[]): void;
  /**
   * Draws a route in place of the earlier one; `ends` adds the service's own end markers. The first one sets the view: a
   * route that is drawn again as someone drives along it leaves the view to the user.
   */
  setRoute(route: Route | undefined, options: { ends: boolean }): void;
  remove(): void;
}

export interface MapStart {
  centre: Position;
  zoom: number;
  /** Stands in a page that scrolls: one finger scrolls that, two move the map. */
  inPage: boolean;
}

export interface Maps {
  /** Fills a holder, which must have its size by then. */
  open(holder: HTMLElement, start: MapStart): MapView;
  findRoute(from: Position, to: Position): Promise<Route>;
  /** The places that a typed text may mean, as the service calls them. */
  suggestPlaces(text: string): Promise<string[]>;
}

/** The maps service. Its script comes with the first call, so only screens with a map pay for it. */
export async function loadMaps(): Promise<Maps> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/maps')).maps;
  return (await import('./mapsService')).loadMapsService();
}

/** The way by road, or nothing when the service gives none: a map then keeps what it shows. */
export async function findRoute(from: Position, to: Position): Promise<Route | undefined> {
  try {
    return await (await loadMaps()).findRoute(from, to);
  } catch (error) {
    logFailure('error fetching directions', error);
    return undefined;
  }
}

/** Places for whoever still types an address; none when the service gives none: an address can be typed to its end. */
export async function suggestPlaces(text: string): Promise<string[]> {
  try {
    return await (await loadMaps()).suggestPlaces(text);
  } catch (error) {
    logFailure('No places suggested', error);
    return [];
  }
}
