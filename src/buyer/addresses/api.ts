import { get, post, requestUrl } from '~/core/backend/client';
import { accepted, dataOf } from '~/core/backend/reply';
import type { DeliveryAddress } from '../cart/records';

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

/** One address with its type and default flag, but without its position. */
export const loadAddressDetail = async (id: DeliveryAddress['id']): Promise<DeliveryAddress> =>
  dataOf(await requestUrl<DeliveryAddress>('delivery-address.php', 'post', { method: 'getinfo', id }));

export const loadAddressTypes = async (): Promise<AddressType[]> =>
  (await get<AddressType[]>({ func: 'gloaidiachi' })).data ?? [];

export const deleteAddress = async (id: DeliveryAddress['id']): Promise<void> =>
  void accepted(await post({ func: 'deldeliveryaddress', id }));

export interface AddressToSave {
  nguoilienhe: string | null;
  placetype: AddressType['id'];
  fullname: string;
  phoneNumber: string;
  address: string;
  /** 1 makes it the default. */
  status: 0 | 1;
  lat: number;
  lng: number;
}

/** Adds an address, or changes the one with the `id`; resolves with the id of the saved one. */
export async function saveAddress(address: AddressToSave, id?: string): Promise<DeliveryAddress['id'] | undefined> {
  const how = id === undefined ? { method: 'add' } : { method: 'edit', id };
  return accepted(await requestUrl<DeliveryAddress['id']>('delivery-address-map.php', 'post', { ...how, ...address }))
    .data;
}
