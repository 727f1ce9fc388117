import { get } from '~/core/backend/client';
import { equals, type Id, rowsOf } from '~/core/backend/reply';
import type { OrderStage } from './records';

/** How far an order is: one of the stages, as the backend writes it. */
export async function loadStage(banhang_id: string): Promise<Id | undefined> {
  const [order] = rowsOf(await get<{ status?: Id }[]>({ func: 'ginfoOrderbyId', banhang_id }));
  return order?.status;
}

/** Whether an order has come to one of these stages: what to look at when the answer to a change got lost. */
export async function isAt(banhang_id: string, stages: OrderStage[]): Promise<boolean> {
  const present = await loadStage(banhang_id);
  return stages.some((stage) => equals(present, stage));
}
