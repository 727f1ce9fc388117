import type { NeedsCatalogue, VehicleRecord } from '../../src/buyer/vehicles/api';
import type { VehicleCatalogueNode } from '../../src/marketplace/vehicles/catalogue';
import {
  entryAt,
  filterForm,
  findVehicle,
  isActive,
  plateOf,
  type Vehicle,
  withPlate,
  withRole,
} from '../../src/marketplace/vehicles/vehicles';
import type { Market } from '../market';
import { done, type Fields, listOf, type Room, refused } from '../protocol';
import { childrenOf, usedProducts, usedServices, vehiclesOf } from '../rules/vehicles';
import type { OwnedVehicle } from '../tables/garage';
import type { Good } from '../tables/products';

/** The vehicle as the buyer has it already. One that was chosen without a plate takes the plate that comes now. */
function knownOf(market: Market, buyer: string, vehicle: Vehicle): OwnedVehicle | undefined {
  const owned = vehiclesOf(market, buyer);
  const vehicles = owned.map(({ vehicle }) => vehicle);
  const known = owned[findVehicle(vehicles, vehicle)];
  if (known) known.vehicle = withPlate(known.vehicle, plateOf(vehicle) || plateOf(known.vehicle));
  return known;
}

const recordOf = ({ id, vehicle }: OwnedVehicle): VehicleRecord => ({
  id,
  status: isActive(vehicle) ? '1' : '0',
  avatar: entryAt(vehicle, 1)?.avatar ?? '',
  biensoxe: plateOf(vehicle),
  vehicle,
});

/** The buyer's vehicles that `service_arr` describes: two may differ in nothing but their plates. */
const described = ({ nguoilienhe, service_arr }: Fields, market: Market) =>
  vehiclesOf(market, nguoilienhe).filter(({ vehicle }) => JSON.stringify(filterForm(vehicle)) === service_arr);

const categoriesIn = <C extends { id: number }>(categories: C[], goods: Good[]): C[] =>
  categories.filter(({ id }) => goods.some(({ categories }) => categories.includes(id)));

/** How many needs of each kind are offered without a search. */
const REPRESENTATIVE = 8;

export const vehicles: Room = {
  get: {
    gSubmemuMain: ({ level = '', parent_id = '' }, market) =>
      done(
        childrenOf(market, level, parent_id).map(
          ({ id, name, imgicon }): VehicleCatalogueNode => ({ id, name, imgicon }),
        ),
      ),
  },
  scripts: {
    'getComboDanhmucSanPham.php': ({ level = '', parent_id = '' }, market) =>
      done(childrenOf(market, level, parent_id).map(({ id, name }) => ({ id, name }))),

    'Combo-Service-representative.php': (_, { hashtags }) => {
      const representative = (services: boolean) =>
        hashtags
          .filter(({ type }) => (type !== 0) === services)
          .slice(0, REPRESENTATIVE)
          .map(({ id, name: title }) => ({ id, title }));
      const choices: NeedsCatalogue = {
        SearchKey: hashtags.map(({ id, name }) => ({ id, name })),
        services: representative(true),
        products: representative(false),
      };
      return done(choices);
    },

    'add-vehicle.php': ({ nguoilienhe = '', LicensePlate = '', serarr }, market) => {
      const sent = withPlate(listOf(serarr), LicensePlate);
      if (!market.buyers.some(({ id }) => String(id) === nguoilienhe) || !sent.length) return refused();
      if (knownOf(market, nguoilienhe, sent)) return refused('Phương tiện đã tồn tại', 2);
      market.garage.push({ id: market.nextId(), buyer: Number(nguoilienhe), vehicle: sent });
      return done();
    },

    'List-vehicle.php': ({ nguoilienhe }, market) => done(vehiclesOf(market, nguoilienhe).map(recordOf)),

    'Delete-Vehicle.php': ({ vehicleID }, { garage }) => {
      const at = garage.findIndex(({ id }) => String(id) === vehicleID);
      if (at < 0) return refused('Phương tiện không tồn tại');
      garage.splice(at, 1);
      return done();
    },

    'Update-LicensePlateName-vehicle.php': ({ nguoilienhe, vehicleID, LicensePlateName = '' }, market) => {
      const owned = vehiclesOf(market, nguoilienhe).find(({ id }) => String(id) === vehicleID);
      if (!owned) return refused('Phương tiện không tồn tại');
      owned.vehicle = withPlate(owned.vehicle, LicensePlateName);
      return done();
    },

    'list-used-product.php': (fields, market) => {
      const goods = described(fields, market).flatMap(({ id }) =>
        usedProducts(market, fields.nguoilienhe ?? '', String(id)),
      );
      return done(categoriesIn(market.partCategories, goods));
    },

    'list-used-services-orther.php': (fields, market) => {
      const [type] = listOf<{ id: number }>(fields.service_arr);
      return done(
        categoriesIn(market.serviceCategories, usedServices(market, fields.nguoilienhe ?? '', String(type?.id))),
      );
    },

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
        if (!knownOf(market, nguoilienhe, vehicle)) {
          market.garage.push({ id: market.nextId(), buyer: Number(nguoilienhe), vehicle: withRole(vehicle, 0) });
        }
      }
      const active = sent.findLast((vehicle) => String(vehicle[0]?.role) === '1');
      if (active) {
        const chosen = knownOf(market, nguoilienhe, active);
        for (const owned of mine()) owned.vehicle = withRole(owned.vehicle, owned === chosen ? 1 : 0);
      }
      market.needs.set(nguoilienhe, listOf(hashtag));
      return done();
    },
  },
};
