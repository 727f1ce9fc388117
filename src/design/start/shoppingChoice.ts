/** What one shops for: the query key that brings each part of it, and the screen that offers it. */
export const parts = [
  { key: 'hangsx', step: '/shoppingstep1' },
  { key: 'dongxesx', step: '/shoppingstep2' },
  { key: 'mauxesx', step: '/shoppingstep3' },
  { key: 'yearsx', step: '/shoppingstepselectyear' },
  { key: 'sparePartsTypeID', step: '/selectsupply' },
] as const;

export type Key = (typeof parts)[number]['key'];
export type ShoppingChoice = Partial<Record<Key, string>>;

/** Each step brings its own part and leaves the others. Who brings nothing begins anew. */
export function gather(before: ShoppingChoice, query: string): ShoppingChoice {
  const values = new URLSearchParams(query);
  const brought = parts.flatMap(({ key }) => {
    const value = values.get(key);
    return value ? [[key, value]] : [];
  });
  return brought.length ? { ...before, ...Object.fromEntries(brought) } : {};
}
