import type { ReactNode } from 'react';
import { MapPinIcon } from '~/core/widgets/MapPinIcon';
import { streetMapImage } from '~/core/widgets/pictures';
import './design.css';

interface Props {
  /** Lies over the map near its upper edge. */
  children?: ReactNode;
  /** Cards over its lower part, which scroll when there are many. */
  foot?: ReactNode;
}

/** A picture of a map that fills the screen, with a pin in its middle. */
export const StillMap = ({ children, foot }: Props) => (
  <div className="still-map to-the-edge" style={{ backgroundImage: `url("${streetMapImage}")` }}>
    <MapPinIcon fillColor="accent" />
    {children}
    {foot && <div className="still-map-foot">{foot}</div>}
  </div>
);
