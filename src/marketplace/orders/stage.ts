import { get } from '~/core/backend/client';
import { dataOf } from '~/core/backend/reply';
import type { OrderStage } from './records';

/** Where an order has come to: what to look at when the answer to a change got lost. Undefined when nobody says. */
export async function readStage(banhang_id: string): Promise<OrderStage | undefined> {
  try {
    const [order] = dataOf(await get<{ status?: number | string }[]>({ func: 'ginfoOrderbyId', banhang_id }));
    return order?.status === undefined ? undefined : (Number(order.status) as OrderStage);
  } catch {
    return undefined;
  }
}
