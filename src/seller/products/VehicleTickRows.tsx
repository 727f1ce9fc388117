import { fitTexts } from '~/marketplace/vehicles/VehicleFitRows';
import { ManyChoicesRow } from './ManyChoicesRow';
import type { TickLevel, VehicleTicked } from './useVehicleTicks';

const texts = { ...fitTexts, 4: { ...fitTexts[4], search: 'Tìm năm sản xuất...' } };
const levels: TickLevel[] = [1, 2, 3, 4];

interface Props {
  vehicles: VehicleTicked;
  /** False where the searches only take text. */
  filters?: boolean;
}

/** The rows for several vehicles that something fits, of several types too. */
export const VehicleTickRows = ({ vehicles: { ticks, options, tick }, filters }: Props) =>
  levels.map((level) => (
    <ManyChoicesRow
      key={level}
      texts={texts[level]}
      list={options[level]}
      chosen={ticks[level - 1] ?? []}
      onChoose={(change) => tick(level, change)}
      disabled={level > 2 && !options[level].options.length && !options[level].onRetry}
      filters={filters}
    />
  ));
