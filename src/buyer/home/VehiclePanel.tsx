import { carSportOutline, chevronDown } from 'ionicons/icons';
import type { ComponentProps, ReactNode } from 'react';
import { Icon } from '~/core/widgets/Icon';
import { describeVehicle, shownName, type Vehicle } from '~/marketplace/vehicles/vehicles';
import { VehicleStrip } from '../vehicles/VehicleStrip';
import './home.css';

interface Props extends Pick<ComponentProps<typeof VehicleStrip>, 'onChoose' | 'onAdd' | 'first'> {
  label: string;
  vehicles: Vehicle[];
  /** The place of the one that the screen shows; without it, the buyer's active one is marked. */
  chosen?: number;
  /** Whether it is unfolded at first, and what to do when that changes. */
  open?: boolean;
  onFold?: (open: boolean) => void;
  /** What else there is to say about them. */
  children?: ReactNode;
}

/** The name of the vehicle for which a screen shows goods; unfolded, the buyer's vehicles to choose from. */
export const VehiclePanel = ({ label, vehicles, chosen, open, onFold, children, ...strip }: Props) => (
  <details className="card vehicle-panel" open={open} onToggle={({ currentTarget }) => onFold?.(currentTarget.open)}>
    <summary className="row">
      <Icon icon={carSportOutline} color="primary" />
      <span className="grow strong">{label || <span className="unseen">Phương tiện</span>}</span>
      <Icon icon={chevronDown} className="vehicle-panel-fold" />
    </summary>
    <VehicleStrip
      vehicles={vehicles.map((vehicle, index) => {
        const summary = describeVehicle(vehicle);
        const active = chosen === undefined ? summary.role : index === chosen;
        return { ...summary, vehicle_name: shownName(vehicle), key: index, active };
      })}
      {...strip}
    />
    {children}
  </details>
);
