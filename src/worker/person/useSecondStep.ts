import { useEffect } from 'react';
import { useIsHere } from '~/core/screen/frame';
import { finish } from '~/core/screen/navigation';
import type { ProviderOrder } from '~/marketplace/provider/useProviderOrder';
import type { JobToBegin } from './api';
import { beforeJob, step } from './settings';

/** The address of a job's second step. One that has begun goes on there at once, however one came back to the first. */
export function useSecondStep({ id, data }: ProviderOrder<JobToBegin>): string {
  const isHere = useIsHere();
  const next = step('/shipperordershippingworker', id);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a job that has just come leads on once
  useEffect(() => {
    if (data?.begun && isHere()) void finish(next, undefined, beforeJob);
  }, [data]);

  return next;
}
