import { expect, test } from 'vitest';
import type { ShopVoucher } from '~/marketplace/vouchers/vouchers';
import { appliedVouchers, type Chosen, problemWith, stillChosen, subtotalOf, totalOf } from './chosen';
import type { CartGroup, CartLine } from './records';

const line = (id: number, thanhtien: number | string, more: Partial<CartLine> = {}): CartLine => ({
  id,
  is_product: 1,
  thanhtien,
  soluong: 1,
  role: 0,
  services_other_id: 0,
  ...more,
});
const service = (id: number, price: number, more: Partial<CartLine> = {}) =>
  line(id, 0, { is_product: 0, price_services_other: price, hethan: 0, ...more });

const shop = (id: number, ...service: CartLine[]): CartGroup => ({ is_product: '1', nhacungcap_id: id, service });
const worker = (...service: CartLine[]): CartGroup => ({ is_product: 0, thosuachua_id: 201, service });

const voucher = (type: number, value: number | string, least: number | string = 0) =>
  ({ id: 7, voucher_discount_type_id: type, muc_gia_km: value, gia_tri_don_hang: least }) as ShopVoucher;

const choice = (ids: number[], vouchers: Chosen['vouchers'] = {}): Chosen => ({ ids: ids.map(String), vouchers });

test('an add-on is paid once, whatever the quantity, and numbers may be text', () => {
  const group = shop(1, line(1, '100000', { soluong: '3', price_services_other: '50000' }), line(2, 70_000));
  expect(subtotalOf(group, choice([1]))).toBe(350_000);
  expect(subtotalOf(group, choice([2, 1]))).toBe(420_000);
});

const cart = [shop(1, line(1, 100_000)), shop(2, line(2, 200_000)), worker(service(3, 80_000))];

test.each<[string, Chosen['vouchers'], number]>([
  ['none', {}, 300_000],
  ['a percentage of its own shop’s part', { shop_1: voucher(2, 10) }, 290_000],
  ['an amount in each shop', { shop_1: voucher(1, '20000'), shop_2: voucher(1, 20_000) }, 260_000],
  ['coins, which come later', { shop_1: voucher(3, 20_000), shop_2: voucher(4, 5) }, 300_000],
  ['more than there is to pay', { shop_1: voucher(1, 150_000) }, 200_000],
  ['one for larger orders', { shop_1: voucher(1, 20_000, '100001') }, 300_000],
])('the total with a voucher: %s', (_, vouchers, total) => {
  expect(totalOf(cart, choice([1, 2], vouchers))).toBe(total);
  expect(totalOf(cart, choice([3, 2, 1], vouchers))).toBe(total + 80_000);
});

test('what can no longer be bought leaves the choice, and with it the voucher that it carried', () => {
  const before = choice([3, 2, 1], { shop_1: voucher(1, 20_000, 150_000), shop_2: voucher(1, 20_000, 150_000) });
  const rich = [shop(1, line(1, 150_000)), ...cart.slice(1)];
  expect(stillChosen(rich, before)).toEqual(before);

  const soldOut = [shop(1, line(1, 150_000, { role: 1 })), shop(2, line(2, 200_000)), worker()];
  const after = stillChosen(soldOut, before);
  expect(after.ids).toEqual(['2']);
  expect(Object.keys(appliedVouchers(soldOut, after))).toEqual(['shop_2']);
  // Back in stock, it waits to be selected again.
  expect(stillChosen(rich, after)).toEqual(after);
});

test.each([
  [line(1, 100_000, { soluong: '2', soluongcon: '2' }), undefined],
  [line(1, 100_000, { soluong: '10', soluongcon: '9' }), 'Số lượng trong kho không đủ'],
  [line(1, 100_000, { role: '1' }), 'Hết hàng'],
  [service(3, 80_000, { calendar_id: 20260704, timing_id: 'null' }), 'Vui lòng chọn thời gian giao'],
  [service(3, 80_000, { calendar_id: 20260704, timing_id: 3 }), undefined],
])('a line that can’t be ordered says why (%#)', (line, problem) => expect(problemWith(line)).toBe(problem));

test('a product in two lines, with a repair and without, is held against its stock once', () => {
  const of = (id: number, service_capacity_id: number | string, soluongcon: number) =>
    line(id, 100_000, { service_id: '1011', service_capacity_id, soluong: 3, soluongcon });
  const problems = (...lines: CartLine[]) => lines.map((line) => problemWith(line, lines));
  const tooMany = 'Số lượng trong kho không đủ';
  expect(problems(of(1, 7, 5), of(2, '7', 5), of(3, 8, 5))).toEqual([tooMany, tooMany, undefined]);
  // The second one is told what the first one leaves.
  expect(problems(of(1, 7, 6), of(2, 7, 3))).toEqual([undefined, undefined]);
});
