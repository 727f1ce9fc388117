import { add, close } from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { Icon } from '~/core/widgets/Icon';
import type { VehicleSummary } from '~/marketplace/vehicles/vehicles';
import './strip.css';

export interface StripVehicle extends Pick<VehicleSummary, 'vehicle_name' | 'vehicle_year' | 'avatar'> {
  key: number | string;
  /** Drawn in the primary colour: the active vehicle, or the one that the screen shows. */
  active: boolean;
}

interface Props {
  vehicles: StripVehicle[];
  onChoose: (index: number) => void;
  /** With it, a control at the end leads to a new vehicle. */
  onAdd?: () => void;
  /** What that says while there is no vehicle. */
  first?: string;
  /** With it, each vehicle has a control that removes it. */
  onRemove?: (index: number) => void;
}

/** The buyer's vehicles in a row that scrolls sideways. */
export function VehicleStrip({ vehicles, onChoose, onAdd, first = 'Thêm phương tiện', onRemove }: Props) {
  if (!vehicles.length) {
    return (
      onAdd && (
        <button type="button" className="plain row first-vehicle" onClick={onAdd}>
          <Icon icon={add} />
          {first}
        </button>
      )
    );
  }
  return (
    <div className="vehicle-strip">
      <div className="strip">
        {vehicles.map(({ key, vehicle_name, vehicle_year, avatar, active }, index) => (
          <div key={key} className="vehicle">
            <button
              type="button"
              className="plain"
              aria-label={vehicle_name ? undefined : `Phương tiện ${vehicle_year}`}
              aria-pressed={active}
              onClick={() => onChoose(index)}
            >
              <span className="vehicle-picture">
                <img src={uploaded(avatar)} alt="" loading="lazy" />
              </span>
              <span className="two-lines">{vehicle_name}</span>
              <span className="muted">{vehicle_year}</span>
            </button>
            {onRemove && (
              <button
                type="button"
                className="plain vehicle-remove"
                aria-label={['Xóa', vehicle_name, vehicle_year].filter(Boolean).join(' ')}
                onClick={() => onRemove(index)}
              >
                <Icon icon={close} />
              </button>
            )}
          </div>
        ))}
      </div>
      {onAdd && (
        <button type="button" className="plain vehicle-add" aria-label="Thêm phương tiện" onClick={onAdd}>
          <Icon icon={add} />
        </button>
      )}
    </div>
  );
}
