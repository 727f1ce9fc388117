import { categoryOf } from './goods';
import { vehicleNamed } from './vehicles';

/** What a buyer wants to see of the catalogue: a node of each level of the vehicle tree, and a part category as level 5. */
export interface SavedFilter {
  buyer: number;
  entries: { id: number; level: number }[];
}

const levelsOf = (vehicle: string) => vehicleNamed(vehicle).map(({ service_id: id, level }) => ({ id, level }));

export const savedFilters = (): SavedFilter[] => [
  { buyer: 11, entries: levelsOf('Toyota Vios 2021') },
  { buyer: 12, entries: [...levelsOf('Ô tô Hyundai'), { id: categoryOf('part', 'Dầu nhớt'), level: 5 }] },
  { buyer: 13, entries: [] },
];
