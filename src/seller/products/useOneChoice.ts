import { useState } from 'react';
import { logFailure } from '~/core/backend/http';
import { equals } from '~/core/backend/reply';
import { formatPrice, numberOf, wholeNumber } from '~/core/format/numbers';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import { usePhotos } from '~/marketplace/media/usePhotos';
import { loadCatalogue, loadPartTypes, type VehicleLevelOption } from '~/marketplace/vehicles/catalogue';
import { chosenOf, useVehicleChoice } from '~/marketplace/vehicles/useVehicleChoice';
import type { SellerServiceOption } from './api';
import { loadPartRepair, loadPartRepairs, nodesAt, repairOf, type ShownProduct, vehicleOf } from './shownProduct';

const text = (value: unknown): string => String(value ?? '');
const amount = (value: unknown): string => formatPrice(wholeNumber(value));

export const fieldsOf = (product?: ShownProduct) => {
  const { title, description, price, amount: count, discount, color, origin, role } = product?.info ?? {};
  const partType: VehicleLevelOption | undefined = product && nodesAt(product, 5).at(-1);
  return {
    partType,
    name: text(title),
    description: text(description),
    color: text(color),
    origin: text(origin),
    price: amount(price),
    count: amount(count),
    discount: amount(discount),
    status: text(role),
    repairs: product?.services_other.map(repairOf) ?? [],
  };
};

export type OneChoiceFields = ReturnType<typeof fieldsOf>;

export const labelOf = (name: string, price: number | string): string => `${name} (${price} đ)`;

/** All that a shop says of a product for a single vehicle: of a new one, or of one that is `stored`. */
export function useOneChoice(stored?: ShownProduct) {
  const [fields, setFields] = useState(() => fieldsOf(stored));
  const set = (change: Partial<OneChoiceFields>) => setFields((now) => ({ ...now, ...change }));
  const [avatar, setAvatar] = useState('');
  const lists = useOptionLists({
    vehicles: () => loadCatalogue(1, 0),
    parts: loadPartTypes,
    repairs: loadPartRepairs,
  });
  const vehicle = useVehicleChoice({
    types: lists.vehicles,
    stored: stored && vehicleOf(stored),
  });

  /** What the backend calls a repair that was ticked for a new product. */
  const [labels, setLabels] = useState<Record<string, string>>({});
  const label = async ({ id }: SellerServiceOption) => {
    try {
      const repair = await loadPartRepair(id);
      if (repair) setLabels((labels) => ({ ...labels, [id]: labelOf(repair.services_name, numberOf(repair.price)) }));
    } catch (error) {
      logFailure('No name for a repair', error);
    }
  };

  const keptRepairs = stored?.services_other.map(repairOf) ?? [];
  const { options } = lists.repairs;
  return {
    fields,
    set,
    avatar,
    setAvatar,
    gallery: usePhotos({ source: 'files', removal: 'Bạn muốn xóa ảnh này khỏi danh sách ?' }),
    lists: {
      ...lists,
      // The product may have one that nobody offers any more: it can be taken off, too.
      repairs: {
        ...lists.repairs,
        options: [...options, ...keptRepairs.filter(({ id }) => !options.some((one) => equals(one.id, id)))],
      },
    },
    vehicle,
    partType: chosenOf(lists.parts, fields.partType),
    repairLabels: fields.repairs.flatMap(({ id, name, price }) =>
      stored ? labelOf(name, numberOf(price)) : (labels[id] ?? []),
    ),
    chooseRepairs(change: (chosen: SellerServiceOption[]) => SellerServiceOption[]) {
      setFields((now) => ({ ...now, repairs: change(now.repairs) }));
      const added = change(fields.repairs).filter((one) => !fields.repairs.includes(one));
      if (!stored) for (const repair of added) void label(repair);
    },
  };
}

export type OneChoice = ReturnType<typeof useOneChoice>;
