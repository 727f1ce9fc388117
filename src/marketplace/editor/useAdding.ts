import { unlessRefused } from '~/core/backend/reply';
import { useKeptRef } from '~/core/screen/useKeptState';
import { countItems, type ItemLists, mayHaveItem } from '../provider/itemLists';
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
  const before = useKeptRef<number>(kept && `before ${kept}`);
  const firstTry = useFirstTry(kept);
  const count = async () => (await countItems(lists, account)) - (added[lists.counts] ?? 0);
  const isAdded = () => {
    added[lists.counts] = (added[lists.counts] ?? 0) + 1;
    before.current = undefined;
  };
  return (form: () => Form) =>
    firstTry({
      form,
      async add(form) {
        // An account that nobody counts for can add all the same. What gets no answer then isn't known to be there.
        before.current ??= await unlessRefused(count(), undefined);
        await add(form);
        isAdded();
      },
      async isThere({ nameProduct, nameService }) {
        if (before.current === undefined || (await count()) <= before.current) return false;
        if (!(await mayHaveItem(lists, account, nameProduct ?? nameService))) return false;
        isAdded();
        return true;
      },
    });
}
