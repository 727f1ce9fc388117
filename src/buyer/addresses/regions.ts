import { get, type Params, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, type Id, rowsOf } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { changing } from '~/marketplace/editor/changing';
import type { Edited } from '~/marketplace/editor/EditorScreen';
import { orGone } from '~/marketplace/editor/gone';
import { saysSame } from '~/marketplace/editor/saysSame';
import type { DeliveryAddress } from '../cart/records';
import { isAddressGone, loadAddressList } from './api';
import { asSent, type SentParts, typedFrom } from './typedAddress';

/** A province, a district or a ward. */
export interface Region {
  id: Id;
  name: string;
}

/** An address in parts, as it is typed without a map. Each name belongs to the id beside it. */
export interface AddressParts {
  /** Number and street. An address from the map may have neither, nor anything of the others. */
  address?: string;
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
    id,
    name: title,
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

export const loadAddressInParts = orGone(
  async (id: Id) => dataOf(await requestUrl<AddressInParts>('delivery-address.php', 'post', { method: 'getinfo', id })),
  isAddressGone,
);

const send = async (change: Params, address: SentParts) =>
  accepted(await requestUrl('delivery-address.php', 'post', { ...change, ...address }));

/** Changes a stored address. */
export function updateAddressInParts(stored: Edited<AddressInParts>, nguoilienhe: string, said: SentParts) {
  const change = changing({
    stored,
    factsOf: (address: AddressInParts) => asSent(typedFrom(address)),
    said,
    together: [['address', 'province', 'district', 'ward']],
    update: (address) => send({ method: 'edit', id: stored.id, nguoilienhe }, address),
  });
  return sure<unknown>(change.send, change.made);
}

/** Adds an address to the buyer's book. */
export const addAddressInParts = (nguoilienhe: string, address: SentParts): Promise<unknown> =>
  sure<unknown>(
    () => send({ method: 'add', nguoilienhe }, address),
    async () => {
      const book = await Promise.all((await loadAddressList(nguoilienhe)).map(({ id }) => loadAddressInParts(id)));
      return book.some((stored) => saysSame(asSent(typedFrom(stored)), address));
    },
    JSON.stringify(address),
  );
