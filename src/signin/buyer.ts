import { post } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { ApiAhamove } from '~/core/backend/outside';
import { PARTNERAPIKEY } from '~/core/backend/settings';
import { loadBuyerVehicles, saveBuyerVehicles } from '~/marketplace/vehicles/api';
import {
  storeBackendVehicles,
  storedHashtags,
  storedVehicles,
  storeHashtags,
  withRole,
} from '~/marketplace/vehicles/vehicles';

/** Makes the buyer known to the delivery partner. The sign-in neither waits for it nor fails with it. */
export async function registerPartnerAccount(phone: string, fullname?: string, diachi?: string): Promise<void> {
  try {
    const { token } = await ApiAhamove<{ token: string }>('/partner/register_account', {
      mobile: phone,
      name: fullname || phone,
      api_key: PARTNERAPIKEY,
      address: diachi || undefined,
    });
    if (token) await post({ func: 'uptokenAhamovebyphone', token, didong: phone });
  } catch (error) {
    logFailure('Buyer not registered with the delivery partner', error);
  }
}

/** Joins the vehicles and needs of this device with those of the account; afterwards both hold the same. */
export async function mergeBuyerVehicles(nguoilienhe: string): Promise<void> {
  const [vehicles, hashtags] = [storedVehicles(), storedHashtags()];
  const account = await loadBuyerVehicles(nguoilienhe);
  await saveBuyerVehicles(
    nguoilienhe,
    // The device's active vehicle stays the active one.
    vehicles.length
      ? [...vehicles, ...account.yourVehicle.map((vehicle) => withRole(vehicle, 0))]
      : account.yourVehicle,
    hashtags.length ? hashtags : account.hashtag,
  );
  const joined = await loadBuyerVehicles(nguoilienhe);
  storeHashtags(joined.hashtag);
  storeBackendVehicles(joined.yourVehicle);
}
