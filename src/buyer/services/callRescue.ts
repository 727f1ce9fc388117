import { format } from 'date-fns';
import { tryAgain } from '~/core/backend/tryAgain';
import type { PlacedAddress } from '~/marketplace/places/geocoding';
import { entryAt, type Vehicle, vehicleName } from '~/marketplace/vehicles/vehicles';
import { ORDER_FAILED, type OrderResult, sendOrder, tellBuyer, wasMade } from '../ordering/ordering';
import type { PaymentMethod } from '../ordering/paymentMethods';
import { newestOrder } from '../ordering/sentOrders';
import { createRescue, type ServiceInfo } from './api';

/** What a rescue needs besides its place and its service. */
export interface Caller {
  phone: string | undefined;
  fullname: string;
  paymentMethod: PaymentMethod | undefined;
  vehicle: Vehicle;
}

/** What is missing before anybody can be called; undefined when nothing is. */
export function problemWith({ phone, fullname, paymentMethod, vehicle }: Caller): string | undefined {
  const needed: [unknown, string][] = [
    [phone, 'Đã có lỗi xảy ra, Vui lòng thử lại sau!'],
    [fullname.trim(), 'Vui lòng nhập họ tên!'],
    [paymentMethod, 'Vui lòng chọn phương thức thanh toán!'],
    [vehicleName(vehicle), 'Không tìm thấy phương tiện'],
  ];
  return needed.find(([known]) => !known)?.[1];
}

interface Call extends Caller {
  nguoilienhe: string;
  id: string;
  info: ServiceInfo;
  place: PlacedAddress;
  /** When the buyer asked for it. */
  now: Date;
}

/** Sends for a worker, once: an earlier call that nobody answered may have been heard. */
export async function callRescue({ nguoilienhe, id, info, place, now, ...caller }: Call): Promise<OrderResult> {
  const { phone, fullname, paymentMethod, vehicle } = caller;
  const today = format(now, 'yyyy-MM-dd');
  const time = format(now, 'HH:mm');
  // Tomorrow's call is another one.
  const lines = [`rescue ${id} ${today}`];
  let after: number;
  try {
    if (await wasMade(lines)) return 'placed';
    after = await tryAgain(() => newestOrder(nguoilienhe), [500]);
  } catch {
    // Without this, a lost answer would end in a second worker.
    tellBuyer(ORDER_FAILED);
    return 'failed';
  }
  return sendOrder({ nguoilienhe, lines, orders: [{ kind: 2, provider: info.ncc_id, goods: [id], after }] }, () =>
    createRescue({
      ...{ nguoilienhe, ServiceID: id, Address: place.address, lat: place.lat, lng: place.lng },
      ...{ vehicle_name: vehicleName(vehicle), vehicle_id: entryAt(vehicle, 1)?.service_id },
      ...{ paymentMethod, totalPrice: info.price, thosuachua_id: info.ncc_id },
      ...{ date: `${today}, ${time}`, delivery_date: today, delivery_time: time },
      ...{ Phone: phone, Fullname: fullname.trim() },
    }),
  );
}
