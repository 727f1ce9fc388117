import { get } from '~/core/backend/client';
import { equals, isSet, rowsOf } from '~/core/backend/reply';
import { signedInId } from '~/core/screen/session';
import type { OrderStage } from '~/marketplace/orders/records';

interface Taken {
  /** Nobody while couriers are asked to take it. */
  by: 'me' | 'colleague' | 'nobody';
  status: OrderStage | string;
}

export const COLLEAGUES = 'Không tìm thấy đơn hàng. Vui lòng thử lại sau!';

/** Who brings an order, and how far it is; undefined when there is no such order. */
export async function loadTaken(banhang_id: string | undefined): Promise<Taken | undefined> {
  type Row = Pick<Taken, 'status'> & { shipper_id: number | string };
  const [order] = rowsOf(await get<Row[]>({ func: 'checkreceivedshipper', banhang_id }));
  if (!order) return undefined;
  const { shipper_id, status } = order;
  return {
    by: !isSet(shipper_id) ? 'nobody' : equals(shipper_id, signedInId('shipper') ?? '') ? 'me' : 'colleague',
    status,
  };
}
