import { IonSegment, IonSegmentButton } from '@ionic/react';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { Position } from '~/core/device/position';
import { useShown, type Visit } from '~/core/screen/frame';
import { keepPlace, open, replace } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { WaitingTiles } from '~/marketplace/items/tiles';
import { activateOfBuyer, LIST_CHANGED } from '~/marketplace/vehicles/api';
import {
  activateVehicle,
  activeOf,
  activeVehicle,
  adoptWizardVehicle,
  isAmong,
  placeOf,
  sameVehicle,
  storeBackendVehicles,
  storedVehicles,
  storeVehicles,
  type Vehicle,
  vehicleTitle,
} from '~/marketplace/vehicles/vehicles';
import { buyerPosition, NoPositionNotice } from '../whereabouts';
import type { FeedFilter, FeedQuery, FeedSort } from './api';
import { Feed } from './Feed';
import { FeedOptions } from './FeedOptions';
import { type FeedSegment, type HomeSettings, segments } from './settings';
import { useStoredVehicles } from './useStoredVehicles';
import { VehiclePanel } from './VehiclePanel';

/** What outlasts a new start of the home. */
export interface Kept {
  /** The last one that the device told; 0 and 0 before. */
  position: Position;
  /** Whether the vehicles are in view. */
  unfolded: boolean;
}

interface Props {
  home: HomeSettings;
  /** The visit that started it; its entry is 0 at an address where the home only shows itself. */
  start: Visit;
  kept: Kept;
}

/** The vehicle, the options and the feeds of a home. Each new start of the home draws it anew, as it is at first. */
export function HomeFeeds({ home, start, kept }: Props) {
  const { entry, state } = start;
  const dialogs = useDialogs();
  const work = useWork();
  const top = useRef<HTMLDivElement>(null);
  const shown = useShown();
  const { vehicles, active = [] } = useStoredVehicles();
  /** The vehicle whose goods were last asked for. */
  const asked = useRef<Vehicle>(undefined);
  const [locating, setLocating] = useState(entry > 0);
  const [segment, setSegment] = useState<FeedSegment>('producTab');
  const [query, setQuery] = useState<FeedQuery>({ revision: 0, vehicle: [], position: kept.position, filter: {} });

  /** Asks all feeds for their first page. Until it is there, each keeps what it shows for the same vehicle. */
  const reloadHomeFeeds = (change: Partial<FeedQuery> = {}) => {
    const now = { vehicle: activeVehicle() ?? [], position: kept.position };
    asked.current = now.vehicle;
    setQuery((query) => ({ ...query, ...now, ...change, revision: query.revision + 1 }));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each start, and a start is a component of its own
  useLayoutEffect(() => {
    if (!entry) return;
    if (state.SaveFinish) {
      adopt(state.service_arr as Vehicle);
      // Going back to this visit later must not choose the vehicle again.
      keepPlace(home.route, { linknavigate: state.linknavigate });
    }
    if (!activeVehicle()) return void replace('/selectvehicletype1');
    let left = false;
    buyerPosition()
      .then((position) => {
        kept.position = position;
        if (!left) reloadHomeFeeds();
      })
      .catch(() => undefined)
      .finally(() => setLocating(false));
    return () => {
      left = true;
    };
  }, []);

  // Another screen may have made another vehicle the active one, a sign-in too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: they say when to look
  useEffect(() => {
    if (shown && asked.current && !sameVehicle(asked.current, active)) reloadHomeFeeds({ sort: undefined });
  }, [shown, active]);

  const chooseVehicle = (index: number) =>
    work.run(async () => {
      const chosen = vehicles[index] as Vehicle;
      const buyer = signedInId('buyer');
      let now = activateVehicle(vehicles, index);
      try {
        if (buyer) now = await activateOfBuyer(buyer, chosen);
      } catch {
        return void dialogs.message(NETWORK_CALM);
      }
      storeBackendVehicles(now);
      reloadHomeFeeds({ sort: undefined });
      if (!isAmong(now, chosen)) void dialogs.message(LIST_CHANGED);
    });

  const scrollUp = () => setTimeout(() => top.current?.closest('ion-content')?.scrollToTop(500), 500);

  const toggleFeedSort = (sort: FeedSort) => {
    reloadHomeFeeds({ sort: sort === query.sort ? undefined : sort });
    scrollUp();
  };

  const applyFeedFilter = (filter: FeedFilter) => {
    reloadHomeFeeds({ filter });
    scrollUp();
  };

  return (
    <div ref={top}>
      <VehiclePanel
        label={entry ? vehicleTitle(active) || home.noVehicle : ''}
        vehicles={entry ? vehicles : []}
        chosen={placeOf(active, vehicles)}
        open={kept.unfolded}
        onFold={(unfolded) => {
          kept.unfolded = unfolded;
        }}
        onChoose={chooseVehicle}
        onAdd={() => open('/addnewvehiclestep1', { linkback: home.route.slice(1) })}
      />
      <FeedOptions timed={segments[segment].timed} query={query} onSort={toggleFeedSort} onFilter={applyFeedFilter} />
      <IonSegment
        className="home-segments"
        value={segment}
        onIonChange={({ detail }) => setSegment(detail.value as FeedSegment)}
      >
        {segmentsOf(home).map((segment) => (
          <IonSegmentButton key={segment} value={segment}>
            {segments[segment].label.map((line) => (
              <span key={line}>{line} </span>
            ))}
          </IonSegmentButton>
        ))}
      </IonSegment>
      {query.revision > 0 &&
        segmentsOf(home).map((each) => (
          <Feed key={each} home={home} segment={each} query={query} shown={each === segment} />
        ))}
      {!query.revision && (locating ? <WaitingTiles /> : entry ? <NoPositionNotice /> : <EmptyDataNotice />)}
    </div>
  );
}

const segmentsOf = ({ feeds }: HomeSettings) => Object.keys(feeds) as FeedSegment[];

/** The wizard brings a vehicle here when nobody is signed in, for whom the backend would have kept it. */
function adopt(finished: Vehicle): void {
  const vehicles = adoptWizardVehicle(storedVehicles(), finished);
  storeVehicles(vehicles, activeOf(vehicles));
}
