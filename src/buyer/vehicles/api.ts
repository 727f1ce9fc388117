import { requestUrl } from '~/core/backend/client';
import { jsonOf } from '~/core/backend/json';
import { accepted, dataOf, equals, listOf, rowsOf, unlessRefused, withLists } from '~/core/backend/reply';
import { sure, sureGone } from '~/core/backend/sure';
import type { VehicleCatalogueNode } from '~/marketplace/vehicles/catalogue';
import { filterForm, type Hashtag, sameVehicle, type Vehicle } from '~/marketplace/vehicles/vehicles';
import type { CategoryTile } from '../CategoryGrid';

/** Whether the catalogue goes on below a node, at the given level. */
export async function hasChildren(parent_id: VehicleCatalogueNode['id'], level: number): Promise<boolean> {
  const reply = await requestUrl<unknown[]>('getComboDanhmucSanPham.php', 'post', {
    request: 'getcategory',
    parent_id,
    level,
  });
  return Boolean(accepted(reply).data?.length);
}

/** Adds one vehicle to the buyer's, unless the buyer already has it. */
export function addVehicle(nguoilienhe: string, LicensePlate: string, vehicle: Vehicle): Promise<'added' | 'known'> {
  const serarr = jsonOf(vehicle);
  return sure<'added' | 'known'>(
    async () => {
      const reply = await requestUrl('add-vehicle.php', 'post', { nguoilienhe, LicensePlate, serarr });
      if (equals(reply.status, ALREADY_THERE)) return 'known';
      accepted(reply);
      return 'added';
    },
    async () => {
      // A refusal may mean that there are none yet. Sent again, a vehicle that is there isn’t added twice.
      const records = await unlessRefused(loadVehicles(nguoilienhe), []);
      const isThere = records.some((one) => one.biensoxe === LicensePlate && sameVehicle(one.vehicle, vehicle));
      return isThere && 'added';
    },
    `vehicle ${LicensePlate} ${serarr}`,
  );
}

const ALREADY_THERE = 2;

/** What a buyer may need: everything for the search, and the usual services and products to tick. */
export interface NeedsCatalogue {
  SearchKey: Hashtag[];
  services: { id: Hashtag['id']; title: string }[];
  products: { id: Hashtag['id']; title: string }[];
}

export const loadNeeds = async (): Promise<NeedsCatalogue> =>
  withLists(
    dataOf(await requestUrl<NeedsCatalogue>('Combo-Service-representative.php', 'post')),
    ...(['SearchKey', 'services', 'products'] as const),
  );

/** One of the buyer's vehicles as the backend lists it. */
export interface VehicleRecord {
  id: number | string;
  /** 1 marks the active one. */
  status: number | string;
  avatar: string;
  /** The licence plate; of a ship, its IMO number. */
  biensoxe: string;
  vehicle: Vehicle;
}

export const loadVehicles = async (nguoilienhe: string): Promise<VehicleRecord[]> =>
  rowsOf(await requestUrl<VehicleRecord[]>('List-vehicle.php', 'post', { nguoilienhe })).map((record) => ({
    ...record,
    // Told as absent, an empty plate was still saved as it was typed.
    biensoxe: record.biensoxe ?? '',
    vehicle: listOf(record.vehicle),
  }));

export const deleteVehicle = (vehicleID: VehicleRecord['id'], nguoilienhe: string): Promise<void> =>
  sureGone(
    async () => accepted(await requestUrl('Delete-Vehicle.php', 'post', { vehicleID })),
    async () => !(await loadVehicles(nguoilienhe)).some(({ id }) => equals(id, vehicleID)),
  );

export const savePlate = (nguoilienhe: string, vehicleID: string, LicensePlateName: string): Promise<unknown> =>
  sure<unknown>(
    async () =>
      accepted(
        await requestUrl('Update-LicensePlateName-vehicle.php', 'post', { nguoilienhe, vehicleID, LicensePlateName }),
      ),
    async () => {
      const record = (await loadVehicles(nguoilienhe)).find(({ id }) => equals(id, vehicleID));
      return record?.biensoxe === LicensePlateName;
    },
  );

const usedFor = <Row>(script: string, nguoilienhe: string, vehicle: Vehicle) =>
  requestUrl<Row[]>(script, 'post', { nguoilienhe, service_arr: JSON.stringify(filterForm(vehicle)) });

/** The categories of the parts that the buyer bought for a vehicle. */
export async function loadUsedProducts(nguoilienhe: string, vehicle: Vehicle): Promise<CategoryTile[]> {
  interface Row extends Pick<CategoryTile, 'id' | 'name'> {
    imgicon: string;
  }
  const rows = rowsOf(await usedFor<Row>('list-used-product.php', nguoilienhe, vehicle));
  return rows.map(({ id, name, imgicon: picture }) => ({ id, name, picture }));
}

/** The categories of the services that were done on it. */
export async function loadUsedServices(nguoilienhe: string, vehicle: Vehicle): Promise<CategoryTile[]> {
  interface Row extends Pick<CategoryTile, 'id'> {
    services_name: string;
    icon: string;
  }
  const rows = rowsOf(await usedFor<Row>('list-used-services-orther.php', nguoilienhe, vehicle));
  return rows.map(({ id, services_name: name, icon: picture }) => ({ id, name, picture }));
}
