import { expect, test } from 'vitest';
import type { OrderLine } from '~/marketplace/orders/records';
import { deriveOrderMoney } from './money';

const line = (dongia: number | string, discount: number | string, soluong: number | string, addOn?: number | string) =>
  ({
    id: 1,
    dongia,
    discount,
    soluong,
    ...(addOn ? { services_other_id: 5, services_other_name: 'Lắp đặt' } : { services_other_id: '0' }),
    price_services_other: addOn ?? 0,
  }) satisfies OrderLine;

test.each([
  ['a discount, an add-on and a voucher', true, [line(400, 10, 2, 50)], { muc_gia_km: 20 }, 790, [720, 50, 40, 20]],
  ['numbers as text', true, [line('400.00', '10%', '2', '50')], { muc_gia_km: '20.00' }, '790', [720, 50, 40, 20]],
  ['add-ons once, whatever the quantity', true, [line(100, 0, 3, 30), line(10, 0, 2, 20)], '', 385, [320, 50, 15, 0]],
  ['no voucher but an empty list', true, [line(100, 0, 1)], [] as never, 115, [100, 0, 15, 0]],
  ['a service', false, [line(500, 0, 1, 500)], '', '500', [500, 0, 0, 0]],
  ['a service and a voucher', false, [line(500, 0, 1)], { muc_gia_km: 50 }, 450, [500, 0, 0, 50]],
  ['half a đồng off', true, [line(265_050, 0, 1)], { muc_gia_km: 39_757.5 }, 240_292.5, [265_050, 0, 15_000, 39_757]],
  ['fractions', true, [line(45_990, 13, 1)], { muc_gia_km: 2000.565 }, '53010.735', [40_011.3, 0, 15_000, 2000]],
  ['no lines', true, [], { muc_gia_km: 20 }, 790, [NaN, NaN, NaN, 20]],
] as const)('an order with %s is split into what it is made of', (_, product, service, voucher, sotien, parts) => {
  const money = deriveOrderMoney({ service: [...service], voucher, sotien }, product);
  const { tamtinh, phidichvu, phivanchuyen, giamgia } = money;
  expect([tamtinh, phidichvu, phivanchuyen, giamgia]).toEqual(parts);
});
