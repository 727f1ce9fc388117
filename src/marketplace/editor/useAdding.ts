import { unlessRefused } from '~/core/backend/reply';
import { useKeptRef } from '~/core/screen/useKeptState';
import { countItems, countRows, type ItemLists, mayHaveItem } from '../provider/itemLists';
import { useFirstTry } from './useFirstTry';

/** How many items this phone has added since the app started. The key is the script that counts them. */
const added: Record<string, number> = {};

interface Named {
  nameProduct?: string;
  nameService?: string;
}

/**
 * `send` and `made` of `useSave`, for a form that adds a product or a service. After a request without a response, the item
 * counts as stored if there are more items than before the first request, without those of other forms on this phone, and
 * one has its name. `kept` as for `useSave`.
 */
export function useAdding<Form extends Named>(
  lists: ItemLists,
  account: string,
  add: (form: Form) => Promise<unknown>,
  kept?: string,
) {
  /** The number of items before the first request, and the function that has counted them. */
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
