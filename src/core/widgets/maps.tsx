import { mapOutline } from 'ionicons/icons';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { logFailure } from '../backend/http';
import { loadMaps, type MapView, type Route } from '../device/maps';
import type { Position } from '../device/position';
import { Icon } from './Icon';
import { courierMarkerIcon, currentPositionMarkerIcon, workerMarkerIcon } from './pictures';
import './widgets.css';

/** A position as the backend sends it. */
type SentPosition = Record<keyof Position, number | string>;

interface RouteProps {
  directions?: Route;
}

interface EndsProps extends RouteProps {
  locaturrent: SentPosition;
  /** Where the one who travels is. */
  locatShiper: SentPosition;
}

interface WorkerProps extends RouteProps {
  locatcurrent: SentPosition;
  locatShiper: SentPosition;
}

interface PositionProps {
  locat: Position;
  isMarkerShown?: boolean;
}

// Maps that draw a route. Each fills its holder.

export const DeliveryDirectionsMap = (props: EndsProps) => (
  <RouteMap zoom={8} traveller={courierMarkerIcon} {...props} />
);
export const ShipperPickupDirectionsMap = (props: EndsProps) => (
  <RouteMap zoom={5} traveller={courierMarkerIcon} {...props} />
);
export const ShipperDeliveryDirectionsMap = DeliveryDirectionsMap;
export const WorkerDirectionsMap = ({ locatcurrent, ...props }: WorkerProps) => (
  <RouteMap zoom={8} traveller={workerMarkerIcon} locaturrent={locatcurrent} {...props} />
);
export const DirectionsOnlyMap = ({ directions }: RouteProps) => <RouteMap zoom={15} directions={directions} />;

// Maps around one position. Each fills its holder.

export const AddressMarkerMap = ({ locat, isMarkerShown = false }: PositionProps) => (
  <PositionMap locat={locat} marked={isMarkerShown} />
);
export const VehiclePositionMap = ({ locat, isMarkerShown = false }: PositionProps) => (
  <PositionMap locat={locat} marked={isMarkerShown} inPage />
);
export const PlacePickerMap = ({ locat }: PositionProps) => <PositionMap locat={locat} marked />;
export const OwnPositionMap = PlacePickerMap;
export const RescuePositionMap = PlacePickerMap;

const middle: Position = { lat: 16.463713, lng: 107.590866 };

interface RouteMapProps extends RouteProps, Partial<Omit<EndsProps, 'directions'>> {
  zoom: number;
  /** The picture of the one who travels; without one the route has the service's own end markers. */
  traveller?: string;
}

function RouteMap({ zoom, traveller, directions, locaturrent, locatShiper }: RouteMapProps) {
  const { map, area } = useMap(middle, zoom);
  useEffect(() => map?.setRoute(directions, { ends: !traveller }), [map, directions, traveller]);
  const [lat, lng] = [Number(locaturrent?.lat), Number(locaturrent?.lng)];
  const [travellerLat, travellerLng] = [Number(locatShiper?.lat), Number(locatShiper?.lng)];
  const marked = Boolean(directions && traveller);
  useEffect(() => {
    const markers = [
      { at: { lat, lng }, picture: currentPositionMarkerIcon },
      { at: { lat: travellerLat, lng: travellerLng }, picture: traveller },
    ];
    map?.setMarkers(marked ? markers.filter(({ at }) => Number.isFinite(at.lat) && Number.isFinite(at.lng)) : []);
  }, [map, marked, traveller, lat, lng, travellerLat, travellerLng]);
  return area;
}

function PositionMap({ locat, marked, inPage }: { locat: Position; marked: boolean; inPage?: boolean }) {
  const { map, area } = useMap(locat, 15, inPage);
  const { lat, lng } = locat;
  // At every redraw of its screen, so that the position comes back into view.
  useEffect(() => map?.recentre({ lat, lng }));
  useEffect(() => map?.setMarkers(marked ? [{ at: { lat, lng } }] : []), [map, marked, lat, lng]);
  return area;
}

const PAUSE = 10_000; // ms

/**
 * A map and the area that it fills. There is no `map` to draw on before the service has loaded, nor while the page is
 * hidden: without a size a map can't fit its view.
 */
function useMap(centre: Position, zoom: number, inPage = false): { map: MapView | undefined; area: ReactNode } {
  const holder = useRef<HTMLDivElement>(null);
  const opened = useRef<MapView>(undefined);
  const start = useRef({ centre, zoom, inPage });
  start.current = { centre, zoom, inPage };
  const [visible, setVisible] = useState(false);
  const [map, setMap] = useState<MapView>();

  useEffect(() => {
    const element = holder.current as HTMLDivElement;
    const observer = new ResizeObserver(() => setVisible(element.offsetWidth > 0 && element.offsetHeight > 0));
    observer.observe(element);
    return () => {
      observer.disconnect();
      opened.current?.remove();
      opened.current = undefined;
    };
  }, []);

  useEffect(() => {
    if (!visible || opened.current) return;
    let left = false;
    let timer = 0;
    const draw = () =>
      loadMaps()
        .then((maps) => {
          if (left || !holder.current) return;
          opened.current = maps.open(holder.current, start.current);
          setMap(opened.current);
        })
        .catch((error) => {
          logFailure('Map not shown', error);
          // Whoever is on the road may have no network for minutes.
          if (!left) timer = window.setTimeout(draw, PAUSE);
        });
    void draw();
    return () => {
      left = true;
      window.clearTimeout(timer);
    };
  }, [visible]);

  const area = (
    <div className="map">
      {!map && <Icon icon={mapOutline} />}
      <div ref={holder} />
    </div>
  );
  return { map: visible ? map : undefined, area };
}
