import { equals } from '../../src/core/backend/reply';
import { entryAt } from '../../src/marketplace/vehicles/vehicles';
import { forVehicle, type Good, type Product, type Service } from '../goods';
import type { Market } from '../market';
import { type OwnedVehicle, vehiclesOf } from './garage';
import { categoryOf } from './goods';

/** A part that was bought for a vehicle, or a service that was done on it. */
export interface UsedGood {
  /** Of the garage. */
  vehicle: number;
  good: number;
}

const part = (name: string) => categoryOf('part', name);
const service = (name: string) => categoryOf('service', name);

/** What was used for the first vehicles of the garage; the others are new. */
const usedFor: number[][] = [
  [...['Phanh', 'Ắc quy', 'Dầu nhớt', 'Bộ lọc', 'Lốp xe'].map(part), ...['Thay dầu', 'Lốp', 'Cứu hộ'].map(service)],
  [...['Phanh', 'Dầu nhớt'].map(part), service('Thay dầu')],
];

export function used(garage: OwnedVehicle[], goods: Good[]): UsedGood[] {
  // Few parts of one kind fit one vehicle. The first one's owner mends other people's brakes too, which fills two pages.
  const brakes = part('Phanh');
  return usedFor.flatMap((categories, index) => {
    const { id: vehicle, vehicle: levels } = garage[index] as OwnedVehicle;
    const fits = forVehicle({ service_arr: JSON.stringify(levels) });
    return goods
      .filter((good) => categories.includes(good.category) && ((index === 0 && good.category === brakes) || fits(good)))
      .map(({ id: good }) => ({ vehicle, good }));
  });
}

const goodsOf = <G extends Good>({ used }: Market, goods: G[], vehicles: OwnedVehicle[]): G[] => {
  const ids = new Set(used.filter(({ vehicle }) => vehicles.some(({ id }) => id === vehicle)).map(({ good }) => good));
  return goods.filter(({ id }) => ids.has(id));
};

/** The parts that a buyer bought for one vehicle of the garage. */
export const usedProducts = (market: Market, buyer: string, vehicleId: string): Product[] =>
  goodsOf(
    market,
    market.products,
    vehiclesOf(market, buyer).filter(({ id }) => String(id) === vehicleId),
  );

/** The services that were done on a buyer's vehicles of one type. */
export const usedServices = (market: Market, buyer: string, vehicleTypeId: string): Service[] =>
  goodsOf(
    market,
    market.services,
    vehiclesOf(market, buyer).filter(({ vehicle }) => equals(entryAt(vehicle, 1)?.service_id, vehicleTypeId)),
  );
