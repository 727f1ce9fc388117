import { get } from '~/core/backend/client';
import { equals, succeeded } from '~/core/backend/reply';
import { open } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';

export const isCompany = (role: unknown): boolean => role === '' || equals(role, 0);

/** A company and a single worker have homes of their own. */
export const workerHome = (role: unknown): string =>
  isCompany(role) ? '/homerepairworker' : '/homerepairworkerperson';

let asking = false;

/** Opens the home of the signed-in worker's kind, or the sign-up. Without an answer nothing happens: one taps again. */
export async function openRepairworkerHome(): Promise<void> {
  const repairworkerID = signedInId('worker');
  if (!repairworkerID) return open('/repairworker');
  if (asking) return;
  asking = true;
  try {
    const reply = await get<{ role?: number | string }[]>({ func: 'gRoleRepairworker', repairworkerID });
    const worker = succeeded(reply) ? reply.data?.[0] : undefined;
    if (worker) open(workerHome(worker.role), { linknavigate: 'selectrolestart5vi' });
    else open('/repairworker');
  } catch {
    // The start screen stays as it is.
  } finally {
    asking = false;
  }
}
