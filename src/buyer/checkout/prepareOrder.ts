import { format, startOfMinute } from 'date-fns';
import type { Params } from '~/core/backend/client';
import { jsonOf } from '~/core/backend/json';
import { marketTime } from '~/core/format/dates';
import { entryAt, type Vehicle, vehicleName } from '~/marketplace/vehicles/vehicles';
import { isProduct, linesOf, nameOf } from '../cart/chosen';
import type { DeliveryAddress } from '../cart/records';
import type { ExpectedOrder } from '../ordering/findOrders';
import { methodWith, type PaymentMethod } from '../ordering/paymentMethods';
import type { Purchase } from '../ordering/purchases';
import type { CheckoutContent, CheckoutGroup } from './api';
import { isPast } from './delivery';
import { CheckoutTotals, orderTotalOf, voucherOf } from './totals';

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
export interface PreparedOrder extends Pick<Purchase, 'nguoilienhe' | 'lines' | 'names' | 'address' | 'orders'> {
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
  const now = startOfMinute(marketTime());
  // It was still to come when it was chosen.
  if (groups.some((group) => group.orderTime && isPast(group, now))) {
    return `Vui lòng chọn thời gian giao hàng sau ${format(now, 'HH:mm')}`;
  }
  const { tongtien, totalgiamgiashop } = CheckoutTotals(groups, vouchers);
  const fields = {
    nguoilienhe,
    address: jsonOf(address),
    Service_Cart: jsonOf(
      groups.map(({ time_value, ...group }) => ({ ...group, tongdonhang: orderTotalOf(group, vouchers) })),
    ),
    voucher_list: jsonOf(groups.flatMap((group) => voucherOf(group, vouchers) ?? [])),
    giamgiashop: totalgiamgiashop,
    paymentMethod,
    totalPrice: tongtien,
    ghichu,
    vehicle_name,
    vehicle_id: entryAt(vehicle, 1)?.service_id,
    lat: address.lat ?? null,
    lng: address.lng ?? null,
  };
  const lines = linesOf(groups);
  return {
    nguoilienhe,
    lines: lines.map(({ id }) => String(id)),
    names: lines.map(nameOf),
    address: address.full_address,
    orders: groups.flatMap(expectedOf),
    total: tongtien,
    byCard: Boolean(methodWith(paymentMethod)?.isPaidAtOnce),
    fields,
  };
}

/** Services of one worker may be booked for different times, and then they aren't one order. */
const expectedOf = (group: CheckoutGroup): ExpectedOrder[] => {
  const { nhacungcap_id = '', thosuachua_id = '', service, ngaygiao_dukien: due } = group;
  return isProduct(group)
    ? [{ kind: 1, provider: nhacungcap_id, goods: service.map(({ service_id = '' }) => service_id), due }]
    : service.map(({ services_other_id, delivery_name }) => ({
        kind: 0,
        provider: thosuachua_id,
        goods: [services_other_id],
        due: delivery_name,
      }));
};
