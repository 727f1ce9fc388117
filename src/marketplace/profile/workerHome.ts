import { get } from '~/core/backend/client';
import { answered, equals, succeeded } from '~/core/backend/reply';
import { back, goBack, open, whetherLeft } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';

export const isCompany = (role: unknown): boolean => role === '' || equals(role, 0);

export const homeOf = (company: boolean) => (company ? '/homerepairworker' : '/homerepairworkerperson');
export const workerHome = (role: unknown): string => homeOf(isCompany(role));

const SIGN_UP = '/repairworker';

/**
 * Where a control leads for the signed-in worker: companies and single workers have screens of their own, and whoever
 * is neither goes to the sign-up. Nothing without an answer, or when the user has gone elsewhere meanwhile.
 */
async function addressForWorker(addressOf: (company: boolean) => string): Promise<string | undefined> {
  const repairworkerID = signedInId('worker');
  if (!repairworkerID) return SIGN_UP;
  const hasLeft = whetherLeft();
  try {
    const reply = answered(await get<{ role?: number | string }[]>({ func: 'gRoleRepairworker', repairworkerID }));
    if (hasLeft()) return undefined;
    const worker = succeeded(reply) ? reply.data?.[0] : undefined;
    return worker ? addressOf(isCompany(worker.role)) : SIGN_UP;
  } catch {
    return undefined;
  }
}

export async function openRepairworkerHome(): Promise<void> {
  const address = await addressForWorker(homeOf);
  if (address) open(address, address === SIGN_UP ? undefined : { linknavigate: 'selectrolestart5vi' });
}

const PATIENCE = 1000; // ms

/** As `openRepairworkerHome`, for a way back. It always leads out: to where the worker came from, when the answer is long in coming. */
export async function backForWorker(addressOf: (company: boolean) => string): Promise<void> {
  const hasLeft = whetherLeft();
  const late = new Promise<undefined>((resolve) => setTimeout(resolve, PATIENCE));
  const address = await Promise.race([addressForWorker(addressOf), late]);
  if (!hasLeft()) await (address ? back(address) : goBack());
}
