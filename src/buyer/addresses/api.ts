import { get, post, requestUrl } from '~/core/backend/client';
import { accepted, dataOf } from '~/core/backend/reply';
import type { PlacedAddress } from '~/marketplace/places/geocoding';
import type { DeliveryAddress } from '../cart/records';
import { fullPhone, type Recipient } from './recipient';

/** Home, office: what the backend offers. */
export interface AddressType {
  id: number | string;
  name: string;
}

/** Whatever the reply's status: a book without addresses may answer with another one. */
export const loadAddressList = async (nguoilienhe: string): Promise<DeliveryAddress[]> =>
  (await get<DeliveryAddress[]>({ func: 'gdeliveryadresslist', nguoilienhe })).data ?? [];

/** One address with its position. */
export const loadAddress = async (id: DeliveryAddress['id']): Promise<DeliveryAddress | undefined> =>
  (await get<DeliveryAddress[]>({ func: 'gdeliveryadressbyid', id })).data?.[0];

/** The buyer's default address with its position; undefined when there is none. */
export async function loadDefaultAddress(nguoilienhe: string): Promise<DeliveryAddress | undefined> {
  const { data } = await requestUrl<DeliveryAddress>('delivery-address-map.php', 'post', {
    method: 'get',
    nguoilienhe,
  });
  return data?.id ? data : undefined;
}

/** An address as its form needs it: one reply has the type and the default flag, the other one the position. */
export async function loadAddressToEdit(id: string): Promise<DeliveryAddress> {
  const [detail, placed] = await Promise.all([
    requestUrl<DeliveryAddress>('delivery-address.php', 'post', { method: 'getinfo', id }),
    // Without it the form looks the address up.
    loadAddress(id).catch(() => undefined),
  ]);
  return { ...dataOf(detail), lat: placed?.lat, lng: placed?.lng };
}

export const loadAddressTypes = async (): Promise<AddressType[]> =>
  (await get<AddressType[]>({ func: 'gloaidiachi' })).data ?? [];

export const deleteAddress = async (id: DeliveryAddress['id']): Promise<void> =>
  void accepted(await post({ func: 'deldeliveryaddress', id }));

interface AddressToSave extends PlacedAddress {
  nguoilienhe: string | null;
  /** 1 makes it the default. */
  status: 0 | 1;
  recipient: Recipient;
}

/** Adds an address, or changes the one with the id; resolves with the id of the saved one. */
export async function saveAddress({ recipient, ...address }: AddressToSave, id?: string) {
  const reply = await requestUrl<DeliveryAddress['id']>('delivery-address-map.php', 'post', {
    ...(id === undefined ? { method: 'add' } : { method: 'edit', id }),
    ...address,
    placetype: recipient.placetype,
    fullname: recipient.fullname.trim(),
    phoneNumber: fullPhone(recipient.phone),
  });
  return accepted(reply).data;
}
