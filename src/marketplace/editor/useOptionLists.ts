import { logFailure } from '~/core/backend/http';
import { Refused } from '~/core/backend/reply';
import { useRecord } from '~/core/screen/useRecord';

export interface OptionList<T> {
  /** None until they have come. */
  options: T[];
  /** Whether they have come: only then does an empty list mean that there are none. */
  loaded: boolean;
  /** Asks again for those that didn't come. */
  onRetry?: () => void;
}

/** A single list of options. */
export function useOptionList<T>(record: Parameters<typeof useRecord<T[]>>[0]): OptionList<T> {
  const { data, missing, reload } = useRecord(record);
  return { options: data ?? [], loaded: data !== undefined, onRetry: missing ? reload : undefined };
}

type Lists = Record<string, unknown[]>;
type Loads<L extends Lists> = { [Name in keyof L]: () => Promise<L[Name]> };

interface Options {
  /** Another one asks for all of them anew: usually the visit. */
  key?: string | number | null;
  /** Asks for the lists after one that got no answer, too. */
  goesOn?: boolean;
  /** Asks for all of them at once. */
  atOnce?: boolean;
}

/**
 * What a form offers to choose from. Unless told, it asks for one list after the other, and for none any more once a
 * request has got no answer; `failed` is told of each that didn't come.
 */
export function useOptionLists<L extends Lists>(
  loads: Loads<L>,
  failed?: (name: keyof L, error: unknown) => void,
  { key = 'lists', goesOn = false, atOnce = false }: Options = {},
): { [Name in keyof L]: OptionList<L[Name][number]> } {
  const names = Object.keys(loads) as (keyof L)[];
  const record = useRecord<Partial<L>>({
    key,
    covered: true,
    async load(before = {}) {
      const lists = { ...before };
      /** True when the backend has answered. */
      const ask = async (name: keyof L) => {
        try {
          lists[name] = await loads[name]();
          return true;
        } catch (error) {
          logFailure(`No ${String(name)}`, error);
          failed?.(name, error);
          return error instanceof Refused;
        }
      };
      const missing = names.filter((name) => !lists[name]);
      if (atOnce) await Promise.all(missing.map(ask));
      else for (const name of missing) if (!(await ask(name)) && !goesOn) break;
      return lists;
    },
  });
  const listOf = (name: keyof L) => {
    const options = record.data?.[name];
    const loaded = options !== undefined;
    return [name, { options: options ?? [], loaded, onRetry: loaded || record.loading ? undefined : record.reload }];
  };
  return Object.fromEntries(names.map(listOf));
}
