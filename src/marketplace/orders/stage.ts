import { get } from '~/core/backend/client';
import { equals, rowsOf } from '~/core/backend/reply';
import type { OrderStage } from './records';

/** Whether an order has come to one of these stages: what to look at when the answer to a change got lost. */
export async function isAt(banhang_id: string, stages: OrderStage[]): Promise<boolean> {
  const [order] = rowsOf(await get<{ status?: number | string }[]>({ func: 'ginfoOrderbyId', banhang_id }));
  return stages.some((stage) => equals(order?.status, stage));
}
