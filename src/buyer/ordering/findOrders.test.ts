/*
 * Checks how `findOrders` recognises a purchase among the buyer's orders. Each row changes the
 * base purchase, fills the mocked cart and order list, and names the ids expected back.
 */
import { expect, test, vi } from 'vitest';
import { findOrders } from './findOrders';
import type { Purchase } from './purchases';

/**
 * `vi.mock` is lifted above the imports, so what its factories use must be hoisted as well. They
 * read `backend` at each call, which lets a row replace the cart and the orders.
 */
const backend = vi.hoisted(() => ({ cart: [] as object[], orders: [] as object[], method: 'Napas' }));
vi.mock('../cart/api', () => ({ loadCart: async () => [{ service: backend.cart }] }));
vi.mock('../orders/api', () => ({
  loadOrders: async (tab: string) => ({ orders: tab === 'waitConfirmOrder' ? backend.orders : [] }),
  loadOrder: async () => ({ tenloaithanhtoan: backend.method }),
}));

const due = '10:15, 12/01/2027';
/**
 * Ids are numbers here and strings there on purpose, as the comparison must not depend on it.
 * `after` is 400, so orders from 401 on count as new.
 */
const purchase: Purchase = {
  nguoilienhe: '11',
  lines: ['1', '2'],
  stage: 'sent',
  day: '12/01/2027',
  after: 400,
  orders: [
    { kind: 1, provider: 101, goods: [1011, '2021'], due },
    { kind: 0, provider: '201', goods: [3011] },
  ],
};
const parts = {
  idbh: '401',
  ten: 'DV401',
  is_product: '1',
  id_ctn: '101',
  service: [{ id: 2021 }, { id: 1011 }],
  ngdk: due,
  date: '12/01/2027',
};
const repair = {
  date: '12/01/2027',
  idbh: 402,
  ten: 'DV402',
  is_product: 0,
  thosuachua_id: 201,
  service: [{ id: '3011' }],
};
const rescue = {
  date: '12/01/2027',
  idbh: 404,
  is_product: 2,
  thosuachua_id: 202,
  service: [{ id: 4012 }],
  delivery_time: '09:02, 2027-01-12',
};
const again = { ...repair, idbh: 403, ten: 'DV403' };

// With `after` unknown, an order needs a matching time: 401 has it, while the repair has none and
// is dropped. For the rescue, 404 is a minute early and 399 a week old, which leaves 405. An
// unreadable time, "sáng nay", doesn't exclude an order, but a readable one that differs, 10:17
// instead of 10:15, does.
test.each<[string, Partial<Purchase>, object[], object[], number[] | undefined]>([
  ['both orders, and the repair’s second time', {}, [], [repair, parts, again], [401, 402, 403]],
  ['a time that the backend writes otherwise', {}, [], [{ ...parts, ngdk: 'sáng nay' }, repair], [401, 402]],
  ['nothing yet while it is in the cart', {}, [{ id: 2 }], [parts, repair], undefined],
  ['nothing while one of them is missing', {}, [], [parts], []],
  ['by the minute of one what nothing else tells', { after: undefined }, [], [parts, repair], [401]],
  [
    'a rescue by the minute of the call',
    { after: undefined, orders: [{ kind: 2, provider: 202, goods: [4012], due: '09:03' }] },
    [],
    [
      rescue,
      { ...rescue, idbh: 405, delivery_time: '09:03, 2027-01-12' },
      { ...rescue, idbh: 399, delivery_time: '09:03, 2027-01-05', date: '05/01/2027' },
    ],
    [405],
  ],
  ['none of earlier ones', { after: 401 }, [], [parts, repair], []],
  [
    'nothing when nobody knows what is earlier',
    { after: undefined, orders: purchase.orders.slice(1) },
    [],
    [repair],
    [],
  ],
  [
    'a repair by the time for which it is booked',
    { after: undefined, orders: [{ kind: 0, provider: 201, goods: [3011], due: '10:00 - 12:00, 13/01/2027' }] },
    [],
    [repair, { ...again, delivery_time: '10:00 - 12:00, 13/01/2027' }],
    [403],
  ],
  [
    'none that isn’t paid, though this one is',
    { payment: { transaction_ref: 'T', total: 1 } },
    [],
    [parts, repair],
    [],
  ],
  ['none that another phone ordered', {}, [], [{ ...parts, ngdk: '10:17, 12/01/2027' }, repair], []],
])('of the buyer’s orders it finds %s', async (_, changes, cart, orders, found) => {
  Object.assign(backend, { cart, orders });
  // Undefined stays undefined here, as "still in the cart" must differ from "none found". The ids
  // follow the purchase's orders, not the backend's list: 401 comes first though 402 was listed
  // before it.
  const ids = (await findOrders({ ...purchase, ...changes }))?.map(({ banhang_id }) => Number(banhang_id));
  expect(ids).toEqual(found);
});
