/**
 * Covers and running tasks are kept by the screen's address, not in its component: the UI kit unmounts pages that the user
 * goes back from, and a user who opens the same address again must find the task still running.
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
 * Resolves when the cover is painted: for tasks that begin by blocking the processor. Resolves after a moment in any case,
 * since nothing is painted while the app is in the background.
 */
export const coverDrawn = (): Promise<void> =>
  new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    setTimeout(resolve, LONGEST_FRAME);
  });

/** Runs a task for an address and covers its screen meanwhile. Undefined, without running it, while another one runs. */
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
