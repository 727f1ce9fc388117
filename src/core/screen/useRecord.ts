import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { keepSame } from './keepSame';
import { quietly, useLookAgain } from './useLookAgain';
import { useCover } from './useWork';

interface Options<T> {
  /** Identifies the record: an order's id, an account. Another key empties it at once; with null nothing is loaded. */
  key: string | number | null;
  /**
   * A new value loads the record again; the old data stays until the reply. Usually the visit's `entry`. A record with a
   * revision also reloads in the background when the user returns to the app after minutes, and when a notice comes.
   */
  revision?: string | number;
  /** Gets the present data of the key, and `again`: true for a reload in the background. */
  load: (before: T | undefined, again?: boolean) => Promise<T>;
  failed?: (error: unknown) => void;
  /** Doesn't reload when a notice comes: in a list that people browse, items would move under their thumb. */
  browsed?: boolean;
  /** Covers the screen while it loads; 'first': only while there is no data yet. */
  covered?: boolean | 'first';
}

export interface LoadedRecord<T> {
  data: T | undefined;
  loading: boolean;
  /** The newest request failed. `data` may still hold an earlier reply. */
  failed: boolean;
  /** The newest request failed, and there is no data to show. */
  missing: boolean;
  /** The error of the newest request. */
  error: unknown;
  /** Loads it again. Resolves after the reply; the old data stays until then, and if the request fails. */
  reload: () => Promise<void>;
  /** As `reload`, after a change that made the data outdated: it is removed if the request fails. */
  renew: () => Promise<void>;
  /** Changes the data without a request. After a request, check its id first: another record may be loaded by then. */
  update: (change: (data: T) => T) => void;
}

interface Held<T> {
  key: string | number | null;
  data?: T;
  loading: boolean;
  failed: boolean;
  error?: unknown;
}

/** Loads the data of a screen. Replies for an earlier key, or to an earlier request, are dropped. */
export function useRecord<T>(options: Options<T>): LoadedRecord<T> {
  const { key, revision, browsed = false, covered = false } = options;
  const latest = useRef(options);
  latest.current = options;
  const newest = useRef(0);
  const [held, setHeld] = useState<Held<T>>({ key, loading: key !== null, failed: false });
  const now = useRef(held);
  now.current = held;

  const take = useCallback((key: string | number, data: T) => {
    setHeld((held) => {
      const before = held.key === key ? held.data : undefined;
      return { key, data: keepSame(before, data), loading: false, failed: false };
    });
  }, []);

  const ask = useCallback(
    async (outdated: boolean) => {
      const { key, load, failed } = latest.current;
      const request = ++newest.current;
      if (key === null) return;
      setHeld((held) => {
        if (held.key !== key) return { key, loading: true, failed: false };
        // The first request finds `loading` set already: no second render for it.
        return held.loading ? held : { ...held, loading: true, failed: false, error: undefined };
      });
      try {
        const data = await load(now.current.key === key ? now.current.data : undefined);
        if (request === newest.current) take(key, data);
      } catch (error) {
        if (request !== newest.current) return;
        setHeld(({ data, ...held }) => ({ ...held, ...(!outdated && { data }), loading: false, failed: true, error }));
        failed?.(error);
      }
    },
    [take],
  );
  const reload = useCallback(() => ask(false), [ask]);
  const renew = useCallback(() => ask(true), [ask]);

  // In a layout effect, so that the request is sent before the browser paints.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key or revision triggers the request
  useLayoutEffect(() => {
    void reload();
    return () => {
      newest.current++;
    };
  }, [key, revision, reload]);

  useLookAgain(async () => {
    const { key, load, revision } = latest.current;
    if (revision === undefined || key === null || now.current.key !== key || now.current.loading) return;
    const request = ++newest.current;
    const { data: before } = now.current;
    const data = await quietly(() => load(before, true));
    // Dropped if the data was changed or another request was sent meanwhile.
    if (request === newest.current && data !== undefined && now.current.data === before) take(key, data);
  }, !browsed);

  const update = useCallback((change: (data: T) => T) => {
    const { key } = latest.current;
    setHeld((held) => {
      if (held.key !== key || held.data === undefined) return held;
      const data = change(held.data);
      return data === held.data ? held : { ...held, data };
    });
  }, []);

  const present = held.key === key;
  const data = present ? held.data : undefined;
  const loading = key !== null && (!present || held.loading);
  useCover(loading && (covered === 'first' ? data === undefined : covered));
  const failed = present && held.failed;
  return {
    data,
    loading,
    failed,
    missing: failed && data === undefined,
    error: failed ? held.error : undefined,
    reload,
    renew,
    update,
  };
}
