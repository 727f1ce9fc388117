import { locationOutline, optionsOutline, pricetagOutline, timeOutline } from 'ionicons/icons';
import { useState } from 'react';
import { useRecord } from '~/core/screen/useRecord';
import { Icon } from '~/core/widgets/Icon';
import { type FeedFilter, type FeedQuery, type FeedSort, loadFilterBrands } from './api';
import { ProductFilterModal } from './ProductFilterModal';

interface Props {
  /** Whether the feed in view can be sorted by who comes first. */
  timed?: boolean;
  query: FeedQuery;
  onSort: (sort: FeedSort) => void;
  onFilter: (filter: FeedFilter) => void;
}

const sorts: { sort: FeedSort; label: string; icon: string }[] = [
  { sort: 'sortTime', label: 'Giờ', icon: timeOutline },
  { sort: 'sortDistance', label: 'Gần tôi', icon: locationOutline },
  { sort: 'sortPrice', label: 'Giá', icon: pricetagOutline },
];

/** How the feeds are sorted and narrowed, all of them at once. */
export function FeedOptions({ timed = false, query, onSort, onFilter }: Props) {
  const { revision, vehicle, sort: chosen, filter } = query;
  /** Undefined until the filter is first wanted. */
  const [filtering, setFiltering] = useState<boolean>();
  const brands = useRecord({
    key: revision ? 'brands' : null,
    revision: JSON.stringify(vehicle),
    load: () => loadFilterBrands(vehicle),
  });

  return (
    <div className="row home-options">
      <span className="muted">Tùy chọn</span>
      <div className="strip">
        {sorts
          .filter(({ sort }) => timed || sort !== 'sortTime')
          .map(({ sort, label, icon }) => (
            <button
              key={sort}
              type="button"
              className="chip"
              aria-pressed={sort === chosen}
              onClick={() => onSort(sort)}
            >
              <Icon icon={icon} />
              {label}
            </button>
          ))}
      </div>
      <button type="button" className="chip" onClick={() => setFiltering(true)}>
        <Icon icon={optionsOutline} />
        Lọc
      </button>
      {filtering !== undefined && (
        <ProductFilterModal
          showModal={filtering}
          setShowModal={setFiltering}
          Combotrademark={brands.data}
          FilterValue={filter}
          ChangeValueFilter={(filter) => {
            setFiltering(false);
            onFilter(filter);
          }}
        />
      )}
    </div>
  );
}
