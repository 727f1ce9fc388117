// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';

const [nguoilienhe, lines] = ['11', ['9001', '9002']];
const order = { nguoilienhe, lines, orders: [{ kind: 1, provider: 101, goods: [1011], after: 400 }] };
const payment = { transaction_ref: 'T1', total: 2_008_000 };

beforeEach(() => {
  localStorage.clear();
  vi.resetModules();
});

test.each([
  ['nothing', {}, []],
  [
    'what is broken',
    { purchases: [null, {}, { ...order, orders: [{}] }], sent_orders: [null], unused_payments: 5 },
    [],
  ],
  ['an order without its time', { sent_orders: [order] }, [{ lines, stage: 'sent', after: 400 }]],
  ['a payment', { unused_payments: [{}, { ...payment, nguoilienhe, lines }] }, [{ lines, stage: 'sent', payment }]],
  [
    'an order that was sent with a payment',
    {
      sent_orders: [{ ...order, transaction_ref: 'T1', sentAt: 5 }],
      unused_payments: [{ ...payment, nguoilienhe, lines }],
    },
    [{ lines, stage: 'sent', sentAt: 5, payment }],
  ],
])('of what any version has stored, it reads %s', async (_, device, known) => {
  for (const [key, value] of Object.entries(device)) localStorage.setItem(key, JSON.stringify(value));
  localStorage.setItem('admin_id', nguoilienhe);
  const { begin, ownPurchases } = await import('./purchases');
  const all = () => ownPurchases('paid', 'sent', 'failed', 'placed', 'told');
  expect(all()).toMatchObject(known);
  expect(all()).toHaveLength(known.length);

  // From the next one on, all stand in one list.
  begin({ nguoilienhe, lines: ['1'], orders: [], stage: 'sent' });
  expect(Object.keys(localStorage).sort()).toEqual(['admin_id', 'purchases']);
  expect(JSON.parse(localStorage.purchases)).toHaveLength(known.length + 1);
});
