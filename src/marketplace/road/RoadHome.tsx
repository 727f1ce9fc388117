import { mapOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import type { Position } from '~/core/device/position';
import { Icon } from '~/core/widgets/Icon';
import { OwnPositionMap } from '~/core/widgets/maps';
import './road.css';

interface Props {
  /** Undefined until it has been read once. */
  at: Position | undefined;
  /** RoadButtons, which float over the map. */
  children: ReactNode;
}

/** Where someone on the road is, and the ways to the orders. */
export const RoadHome = ({ at, children }: Props) => (
  <div className="road to-the-edge">
    {at ? (
      <OwnPositionMap locat={at} />
    ) : (
      <div className="map">
        <Icon icon={mapOutline} />
      </div>
    )}
    <div className="road-buttons">{children}</div>
  </div>
);

interface ButtonProps {
  label: string;
  icon: string;
  onClick: () => void;
  /** What one is here for. */
  main?: boolean;
  /** Something is new there. */
  dot?: boolean;
}

export const RoadButton = ({ label, icon, onClick, main, dot }: ButtonProps) => (
  <button
    type="button"
    className={`plain road-button ${main ? 'road-button-main' : ''}`}
    aria-label={label}
    onClick={onClick}
  >
    <Icon icon={icon} />
    {dot && <span className="road-dot" />}
  </button>
);
