import { useEffect, useLayoutEffect, useRef } from 'react';
import { Refused } from '~/core/backend/reply';
import { replace } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK, TRY_LATER } from '~/core/texts';
import { type FilterEntry, storedFilter, storeFilter } from '~/marketplace/vehicles/vehicles';
import { loadSavedFilter, saveFilter } from './api';

interface AppliedFilter {
  entries: FilterEntry[];
  /** Grows whenever goods are to be asked for again. */
  revision: number;
}

export interface SavedFilter {
  /** Undefined until it is there, and when it can't be had. */
  applied: AppliedFilter | undefined;
  missing: boolean;
  reload: () => Promise<void>;
  /** True when it was saved. */
  apply: (entries: FilterEntry[]) => Promise<boolean>;
}

/** What the buyer wants to see of the catalogue: the account's filter, or the device's for whoever isn't signed in. */
export function useSavedFilter(entry: number, header?: string): SavedFilter {
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  /** What the account has just taken: nobody needs to be asked for it. */
  const saved = useRef<FilterEntry[]>(undefined);
  const lacks = entry > 0 && !buyer && !storedFilter();
  const { data, missing, reload, renew } = useRecord<AppliedFilter>({
    key: entry && !lacks ? (buyer ?? 'visitor') : null,
    revision: entry,
    async load(before, again) {
      const entries = saved.current ?? (buyer ? await loadSavedFilter(buyer) : (storedFilter() ?? []));
      saved.current = undefined;
      // A look in between asks for goods only where the filter is another one: that is part of their lists' key.
      return { entries, revision: (before?.revision ?? 0) + (again ? 0 : 1) };
    },
    failed: () => void dialogs.message(NETWORK, header),
  });

  // Only what wasn't outdated when it came.
  useEffect(() => {
    if (buyer && data) storeFilter(data.entries);
  }, [buyer, data]);

  useLayoutEffect(() => {
    if (lacks) void replace('/selectvehicletype1');
  }, [lacks]);

  const apply = async (entries: FilterEntry[]) => {
    storeFilter(entries);
    try {
      if (buyer) await saveFilter(buyer, entries);
    } catch (error) {
      void dialogs.message(error instanceof Refused ? TRY_LATER : NETWORK, header);
      return false;
    }
    saved.current = entries;
    await renew();
    return true;
  };

  return { applied: data, missing, reload, apply };
}
