import type { Vehicle } from '../../src/marketplace/vehicles/vehicles';
import { vehicleNamed } from './vehicles';

/** One of a buyer's vehicles. `role` on its first level marks the active one, `biensoxe` is its plate. */
export interface OwnedVehicle {
  id: number;
  buyer: number;
  vehicle: Vehicle;
}

export const garage = (): OwnedVehicle[] =>
  [
    { buyer: 11, vehicle: vehicleNamed('Toyota Vios 2021', 1, '75A-123.45') },
    { buyer: 11, vehicle: vehicleNamed('Honda Vision 2020', 0, '75F1-678.90') },
    { buyer: 12, vehicle: vehicleNamed('Hyundai Accent 2019', 1) },
  ].map((owned, index) => ({ id: 501 + index, ...owned }));
