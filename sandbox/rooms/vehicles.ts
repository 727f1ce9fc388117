import { sameVehicle, type Vehicle, withRole } from '../../src/marketplace/vehicles/vehicles';
import { done, listOf, type Room, refused } from '../protocol';
import { type OwnedVehicle, vehiclesOf } from '../seed/garage';

const plateOf = (vehicle: Vehicle) => vehicle[0]?.biensoxe ?? '';

/** The same way through the catalogue, and no two different plates. */
const isKnown = (vehicle: Vehicle) => (owned: OwnedVehicle) =>
  sameVehicle(owned.vehicle, vehicle) &&
  (!plateOf(vehicle) || !plateOf(owned.vehicle) || plateOf(vehicle) === plateOf(owned.vehicle));

export const vehicles: Room = {
  scripts: {
    'get-list-your-vehicle.php': ({ nguoilienhe }, market) =>
      done({
        yourVehicle: vehiclesOf(market, nguoilienhe).map(({ vehicle }) => vehicle),
        hashtag: market.needs.get(nguoilienhe ?? '') ?? [],
      }),

    // Takes in what is new and which one is active; it never removes a vehicle.
    'Add-vehicle-nguoilienhe.php': ({ nguoilienhe = '', serarr, hashtag }, market) => {
      if (!market.buyers.some(({ id }) => String(id) === nguoilienhe)) return refused('Tài khoản không tồn tại');
      const sent = listOf<Vehicle>(serarr);
      const mine = () => vehiclesOf(market, nguoilienhe);
      for (const vehicle of sent) {
        if (!mine().some(isKnown(vehicle))) {
          market.garage.push({ id: market.nextId(), buyer: Number(nguoilienhe), vehicle: withRole(vehicle, 0) });
        }
      }
      const active = sent.findLast((vehicle) => String(vehicle[0]?.role) === '1');
      if (active) {
        const chosen = mine().find(isKnown(active));
        for (const owned of mine()) owned.vehicle = withRole(owned.vehicle, owned === chosen ? 1 : 0);
      }
      market.needs.set(nguoilienhe, listOf(hashtag));
      return done();
    },
  },
};
