import { format } from 'date-fns';
import { messageOf, Refused } from '~/core/backend/reply';
import type { PlacedAddress } from '~/marketplace/places/geocoding';
import { entryAt, type Vehicle, vehicleName } from '~/marketplace/vehicles/vehicles';
import type { ExpectedOrder } from '../ordering/findOrders';
import { isFree, sendOrder } from '../ordering/ordering';
import type { PaymentMethod } from '../ordering/paymentMethods';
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

/** What can't be sent twice. */
const linesFor = (nguoilienhe: string, id: string) => [`rescue ${nguoilienhe} ${id}`];

/** Whoever stands on the road decides whether to wait until it is known that an earlier call didn't get through. */
export const mayCall = (nguoilienhe: string, id: string): Promise<boolean> =>
  isFree(linesFor(nguoilienhe, id), 'Đang kiểm tra xem yêu cầu trước đã được nhận chưa.', 'Vẫn đặt ngay');

interface Call extends Caller {
  nguoilienhe: string;
  id: string;
  info: ServiceInfo;
  place: PlacedAddress;
  /** When the buyer asked for it. */
  now: Date;
  /** Looks what has changed since the form was opened, and tells it; an empty text when nothing has. */
  changed: () => Promise<string>;
}

/** Sends for a worker. */
export async function callRescue({ nguoilienhe, id, info, place, now, changed, ...caller }: Call): Promise<void> {
  const { phone, fullname, paymentMethod, vehicle } = caller;
  const today = format(now, 'yyyy-MM-dd');
  const time = format(now, 'HH:mm');
  const orders: ExpectedOrder[] = [{ kind: 2, provider: info.ncc_id, goods: [id], due: time }];
  const call = { nguoilienhe, lines: linesFor(nguoilienhe, id), names: [info.name], address: place.address, orders };
  await sendOrder(call, () =>
    createRescue({
      nguoilienhe,
      ServiceID: id,
      Address: place.address,
      lat: place.lat,
      lng: place.lng,
      vehicle_name: vehicleName(vehicle),
      vehicle_id: entryAt(vehicle, 1)?.service_id,
      paymentMethod,
      totalPrice: info.price,
      thosuachua_id: info.ncc_id,
      date: `${today}, ${time}`,
      delivery_date: today,
      delivery_time: time,
      Phone: phone,
      Fullname: fullname.trim(),
    }).catch(async (error) => {
      if (!(error instanceof Refused)) throw error;
      const message = await changed().catch((error) => messageOf(error, ''));
      throw new Refused({ status: 2, message });
    }),
  );
}
