import { Refused } from '~/core/backend/reply';
import { forget, store, stored } from '~/core/device/storage';
import { loadCatalogue, type VehicleCatalogueNode } from '~/marketplace/vehicles/catalogue';

/** The way down the menu of vehicles: `parentId1`, `MenuName1` and so on, and `MaxLevel`, the deepest level that counts. */
export type MenuPath = Record<string, number | string>;

const UnderWay = 'myServiceTemporary';
const Finished = 'myService';

export function menuPath(): MenuPath {
  try {
    return Object(JSON.parse(stored(UnderWay) ?? '{}'));
  } catch {
    return {};
  }
}

/** For the one who has read that the path is finished. */
export const endMenuPath = (): void => forget(UnderWay);

/** The catalogue has nothing below a node for which it refuses an answer; without an answer, nobody knows. */
async function goesOn({ id }: VehicleCatalogueNode, level: number): Promise<boolean> {
  try {
    return (await loadCatalogue(level + 1, id)).length > 0;
  } catch (error) {
    if (error instanceof Refused) return false;
    throw error;
  }
}

/** Takes a step down the menu. True when there is more to choose below; otherwise the path is finished, and stored so. */
export async function chooseInMenu(level: number, node: VehicleCatalogueNode): Promise<boolean> {
  const path = {
    ...(level > 1 && menuPath()),
    [`parentId${level}`]: node.id,
    // Deeper levels come from an address, and are kept as text.
    MaxLevel: level > 1 ? String(level) : level,
    [`MenuName${level}`]: node.name,
  };
  store(UnderWay, JSON.stringify(path));
  if (await goesOn(node, level)) return true;
  store(Finished, JSON.stringify(path));
  return false;
}
