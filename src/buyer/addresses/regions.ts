import { get, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, rowsOf } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import type { DeliveryAddress } from '../cart/records';
import { loadAddressList } from './api';

type Id = number | string;

/** A province, a district or a ward. */
export interface Region {
  id: Id;
  name: string;
}

/** An address in parts, as it is typed without a map. Each name belongs to the id beside it. */
export interface AddressParts {
  /** Number and street. An address from the map may have neither, nor anything of the others. */
  address: string | null;
  province_id: Id;
  province_name: string;
  district_id: Id;
  district_name: string;
  ward_id: Id;
  ward_name: string;
}

export type AddressInParts = DeliveryAddress & AddressParts;

export const loadProvinces = async (): Promise<Region[]> =>
  rowsOf(await get<{ id: Id; title: string }[]>({ func: 'gDanhSachTinh' })).map(({ id, title }) => ({
    ...{ id, name: title },
  }));

export const loadDistricts = async (province: Id): Promise<Region[]> =>
  rowsOf(await get<{ id: Id; TownName: string }[]>({ func: 'gcombodistrictbyprovince', province })).map(
    ({ id, TownName }) => ({ id, name: TownName }),
  );

/** Some districts have none. */
export const loadWards = async (province: Id, district: Id): Promise<Region[]> =>
  rowsOf(await get<{ id: Id; wardName: string }[]>({ func: 'gcomboward', province, district })).map(
    ({ id, wardName }) => ({ id, name: wardName }),
  );

export const loadAddressInParts = async (id: Id): Promise<AddressInParts> =>
  dataOf(await requestUrl<AddressInParts>('delivery-address.php', 'post', { method: 'getinfo', id }));

interface PartsToSave {
  nguoilienhe: string;
  placetype: Id;
  fullname: string;
  phoneNumber: string;
  /** Number and street. */
  address: string;
  province: Id;
  district: Id;
  /** 0 where there is none. */
  ward: Id;
  /** 1 makes it the default. */
  status: 0 | 1;
}

/** Adds an address, or changes the one with the id. */
export function saveAddressInParts(address: PartsToSave, id?: string): Promise<unknown> {
  const isStored = async (id: Id) => {
    const stored = await loadAddressInParts(id);
    return (
      stored.address === address.address &&
      stored.fullname === address.fullname &&
      stored.phone === address.phoneNumber &&
      equals(stored.address_type_id, address.placetype) &&
      equals(stored.district_id, address.district) &&
      equals(stored.ward_id || 0, address.ward) &&
      equals(stored.status, address.status)
    );
  };
  const change = id === undefined ? { method: 'add' } : { method: 'edit', id };
  return sure<unknown>(
    async () => accepted(await requestUrl('delivery-address.php', 'post', { ...change, ...address })),
    async () => {
      const book = id === undefined ? await loadAddressList(address.nguoilienhe) : [{ id }];
      return (await Promise.all(book.map(({ id }) => isStored(id)))).includes(true);
    },
    JSON.stringify({ ...change, ...address }),
  );
}
