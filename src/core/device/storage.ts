import { readJson } from '../backend/json';

// The device's key-value store. Texts only. What a full store doesn't take is held here, and written once there is room.
// Some browsers forbid the store altogether: then all of it lasts as long as the app runs.
const unwritten = new Map<string, string>();
const listeners = new Set<() => void>();

/** Does something with the device's store; undefined where that is full or forbidden. */
function attempt<T>(task: (device: Storage) => T): T | undefined {
  try {
    return task(localStorage);
  } catch {
    return undefined;
  }
}

function changed(): void {
  for (const [key, text] of unwritten) {
    attempt((device) => {
      device.setItem(key, text);
      unwritten.delete(key);
    });
  }
  for (const listener of listeners) listener();
}

export const stored = (key: string): string | null =>
  (unwritten.get(key) ?? attempt((device) => device.getItem(key))) || null;

export function store(key: string, text: string): void {
  unwritten.set(key, text);
  changed();
}

export function forget(key: string): void {
  unwritten.delete(key);
  attempt((device) => device.removeItem(key));
  changed();
}

/** Whether the device still takes something that must outlast the app. */
export function hasRoom(): boolean {
  const trial = 'room';
  const taken = attempt((device) => {
    device.setItem(trial, ' '.repeat(2000));
    return true;
  });
  attempt((device) => device.removeItem(trial));
  return taken ?? false;
}

/** The entries of a stored list that are still known: earlier versions wrote other ones, and some came from outside. */
export function storedList<T>(key: string, isKnown: (entry: unknown) => entry is T): T[] {
  try {
    const list = readJson(stored(key) ?? '[]');
    return Array.isArray(list) ? list.filter(isKnown) : [];
  } catch {
    return [];
  }
}

/** Calls back after every change that the app makes to the store. */
export function onStored(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
