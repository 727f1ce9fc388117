import { MAPSKEY, MAPSURL, needed } from '../backend/settings';
import type { MapStart, Maps, MapView, Route } from './maps';
import type { Position } from './position';

// What the app uses of the script's interface.
type OnMap = { setMap(map: object | null): void };
interface Api {
  Map: new (
    holder: HTMLElement,
    options: { center: Position; zoom: number; gestureHandling: 'cooperative' | 'greedy' },
  ) => { setCenter(centre: Position): void };
  Marker: new (options: { map: object; position: Position; icon?: { url: string; scaledSize: object } }) => OnMap;
  Size: new (width: number, height: number) => object;
  DirectionsRenderer: new () => OnMap & {
    setOptions(options: {
      map: object;
      directions: unknown;
      suppressMarkers: boolean;
      preserveViewport: boolean;
    }): void;
  };
  DirectionsService: new () => {
    route(request: { origin: Position; destination: Position; travelMode: 'DRIVING' }): Promise<unknown>;
  };
  places: {
    AutocompleteService: new () => {
      // There are none, and a status that says why, when nothing fits or the service refuses.
      getPlacePredictions(request: { input: string }, take: (found: { description: string }[] | null) => void): void;
    };
  };
}

let loading: Promise<Maps> | undefined;

/** Loads the script once. A failure isn't kept: the next map tries again. */
export function loadMapsService(): Promise<Maps> {
  loading ??= loadScript()
    .then(() => mapsOf((globalThis as unknown as { google: { maps: Api } }).google.maps))
    .catch((error) => {
      loading = undefined;
      throw error;
    });
  return loading;
}

async function loadScript(): Promise<void> {
  const query = new URLSearchParams({
    key: needed('MAPSKEY', MAPSKEY),
    v: '3.exp',
    libraries: 'geometry,places',
    callback: 'mapsAreReady',
  });
  const script = document.createElement('script');
  script.src = `${needed('MAPSURL', MAPSURL)}?${query}`;
  await new Promise<void>((resolve, reject) => {
    const fail = () => {
      script.remove();
      reject(new Error('The maps script did not load'));
    };
    // The service calls it. When the script has loaded, maps may still be missing.
    Object.assign(globalThis, { mapsAreReady: resolve });
    // Some networks answer with a page of their own in the script's place.
    script.onload = () => Reflect.has(globalThis, 'google') || fail();
    script.onerror = fail;
    document.head.append(script);
  });
}

const mapsOf = (api: Api): Maps => ({
  open: (holder, start) => openMap(api, holder, start),
  async findRoute(origin, destination) {
    return { found: await new api.DirectionsService().route({ origin, destination, travelMode: 'DRIVING' }) };
  },
  suggestPlaces: (input) =>
    new Promise((resolve) =>
      new api.places.AutocompleteService().getPlacePredictions({ input }, (found) =>
        resolve((found ?? []).map(({ description }) => description)),
      ),
    ),
});

function openMap(api: Api, holder: HTMLElement, { centre, zoom, inPage }: MapStart): MapView {
  const place = document.createElement('div');
  place.style.height = '100%';
  holder.append(place);
  const map = new api.Map(place, { center: centre, zoom, gestureHandling: inPage ? 'cooperative' : 'greedy' });
  let markers: OnMap[] = [];
  const line = new api.DirectionsRenderer();
  let drawn: Route | undefined;
  return {
    recentre: (centre) => map.setCenter(centre),
    setMarkers(wanted) {
      for (const marker of markers) marker.setMap(null);
      markers = wanted.map(({ at, picture }) => {
        const icon = picture ? { url: picture, scaledSize: new api.Size(30, 30) } : undefined;
        return new api.Marker({ map, position: at, icon });
      });
    },
    setRoute(route, { ends }) {
      // The same route again would undo the user's own zoom.
      if (route === drawn) return;
      const preserveViewport = drawn !== undefined;
      drawn = route;
      if (route) line.setOptions({ map, directions: route.found, suppressMarkers: !ends, preserveViewport });
      else line.setMap(null);
    },
    remove: () => place.remove(),
  };
}
