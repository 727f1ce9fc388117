import { chevronDown, chevronForward, optionsOutline } from 'ionicons/icons';
import { Fragment } from 'react';
import { Icon } from '~/core/widgets/Icon';
import { FilterRows } from './FilterRows';
import { useFilterChoice } from './useFilterChoice';
import type { SavedFilter } from './useSavedFilter';

interface Props {
  entry: number;
  filter: SavedFilter;
  open: boolean;
  onFold: (open: boolean) => void;
  onApplied: () => void;
}

/** What the lists are narrowed by, in a line; unfolded, the rows to change it. */
export function FilterPanel({ entry, filter, open, onFold, onApplied }: Props) {
  const choice = useFilterChoice(entry, filter.applied?.entries);
  return (
    <details className="card vehicle-panel" open={open} onToggle={({ currentTarget }) => onFold(currentTarget.open)}>
      <summary className="row">
        <Icon icon={optionsOutline} color="primary" label="Bộ lọc" />
        <span className="grow strong filtered-path">
          {choice.names.map((name, at) => (
            // By place: a manufacturer and a model may both be called "Khác".
            <Fragment key={at}>
              {at > 0 && <Icon icon={chevronForward} className="muted" />}
              <span>{name}</span>
            </Fragment>
          ))}
        </span>
        <Icon icon={chevronDown} className="vehicle-panel-fold" />
      </summary>
      <div className="filtered-rows">
        <FilterRows
          choice={choice}
          placeholders={['', '']}
          action="Lọc kết quả"
          onApply={async (entries) => {
            if (await filter.apply(entries)) onApplied();
          }}
        />
      </div>
    </details>
  );
}
