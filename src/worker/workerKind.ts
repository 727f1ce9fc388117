import { useEffect } from 'react';
import { get } from '~/core/backend/client';
import { dataOf, equals } from '~/core/backend/reply';
import { useIsHere, useVisit } from '~/core/screen/frame';
import { replace } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useKeptState } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { isCompany } from '~/marketplace/profile/workerHome';

/** A company, somebody who works alone, or one of a company's people. Only the last has nothing to offer. */
export type WorkerKind = 'company' | 'alone' | 'employed';

const EMPLOYED = 2;

const kindOf = (role: unknown): WorkerKind => {
  if (isCompany(role)) return 'company';
  return equals(role, EMPLOYED) ? 'employed' : 'alone';
};

/** What the signed-in worker is, asked at each entry. What one screen has learnt, the next one knows at once. */
export function useWorkerKind(entry: number): WorkerKind | undefined {
  const account = useSignedInId('worker');
  const [kind, keep] = useKeptState<WorkerKind | undefined>(`kind of worker ${account}`, undefined);
  useRecord({
    key: entry ? account : null,
    revision: entry,
    async load() {
      const [worker] = dataOf(
        await get<{ role?: number | string }[]>({ func: 'gRoleRepairworker', repairworkerID: account }),
      );
      if (worker) keep(kindOf(worker.role));
    },
  });
  return kind;
}

/** On a company's screen: leads whoever turns out to be no company to the same screen for persons. */
export function useCompanysOwn(route: string, persons: string): void {
  const { entry } = useVisit(route);
  const kind = useWorkerKind(entry);
  const isHere = useIsHere();
  // biome-ignore lint/correctness/useExhaustiveDependencies: at each visit, and once the kind is known
  useEffect(() => {
    if (kind && kind !== 'company' && isHere()) void replace(persons);
  }, [entry, kind]);
}
