// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';

const [nguoilienhe, lines] = ['11', ['9001', '9002']];
const order = { nguoilienhe, lines, orders: [{ kind: 1, provider: 101, goods: [1011] }], after: 400 };
const payment = { transaction_ref: 'T1', total: 2_008_000 };

beforeEach(() => {
  localStorage.clear();
  vi.resetModules();
});

test.each([
  ['nothing', undefined, []],
  ['what is broken', [null, {}, { ...order, orders: [{}] }, { ...order, payment: { total: 5 } }], []],
  ['what was sent', [{ ...order, stage: 'sent' }], [{ lines, stage: 'sent', after: 400 }]],
  ['as sent what was only paid', [{ ...order, payment, stage: 'paid' }], [{ lines, stage: 'sent', payment }]],
])('of what the phone has stored, it reads %s', async (_, purchases, known) => {
  if (purchases) localStorage.setItem('purchases', JSON.stringify(purchases));
  localStorage.setItem('admin_id', nguoilienhe);
  const { begin, ownPurchases } = await import('./purchases');
  const all = () => ownPurchases('paid', 'sent', 'failed', 'placed', 'told');
  expect(all()).toMatchObject(known);
  expect(all()).toHaveLength(known.length);

  begin({ nguoilienhe, lines: ['1'], orders: [], stage: 'sent' });
  expect(JSON.parse(localStorage.purchases)).toHaveLength(known.length + 1);
});
