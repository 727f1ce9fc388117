// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { signedInId, startSession } from './session';

test('a full store doesn’t start the app as the earlier account', () => {
  const held = new Map([['sellerID', '102']]);
  vi.spyOn(window, 'localStorage', 'get').mockReturnValue({
    getItem: (key: string) => held.get(key) ?? null,
    removeItem: (key: string) => void held.delete(key),
    setItem() {
      throw new DOMException('', 'QuotaExceededError');
    },
  } as Partial<Storage> as Storage);
  expect(startSession('seller', 101)).toBe(true);
  expect(signedInId('seller')).toBe('101');
  expect(held).toEqual(new Map());
});
