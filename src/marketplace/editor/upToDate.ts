import { equals } from '~/core/backend/reply';

/** Names of facts of which a change to one speaks for all. */
export type Together<Facts> = readonly (readonly (keyof Facts)[])[];

/** What forms say of the vehicles that something fits. */
export const vehicleFacts = ['selectVehicleTypeId', 'selectManufacturerId', 'selectModelId', 'selectYearSXId'] as const;

type Id = number | string;

const isSame = (one: unknown, other: unknown): boolean => String(one) === String(other);
const has = (ids: Id[], id: Id): boolean => ids.some((one) => equals(one, id));

/** The list as it is now, with what the form has added, and without what it has taken away. */
function merged(seen: Id[][], said: Id[], now: Id[]): Id[] {
  if (seen.every((ids) => isSame(ids, said))) return now;
  const kept = now.filter((id) => has(said, id) || !seen.some((ids) => has(ids, id)));
  const added = said.filter((id) => !has(now, id) && !seen.every((ids) => has(ids, id)));
  const list = [...kept, ...added];
  // Two phones that take away half each want no empty list.
  return list.length ? list : said;
}

/**
 * What a form says, and where nobody has touched it, what is stored by now. `seen` is what the form has said before: when
 * it was opened, and in tries of which nobody knows whether they were taken. A list of ids that both have changed becomes
 * one of both.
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
    // A list that was chosen for another kind than it is by now isn't mixed with that one's.
    const isOfOther = isTouched(name) && group.some((one) => one !== name && isChangedElsewhere(one));
    if (Array.isArray(value) && !isOfOther) {
      const lists = seen.map((one) => one[name] as Id[]);
      return [name, merged(lists, value, present as Id[])];
    }
    return [name, group.some(isTouched) ? value : present];
  });
  return Object.fromEntries(facts);
}
