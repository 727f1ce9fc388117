import { IonSegment, IonSegmentButton } from '@ionic/react';
import { optionsOutline } from 'ionicons/icons';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useVisit } from '~/core/screen/frame';
import { keepPlace, link } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useStart } from '~/core/screen/useStart';
import { useVisitState } from '~/core/screen/useVisitState';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { openProduct } from '../openItem';
import type { LabelledCard } from './api';
import { FilteredSegment } from './FilteredSegment';
import { FilterPanel } from './FilterPanel';
import { ListsHeader } from './ListsHeader';
import { categoryLists, type ListsSettings, vehicleLists } from './lists';
import { useSavedFilter } from './useSavedFilter';
import './filtered.css';

export const VehicleService3Page = () => <FilteredListsPage lists={vehicleLists} />;
export const CategoryProductListPage = () => <FilteredListsPage lists={categoryLists} />;

/** Three lists of parts for what the buyer has saved as a filter. */
function FilteredListsPage({ lists }: { lists: ListsSettings }) {
  const { route, segments, header } = lists;
  const visit = useVisit(route);
  const { category } = visit.query;
  const start = useStart(visit, ({ query }) => Boolean(visit.query.segmentName) && query.category === category);
  const buyer = useSignedInId('buyer');
  const filter = useSavedFilter(start.entry, header);
  const [first = ''] = Object.keys(segments);
  const [segment, setSegment] = useVisitState(start.entry, first);
  const [unfolded, setUnfolded] = useState(false);
  const top = useRef<HTMLDivElement>(null);
  const name = lists.name(category);

  const scrollUp = (ms?: number) => void top.current?.closest('ion-content')?.scrollToTop(ms);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each start is a reason
  useEffect(() => scrollUp(), [start.entry]);

  const openItem = useCallback(
    ({ id }: LabelledCard) => {
      // The phone's own way back finds the lists as they are, too.
      keepPlace(link(route, { category, segmentName: segment }));
      openProduct(id, { linknavigate: name, ...lists.marks(segment) });
    },
    [lists, route, name, category, segment],
  );

  return (
    <Screen
      tabs
      heading="Sản phẩm theo phương tiện"
      header={<ListsHeader back={lists.back} entry={visit.entry} from={name} />}
    >
      <div ref={top} />
      {lists.filters && (
        <FilterPanel
          entry={start.entry}
          filter={filter}
          open={unfolded}
          onFold={setUnfolded}
          onApplied={() => {
            setUnfolded(false);
            // Who isn't signed in stays with the list in view.
            if (buyer) setSegment(first);
          }}
        />
      )}
      <div className="filtered-bar">
        {lists.filters && (
          <div className="row filtered-options">
            <span className="grow muted">Tùy chọn</span>
            <button
              type="button"
              className="chip"
              onClick={() => {
                setUnfolded(true);
                scrollUp(300);
              }}
            >
              <Icon icon={optionsOutline} />
              Lọc
            </button>
          </div>
        )}
        <IonSegment value={segment} onIonChange={({ detail }) => setSegment(String(detail.value))}>
          {Object.entries(segments).map(([value, { label, icon }]) => (
            <IonSegmentButton key={value} value={value}>
              <Icon icon={icon} />
              {label.map((line) => (
                <span key={line}>{line} </span>
              ))}
            </IonSegmentButton>
          ))}
        </IonSegment>
      </div>
      {filter.missing && <RetryNotice onRetry={filter.reload} />}
      {Object.entries(segments).map(([value, each]) => (
        <FilteredSegment
          key={value}
          segment={each}
          filter={filter.applied && lists.narrow(filter.applied.entries, category)}
          revision={filter.applied?.revision}
          shown={value === segment && !filter.missing}
          empty={lists.empty?.[value] ?? lists.empty?.otherwise}
          header={header}
          onOpen={openItem}
        />
      ))}
    </Screen>
  );
}
