import { type Key, memo, type ReactNode, useEffect, useState } from 'react';

interface Props<T> {
  items: readonly T[];
  keyOf: (item: T) => Key | null | undefined;
  /** Has to be the same function at each render (`useCallback`): a row is drawn again when its item or `draw` changes. */
  draw: (item: T) => ReactNode;
}

/** How many rows are drawn at a time. All of a thousand would stop a cheap phone for seconds. */
const STEP = 30;

/**
 * The rows of a list, the first ones at once and the others behind them. Each is drawn again only when its own data changes,
 * not whenever the screen is. Where one list takes the place of another, a `key` lets it begin with its first rows.
 */
export function Rows<T>({ items, keyOf, draw }: Props<T>) {
  const [drawn, setDrawn] = useState(STEP);
  useEffect(() => {
    // One step more than there are, so that the next page of a list that grows is drawn at once.
    if (drawn >= items.length + STEP) return;
    const next = setTimeout(() => setDrawn(drawn + STEP), 30);
    return () => clearTimeout(next);
  }, [drawn, items.length]);
  return items
    .slice(0, drawn)
    .map((item) => <Row key={keyOf(item)} item={item} draw={draw as (item: unknown) => ReactNode} />);
}

const Row = memo(({ item, draw }: { item: unknown; draw: (item: unknown) => ReactNode }) => draw(item));
