import { isSet } from '~/core/backend/reply';
import { numberOf } from '~/core/format/numbers';
import type { OrderLine } from '~/marketplace/orders/records';
import { shownDiscount } from '~/marketplace/vouchers/vouchers';
import type { BuyerOrderDetail } from './api';

type Paid = Pick<BuyerOrderDetail, 'voucher' | 'service' | 'sotien'>;

/** The repair service that was ordered with a product. */
export const addOnOf = ({ services_other_id, services_other_name }: OrderLine): string | undefined =>
  (isSet(services_other_id) && services_other_name) || undefined;

const unitPrice = ({ dongia, discount }: OrderLine): number =>
  Number(dongia) - (Number(dongia) * numberOf(discount)) / 100;

/**
 * What an order is made up of: the first three less the discount are its total. Nobody tells its delivery fee: that is
 * what remains.
 */
export function deriveOrderMoney({ voucher, service, sotien }: Paid, product: boolean) {
  const total = Number(sotien);
  const discount = voucher ? numberOf(voucher.muc_gia_km) : 0;
  if (!product) return { tamtinh: total + discount, phidichvu: 0, phivanchuyen: 0, giamgia: discount };
  const sum = (amount: (line: OrderLine) => number) =>
    service?.length ? service.reduce((all, line) => all + amount(line), 0) : NaN;
  const tamtinh = sum((line) => unitPrice(line) * numberOf(line.soluong));
  // Once for each line, whatever the quantity.
  const phidichvu = sum((line) => (addOnOf(line) ? numberOf(line.price_services_other) : 0));
  const ordered = tamtinh + phidichvu;
  return {
    tamtinh,
    phidichvu,
    phivanchuyen: Math.round(total) - Math.round(ordered - discount),
    giamgia: shownDiscount(ordered, discount),
  };
}
