/**
 * What a screen waits for is held by its address and not by the page: the UI kit throws pages away that were left, and
 * whoever comes back finds the work still under way.
 */
const covered = new Map<string, number>();
const running = new Set<string>();
const listeners = new Set<() => void>();

export const isCovered = (place: string): boolean => covered.has(place);

export function onCovered(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Covers a place until the returned function is called. */
export function cover(place: string): () => void {
  const change = (by: 1 | -1) => {
    const now = (covered.get(place) ?? 0) + by;
    if (now) covered.set(place, now);
    else covered.delete(place);
    for (const listener of listeners) listener();
  };
  change(1);
  return () => change(-1);
}

const LONGEST_FRAME = 300; // ms

/**
 * Resolves when the cover can be seen: for work that first keeps the processor busy. Behind another app nothing is drawn,
 * and nobody waits for it.
 */
export const coverDrawn = (): Promise<void> =>
  new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, LONGEST_FRAME);
  });

/** Runs one task at a time at a place, behind a cover; undefined while there is another one. */
export async function runAt<T>(place: string, task: () => Promise<T>): Promise<T | undefined> {
  if (running.has(place)) return undefined;
  running.add(place);
  const uncover = cover(place);
  try {
    return await task();
  } finally {
    running.delete(place);
    uncover();
  }
}
