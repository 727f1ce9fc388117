import { checkmark, chevronForward } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { equals } from '~/core/backend/reply';
import { plain } from '~/core/format/search';
import { useVisitState } from '~/core/screen/useVisitState';
import { Icon } from '~/core/widgets/Icon';
import { SearchField } from '~/core/widgets/SearchField';
import type { VehicleCatalogueNode } from '~/marketplace/vehicles/catalogue';
import './vehicles.css';

interface Props {
  /** What is searched for goes with the visit. */
  entry: number;
  hint: string;
  nodes: VehicleCatalogueNode[];
  /** Stands first, whatever is searched for. */
  first?: VehicleCatalogueNode;
  /** Ticks what is chosen; without it each row points onwards. */
  chosen?: VehicleCatalogueNode['id'] | null;
  onChoose: (node: VehicleCatalogueNode) => void;
  /** Between the search and the list. */
  children?: ReactNode;
}

/** One level of the vehicle catalogue, to search in and to choose from. */
export function CatalogueChoice({ entry, hint, nodes, first, chosen, onChoose, children }: Props) {
  const [text, setText] = useVisitState(entry, '');
  const wanted = plain(text);
  const found = nodes.filter(({ name = '' }) => plain(name).includes(wanted));
  const options = first && nodes.length ? [first, ...found] : found;
  const markOf = ({ id }: VehicleCatalogueNode) => {
    if (chosen === undefined) return <Icon icon={chevronForward} className="muted" />;
    return equals(id, chosen ?? '') && <Icon icon={checkmark} color="primary" />;
  };
  return (
    <>
      <div className="vehicle-search">
        <SearchField label={hint} value={text} onType={setText} />
      </div>
      {children}
      {options.length > 0 && (
        <div className="card catalogue-level">
          {options.map((node) => (
            <button
              key={node.id}
              type="button"
              aria-pressed={chosen === undefined ? undefined : equals(node.id, chosen ?? '')}
              className="plain row"
              onClick={() => onChoose(node)}
            >
              <span className="grow">{node.name}</span>
              {markOf(node)}
            </button>
          ))}
        </div>
      )}
      {nodes.length > 0 && !found.length && <p className="muted empty-notice">Không tìm thấy kết quả phù hợp</p>}
    </>
  );
}
