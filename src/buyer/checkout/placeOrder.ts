import { format, getUnixTime, startOfMinute } from 'date-fns';
import type { Params } from '~/core/backend/client';
import { Refused } from '~/core/backend/reply';
import type { Dialogs } from '~/core/screen/useDialogs';
import type { Work } from '~/core/screen/useWork';
import { notifyCreatedOrders } from '~/marketplace/orders/created';
import { entryAt, type Vehicle, vehicleName } from '~/marketplace/vehicles/vehicles';
import { linesOf } from '../cart/chosen';
import type { DeliveryAddress } from '../cart/records';
import {
  type CheckoutContent,
  type CheckoutGroup,
  createOrders,
  isAnyInCart,
  type PaymentMethod,
  problemSince,
} from './api';
import { forgetPayment, openCardPayment, PAYMENT_FAILED, type UnusedPayment, unusedPayment } from './cardPayment';
import { CheckoutTotals, orderTotalOf, voucherOf } from './totals';

export const CARD: PaymentMethod = '3';

type Deliverable = CheckoutContent & { address: DeliveryAddress };

interface Choices {
  nguoilienhe: string | null;
  paymentMethod: PaymentMethod | undefined;
  vehicle: Vehicle;
  ghichu: string;
}

/** An order that lacks nothing. What is sent is what was shown when it was made, whatever the screen shows later. */
export interface PreparedOrder {
  nguoilienhe: string;
  total: number;
  byCard: boolean;
  groups: CheckoutGroup[];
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
    Service_Cart: JSON.stringify(groups.map((group) => ({ ...group, tongdonhang: orderTotalOf(group, vouchers) }))),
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
  return { nguoilienhe, total: tongtien, byCard: paymentMethod === CARD, groups, fields };
}

/**
 * Whether a payment that wasn't accepted for these lines has been used for those that it was made for: then they have
 * left the cart, and only the answer got lost. In doubt the buyer keeps it.
 */
const isUsedUp = async (paid: UnusedPayment, lines: string[]): Promise<boolean> =>
  !paid.lines.some((id) => lines.includes(id)) && !(await isAnyInCart(paid.lines).catch(() => true));

interface Outcomes {
  /** It has become orders. */
  ordered: () => void;
  /** What the buyer sees can't be ordered any more. */
  refused: () => Promise<void>;
}

/** Sends an order, after its card payment where there is one to make. */
export async function placeOrder(order: PreparedOrder, work: Work, dialogs: Dialogs, outcomes: Outcomes) {
  const { nguoilienhe, total, byCard, groups, fields } = order;
  const lines = linesOf(groups).map(({ id }) => String(id));
  const paid = unusedPayment(nguoilienhe, total);

  const refuse = async (why: string) => {
    void dialogs.message(why, 'Thông Báo');
    await outcomes.refused();
  };

  const send = (transaction_ref?: string) =>
    work.run(async () => {
      try {
        const created = await createOrders(fields, transaction_ref);
        if (transaction_ref) forgetPayment(transaction_ref);
        notifyCreatedOrders(created);
        outcomes.ordered();
      } catch (error) {
        if (!(error instanceof Refused && error.status === 2 && error.message)) {
          return void dialogs.message('Đặt hàng thất bại. Vui lòng kiểm tra đường truyền internet!', 'Thông Báo');
        }
        if (paid && (await isUsedUp(paid, lines))) forgetPayment(paid.transaction_ref);
        await refuse(error.message);
      }
    });

  if (paid || !byCard) return send(paid?.transaction_ref);

  const opening = work.run(async () => {
    try {
      // The backend looks at an order only when the card has been charged for it.
      const problem = await problemSince(groups);
      if (problem) return await refuse(problem);
      await openCardPayment({ nguoilienhe, total, lines }, async (result) => {
        await opening;
        if ('problem' in result) void dialogs.message(result.problem, 'Thông Báo');
        else await send(result.transaction_ref);
      });
    } catch {
      void dialogs.message(PAYMENT_FAILED, 'Thông Báo');
    }
  });
  return opening;
}
