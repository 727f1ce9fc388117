/**
 * What a screen waits for is held by its address and not by the page: the UI kit throws pages away that were left, and
 * whoever comes back finds the work still under way.
 */
const covered = new Map<string, number>();
const running = new Set<string>();
const listeners = new Set<() => void>();

export const isCovered = (address: string): boolean => covered.has(address);

export function onCovered(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Covers an address until the returned function is called. */
export function cover(address: string): () => void {
  const change = (by: 1 | -1) => {
    const now = (covered.get(address) ?? 0) + by;
    if (now) covered.set(address, now);
    else covered.delete(address);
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

/** Runs one task at a time at an address, behind a cover; undefined while there is another one. */
export async function runAt<T>(address: string, task: () => Promise<T>): Promise<T | undefined> {
  if (running.has(address)) return undefined;
  running.add(address);
  const uncover = cover(address);
  try {
    return await task();
  } finally {
    running.delete(address);
    uncover();
  }
}
