import { logFailure } from '~/core/backend/http';
import { Refused } from '~/core/backend/reply';
import { useRecord } from '~/core/screen/useRecord';

export interface OptionList<T> {
  /** Empty until they are loaded. */
  options: T[];
  /** Whether they are loaded. Only then does an empty list mean that there are no options. */
  loaded: boolean;
  /** Loads them again. Set if that failed. */
  onRetry?: () => void;
}

/** Loads a single list of options. */
export function useOptionList<T>(record: Parameters<typeof useRecord<T[]>>[0]): OptionList<T> {
  const { data, missing, reload } = useRecord(record);
  return { options: data ?? [], loaded: data !== undefined, onRetry: missing ? reload : undefined };
}

type Lists = Record<string, unknown[]>;
type Loads<L extends Lists> = { [Name in keyof L]: () => Promise<L[Name]> };

interface Options {
  /** Another key loads all lists again. Usually the visit's `entry`. */
  key?: string | number | null;
  /** Loads the remaining lists even if one of them gets no response. */
  goesOn?: boolean;
  /** Loads all lists at the same time. */
  atOnce?: boolean;
}

/**
 * Loads the lists of options of a form, one after the other. By default, it stops when a request gets no response. `failed`
 * is called for each list that couldn't be loaded.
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
      /** Loads one list. True if the backend has responded, even with a refusal. */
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
