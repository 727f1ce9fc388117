import type { ReactNode } from 'react';
import { MapPinIcon } from '~/core/widgets/MapPinIcon';
import { streetMapImage } from '~/core/widgets/pictures';
import './design.css';

interface Props {
  /** Marks the middle with a pin. */
  pin?: boolean;
  /** Lies over the map near its upper edge. */
  children?: ReactNode;
  /** Cards over its lower part, which scroll when there are many. */
  foot?: ReactNode;
}

/** A picture of a map that fills the screen. */
export const StillMap = ({ pin = true, children, foot }: Props) => (
  <div className="still-map to-the-edge" style={{ backgroundImage: `url("${streetMapImage}")` }}>
    {pin && <MapPinIcon fillColor="accent" />}
    {children}
    {foot && <div className="still-map-foot">{foot}</div>}
  </div>
);
