import { equals, type Id } from '~/core/backend/reply';

/** Values that belong together: if the user changes one, all are sent as in the form. Lists of ids are merged. */
export type Together<Facts> = readonly (readonly (keyof Facts)[])[];

/** The names of the values that tell which vehicles a product or a service fits. */
export const vehicleFacts = ['selectVehicleTypeId', 'selectManufacturerId', 'selectModelId', 'selectYearSXId'] as const;

const isSame = (one: unknown, other: unknown): boolean => String(one) === String(other);
const has = (ids: Id[], id: Id): boolean => ids.some((one) => equals(one, id));

/** The stored list, with the ids that the user has added and without those that the user has removed. */
function merged(seen: Id[][], said: Id[], now: Id[]): Id[] {
  if (seen.every((ids) => isSame(ids, said))) return now;
  const kept = now.filter((id) => has(said, id) || !seen.some((ids) => has(ids, id)));
  const added = said.filter((id) => !has(now, id) && !seen.every((ids) => has(ids, id)));
  const list = [...kept, ...added];
  // If two phones remove one half each, nobody wanted an empty list.
  return list.length ? list : said;
}

/**
 * The values to send: those that the user has changed as they are in the form (`said`), the others as they are stored by
 * now (`now`). `seen` holds the form's earlier values: those with which it was opened, and those of requests without a
 * response. Changes to a list of ids, here and on another phone, are merged.
 */
export function upToDate<Facts extends object>(
  seen: Facts[],
  said: Facts,
  now: Facts,
  together: Together<Facts> = [],
): Facts {
  const isTouched = (name: keyof Facts) => !seen.every((one) => isSame(one[name], said[name]));
  const isChangedElsewhere = (name: keyof Facts) => !seen.some((one) => isSame(one[name], now[name]));
  const names = Object.keys(said) as (keyof Facts)[];
  const facts = names.map((name) => {
    const [value, present] = [said[name], now[name]];
    const group = together.find((group) => group.includes(name)) ?? [name];
    // Not merged if another value of the group was changed elsewhere: the ids then belong to another kind.
    const isOfOther = isTouched(name) && group.some((one) => one !== name && isChangedElsewhere(one));
    if (Array.isArray(value) && !isOfOther) {
      const lists = seen.map((one) => one[name] as Id[]);
      return [name, merged(lists, value, present as Id[])];
    }
    return [name, group.some(isTouched) ? value : present];
  });
  return Object.fromEntries(facts);
}
