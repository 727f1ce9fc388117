import { equals } from '~/core/backend/reply';
import { useVisitState } from '~/core/screen/useVisitState';
import { type OptionList, useOptionList } from '~/marketplace/editor/useOptionLists';
import { loadCatalogue, loadPartTypes, type PartType } from '~/marketplace/vehicles/catalogue';
import {
  chosenOf,
  useVehicleChoice,
  type VehicleChoice,
  type VehiclePicks,
} from '~/marketplace/vehicles/useVehicleChoice';
import type { FilterEntry } from '~/marketplace/vehicles/vehicles';

export interface FilterChoice {
  vehicle: VehicleChoice;
  partTypes: OptionList<PartType>;
  partType: Pick<PartType, 'id' | 'name'> | undefined;
  choosePartType: (type: PartType) => void;
  /** What is chosen, from the vehicle's type down to the kind of part. */
  names: string[];
  entries: FilterEntry[];
}

/** The filter's vehicle. Without its model, a year says nothing. */
function vehicleIn(filter: FilterEntry[]): VehiclePicks {
  const picks: VehiclePicks = [];
  for (const { id, level } of filter) if (id && picks.length < 4 && equals(level, picks.length + 1)) picks.push({ id });
  return picks;
}

/** What is chosen on a screen to narrow its lists by. It begins with what the buyer has saved. */
export function useFilterChoice(entry: number, saved: FilterEntry[] = []): FilterChoice {
  const lists = { key: entry ? 'all' : null, revision: entry };
  const types = useOptionList({ ...lists, load: () => loadCatalogue(1, 0) });
  const partTypes = useOptionList({ ...lists, load: loadPartTypes });
  const vehicle = useVehicleChoice({ types, stored: vehicleIn(saved), visit: entry });
  const [picked, choosePartType] = useVisitState<PartType | undefined>(entry, undefined);
  const partType =
    picked ??
    chosenOf(
      partTypes,
      saved.find(({ id, level }) => id && equals(level, 5)),
    );

  const { chosen } = vehicle;
  const entries = [chosen[1], chosen[2], chosen[3], chosen[4], partType].flatMap((option, at) =>
    option ? { id: option.id, level: at + 1, name: option.name } : [],
  );
  return {
    vehicle,
    partTypes,
    partType,
    choosePartType,
    names: entries.flatMap(({ name }) => name || []),
    entries: entries.map(({ id, level }) => ({ id, level })),
  };
}
