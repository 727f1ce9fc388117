import { useCallback, useRef, useState } from 'react';
import type { OrderCounts, OrderTab } from './records';

interface Options<Row> {
  /** Whose orders these are, and of which visit where a visit begins with empty lists. Another key empties them. */
  key: string;
  load: (tab: OrderTab) => Promise<{ orders: Row[]; counts: OrderCounts }>;
  failed: (error: unknown) => void;
}

interface Held<Row> {
  key: string;
  lists: Partial<Record<OrderTab, Row[]>>;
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
  const [held, setHeld] = useState<Held<Row>>({ key, lists: {}, counts: {} });
  const present = held.key === key ? held : { key, lists: {}, counts: {} };

  const load = useCallback(async (tab: OrderTab): Promise<void> => {
    const { key, load, failed } = latest.current;
    const request = (newest.current[tab] ?? 0) + 1;
    newest.current[tab] = request;
    const outdated = () => request !== newest.current[tab] || key !== latest.current.key;
    try {
      const { orders, counts } = await load(tab);
      if (outdated()) return;
      setHeld((held) => ({ key, lists: { ...(held.key === key && held.lists), [tab]: orders }, counts }));
    } catch (error) {
      if (!outdated()) failed(error);
    }
  }, []);

  return { rowsOf: (tab: OrderTab): Row[] => present.lists[tab] ?? [], counts: present.counts, load };
}
