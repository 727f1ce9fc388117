import { useCallback, useEffect, useRef } from 'react';
import { pause } from '../pause';
import { useFrame, useVisit } from './frame';
import { useRecord } from './useRecord';

export interface Page<T> {
  items: T[];
  /** The number of items on all pages. A list without it ends with the first page that isn't full. */
  total: number | string | undefined;
}

type Load<T> = (page: { limit: number; offset: number }) => Promise<Page<T> | undefined>;

interface Options<T> {
  /** Identifies the list, by an account or a category. Another key empties it at once; with null nothing is loaded. */
  key: string | number | null;
  /**
   * A new value (another sorting) loads the first page again. The old list stays until that page is here, and for good if it
   * never comes. Another filter belongs in `key`, or the old rows would stand under its name.
   */
  revision?: string | number;
  size: number;
  /** Undefined when no request could be made: the list then stays as it is, or is empty if nothing was loaded yet. */
  load: Load<T>;
  /** Identifies an item. Needed if new items come first: they shift the pages, and some items come twice. */
  idOf?: (item: T) => unknown;
  failed?: (error: unknown) => void;
  /** As in `useRecord`, but true by default. */
  browsed?: boolean;
  /** Covers the screen while the first page loads. */
  covered?: boolean;
}

/** The loaded pages as one list. */
interface Pages<T> {
  items: T[];
  total: number;
  /** The offset of the next page; undefined when there is none. */
  next?: number;
  /** The `load` of the first page: further pages need the same filter and order. */
  load: Load<T>;
}

export interface PagedList<T> {
  items: T[];
  total: number;
  loading: boolean;
  /** The first page couldn't be loaded, and there is nothing to show. */
  missing: boolean;
  /** The error of the newest request for the first page. */
  error: unknown;
  /** True when there may be a further page. */
  more: boolean;
  loadMore: () => Promise<void>;
  reload: () => Promise<void>;
}

/** Removes duplicates: an item keeps its first place, with its newest data. */
const once = <T>(items: T[], idOf: Options<T>['idOf']): T[] =>
  idOf ? [...new Map(items.map((item) => [idOf(item), item])).values()] : items;

const PAUSE_BEFORE_PAGE = 500;

/**
 * A list that is loaded page by page, one at a time, the first page first. A page that failed is requested again at
 * the next scroll. A page for an earlier key or revision is dropped. If a new first page fails, the old list stays.
 */
export function usePagedList<T>({ revision = 0, load, ...options }: Options<T>): PagedList<T> {
  const latest = useRef(options);
  latest.current = options;
  /** Cancels the page that is being loaded; undefined while none is. */
  const paging = useRef<() => void>(undefined);

  const { entry, start } = useVisit(useFrame().route);
  /** When a new visit starts, `load` still finds the previous one here: the effect below runs after it. */
  const visit = useRef({ entry, start });
  useEffect(() => {
    visit.current = { entry, start };
  }, [entry, start]);

  const list = useRecord<Pages<T>>({
    browsed: true,
    ...options,
    revision,
    async load(before, again) {
      // A page of the old list would keep the new one from loading its second page.
      if (!again) paging.current?.();
      const { size, idOf } = latest.current;
      const returned = visit.current.entry !== entry && visit.current.start === start;
      // When the user comes back, load as many items as there were: the scroll position stays valid.
      const limit = again || returned ? Math.max(size, before?.items.length ?? 0) : size;
      return (await joinPage({ items: [], load }, 0, limit, idOf)) ?? before ?? { items: [], total: 0, load };
    },
  });
  const now = useRef(list);
  now.current = list;

  const loadMore = useCallback(async () => {
    if (paging.current) return;
    let wanted = true;
    const nextPage = async () => {
      await pause(PAUSE_BEFORE_PAGE);
      const { data, loading, update } = now.current;
      if (!wanted || loading || data?.next === undefined) return;
      const { size, idOf, failed } = latest.current;
      try {
        const longer = await joinPage(data, data.next, size, idOf);
        // Dropped if the list was reloaded in the background meanwhile: the page may not fit it.
        if (wanted && longer) update((present) => (present.items === data.items ? longer : present));
      } catch (error) {
        if (wanted) failed?.(error);
      }
    };
    await new Promise<void>((resolve) => {
      paging.current = () => {
        wanted = false;
        resolve();
      };
      void nextPage().finally(resolve);
    });
    paging.current = undefined;
  }, []);
  useEffect(() => () => paging.current?.(), []);

  const { data, loading, missing, error, reload } = list;
  return {
    items: data?.items ?? [],
    total: data?.total ?? 0,
    more: data?.next !== undefined,
    loading,
    missing,
    error,
    loadMore,
    reload,
  };
}

/** Loads the page at `offset` and appends it; undefined when no request could be made. */
async function joinPage<T>(
  { items: before, load }: Pick<Pages<T>, 'items' | 'load'>,
  offset: number,
  limit: number,
  idOf: Options<T>['idOf'],
): Promise<Pages<T> | undefined> {
  const page = await load({ limit, offset });
  if (!page) return undefined;
  const items = once([...before, ...page.items], idOf);
  const total = page.total === undefined ? undefined : Number(page.total);
  const next = offset + limit;
  const { length } = page.items;
  // Some answers hold all there is, however few were asked for.
  const ended = length === 0 || (total === undefined ? length < limit : Math.max(next, length) >= total);
  return { items, total: total ?? items.length, next: ended ? undefined : next, load };
}
