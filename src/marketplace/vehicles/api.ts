import { requestUrl } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { jsonOf } from '~/core/backend/json';
import { accepted, dataOf, equals, listOf } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { tryAgain } from '~/core/backend/tryAgain';
import { forget, store, stored } from '~/core/device/storage';
import {
  activateVehicle,
  activeOf,
  findVehicle,
  type Hashtag,
  isAmong,
  storeBackendVehicles,
  storedHashtags,
  storedVehicles,
  storeHashtags,
  storeVehicles,
  type Vehicle,
  withActive,
  withRole,
} from './vehicles';

/** What the backend keeps of a buyer's vehicles and needs. */
export interface BuyerVehicles {
  yourVehicle: Vehicle[];
  hashtag: Hashtag[];
}

async function loadAccount(nguoilienhe: string): Promise<BuyerVehicles> {
  const data = dataOf(await requestUrl<Partial<BuyerVehicles>>('get-list-your-vehicle.php', 'post', { nguoilienhe }));
  return { yourVehicle: listOf(data.yourVehicle), hashtag: listOf(data.hashtag) };
}

/** Holds whose sign-in hasn't joined the vehicles yet: until then, those of the device are nowhere else. */
const Owed = 'vehicles_owed';

const joining = new Map<string, Promise<BuyerVehicles>>();

/**
 * Joins the vehicles and needs of this device with those of the account; afterwards both hold the same. Whoever has left
 * the sign-in and chooses a vehicle meanwhile waits for it: its end would bring the earlier one back.
 */
export function joinBuyerVehicles(nguoilienhe: string): Promise<BuyerVehicles> {
  store(Owed, nguoilienhe);
  const underWay = joining.get(nguoilienhe) ?? join(nguoilienhe).finally(() => joining.delete(nguoilienhe));
  joining.set(nguoilienhe, underWay);
  return underWay;
}

async function join(nguoilienhe: string): Promise<BuyerVehicles> {
  const [vehicles, hashtags] = [storedVehicles(), storedHashtags()];
  const account = await loadAccount(nguoilienhe);
  await saveBuyerVehicles(
    nguoilienhe,
    // The device's active vehicle stays the active one.
    vehicles.length
      ? [...vehicles, ...account.yourVehicle.map((vehicle) => withRole(vehicle, 0))]
      : account.yourVehicle,
    hashtags.length ? hashtags : account.hashtag,
  );
  const joined = await loadAccount(nguoilienhe);
  storeHashtags(joined.hashtag);
  // Nothing was deleted: where the account marks no active vehicle, the device's own stays.
  storeVehicles(joined.yourVehicle, activeOf(joined.yourVehicle));
  forget(Owed);
  return joined;
}

/** Gives the account what a sign-in on a bad network still owes it, and tells what it has then. */
export const joinOwed = async (nguoilienhe: string): Promise<BuyerVehicles | undefined> =>
  stored(Owed) === nguoilienhe ? joinBuyerVehicles(nguoilienhe) : undefined;

/**
 * The account's vehicles and needs. If it marks no active vehicle, as after a deletion, the device's own is the active one,
 * or the one that follows it.
 */
export async function loadBuyerVehicles(nguoilienhe: string): Promise<BuyerVehicles> {
  const account = (await joinOwed(nguoilienhe)) ?? (await loadAccount(nguoilienhe));
  const yourVehicle = withActive(account.yourVehicle);
  // Needs that were chosen before the first vehicle are stored on the device only.
  const needs = activeOf(yourVehicle) ? [] : storedHashtags();
  return { yourVehicle, hashtag: needs.length ? needs : account.hashtag };
}

/**
 * Takes the device's list anew from the account, after a change there. If that fails, the change is made all the same.
 * `active` stays the active vehicle, whatever the account marks, if it is still there.
 */
export async function refreshStoredVehicles(nguoilienhe: string, active: Vehicle = []): Promise<void> {
  try {
    const { yourVehicle } = await tryAgain(() => loadBuyerVehicles(nguoilienhe), [500, 2000]);
    const place = findVehicle(yourVehicle, active);
    storeBackendVehicles(place < 0 ? yourVehicle : activateVehicle(yourVehicle, place));
  } catch (error) {
    logFailure('The device keeps its former vehicles', error);
  }
}

/** Gives the backend the buyer's whole list, with the mark of the active vehicle. */
export const saveBuyerVehicles = (nguoilienhe: string, vehicles: Vehicle[], hashtags: Hashtag[]): Promise<unknown> =>
  sure<unknown>(
    async () =>
      accepted(
        await requestUrl('Add-vehicle-nguoilienhe.php', 'post', {
          nguoilienhe,
          serarr: jsonOf(vehicles),
          hashtag: jsonOf(hashtags),
        }),
      ),
    async () => {
      const { yourVehicle, hashtag } = await loadAccount(nguoilienhe);
      const [wanted, active] = [activeOf(vehicles), activeOf(yourVehicle)];
      return (
        vehicles.every((vehicle) => isAmong(yourVehicle, vehicle)) &&
        (!wanted || (active !== undefined && isAmong([active], wanted))) &&
        hashtag.length === hashtags.length &&
        hashtag.every(({ id }) => hashtags.some((one) => equals(one.id, id)))
      );
    },
  );

interface OwnChoice {
  /** What the buyer needs, where that was chosen, too. */
  needs?: Hashtag[];
  /** New vehicles, of which the account may not know. */
  added?: Vehicle[];
}

/**
 * Makes a vehicle the active one in the account's own list, which another phone may have changed, and gives that list.
 * What isn't there any more doesn't come back.
 */
export async function activateOfBuyer(
  nguoilienhe: string,
  vehicle: Vehicle,
  { needs, added = [] }: OwnChoice = {},
): Promise<Vehicle[]> {
  const { yourVehicle, hashtag } = await loadBuyerVehicles(nguoilienhe);
  const known = [...yourVehicle, ...added.filter((one) => !isAmong(yourVehicle, one))];
  const place = findVehicle(known, vehicle);
  if (place < 0) return yourVehicle;
  const vehicles = activateVehicle(known, place);
  await saveBuyerVehicles(nguoilienhe, vehicles, needs ?? hashtag);
  storeHashtags(needs ?? hashtag);
  return vehicles;
}

/** Whoever adds the first vehicle wants goods for it. Where the account has an active one, that stays. */
export async function activateFirst(nguoilienhe: string, vehicle: Vehicle): Promise<void> {
  if (activeOf(storedVehicles())) return;
  try {
    const { yourVehicle } = await loadBuyerVehicles(nguoilienhe);
    if (!activeOf(yourVehicle)) storeBackendVehicles(await activateOfBuyer(nguoilienhe, vehicle));
  } catch (error) {
    logFailure('The first vehicle waits to be chosen', error);
  }
}

/** Said when the chosen one isn't in the list that came back: it may be gone, or have another plate. */
export const LIST_CHANGED = 'Danh sách phương tiện của bạn đã thay đổi. Vui lòng chọn lại!';
