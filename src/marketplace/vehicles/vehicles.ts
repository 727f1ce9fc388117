import { jsonOf } from '~/core/backend/json';
import { equals, isSet } from '~/core/backend/reply';
import { store, stored, storedList } from '~/core/device/storage';

/** One chosen level of a vehicle. Numbers may arrive as text. */
export interface VehicleLevelEntry {
  /** 1 type, 2 manufacturer, 3 model, 4 production year. */
  level: number | string;
  service_id: number | string;
  name: string;
  /** On level 1 only: the type's picture, whether this is the active vehicle (1), and the plate or IMO number. */
  avatar?: string;
  role?: number | string;
  biensoxe?: string;
}

/** The chosen levels, type first. Some vehicles end before the year. */
export type Vehicle = VehicleLevelEntry[];

/** A kind of product or service that the buyer needs. */
export interface Hashtag {
  id: number | string;
  name: string;
}

/** A ship's plate field holds its IMO number, and it is called by its manufacturer, without a year. */
const ShipVehicleType = 80;

export const entryAt = (vehicle: Vehicle, level: number) => vehicle.find((entry) => equals(entry.level, level));
export const nameAt = (vehicle: Vehicle, level: number): string => entryAt(vehicle, level)?.name ?? '';
export const isShip = (vehicle: Vehicle): boolean => equals(entryAt(vehicle, 1)?.service_id, ShipVehicleType);
export const isActive = (vehicle: Vehicle): boolean => equals(vehicle[0]?.role, 1);

export interface VehicleSummary {
  vehicle_name: string;
  vehicle_year: string;
  avatar: string;
  role: boolean;
}

/** How the app calls a vehicle. Some older screens store entries without names: these describe as nothing. */
export const describeVehicle = (vehicle: Vehicle): VehicleSummary => ({
  vehicle_name: nameAt(vehicle, isShip(vehicle) ? 2 : 3),
  vehicle_year: isShip(vehicle) ? '' : nameAt(vehicle, 4),
  avatar: entryAt(vehicle, 1)?.avatar ?? '',
  role: equals(entryAt(vehicle, 1)?.role, 1),
});

/** A vehicle without a model, like a trailer, is called by the last of its levels. */
export const shownName = (vehicle: Vehicle): string =>
  describeVehicle(vehicle).vehicle_name || (vehicle.at(-1)?.name ?? '');

export const vehicleTitle = (vehicle: Vehicle): string =>
  `${shownName(vehicle)} ${describeVehicle(vehicle).vehicle_year}`.trim();

/** How an order names the vehicle that it is for. */
export function vehicleName(vehicle: Vehicle): string {
  const plate = entryAt(vehicle, 1)?.biensoxe;
  return vehicleTitle(vehicle) + (plate ? ` | ${plate}` : '');
}

/** A vehicle as some lists take it to filter by. */
export const filterForm = (vehicle: Vehicle) => vehicle.map(({ service_id: id, level }) => ({ id, level }));

export const sameVehicle = (one: Vehicle, other: Vehicle): boolean =>
  one.length === other.length && one.every((entry, index) => equals(entry.service_id, other[index]?.service_id ?? ''));

/** What an order calls its vehicle, for a text: no line ends within the plate. */
export const unbroken = (vehicle_name: string | undefined): string => vehicle_name?.replaceAll('-', '-\u2060') ?? '';

export const plateOf = (vehicle: Vehicle): string => entryAt(vehicle, 1)?.biensoxe ?? '';

/**
 * Where a list has the vehicle, -1 for nowhere. Two of one model are told apart by their plates, once both have one; of
 * several, the one with the same plate counts.
 */
export function findVehicle(vehicles: Vehicle[], vehicle: Vehicle): number {
  const wanted = plateOf(vehicle);
  const find = (fits: (plate: string) => boolean) =>
    vehicles.findIndex((other) => sameVehicle(other, vehicle) && fits(plateOf(other)));
  const exact = find((plate) => plate === wanted);
  return exact >= 0 ? exact : find((plate) => !plate || !wanted);
}

export const isAmong = (vehicles: Vehicle[], vehicle: Vehicle): boolean => findVehicle(vehicles, vehicle) >= 0;

const withType = (vehicle: Vehicle, change: Partial<VehicleLevelEntry>): Vehicle =>
  vehicle.map((entry) => (equals(entry.level, 1) ? { ...entry, ...change } : entry));

export const withRole = (vehicle: Vehicle, role: 0 | 1): Vehicle => withType(vehicle, { role });
export const withPlate = (vehicle: Vehicle, biensoxe: string): Vehicle => withType(vehicle, { biensoxe });

/** The list with one vehicle active, and no other. */
export const activateVehicle = (vehicles: Vehicle[], chosen: number): Vehicle[] =>
  vehicles.map((vehicle, index) => withRole(vehicle, index === chosen ? 1 : 0));

/**
 * Takes a finished vehicle of the wizard into the list as the active one. One that the list has already stays as it is,
 * but learns a plate that it lacked.
 */
export function adoptWizardVehicle(vehicles: Vehicle[], carried: Vehicle): Vehicle[] {
  const known = findVehicle(vehicles, carried);
  if (known < 0) return activateVehicle([...vehicles, carried], vehicles.length);
  const learn = (vehicle: Vehicle) => withPlate(vehicle, plateOf(vehicle) || plateOf(carried));
  return activateVehicle(
    vehicles.map((vehicle, index) => (index === known ? learn(vehicle) : vehicle)),
    known,
  );
}

/** The vehicle marked as active; of several, the last. */
export const activeOf = (vehicles: Vehicle[]): Vehicle | undefined => vehicles.findLast(isActive);

/** A vehicle's place in the list, -1 for none. Two may differ in their plates alone: then it is the one marked as active. */
export function placeOf(vehicle: Vehicle, vehicles: Vehicle[]): number {
  const same = (other: Vehicle) => sameVehicle(vehicle, other);
  const marked = vehicles.findLastIndex((other) => same(other) && isActive(other));
  return marked >= 0 ? marked : vehicles.findIndex(same);
}

// The buyer's vehicles on the device. They are there without an account, and stay when one signs out.
const StoredVehicles = 'YourVehicles';
const ActiveVehicle = 'service_nguoilienhe';
const StoredHashtags = 'hashtag_nguoilienhe';

const isLevel = (entry: unknown): entry is VehicleLevelEntry => isSet(Object(entry).level);
const isVehicle = (entry: unknown): entry is Vehicle =>
  Array.isArray(entry) && entry.every(isLevel) && isSet(entryAt(entry, 1)?.service_id);
const isHashtag = (entry: unknown): entry is Hashtag => isSet(Object(entry).name);

export const storedVehicles = (): Vehicle[] => storedList(StoredVehicles, isVehicle);
export const storedHashtags = (): Hashtag[] => storedList(StoredHashtags, isHashtag);

/**
 * The active vehicle: empty when the buyer went on without one, undefined when there was no choice yet. Some earlier
 * screens stored nothing but a filter in its place; then it is the one that the list marks.
 */
export function activeVehicle(): Vehicle | undefined {
  if (stored(ActiveVehicle) === null) return undefined;
  const vehicle = storedList(ActiveVehicle, isLevel);
  return isVehicle(vehicle) ? vehicle : (activeOf(storedVehicles()) ?? []);
}

/** One choice of a filter: a node of the vehicle catalogue. Level 5 is a kind of part. */
export interface FilterEntry {
  id: number | string;
  level: number | string;
}

/** Earlier lists keep their filter in the active vehicle's place, and take that for one; undefined when there is none. */
export const storedFilter = (): FilterEntry[] | undefined =>
  stored(ActiveVehicle) === null ? undefined : (storedList(ActiveVehicle, isLevel) as unknown as FilterEntry[]);

export const storeFilter = (filter: FilterEntry[]): void => store(ActiveVehicle, jsonOf(filter));

export function storeVehicles(vehicles: Vehicle[], active?: Vehicle): void {
  store(StoredVehicles, jsonOf(vehicles));
  if (active) store(ActiveVehicle, jsonOf(active));
}

export const storeHashtags = (hashtags: Hashtag[]): void => store(StoredHashtags, jsonOf(hashtags));

/**
 * The account's list with its active vehicle. Where it marks none, that is the device's own; where that one was deleted,
 * it is the next one.
 */
export function withActive(vehicles: Vehicle[]): Vehicle[] {
  const held = activeVehicle();
  if (activeOf(vehicles) || !held?.length) return vehicles;
  const kept = findVehicle(vehicles, held);
  const place = kept < 0 ? findVehicle(storedVehicles(), held) : kept;
  return activateVehicle(vehicles, vehicles[place] ? place : 0);
}

/** Keeps the account's list. Where it has no vehicle any more, none is the active one. */
export function storeBackendVehicles(vehicles: Vehicle[]): void {
  const list = withActive(vehicles);
  storeVehicles(list, activeOf(list) ?? (activeVehicle()?.length ? [] : undefined));
}
