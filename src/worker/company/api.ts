import { requestUrl } from '~/core/backend/client';
import { accepted } from '~/core/backend/reply';

/** Gives a new repair to one of the company's workers. */
export const assignWorker = async (order_id: string, repairworkerID: string, selectWorker: number | string) =>
  accepted(await requestUrl('PreparingOrderRepairworker.php', 'post', { order_id, repairworkerID, selectWorker }));
