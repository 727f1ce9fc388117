import { get, post, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, rowsOf } from '~/core/backend/reply';
import type { WorkerStaff } from '~/marketplace/provider/workerOrders';

/** One worker of a company. Numbers may arrive as text. */
export interface StaffDetail {
  hoten: string;
  sdt: string;
  ngaysinh?: string;
  image?: string;
  /** What the worker has repaired so far, and how often. */
  service?: { name: string; total: number | string }[];
}

/** The company's own people. */
export const loadOwnStaff = async (repairworkerID: string | null): Promise<WorkerStaff[]> =>
  rowsOf(await get<WorkerStaff[]>({ func: 'gListRepairworker', repairworkerID }));

export const loadWorker = async (id: string, repairworkerID: string): Promise<StaffDetail> =>
  dataOf(await requestUrl<StaffDetail>('DetailRepairworker.php', 'post', { id, repairworkerID }));

export const removeWorker = async (id: string, repairworkerID: string | null) =>
  accepted(await requestUrl('DeleteRepairworker.php', 'post', { id, repairworkerID }));

export const updateWorker = async (id: string, fullname: string, birthday: string) =>
  accepted(await post({ func: 'uRepairworkerInfo', fullname, birthday, id }));

export const isStaff = async (id: string, repairworkerID: string | null): Promise<boolean> =>
  (await loadOwnStaff(repairworkerID)).some((worker) => equals(worker.id, id));
