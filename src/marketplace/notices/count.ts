import { get } from '~/core/backend/client';
import { rowsOf } from '~/core/backend/reply';
import { type Role, useSignedInId } from '~/core/screen/session';
import { useRecord } from '~/core/screen/useRecord';

/** As the backend sent it. */
export type Count = number | string;

/** Several counts by their names; one of nothing may come as null. */
export const withZeros = (counts: Record<string, Count | undefined>): Record<string, Count> =>
  Object.fromEntries(Object.entries(counts).map(([name, count]) => [name, count ?? 0]));

/** A count that the backend keeps for whoever is signed in. */
interface Counter {
  role: Role;
  func: string;
  idField: string;
  /** What the reply calls it. */
  total: string;
}

/** Unread notices. A company and a single worker have theirs in one place. */
export const unread = {
  buyer: { role: 'buyer', func: 'countNotification', idField: 'nguoilienhe', total: 'total' },
  seller: { role: 'seller', func: 'gCountNotificationSeller', idField: 'sellerID', total: 'soluong' },
  shipper: { role: 'shipper', func: 'countNotificationShipper', idField: 'shipper_id', total: 'total' },
  worker: { role: 'worker', func: 'gCountNotificationRepairworker', idField: 'repairworkerID', total: 'soluong' },
} satisfies Record<Role, Counter>;

export const loadCount = async ({ func, idField, total }: Counter, id: string | null): Promise<Count | undefined> =>
  rowsOf(await get<Record<string, Count>[]>({ func, [idField]: id }))[0]?.[total];

/**
 * Asked for again whenever `revision` changes: usually with each entry of a screen, whose first number, 0, asks for
 * nothing. Undefined until it is known; a request that fails leaves it as it was.
 */
export function useCount(counter: Counter, revision: number | string) {
  const id = useSignedInId(counter.role);
  const { data, reload } = useRecord({ key: revision ? id : null, revision, load: () => loadCount(counter, id) });
  return { count: data, reload };
}
