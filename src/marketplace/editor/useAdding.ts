import { unlessRefused } from '~/core/backend/reply';
import { useKeptRef } from '~/core/screen/useKeptState';
import { countItems, countRows, type ItemLists, mayHaveItem } from '../provider/itemLists';
import { useFirstTry } from './useFirstTry';

/** How many each of the scripts that count them has got from this phone: those tell nothing about another form's. */
const added: Record<string, number> = {};

interface Named {
  nameProduct?: string;
  nameService?: string;
}

/**
 * Adds what a form says to a provider's products or services, for `useSave`. One that was sent without an answer is
 * there all the same when the provider has more than before the first try, and one of its name: others may have been
 * added on another phone. `kept` as for `useSave`.
 */
export function useAdding<Form extends Named>(
  lists: ItemLists,
  account: string,
  add: (form: Form) => Promise<unknown>,
  kept?: string,
) {
  /** How many there were before the first try, and who told that. */
  const before = useKeptRef<{ count: typeof countRows; there: number }>(kept && `before ${kept}`);
  const firstTry = useFirstTry(kept);
  const look = async (count: typeof countRows) => ({
    count,
    there: (await count(lists, account)) - (added[lists.counts] ?? 0),
  });
  const isAdded = () => {
    added[lists.counts] = (added[lists.counts] ?? 0) + 1;
    before.current = undefined;
  };
  return (form: () => Form) =>
    firstTry({
      form,
      async add(form) {
        before.current ??= (await unlessRefused(look(countItems), undefined)) ?? (await look(countRows));
        await add(form);
        isAdded();
      },
      async isThere({ nameProduct, nameService }) {
        const { current } = before;
        if (!current || (await look(current.count)).there <= current.there) return false;
        if (!(await mayHaveItem(lists, account, nameProduct ?? nameService))) return false;
        isAdded();
        return true;
      },
    });
}
