import { requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import {
  activateVehicle,
  activeOf,
  findVehicle,
  type Hashtag,
  isAmong,
  storeBackendVehicles,
  storeHashtags,
  type Vehicle,
} from './vehicles';

/** What the backend keeps of a buyer's vehicles and needs. */
export interface BuyerVehicles {
  yourVehicle: Vehicle[];
  hashtag: Hashtag[];
}

export async function loadBuyerVehicles(nguoilienhe: string): Promise<BuyerVehicles> {
  const data = dataOf(await requestUrl<Partial<BuyerVehicles>>('get-list-your-vehicle.php', 'post', { nguoilienhe }));
  if (!Array.isArray(data.yourVehicle)) throw new Refused({});
  return { yourVehicle: data.yourVehicle, hashtag: data.hashtag ?? [] };
}

/** Takes the device's copy anew from the backend, after a change that only that one knows of. */
export async function refreshStoredVehicles(nguoilienhe: string): Promise<void> {
  storeBackendVehicles((await loadBuyerVehicles(nguoilienhe)).yourVehicle);
}

/** Gives the backend the buyer's whole list, with the mark of the active vehicle. */
export const saveBuyerVehicles = (nguoilienhe: string, vehicles: Vehicle[], hashtags: Hashtag[]): Promise<unknown> =>
  sure<unknown>(
    async () =>
      accepted(
        await requestUrl('Add-vehicle-nguoilienhe.php', 'post', {
          nguoilienhe,
          serarr: JSON.stringify(vehicles),
          hashtag: JSON.stringify(hashtags),
        }),
      ),
    async () => {
      const { yourVehicle, hashtag } = await loadBuyerVehicles(nguoilienhe);
      const [wanted, active] = [activeOf(vehicles), activeOf(yourVehicle)];
      return (
        vehicles.every((vehicle) => isAmong(yourVehicle, vehicle)) &&
        (!wanted || (active !== undefined && isAmong([active], wanted))) &&
        hashtag.length === hashtags.length &&
        hashtag.every(({ id }) => hashtags.some((one) => equals(one.id, id)))
      );
    },
  );

/**
 * Makes a vehicle the active one in the account's own list, which another phone may have changed, and gives that list.
 * What isn't there any more doesn't come back.
 */
export async function activateOfBuyer(nguoilienhe: string, vehicle: Vehicle): Promise<Vehicle[]> {
  const { yourVehicle, hashtag } = await loadBuyerVehicles(nguoilienhe);
  const place = findVehicle(yourVehicle, vehicle);
  const vehicles = place < 0 ? yourVehicle : activateVehicle(yourVehicle, place);
  if (place >= 0) await saveBuyerVehicles(nguoilienhe, vehicles, hashtag);
  storeHashtags(hashtag);
  return vehicles;
}
