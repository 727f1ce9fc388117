import { isSet } from '~/core/backend/reply';
import { numberOf } from '~/core/format/numbers';
import type { OrderLine } from '~/marketplace/orders/records';
import type { BuyerOrderDetail } from './api';

type Paid = Pick<BuyerOrderDetail, 'voucher' | 'service' | 'sotien'>;

/** The repair service that was ordered with a product. */
export const addOnOf = ({ services_other_id, services_other_name }: OrderLine): string | undefined =>
  (isSet(services_other_id) && services_other_name) || undefined;

const unitPrice = ({ dongia, discount }: OrderLine): number =>
  Number(dongia) - (Number(dongia) * numberOf(discount)) / 100;

/** What an order is made up of. Nobody tells its delivery fee: that is what remains of the total. */
export function deriveOrderMoney({ voucher, service = [], sotien }: Paid, product: boolean) {
  const total = Number(sotien);
  if (!product) return { tamtinh: total, phidichvu: 0, phivanchuyen: 0 };
  const sum = (amount: (line: OrderLine) => number) => service.reduce((all, line) => all + amount(line), 0);
  const goods = sum((line) => unitPrice(line) * Number(line.soluong));
  // Once for each line, whatever the quantity.
  const phidichvu = sum((line) => (addOnOf(line) ? numberOf(line.price_services_other) : 0));
  const tamtinh = goods + phidichvu - discountOf(voucher);
  return { tamtinh, phidichvu, phivanchuyen: total - tamtinh };
}

export const discountOf = (voucher: Paid['voucher']): number => (voucher ? numberOf(voucher.muc_gia_km) : 0);
