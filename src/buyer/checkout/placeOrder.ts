import { format, getUnixTime, startOfMinute } from 'date-fns';
import type { Params } from '~/core/backend/client';
import { Refused } from '~/core/backend/reply';
import { loadBrowser } from '~/core/device/inAppBrowser';
import type { Work } from '~/core/screen/useWork';
import { entryAt, type Vehicle, vehicleName } from '~/marketplace/vehicles/vehicles';
import { loadCart } from '../cart/api';
import { isProduct, linesOf } from '../cart/chosen';
import { type CartGroup, CartHandOff, type DeliveryAddress } from '../cart/records';
import { isOrdered, ORDER_FAILED, sendOrder, tellBuyer, wasOrdered } from '../ordering/ordering';
import type { PaymentMethod } from '../ordering/paymentMethods';
import { type ExpectedOrder, overlap, type SentOrder } from '../ordering/sentOrders';
import { forgetPayment, type UnusedPayment, unusedPayment } from '../ordering/unusedPayments';
import { type CheckoutContent, type CheckoutGroup, createOrders } from './api';
import { PAYMENT_FAILED, type PaymentResult, payByCard } from './cardPayment';
import { CheckoutTotals, orderTotalOf, voucherOf } from './totals';

export const CARD: PaymentMethod = '3';

interface Deliverable extends Pick<CheckoutContent, 'vouchers'> {
  address: DeliveryAddress;
  groups: CheckoutGroup[];
}

interface Choices {
  nguoilienhe: string | null;
  paymentMethod: PaymentMethod | undefined;
  vehicle: Vehicle;
  ghichu: string;
}

/** An order that lacks nothing. What is sent is what was shown when it was made, whatever the screen shows later. */
export interface PreparedOrder extends Omit<SentOrder, 'transaction_ref'> {
  total: number;
  byCard: boolean;
  fields: Params;
}

/** The order as it stands; a text tells the buyer what it lacks. */
export function prepareOrder(content: Deliverable, choices: Choices): PreparedOrder | string {
  const { address, groups, vouchers } = content;
  const { nguoilienhe, paymentMethod, vehicle, ghichu } = choices;
  const vehicle_name = vehicleName(vehicle);
  if (!nguoilienhe) return 'Vui lòng Đăng nhập để đặt hàng!';
  if (!paymentMethod) return 'Vui lòng chọn phương thức thanh toán!';
  if (!vehicle_name) return 'Không tìm thấy phương tiện';
  const now = startOfMinute(new Date());
  // It was still to come when it was chosen.
  if (groups.some(({ orderTime }) => orderTime && orderTime < getUnixTime(now))) {
    return `Vui lòng chọn thời gian giao hàng sau ${format(now, 'HH:mm')}`;
  }
  const { tongtien, totalgiamgiashop } = CheckoutTotals(groups, vouchers);
  const fields = {
    nguoilienhe,
    address: JSON.stringify(address),
    Service_Cart: JSON.stringify(
      groups.map((group) => ({ ...group, time_value: undefined, tongdonhang: orderTotalOf(group, vouchers) })),
    ),
    voucher_list: JSON.stringify(groups.flatMap((group) => voucherOf(group, vouchers) ?? [])),
    giamgiashop: totalgiamgiashop,
    paymentMethod,
    totalPrice: tongtien,
    ghichu,
    vehicle_name,
    vehicle_id: entryAt(vehicle, 1)?.service_id,
    lat: address.lat,
    lng: address.lng,
  };
  const lines = linesOf(groups).map(({ id }) => String(id));
  return {
    ...{ nguoilienhe, lines, orders: groups.flatMap(expectedOf) },
    ...{ total: tongtien, byCard: paymentMethod === CARD, fields },
  };
}

/** Services of one worker may be booked for different times, and then they aren't one order. */
const expectedOf = (group: CartGroup): ExpectedOrder[] => {
  const { nhacungcap_id = '', thosuachua_id = '', service } = group;
  return isProduct(group)
    ? [{ kind: 1, provider: nhacungcap_id, goods: service.map(({ service_id = '' }) => service_id) }]
    : service.map(({ services_other_id }) => ({ kind: 0, provider: thosuachua_id, goods: [services_other_id] }));
};

/**
 * Whether a payment that wasn't accepted for these lines has been used for those that it was made for: then they have
 * left the cart, and only the answer got lost. In doubt the buyer keeps it.
 */
async function isUsedUp({ nguoilienhe, lines }: UnusedPayment, ordered: string[]): Promise<boolean> {
  if (overlap(lines, ordered)) return false;
  const cart = linesOf(await loadCart(nguoilienhe)).map(({ id }) => String(id));
  return !overlap(lines, cart);
}

/** The checkout that an order is placed from. */
interface Checkout {
  /** Loads everything anew; a text tells what isn't as the buyer has seen it. */
  change: (isWanted: () => boolean) => Promise<string | undefined>;
  placed: () => void;
  refused: () => Promise<void>;
}

/** Sends an order, after its card payment where there is one to make. */
export async function placeOrder(order: PreparedOrder, work: Work, checkout: Checkout): Promise<void> {
  const { total, byCard, fields, ...sent } = order;
  const { nguoilienhe, lines } = sent;
  const { info } = CartHandOff;

  const send = async (transaction_ref?: string) => {
    try {
      // The answer to an earlier try may have got lost.
      const result = (await isOrdered(lines))
        ? 'placed'
        : await sendOrder({ ...sent, transaction_ref }, () => createOrders(fields, transaction_ref));
      if (result === 'placed') checkout.placed();
      if (result === 'refused') await checkout.refused();
      return result;
    } catch {
      return tellBuyer(ORDER_FAILED);
    }
  };

  await work.run(async (isHere) => {
    // Who comes back from the cart may have come with something else.
    const isWanted = () => isHere() && CartHandOff.info === info;
    const paid = unusedPayment(nguoilienhe, total);
    if (!paid && !byCard) return void (await send());
    let payment: PaymentResult | undefined = paid;
    try {
      if (!paid && (await wasOrdered(lines))) return checkout.placed();
      // The backend looks at an order only when the card has been charged for it.
      const [problem] = await Promise.all([checkout.change(isWanted), loadBrowser()]);
      if (!isWanted()) return;
      if (problem) return tellBuyer(problem);
      payment ??= await payByCard({ nguoilienhe, total, lines });
    } catch (error) {
      if (!isWanted()) return;
      return error instanceof Refused ? await checkout.refused() : tellBuyer(PAYMENT_FAILED);
    }
    // Whatever has been paid is ordered, wherever the buyer is by now.
    if (!payment) return;
    if ('problem' in payment) return tellBuyer(payment.problem);
    const result = await send(payment.transaction_ref);
    if (paid && result === 'refused' && (await isUsedUp(paid, lines).catch(() => false))) {
      forgetPayment(paid.transaction_ref);
    }
  });
}
