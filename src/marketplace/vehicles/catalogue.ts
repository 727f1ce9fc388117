import { get, requestUrl } from '~/core/backend/client';
import { type Id, rowsOf } from '~/core/backend/reply';

/** One node of the vehicle catalogue: a type, manufacturer, model or year. */
export interface VehicleCatalogueNode {
  id: Id;
  name: string;
  /** Of a type: its picture. */
  imgicon: string;
}

export const loadCatalogue = async (level: number, parent_id: Id): Promise<VehicleCatalogueNode[]> =>
  rowsOf(await get({ func: 'gSubmemuMain', level, parent_id }));

/** What editors offer of the catalogue's levels. */
export interface VehicleLevelOption {
  id: Id;
  name: string;
}

/** What lies directly below one node. */
export const loadBelow = async (level: number, parent_id: Id): Promise<VehicleLevelOption[]> =>
  rowsOf(await requestUrl('getComboDanhmucSanPham.php', 'post', { request: 'getcategory', parent_id, level }));

/** A kind of part or service; they make the catalogue's fifth level, the same below every vehicle. */
export interface PartType extends VehicleLevelOption {
  /** Its picture; may be empty. */
  img?: string;
}

export const loadPartTypes = async (): Promise<PartType[]> => rowsOf(await get({ func: 'gdanhmucsanpham', level: 5 }));

/** A level, or one page of it, of all that lies below any of several nodes. */
export const loadVehicleLevel = async (
  level: number,
  parents: Id[],
  page: { limit?: number; offset?: number } = {},
): Promise<VehicleLevelOption[]> => {
  const parent_id = JSON.stringify(parents);
  return rowsOf(
    await requestUrl('getComboCategory.php', 'post', { request: 'getcategory', parent_id, level, ...page }),
  );
};

/** The years of some models that a text describes, like "2010-2018, 2020". None for a text without sense. */
export async function searchYears(search: string, models: Id[], sellerID?: string): Promise<VehicleLevelOption[]> {
  const parent_id = JSON.stringify(models);
  return rowsOf(await requestUrl('SearchYearSeller.php', 'post', { search, parent_id, sellerID }));
}
