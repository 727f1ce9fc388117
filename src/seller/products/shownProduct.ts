import { get, requestUrl } from '~/core/backend/client';
import { dataOf, equals, type Id, Refused, rowsOf, withLists } from '~/core/backend/reply';
import type { SellerServiceOption } from './api';

interface PartRepair {
  id: Id;
  services_name: string;
  price: Id;
}

/** A product as buyers see it, which tells what the earlier form asks for. Numbers may arrive as text. */
export interface ShownProduct {
  info: {
    title: string;
    /** As a path; empty for none. */
    imageCourse?: string;
    description?: string;
    amount: Id;
    price: Id;
    /** In percent. */
    discount?: Id;
    color?: string;
    origin?: string;
    /** Whether it is on sale. */
    role?: Id;
  };
  Files: { file_name: string; is_video: Id }[];
  /** What it fits and what kind of part it is, as nodes of the vehicle tree. */
  Category: { id: Id; name: string; level: Id }[];
  services_other: PartRepair[];
  Capacity: unknown[];
}

/** Nothing for a product that buyers aren't shown. */
export async function loadShownProduct(service_id: string): Promise<ShownProduct | null> {
  try {
    const reply = await requestUrl<Partial<ShownProduct>>('Detail-service.php', 'post', { service_id, delf: 0 });
    const { info, ...lists } = withLists(dataOf(reply), 'Files', 'Category', 'services_other', 'Capacity');
    return info ? { info, ...lists } : null;
  } catch (error) {
    if (error instanceof Refused) return null;
    throw error;
  }
}

/** The nodes of a level. */
export const nodesAt = ({ Category }: ShownProduct, wanted: number) =>
  Category.filter(({ level }) => equals(level, wanted));

/** The vehicle of a product that fits only one, from its type down. */
export const vehicleOf = (product: ShownProduct) => [1, 2, 3, 4].flatMap((level) => nodesAt(product, level));

/** Whether a form for a single vehicle, and without variants, holds all that the product is. */
export const hasOneVehicle = (product: ShownProduct): boolean =>
  !product.Capacity.length && [1, 2, 3, 4].every((level) => nodesAt(product, level).length === 1);

export const repairOf = ({ id, services_name, price }: PartRepair): SellerServiceOption => ({
  id,
  name: services_name,
  price,
});

export const loadPartRepairs = async (): Promise<SellerServiceOption[]> =>
  rowsOf(await get<PartRepair[]>({ func: 'gServiceOther' })).map(repairOf);

export const loadPartRepair = async (idservice: Id): Promise<Omit<PartRepair, 'id'> | undefined> =>
  rowsOf(await get<Omit<PartRepair, 'id'>[]>({ func: 'gServiceOtherId', idservice }))[0];
