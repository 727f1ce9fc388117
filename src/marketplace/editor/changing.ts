import type { Edited } from './EditorScreen';
import { saysSame } from './saysSame';
import { type Together, upToDate } from './upToDate';

export interface Change<Detail, Facts> {
  stored: Edited<Detail>;
  /** The form's values for a loaded record, before the user has changed anything. */
  factsOf: (detail: Detail) => Facts;
  /** The values with which the form was opened, if it has fewer than `factsOf` returns. */
  opened?: Facts;
  /** The form's present values, as they are sent; lists of ids are still arrays. */
  said: Facts;
  together?: Together<Facts>;
  update: (facts: Facts, now: Detail) => Promise<unknown>;
  /** Those values that the backend stores, if it ignores some of them depending on others. By default all. */
  keptOf?: (facts: Facts) => object;
  /** Whether the new pictures and variants of the form are stored, too. Called when all values are. */
  isWhole?: (now: Detail) => boolean;
}

/** The values that forms have sent, by the record with which the form was opened: without a response, they may be stored. */
const tried = new WeakMap<object, object[]>();

/**
 * `send` and `made` of `useSave`, for a form that changes a stored record. While the form is open, other phones may change
 * the record, and orders its stock. So the record is loaded again right before the save, and values that the user hasn't
 * changed are sent as they are stored by then.
 */
export function changing<Detail extends object, Facts extends object>(change: Change<Detail, Facts>) {
  const { stored, factsOf, said, together, update, keptOf = (facts) => facts, isWhole = () => true } = change;
  const { opened = factsOf(stored.detail) } = change;
  const tries = (tried.get(stored.detail) ?? []) as Facts[];
  const wanted = (now: Detail) => upToDate([opened, ...tries], said, factsOf(now), together);
  return {
    async send() {
      const now = await stored.load();
      const facts = wanted(now);
      tried.set(stored.detail, [...tries, said]);
      await update(facts, now);
    },
    async made() {
      const now = await stored.load();
      return saysSame(keptOf(wanted(now)), keptOf(factsOf(now))) && isWhole(now);
    },
  };
}
