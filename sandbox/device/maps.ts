import * as leaflet from 'leaflet';
import 'leaflet/dist/leaflet.css';
import type { MapStart, Maps, MapView, Marker, Route } from '../../src/core/device/maps';
import type { Position } from '../../src/core/device/position';
import { wayBetween } from '../way';

const pin = `<svg viewBox="0 0 27 43" width="27" height="43"><path d="M13.500 42C13 30 1 25 1 13.500a12.500 12.500 0 0 1 25 0C26 25 14 30 13.500 42z" fill="#d3302f" stroke="#8f1d1c"/><circle cx="13.500" cy="13.500" r="4.500" fill="#8f1d1c"/></svg>`;

const iconOf = (picture?: string): leaflet.Icon | leaflet.DivIcon =>
  picture
    ? leaflet.icon({ iconUrl: picture, iconSize: [30, 30], iconAnchor: [15, 30] })
    : leaflet.divIcon({ html: pin, className: '', iconSize: [27, 43], iconAnchor: [13.5, 43] });

const markerOf = ({ at, picture }: Marker) =>
  leaflet.marker(at, { icon: iconOf(picture), interactive: false, keyboard: false });

const pathOf = (route: Route) => route.found as Position[];

function openMap(holder: HTMLElement, { centre, zoom, inPage }: MapStart): MapView {
  const place = document.createElement('div');
  place.style.height = '100%';
  holder.append(place);
  const dragging = !inPage || !window.matchMedia('(pointer: coarse)').matches;
  const options = {
    attributionControl: false,
    zoomControl: false,
    trackResize: false,
    dragging,
    // Its end may come when the map is gone.
    zoomAnimation: false,
  };
  const map = leaflet.map(place, options).setView(centre, zoom);
  // Where the maps service has it too; screens lay their own fields over the top.
  leaflet.control.zoom({ position: 'bottomright' }).addTo(map);
  leaflet.tileLayer('/sandbox/tiles/{z}/{x}/{y}.svg').addTo(map);
  const markers = leaflet.layerGroup().addTo(map);
  const line = leaflet.layerGroup().addTo(map);
  let drawn: Route | undefined;

  // In a hidden page the map has no size; it keeps the one that it had.
  const observer = new ResizeObserver(() => place.offsetHeight && map.invalidateSize({ animate: false }));
  observer.observe(place);

  return {
    recentre: (centre) => void map.setView(centre, map.getZoom(), { animate: false }),
    setMarkers(wanted) {
      markers.clearLayers();
      for (const marker of wanted) markers.addLayer(markerOf(marker));
    },
    setRoute(route, { ends }) {
      if (route === drawn) return;
      const first = drawn === undefined;
      drawn = route;
      line.clearLayers();
      if (!route) return;
      const path = pathOf(route);
      const road = leaflet.polyline(path, { color: '#2a7de1', weight: 5, opacity: 0.8, interactive: false });
      line.addLayer(road);
      if (ends) for (const at of [path[0], path.at(-1)]) if (at) line.addLayer(markerOf({ at }));
      if (first) map.fitBounds(road.getBounds(), { padding: [36, 36], maxZoom: 17, animate: false });
    },
    remove() {
      observer.disconnect();
      map.remove();
      place.remove();
    },
  };
}

/** The maps service, drawn from the sandbox's own tiles. */
export const maps: Maps = {
  open: openMap,
  findRoute: async (from, to) => ({ found: wayBetween(from, to) }),
  suggestPlaces: async (text) => (await fetch(`/sandbox/places?text=${encodeURIComponent(text)}`)).json(),
};
