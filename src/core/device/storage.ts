// The device's key-value store. Texts only; a text that can't be read as JSON counts as absent.
const listeners = new Set<() => void>();
const tell = () => {
  for (const listener of listeners) listener();
};

export const stored = (key: string): string | null => localStorage.getItem(key) || null;

export function store(key: string, text: string): void {
  localStorage.setItem(key, text);
  tell();
}

export function forget(key: string): void {
  localStorage.removeItem(key);
  tell();
}

export function storedJson<T>(key: string): T | undefined {
  const text = stored(key);
  if (text === null) return undefined;
  try {
    return (JSON.parse(text) as T | null) ?? undefined;
  } catch {
    return undefined;
  }
}

/** Calls back after every change that the app makes to the store. */
export function onStored(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
