// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { forget, hasRoom, store, stored } from './storage';

test('what a full store doesn’t take is kept meanwhile, and written once there is room', () => {
  const full = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('', 'QuotaExceededError');
  });
  store('admin_id', '11');
  expect([stored('admin_id'), localStorage.getItem('admin_id'), hasRoom()]).toEqual(['11', null, false]);
  full.mockRestore();
  expect(hasRoom()).toBe(true);
  forget('something else');
  expect(localStorage.getItem('admin_id')).toBe('11');
});
