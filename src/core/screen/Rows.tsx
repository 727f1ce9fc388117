import { type Key, memo, type ReactNode } from 'react';

interface Props<T> {
  items: readonly T[];
  keyOf: (item: T) => Key | null | undefined;
  /** Has to be the same function at each render (`useCallback`): a row is drawn again when its item or `draw` changes. */
  draw: (item: T) => ReactNode;
}

/** The rows of a list. Each is drawn again only when its own data changes, not whenever the screen is. */
export const Rows = <T,>({ items, keyOf, draw }: Props<T>) =>
  items.map((item) => <Row key={keyOf(item)} item={item} draw={draw as (item: unknown) => ReactNode} />);

const Row = memo(({ item, draw }: { item: unknown; draw: (item: unknown) => ReactNode }) => draw(item));
