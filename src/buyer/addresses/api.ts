import { get, type Params, post, requestUrl } from '~/core/backend/client';
import { accepted, answered, dataOf, equals, listOf, rowsOf } from '~/core/backend/reply';
import { sure, sureGone } from '~/core/backend/sure';
import { fullPhone } from '~/core/format/contacts';
import { changing } from '~/marketplace/editor/changing';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { orGone } from '~/marketplace/editor/gone';
import { saysSame } from '~/marketplace/editor/saysSame';
import type { PlacedAddress } from '~/marketplace/places/geocoding';
import type { DeliveryAddress } from '../cart/records';
import { type Recipient, recipientOf } from './recipient';

/** Home, office: what the backend offers. */
export interface AddressType {
  id: number | string;
  name: string;
}

/** Whatever the reply's status: a book without addresses may answer with another one. */
export const loadAddressList = async (nguoilienhe: string): Promise<DeliveryAddress[]> =>
  listOf(answered(await get<DeliveryAddress[]>({ func: 'gdeliveryadresslist', nguoilienhe })).data);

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

/** The one with the id, or none: only an accepted answer proves that, or that an address has no position. */
const findAddress = async (id: DeliveryAddress['id']): Promise<DeliveryAddress[]> =>
  rowsOf(await get<DeliveryAddress[]>({ func: 'gdeliveryadressbyid', id }));

export const isAddressGone = async (id: DeliveryAddress['id']): Promise<boolean> =>
  (await findAddress(id)).length === 0;

/** An address as its form needs it: one reply has the type and the default flag, the other one the position. */
export const loadAddressToEdit = orGone(async (id: DeliveryAddress['id']): Promise<DeliveryAddress> => {
  const [detail, [placed]] = await Promise.all([
    requestUrl<DeliveryAddress>('delivery-address.php', 'post', { method: 'getinfo', id }),
    findAddress(id),
  ]);
  return { ...dataOf(detail), lat: placed?.lat, lng: placed?.lng };
}, isAddressGone);

export const loadAddressTypes = async (): Promise<AddressType[]> =>
  listOf((await get<AddressType[]>({ func: 'gloaidiachi' })).data);

export const deleteAddress = (id: DeliveryAddress['id']): Promise<void> =>
  sureGone(
    async () => accepted(await post({ func: 'deldeliveryaddress', id })),
    () => isAddressGone(id),
  );

/** An address as it travels. */
export interface SentAddress extends PlacedAddress {
  placetype: string;
  fullname: string;
  phoneNumber: string;
  /** 1 makes it the default. */
  status: 0 | 1;
}

export const asSent = (
  { placetype, fullname, phone }: Recipient,
  place: PlacedAddress,
  status: SentAddress['status'],
): SentAddress => ({ ...place, status, placetype, fullname: fullname.trim(), phoneNumber: fullPhone(phone) ?? phone });

export const placeOf = ({ full_address = '', lat, lng }: DeliveryAddress): PlacedAddress => ({
  address: full_address,
  lat: Number(lat) || 0,
  lng: Number(lng) || 0,
});

/** What the form of a stored address says while nobody has touched it. */
export const storedFacts = (stored: DeliveryAddress): SentAddress =>
  asSent(recipientOf(stored), placeOf(stored), equals(stored.status, 1) ? 1 : 0);

/** Resolves with the id, where the backend tells it. */
const send = async (change: Params, address: SentAddress) =>
  accepted(await requestUrl<DeliveryAddress['id']>('delivery-address-map.php', 'post', { ...change, ...address })).data;

/** Changes a stored address; resolves with its id. */
export async function updateAddress(stored: Edited<DeliveryAddress>, nguoilienhe: string, said: SentAddress) {
  const { id } = stored;
  const change = changing({
    stored,
    factsOf: storedFacts,
    said,
    together: [['address', 'lat', 'lng']],
    update: (address) => send({ method: 'edit', id, nguoilienhe }, address),
  });
  await sure<unknown>(change.send, change.made);
  return id;
}

/** Adds an address to the buyer's book; resolves with its id. */
export const addAddress = (nguoilienhe: string, address: SentAddress): Promise<DeliveryAddress['id']> =>
  sure<DeliveryAddress['id']>(
    async () => (await send({ method: 'add', nguoilienhe }, address)) ?? '',
    async () => {
      const alike = (await loadAddressList(nguoilienhe)).filter(
        ({ full_address, fullname, phone }) =>
          full_address === address.address && fullname === address.fullname && equals(phone, address.phoneNumber),
      );
      for (const { id } of alike) {
        // Which one is the default is up to the backend, too.
        const stored = { ...storedFacts(await loadAddressToEdit(id)), status: address.status };
        if (saysSame(stored, address)) return id;
      }
      return false;
    },
    JSON.stringify(address),
  );
