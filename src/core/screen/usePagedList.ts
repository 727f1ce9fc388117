import { useCallback, useEffect, useRef } from 'react';
import { useFrame, useVisit } from './frame';
import { useRecord } from './useRecord';

export interface Page<T> {
  items: T[];
  /** How many there are over all pages; a list without one ends with the first page that isn't full. */
  total: number | string | undefined;
}

type Load<T> = (page: { limit: number; offset: number }) => Promise<Page<T> | undefined>;

interface Options<T> {
  /** Whose list this is. Another key empties it at once; null holds and asks for nothing. */
  key: string | number | null;
  /** Asks for the first page again (another sort, another filter), keeping the old list until that page is here. */
  revision?: string | number;
  size: number;
  /** Undefined when there was nobody to ask: what is shown stays, and a list that has nothing yet is empty. */
  load: Load<T>;
  /** Tells the items apart where new ones come first: they move the others on, which then come again. */
  idOf?: (item: T) => unknown;
  failed?: (error: unknown) => void;
  /** As in `useRecord`, but true unless told. */
  browsed?: boolean;
  /** Covers the screen while the first page loads. */
  covered?: boolean;
}

/** The pages that are there, as one list. */
interface Pages<T> {
  items: T[];
  total: number;
  /** Where the next page begins; undefined when there is none. */
  next?: number;
  /** Asks for further pages in the way in which the first one was asked for. */
  load: Load<T>;
}

export interface PagedList<T> {
  items: T[];
  total: number;
  loading: boolean;
  /** Not even a first page could be had. */
  missing: boolean;
  /** What the newest first page failed with. */
  error: unknown;
  /** True when there may be a further page. */
  more: boolean;
  loadMore: () => Promise<void>;
  reload: () => Promise<void>;
}

/** Each item once, as it came last, where it was first. */
const once = <T>(items: T[], idOf: Options<T>['idOf']): T[] =>
  idOf ? [...new Map(items.map((item) => [idOf(item), item])).values()] : items;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const PAUSE_BEFORE_PAGE = 500;

/**
 * A record that grows page by page. One page is on its way at a time, none before the first has arrived; the place in the
 * list moves on only with a page that arrived, so a failed one is asked for again; a page that belongs to an earlier key
 * or revision is dropped. When a new first page doesn't come, the old list goes on as it was.
 */
export function usePagedList<T>({ revision = 0, load, ...options }: Options<T>): PagedList<T> {
  const latest = useRef(options);
  latest.current = options;
  /** Gives up the page that is on its way; undefined while none is. */
  const paging = useRef<() => void>(undefined);

  const { entry, start } = useVisit(useFrame().route);
  /** While a visit begins, the one before. */
  const visit = useRef({ entry, start });
  useEffect(() => {
    visit.current = { entry, start };
  }, [entry, start]);

  const list = useRecord<Pages<T>>({
    browsed: true,
    ...options,
    revision,
    async load(before, again) {
      // Whoever scrolls the new list waits for no page of the old one.
      if (!again) paging.current?.();
      const { size, idOf } = latest.current;
      const returned = visit.current.entry !== entry && visit.current.start === start;
      // As many as there are, so that nobody loses their place.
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
        // It doesn't go with rows that were looked at again meanwhile.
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

/** The list with the page that begins at `offset`; undefined when there was nobody to ask. */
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
  const ended = page.items.length === 0 || (total === undefined ? page.items.length < limit : next >= total);
  return { items, total: total ?? items.length, next: ended ? undefined : next, load };
}
