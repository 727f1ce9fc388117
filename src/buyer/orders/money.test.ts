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
  ['a discount, an add-on and a voucher', true, [line(400, 10, 2, 50)], { muc_gia_km: 20 }, 790, [750, 50, 40]],
  ['numbers as text', true, [line('400.00', '10%', '2', '50')], { muc_gia_km: '20.00' }, '790', [750, 50, 40]],
  ['add-ons once, whatever the quantity', true, [line(100, 0, 3, 30), line(10, 0, 2, 20)], '', 385, [370, 50, 15]],
  ['no voucher but an empty list', true, [line(100, 0, 1)], [] as never, 115, [100, 0, 15]],
  ['a service', false, [line(500, 0, 1, 500)], '', '500', [500, 0, 0]],
] as const)('an order with %s is split into what it is made of', (_, product, service, voucher, sotien, parts) => {
  const { tamtinh, phidichvu, phivanchuyen } = deriveOrderMoney({ service: [...service], voucher, sotien }, product);
  expect([tamtinh, phidichvu, phivanchuyen]).toEqual(parts);
});
