// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import type { ExpectedOrder } from './findOrders';
import type { Purchase } from './purchases';

const backend = vi.hoisted(() => ({ found: undefined as [] | undefined, told: vi.fn() }));
vi.mock('./findOrders', () => ({ findOrders: async () => backend.found, newestOrder: async () => 400 }));
vi.mock('./telling', () => ({
  RESCUE: 2,
  tellBuyer: backend.told,
  describeOpen: () => 'not known yet',
  describeUnused: () => 'not used',
  adviseOnUnused: () => 'not used',
  tellUnused: () => backend.told('not used'),
  tellLost: ({ names }: Purchase) => backend.told(...(names ?? [])),
}));

const lines = ['9001'];
const goods: ExpectedOrder = { kind: 1, provider: 101, goods: [1011] };
const sent = {
  nguoilienhe: '11',
  lines,
  names: ['Má phanh'],
  orders: [goods],
  stage: 'sent',
  sentAt: Date.now() - 90_000,
};

beforeEach(() => {
  localStorage.clear();
  vi.resetModules();
  backend.told.mockClear();
});

// `found`: undefined while its lines are in the cart, empty when they are gone and no order looks like it.
test.each<[string, boolean, Partial<Purchase>, [] | undefined, boolean?]>([
  ['whose goods are still in the cart', true, {}, undefined],
  ['that called for help', true, { orders: [{ ...goods, kind: 2 }] }, []],
  ['that may have been made, since its goods have left the cart', false, {}, []],
  ['that may still get through', false, { sentAt: Date.now() - 5000 }, undefined],
  ['of which the buyer has heard', false, { isToldUnused: true }, undefined],
  ['that is just being sent again', false, {}, undefined, true],
])('of an order %s, it is told that it failed: %s', async (_, isTold, changes, found, again) => {
  backend.found = found;
  localStorage.setItem('admin_id', '11');
  localStorage.setItem('purchases', JSON.stringify([{ ...sent, ...changes }]));
  const { isOrdered } = await import('./ordering');
  expect(await isOrdered(lines, again)).toBe(false);
  expect(backend.told.mock.calls).toEqual(isTold ? [['Má phanh']] : []);
});

test('whoever has paid hears that the money isn’t used when that is known, and once', async () => {
  vi.useFakeTimers();
  backend.found = undefined;
  localStorage.setItem('admin_id', '11');
  const { sendOrder } = await import('./ordering');
  const payment = { transaction_ref: 'T1', total: 2_008_000 };
  await sendOrder({ nguoilienhe: '11', lines, orders: [goods], payment }, () => Promise.reject(new Error('No answer')));
  expect(backend.told.mock.calls).toEqual([['not known yet']]);
  await vi.advanceTimersByTimeAsync(600_000);
  expect(backend.told.mock.calls).toEqual([['not known yet'], ['not used']]);
  vi.useRealTimers();
});
