import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { keepSame } from './keepSame';
import { quietly, useLookAgain } from './useLookAgain';
import { useCover } from './useWork';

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
  /** Covers the screen while the first page loads. */
  covered?: boolean;
}

interface Held<T> {
  key: string | number | null;
  items: T[];
  total: number;
  /** Where the next page begins; undefined when there is none, or no page at all yet. */
  next?: number;
  /** Asks for further pages in the way in which the first one was asked for; nothing before there is one. */
  load?: Load<T>;
}

export interface PagedList<T> {
  items: T[];
  total: number;
  loading: boolean;
  /** Not even a first page could be had. */
  missing: boolean;
  /** True when there may be a further page. */
  more: boolean;
  loadMore: () => Promise<void>;
  reload: () => Promise<void>;
  update: (change: (items: T[]) => T[]) => void;
}

/** Each item once, as it came last, where it was first. */
const once = <T>(items: T[], idOf: Options<T>['idOf']): T[] =>
  idOf ? [...new Map(items.map((item) => [idOf(item), item])).values()] : items;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const PAUSE_BEFORE_PAGE = 500;

/**
 * A list that grows page by page. One page is on its way at a time, none before the first has arrived; the place in the
 * list moves on only with a page that arrived, so a failed one is asked for again; a reply that belongs to an earlier
 * key or revision is dropped. When a new first page doesn't come, the old list goes on as it was.
 */
export function usePagedList<T>(options: Options<T>): PagedList<T> {
  const { key, revision, covered = false } = options;
  const latest = useRef(options);
  latest.current = options;
  const newest = useRef(0);
  const starting = useRef(false);
  /** Ends the wait for the page that is on its way; undefined while none is. */
  const paging = useRef<() => void>(undefined);
  const [held, setHeld] = useState<Held<T>>({ key, items: [], total: 0 });
  const [loading, setLoading] = useState(key !== null);
  const now = useRef(held);
  now.current = held;

  const take = useCallback(async (offset: number, before: Held<T>, load: Load<T>, ask = load, more = 0) => {
    const { key, idOf } = latest.current;
    const size = Math.max(latest.current.size, more);
    const request = newest.current;
    try {
      const page = await ask({ limit: size, offset });
      if (request !== newest.current) return;
      if (!page) return setHeld((held) => (held.key === key && held.load ? held : { key, items: [], total: 0, load }));
      const items = once(offset === 0 ? page.items : [...before.items, ...page.items], idOf);
      const total = page.total === undefined ? undefined : Number(page.total);
      const next = offset + size;
      const ended = page.items.length === 0 || (total === undefined ? page.items.length < size : next >= total);
      const rest = { key, total: total ?? items.length, load, next: ended ? undefined : next };
      setHeld((held) => ({ ...rest, items: held.key === key ? keepSame(held.items, items) : items }));
    } catch (error) {
      if (request !== newest.current) return;
      setHeld((held) => (held.key === key ? held : { key, items: [], total: 0 }));
      latest.current.failed?.(error);
    }
  }, []);

  const reload = useCallback(async () => {
    const { key, load } = latest.current;
    const request = ++newest.current;
    // Whoever scrolls the new list waits for no page of the old one.
    paging.current?.();
    starting.current = key !== null;
    setLoading(key !== null);
    if (key === null) return;
    await take(0, now.current, load);
    if (request !== newest.current) return;
    starting.current = false;
    setLoading(false);
  }, [take]);

  // The request goes out before the browser draws what is there without its answer.
  // biome-ignore lint/correctness/useExhaustiveDependencies: they say when to ask, not what with
  useLayoutEffect(() => {
    void reload();
    return () => {
      newest.current++;
    };
  }, [key, revision, reload]);

  const loadMore = useCallback(async () => {
    if (paging.current) return;
    const request = newest.current;
    const nextPage = async () => {
      await pause(PAUSE_BEFORE_PAGE);
      const { next, load } = now.current;
      if (request !== newest.current || starting.current || next === undefined || !load) return;
      await take(next, now.current, load);
    };
    await new Promise<void>((resolve) => {
      paging.current = resolve;
      void nextPage().finally(resolve);
    });
    paging.current = undefined;
  }, [take]);

  useLookAgain(async () => {
    const { key, load } = latest.current;
    const { key: shown, load: first, items } = now.current;
    if (key === null || key !== shown || !first || starting.current) return;
    newest.current++;
    paging.current?.();
    // As many as there are, so that nobody loses their place.
    await take(0, now.current, load, (page) => quietly(() => load(page)), items.length);
  });

  const update = useCallback((change: (items: T[]) => T[]) => {
    const { key } = latest.current;
    setHeld((held) => (held.key === key ? { ...held, items: change(held.items) } : held));
  }, []);

  useCover(covered && loading);
  const present = held.key === key;
  return {
    items: present ? held.items : [],
    total: present ? held.total : 0,
    more: present && held.next !== undefined,
    loading: loading || (key !== null && !present),
    missing: key !== null && present && !loading && !held.load,
    loadMore,
    reload,
    update,
  };
}
