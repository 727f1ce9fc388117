import { useCallback, useRef, useState } from 'react';
import { keepSame } from '~/core/screen/keepSame';
import { quietly, useLookAgain } from '~/core/screen/useLookAgain';
import type { OrderCounts, OrderTab } from './records';

interface Answer<Row> {
  orders: Row[];
  counts: OrderCounts;
}

interface Options<Row> {
  /** Whose orders these are, and of which visit where a new one begins with empty lists. Another key empties them. */
  key: string;
  load: (tab: OrderTab) => Promise<Answer<Row>>;
  failed: (error: unknown) => void;
}

interface Held<Row> {
  key: string;
  /** Null where nothing came but a failure. */
  lists: Partial<Record<OrderTab, Row[] | null>>;
  counts: OrderCounts;
}

/**
 * Orders that come whole, a list for each tab. A reply fills the tab that was asked for, whichever is in view by then, and
 * tells the counts of all. Of two requests for one tab the newer one counts.
 */
export function useOrderLists<Row>(options: Options<Row>) {
  const { key } = options;
  const latest = useRef(options);
  latest.current = options;
  const newest = useRef<Partial<Record<OrderTab, number>>>({});
  /** The tab that was asked for last: the one in view. */
  const last = useRef<OrderTab>(undefined);
  const [held, setHeld] = useState<Held<Row>>({ key, lists: {}, counts: {} });
  const [running, setRunning] = useState<symbol>();
  const present = of(held, key);

  const take = useCallback((key: string, tab: OrderTab, { orders, counts }: Answer<Row>) => {
    setHeld((held) => {
      const { lists } = of(held, key);
      return { key, lists: { ...lists, [tab]: keepSame(lists[tab], orders) }, counts };
    });
  }, []);

  const load = useCallback(
    async (tab: OrderTab): Promise<Row[] | undefined> => {
      const { key, load, failed } = latest.current;
      const request = (newest.current[tab] ?? 0) + 1;
      newest.current[tab] = request;
      last.current = tab;
      const outdated = () => request !== newest.current[tab] || key !== latest.current.key;
      const run = Symbol(tab);
      setRunning(run);
      try {
        const answer = await load(tab);
        if (outdated()) return undefined;
        take(key, tab, answer);
        return answer.orders;
      } catch (error) {
        if (outdated()) return undefined;
        setHeld((held) => ({ ...of(held, key), lists: { [tab]: null, ...of(held, key).lists } }));
        failed(error);
        return undefined;
      } finally {
        setRunning((running) => (running === run ? undefined : running));
      }
    },
    [take],
  );

  useLookAgain(async () => {
    const tab = last.current;
    if (!tab || running) return;
    const { key, load } = latest.current;
    const request = newest.current[tab];
    const answer = await quietly(() => load(tab));
    if (answer && request === newest.current[tab] && key === latest.current.key) take(key, tab, answer);
  });

  return {
    /** Undefined until there is an answer; null where nothing came but a failure. */
    rowsOf: (tab: OrderTab): Row[] | null | undefined => present.lists[tab],
    counts: present.counts,
    /** Whether the newest request is still on its way. */
    loading: running !== undefined,
    /** Resolves with the rows that it has brought. */
    load,
  };
}

const of = <Row>(held: Held<Row>, key: string): Held<Row> => (held.key === key ? held : { key, lists: {}, counts: {} });
