import type { Edited } from './EditorScreen';
import { saysSame } from './saysSame';
import { type Together, upToDate } from './upToDate';

export interface Change<Detail, Facts> {
  stored: Edited<Detail>;
  /** What a form says that was just opened with it. */
  factsOf: (detail: Detail) => Facts;
  /** What this one said then, where that was less. */
  opened?: Facts;
  /** What it says now, as it travels; lists of ids are still lists. */
  said: Facts;
  together?: Together<Facts>;
  update: (facts: Facts, now: Detail) => Promise<unknown>;
  /** What the backend keeps of the facts, where some say nothing beside others. All of them unless told. */
  keptOf?: (facts: Facts) => object;
  /** Whether what the form adds besides has come. Asked when all else is as the form says it. */
  isWhole?: (now: Detail) => boolean;
}

/** What forms have sent, by what they were opened with: nobody may know whether it was taken. */
const tried = new WeakMap<object, object[]>();

/**
 * Changes what is stored, for `useSave`. While a form is open, goods are sold and other phones change what it shows: what
 * nobody has touched goes back as it is right before the save.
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
