import { uploaded } from '~/core/backend/pictures';
import { nameAt, type Vehicle } from '~/marketplace/vehicles/vehicles';
import './vehicles.css';

interface Props {
  vehicle: Vehicle;
  avatar: string | undefined;
  /** Shown where the screen knows of one, also while it is empty. */
  plate?: { label: string; text: string };
}

/** A vehicle's levels, one below the other, beside its picture. */
export function VehicleFacts({ vehicle, avatar, plate }: Props) {
  const [model, year] = [nameAt(vehicle, 3), nameAt(vehicle, 4)];
  return (
    <div className="vehicle-facts">
      {avatar && <img src={uploaded(avatar)} alt="" width="72" height="72" />}
      <dl>
        <Fact label="Loại:" text={nameAt(vehicle, 1)} />
        <Fact label="Hãng sản xuất:" text={nameAt(vehicle, 2)} />
        {model && <Fact label="Model:" text={model} />}
        {year && <Fact label="Năm sản xuất:" text={year} />}
        {plate && <Fact label={`${plate.label}:`} text={plate.text} whole />}
      </dl>
    </div>
  );
}

const Fact = ({ label, text, whole = false }: { label: string; text: string; whole?: boolean }) => (
  <div>
    <dt>{label}</dt> <dd className={whole ? 'whole' : ''}>{text}</dd>
  </div>
);
