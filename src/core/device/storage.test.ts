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

test('where the store is forbidden, what is kept lasts as long as the app runs', () => {
  const forbidden = vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('', 'SecurityError');
  });
  expect([stored('sellerID'), hasRoom()]).toEqual([null, false]);
  store('sellerID', '101');
  expect(stored('sellerID')).toBe('101');
  forget('sellerID');
  expect(stored('sellerID')).toBeNull();
  forbidden.mockRestore();
});
