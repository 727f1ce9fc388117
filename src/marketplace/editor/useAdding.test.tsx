// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { Refused } from '~/core/backend/reply';
import { useAdding } from './useAdding';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const stock: string[] = [];
let refuses = false;
vi.mock('../provider/itemLists', () => ({
  async countItems() {
    if (refuses) throw new Refused({});
    return stock.length;
  },
  countRows: async () => stock.length,
  mayHaveItem: async (_lists: object, _account: string, name: string) => stock.includes(name),
}));

test('what was sent unheard is found when it has come, and not taken for what another form has added since', async () => {
  const lists = { earner: 'seller', list: 'ListProductSeller.php', counts: 'CountProductSeller.php' } as const;
  const add = async ({ nameProduct, heard }: { nameProduct: string; heard: boolean }) => {
    if (!heard) throw new Error('No answer');
    stock.push(nameProduct);
  };
  const forms: ReturnType<typeof useAdding<Parameters<typeof add>[0]>>[] = [];
  const Forms = () => {
    forms[0] = useAdding(lists, '101', add, 'kept');
    forms[1] = useAdding(lists, '101', add);
    return null;
  };
  act(() => createRoot(document.createElement('div')).render(<Forms />));

  const unheard = forms[0]?.(() => ({ nameProduct: 'Bugi', heard: false }));
  await expect(unheard?.send()).rejects.toThrow('No answer');
  await forms[1]?.(() => ({ nameProduct: 'Lốp', heard: true })).send();
  expect(await unheard?.made()).toBe(false);
  // Nor for what another phone has.
  stock.push('Má phanh');
  expect(await unheard?.made()).toBe(false);
  stock.push('Bugi');
  expect(await unheard?.made()).toBe(true);

  // Where the count is refused, the rows of the lists tell.
  refuses = true;
  const uncounted = forms[1]?.(() => ({ nameProduct: 'Bugi', heard: false }));
  await expect(uncounted?.send()).rejects.toThrow('No answer');
  expect(await uncounted?.made()).toBe(false);
  stock.push('Bugi');
  expect(await uncounted?.made()).toBe(true);
});
