// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { back } from '~/core/screen/navigation';
import { goBackFromProductDetail } from '../detail/goBack';
import { firstChoice, isComplete, priceOf } from './choice';

vi.mock('~/core/screen/navigation', async (load) => ({ ...(await load<object>()), back: vi.fn() }));

const variant = (id: number, price: number | string, soluong: number | string) => ({
  id,
  product_code: `Loại ${id}`,
  price,
  soluong,
});
const addOn = { id: 9, services_name: 'Lắp đặt', price: '50', ncc_id: 201 };
const product = (discount: number | string, ...Capacity: ReturnType<typeof variant>[]) => ({
  info: { title: '', price: 200, discount, nhacungcap_id: 1, tennhacungcap: '' },
  Capacity,
});

test.each([
  ['in full', product(0), {}, { price: 200 }],
  ['reduced, but not the service with it', product('10'), { addOn }, { price: 230, before: 250 }],
  [
    'of the first variant in stock',
    product(10, variant(1, 300, '0'), variant(2, '400', 1)),
    {},
    { price: 360, before: 400 },
  ],
  [
    'of the first variant when none is in stock',
    product(0, variant(1, 300, 0), variant(2, 400, 0)),
    {},
    { price: 300 },
  ],
])('the price %s', (_, product, choice, price) =>
  expect(priceOf(product, { ...firstChoice(product), ...choice })).toEqual(price),
);

test('a product with variants is not bought without one', () => {
  const soldOut = product(0, variant(1, 300, 0));
  expect(isComplete(soldOut, firstChoice(soldOut))).toBe(false);
  expect(isComplete(product(0), firstChoice(product(0)))).toBe(true);
});

const shop = { linktoshop: '/listcategoryshop1?shopID=101&is_product=1', phone: '0931000101', is_product: 1 };

test.each([
  [{}, '/vehicleservice', undefined],
  [{ segmentName: 'hotdeal' }, '/vehicleservice', undefined],
  [{ linknavigate: 'listwishlist' }, '/listwishlist', undefined],
  [{ linknavigate: 'vehicleservice', segmentName: 'hotdeal' }, '/vehicleservice?segmentName=hotdeal', undefined],
  [
    { linknavigate: 'categoryproductlist?category=7', segmentNameCategory: 'Gần tôi' },
    `/categoryproductlist?category=7&segmentName=${encodeURIComponent('Gần tôi')}`,
    undefined,
  ],
  [{ linknavigate: 'listproductbycategoryshop?reset=true', ...shop }, '/listproductbycategoryshop?reset=true', shop],
])('from %o the way back is %s', (state, address, carried) => {
  goBackFromProductDetail(state);
  expect(back).toHaveBeenLastCalledWith(address, carried);
});
