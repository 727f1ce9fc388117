import { get, post, requestUrl } from '~/core/backend/client';
import { accepted, answered, dataOf, equals, type Id, rowsOf, succeeded } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import { type FeeBreakdown, type OrderStage, Stage } from '~/marketplace/orders/records';
import { loadStage } from '~/marketplace/orders/stage';
import { loadWorkerOrder, type WorkerOrderDetail } from '~/marketplace/provider/workerOrders';

/** A service of the worker's own catalogue. */
export interface WorkerServiceOption {
  id: Id;
  name: string;
  image?: string;
  price: Id;
}

/** Services that were added to a job, as an order of their own. */
export interface AdditionalOrder extends FeeBreakdown {
  shop_name: string;
  diachishop: string;
  tennguoinhan: string;
  diachi: string;
  sdt_nguoinhan: string;
  service?: { name: string; price: Id }[];
  total: Id;
}

/** What the worker offers; nothing when the backend won't say. */
export async function loadOwnServices(repairworkerID: string): Promise<WorkerServiceOption[]> {
  const reply = answered(
    await requestUrl<WorkerServiceOption[]>('ListServiceRepairworker.php', 'post', { repairworkerID }),
  );
  return (succeeded(reply) && reply.data) || [];
}

/** The id of the job for which the worker is to set out next; undefined when there is none. */
export async function loadNextJob(repairworkerID: string): Promise<Id | undefined> {
  const [job] = rowsOf(await get<{ idbh: Id }[]>({ func: 'gOrderRepairworkerShipper', repairworkerID, status: 1 }));
  return job?.idbh;
}

export const reportPosition = ({ lat, lng }: Position, repairworkerID: string) =>
  post({ func: 'uLoactionRepairworker', lat, lng, repairworkerID });

/** Gives a job to another worker. */
export const handOver = async (order_id: string, repairworkerID: string, selectWorker: Id) =>
  accepted(await requestUrl('ChangeRepairworkerOrder.php', 'post', { order_id, repairworkerID, selectWorker }));

/** A job on the screen for one of its stages. */
export interface JobAtStage extends WorkerOrderDetail {
  /** It has come to the next stage already. */
  isPast: boolean;
  /** Its buyer has cancelled it, or somebody on another phone. */
  isCancelled: boolean;
}

const loadBefore =
  (next: OrderStage) =>
  async (order_id: string, repairworkerID: string): Promise<JobAtStage> => {
    const [job, stage] = await Promise.all([
      loadWorkerOrder(order_id, repairworkerID),
      loadStage(order_id).catch(() => undefined),
    ]);
    // Money that goes back before a job has begun goes back because it was cancelled.
    const isPaidBack = next === Stage.underWay && equals(stage, Stage.refunded);
    const isCancelled = isPaidBack || equals(stage, Stage.cancelled);
    return { ...job, isPast: equals(stage, next), isCancelled };
  };

export const loadJobToBegin = loadBefore(Stage.underWay);
export const loadJobToEnd = loadBefore(Stage.done);

export const startByCode = async (repairworkerID: string | null, maDH: string) =>
  accepted(await requestUrl('ScanQRcodeRepairworker.php', 'post', { repairworkerID, maDH }));

export const start = async (order_id: string, repairworkerID: string) =>
  accepted(await requestUrl('ConfirmOrderRepairworker.php', 'post', { repairworkerID, order_id }));

/** What the backend says to a refusal isn't meant for the worker. */
export async function complete(order_id: string, repairworkerID: string) {
  const { status } = await requestUrl('CompleteOrderRepairworker.php', 'post', { order_id, repairworkerID });
  return accepted({ status });
}

export async function orderMore(repairworkerID: string, order_id: string, ids: Id[]): Promise<AdditionalOrder> {
  const service = JSON.stringify(ids);
  return dataOf(
    await requestUrl<AdditionalOrder>('DetailOrderAdditional.php', 'post', { repairworkerID, order_id, service }),
  );
}
