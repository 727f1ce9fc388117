import type { ReactNode } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { inDong, numberOf } from '~/core/format/numbers';
import { serviceFallbackImage } from '~/core/widgets/pictures';
import { OrderLineRow } from '~/marketplace/orders/OrderCard';
import type { OrderLine } from '~/marketplace/orders/records';
import { OrderBody } from '~/marketplace/provider/OrderBody';
import { type WorkerOrderDetail, workerMoney } from '~/marketplace/provider/workerOrders';
import { unbroken } from '~/marketplace/vehicles/vehicles';

interface Props {
  order: WorkerOrderDetail | undefined;
  /** The stage in words. */
  band: string;
  /** Beside the order's code: usually what cancels it. */
  end?: ReactNode;
  /** A company sees what it earns; whoever does the job sees whom to call. */
  viewer: 'company' | 'worker';
  /** Who does it, or is to. */
  children?: ReactNode;
}

/** When a repair is booked. */
export const bookedTime = (order: Pick<WorkerOrderDetail, 'delivery_time' | 'delivery_date'> | undefined): string =>
  [order?.delivery_time, order?.delivery_date].filter(Boolean).join(', ');

/** How many of a service were booked. Some orders come without that number: then it is one. */
export const timesOf = (soluong: OrderLine['soluong'] | undefined): number => numberOf(soluong) || 1;

/** A repair that has yet to begin. */
export const WorkerOrderBody = ({ order, band, end, viewer, children }: Props) => (
  <OrderBody
    band={band}
    code={{ label: 'Mã dịch vụ', value: order?.ten, end }}
    place={{
      label: 'Địa chỉ thực hiện',
      name: order?.tennguoinhan,
      phone: viewer === 'worker' ? order?.sdt_nguoinhan : undefined,
      address: order?.diachi,
    }}
    payment={viewer === 'company' ? { method: order?.tenloaithanhtoan } : undefined}
    facts={[
      ['Phương tiện:', unbroken(order?.vehicle_name)],
      ['Thời gian dự kiến đến:', bookedTime(order)],
    ]}
    lines={order?.service?.map((line) => <OrderServiceLine key={line.id} line={line} />)}
    note={{ text: order?.mota === 'undefined' ? undefined : order?.mota }}
    money={viewer === 'company' ? workerMoney(order) : undefined}
  >
    {children}
  </OrderBody>
);

const OrderServiceLine = ({ line: { image, soluong, name, price_services_other } }: { line: OrderLine }) => (
  <OrderLineRow
    picture={uploaded(image)}
    fallback={serviceFallbackImage}
    count={`${timesOf(soluong)}x`}
    name={name}
    price={inDong(Number(price_services_other) * timesOf(soluong))}
  />
);
