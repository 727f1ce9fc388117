import type { ParcelLine } from './delivery';
import './delivery.css';

/** What one line of an order measures, packed. */
export const Parcel = ({ line: { title, chieudai, chieurong, chieucao, khoiluong } }: { line: ParcelLine }) => (
  <div className="parcel">
    <p>{title}</p>
    <p className="small muted">
      Dài {chieudai} cm X Rộng {chieurong} cm X Cao {chieucao} cm, {khoiluong} kg
    </p>
  </div>
);
