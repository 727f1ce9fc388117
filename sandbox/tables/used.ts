import type { OwnedVehicle } from './garage';
import { categoryOf, fitsOneOf } from './goods';
import type { Good } from './products';

/** A part that was bought for a vehicle, or a service that was done on it, before the first order that the market knows. */
export interface UsedGood {
  /** Of the garage. */
  vehicle: number;
  good: number;
}

const part = (name: string) => categoryOf('part', name);
const service = (name: string) => categoryOf('service', name);

const isOf = ({ categories }: Good, ...kinds: number[]) => categories.some((id) => kinds.includes(id));

/** What was used for the first vehicles of the garage; the others are new. */
const usedFor: number[][] = [
  [...['Phanh', 'Ắc quy', 'Dầu nhớt', 'Bộ lọc', 'Lốp xe'].map(part), ...['Thay dầu', 'Lốp', 'Cứu hộ'].map(service)],
  [...['Phanh', 'Dầu nhớt'].map(part), service('Thay dầu')],
];

export function used(garage: OwnedVehicle[], goods: Good[]): UsedGood[] {
  // Few parts of one kind fit one vehicle. The first one's owner mends other people's brakes too, which fills two pages.
  const brakes = part('Phanh');
  return usedFor.flatMap((kinds, index) => {
    const { id: vehicle, vehicle: levels } = garage[index] as OwnedVehicle;
    const fits = fitsOneOf(levels.map(({ service_id }) => Number(service_id)));
    return goods
      .filter((good) => isOf(good, ...kinds) && ((index === 0 && isOf(good, brakes)) || fits(good)))
      .map(({ id: good }) => ({ vehicle, good }));
  });
}
