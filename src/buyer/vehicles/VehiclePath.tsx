import { chevronForward } from 'ionicons/icons';
import { Fragment } from 'react';
import { Icon } from '~/core/widgets/Icon';
import type { Vehicle } from '~/marketplace/vehicles/vehicles';
import './vehicles.css';

/** The levels that are chosen so far, from the type on. */
export const VehiclePath = ({ vehicle }: { vehicle: Vehicle }) =>
  vehicle.length > 0 && (
    <p className="vehicle-path">
      {vehicle.map(({ level, name }, index) => (
        <Fragment key={level}>
          {index > 0 && <Icon icon={chevronForward} className="muted" />}
          <span>{name}</span>
        </Fragment>
      ))}
    </p>
  );
