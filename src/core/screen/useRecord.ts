import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { keepSame } from './keepSame';
import { quietly, useLookAgain } from './useLookAgain';
import { useCover } from './useWork';

interface Options<T> {
  /** Whose record this is: an id, an account. Another key empties it at once; null holds and asks for nothing. */
  key: string | number | null;
  /**
   * Asks again for the same key, keeping what is shown until the reply: usually the visit's `entry`. What has one is
   * also looked at again when the app comes back after minutes, and when a notice comes.
   */
  revision?: string | number;
  /** Receives what is held for the key, and whether that is only looked at again, without anybody having asked for it. */
  load: (before: T | undefined, again?: boolean) => Promise<T>;
  failed?: (error: unknown) => void;
  /** A notice that comes leaves it as it is: nothing moves under the thumb of whoever browses. */
  browsed?: boolean;
  /** Covers the screen while it loads; 'first': only while there is nothing to show yet. */
  covered?: boolean | 'first';
}

export interface LoadedRecord<T> {
  data: T | undefined;
  loading: boolean;
  /** True when the newest request failed; `data` may still hold what came before. */
  failed: boolean;
  /** True when it failed and there is nothing to show. */
  missing: boolean;
  /** What it failed with. */
  error: unknown;
  /** Asks again; resolves when the reply has been taken in, or dropped. */
  reload: () => Promise<void>;
  /** As `reload`, after a change: what is held is outdated then, and goes when no reply comes. */
  renew: () => Promise<void>;
  /** Changes the record of the present key, and only that. */
  update: (change: (data: T) => T) => void;
}

interface Held<T> {
  key: string | number | null;
  data?: T;
  loading: boolean;
  failed: boolean;
  error?: unknown;
}

/** Loads what a screen shows, and never shows what belongs to another key or an earlier request. */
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
        // As it begins: to draw that once is enough.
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

  // The request goes out before the browser draws what is there without its answer.
  // biome-ignore lint/correctness/useExhaustiveDependencies: they say when to ask, not what with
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
    // Whoever has changed it meanwhile, or read on, knows more than an answer that was on its way.
    if (request === newest.current && data !== undefined && now.current.data === before) take(key, data);
  }, !browsed);

  const update = useCallback((change: (data: T) => T) => {
    const { key } = latest.current;
    setHeld((held) => (held.key === key && held.data !== undefined ? { ...held, data: change(held.data) } : held));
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
