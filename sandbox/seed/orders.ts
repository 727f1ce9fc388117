/*
 * Builds the paid-for orders that the market starts with, one for each row of `waiting`. Each row
 * looks its product up in the goods passed in, and price, provider and add-on are read from there,
 * so an order agrees with the catalogue. Dates are counted from the clock: created yesterday, due
 * today at 15:00.
 */
import type { Clock } from '../clock';
import type { Product } from '../goods';
import type { Order } from '../orders';

/** Orders that are packed and wait for a courier: by id, product and add-on service. */
const waiting = [
  [71, 1011, 3043],
  [72, 2021, 0],
  [73, 2121, 0],
] as const;

const FEE = 15_000;

export const orders = (clock: Clock, products: Product[]): Order[] =>
  waiting.flatMap(([id, product, addOn]) => {
    const good = products.find((one) => one.id === product);
    // An empty list drops the row from the flatMap, so a product that isn't in the catalogue gives
    // no order.
    if (!good) return [];
    const { title, imageCourse, price, discount, nhacungcap_id: provider, services_other } = good;
    const service = services_other.find((one) => one.id === addOn);
    // The discount is a percentage of the product alone; add-on and fee are added in full. A price
    // of 200000 at 10 off without an add-on gives 200000 - 20000 + 0 + 15000 = 195000.
    const total = price - (price * discount) / 100 + (service?.price ?? 0) + FEE;
    return {
      ...{ id, quote: id + 1000, code: `DV${id}`, kind: 1, stage: 1, buyer: 12, provider, assigned: 0 },
      ...{ created: clock.day(-1), day: clock.day(0).slice(0, 10), time: '15:00' },
      receiver: {
        ...{ fullname: 'Trần Quốc Bảo', phone: '0912345678', address: '45 Hùng Vương, Phú Nhuận, Huế' },
        ...{ lat: 16.4612, lng: 107.5969 },
      },
      vehicle: { name: 'Vios 2021', type: 1 },
      lines: [
        {
          ...{ id: product, title, imageCourse, nhacungcap_id: provider, dongia: price, discount, soluong: 1 },
          ...{ service_capacitor_id: 0, services_other_id: service?.id ?? 0 },
          ...{ services_other_name: service?.services_name, price_services_other: service?.price ?? 0 },
        },
      ],
      ...{ voucher: 0, discount: 0, fee: FEE, total, paymentMethod: 1, transaction_ref: '', note: '', qrcode: '' },
    } satisfies Order;
  });
