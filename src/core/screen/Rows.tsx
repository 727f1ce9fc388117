import { type Key, memo, type ReactNode } from 'react';

interface Props<T> {
  items: readonly T[];
  keyOf: (item: T) => Key | null | undefined;
  /** Keep it the same from one drawing to the next, by `useCallback`: a row is drawn again when its item or this changes. */
  draw: (item: T) => ReactNode;
}

/** The rows of a list. They are drawn when their data changes, and not with the rest of the screen. */
export const Rows = <T,>({ items, keyOf, draw }: Props<T>) =>
  items.map((item) => <Row key={keyOf(item)} item={item} draw={draw as (item: unknown) => ReactNode} />);

const Row = memo(({ item, draw }: { item: unknown; draw: (item: unknown) => ReactNode }) => draw(item));
