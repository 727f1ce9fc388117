import { get, post, requestUrl } from '~/core/backend/client';
import { accepted, answered, dataOf, equals } from '~/core/backend/reply';
import { sure, sureGone } from '~/core/backend/sure';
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
  answered(await get<DeliveryAddress[]>({ func: 'gdeliveryadresslist', nguoilienhe })).data ?? [];

/** One address with its position. */
export const loadAddress = async (id: DeliveryAddress['id']): Promise<DeliveryAddress | undefined> =>
  answered(await get<DeliveryAddress[]>({ func: 'gdeliveryadressbyid', id })).data?.[0];

/** The buyer's default address with its position; undefined when there is none. */
export async function loadDefaultAddress(nguoilienhe: string): Promise<DeliveryAddress | undefined> {
  const { data } = answered(
    await requestUrl<DeliveryAddress>('delivery-address-map.php', 'post', { method: 'get', nguoilienhe }),
  );
  return data?.id ? data : undefined;
}

/** An address as its form needs it: one reply has the type and the default flag, the other one the position. */
export async function loadAddressToEdit(id: DeliveryAddress['id']): Promise<DeliveryAddress> {
  const [detail, placed] = await Promise.all([
    requestUrl<DeliveryAddress>('delivery-address.php', 'post', { method: 'getinfo', id }),
    loadAddress(id),
  ]);
  return { ...dataOf(detail), lat: placed?.lat, lng: placed?.lng };
}

export const loadAddressTypes = async (): Promise<AddressType[]> =>
  (await get<AddressType[]>({ func: 'gloaidiachi' })).data ?? [];

export const deleteAddress = (id: DeliveryAddress['id']): Promise<void> =>
  sureGone(
    async () => accepted(await post({ func: 'deldeliveryaddress', id })),
    async () => dataOf(await get<DeliveryAddress[]>({ func: 'gdeliveryadressbyid', id })).length === 0,
  );

interface AddressToSave extends PlacedAddress {
  nguoilienhe: string | null;
  /** 1 makes it the default. */
  status: 0 | 1;
  recipient: Recipient;
}

/** Adds an address, or changes the one with the id; resolves with the id of the saved one. */
export function saveAddress({ recipient, ...address }: AddressToSave, id?: string): Promise<DeliveryAddress['id']> {
  const { placetype, phone } = recipient;
  const fullname = recipient.fullname.trim();
  const phoneNumber = fullPhone(phone);
  const isText = (stored: DeliveryAddress) =>
    stored.full_address === address.address && stored.fullname === fullname && equals(stored.phone, phoneNumber);
  return sure<DeliveryAddress['id']>(
    async () => {
      const reply = await requestUrl<DeliveryAddress['id']>('delivery-address-map.php', 'post', {
        ...(id === undefined ? { method: 'add' } : { method: 'edit', id }),
        ...{ ...address, placetype, fullname, phoneNumber },
      });
      return accepted(reply).data ?? id ?? '';
    },
    async () => {
      const saved = id ?? (await loadAddressList(address.nguoilienhe ?? '')).find(isText)?.id;
      if (saved === undefined) return false;
      const stored = await loadAddressToEdit(saved);
      const isPlaced = isNear(stored.lat, address.lat) && isNear(stored.lng, address.lng);
      return isText(stored) && isPlaced && equals(stored.address_type_id, placetype) ? saved : false;
    },
  );
}

/** The backend may round a position. */
const isNear = (stored: unknown, sent: number): boolean => Math.abs(Number(stored) - sent) < 0.0001;
