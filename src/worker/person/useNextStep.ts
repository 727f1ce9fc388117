import { useEffect } from 'react';
import { useIsHere } from '~/core/screen/frame';
import { finish } from '~/core/screen/navigation';
import type { ProviderOrder } from '~/marketplace/provider/useProviderOrder';
import type { JobAtStage } from './api';
import { beforeJob, step } from './settings';

/** Leads on from the screen for a stage that the job has left, however one came back to it. `over` is done with, too. */
export function useNextStep({ data }: ProviderOrder<JobAtStage>, next: string, over: string[]): void {
  const isHere = useIsHere();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a job that has just come leads on once
  useEffect(() => {
    if (data?.isPast && isHere()) void finish(next, undefined, over);
  }, [data]);
}

/** The address of a job's second step, where one that has begun goes on. */
export function useSecondStep(job: ProviderOrder<JobAtStage>): string {
  const next = step('/shipperordershippingworker', job.id);
  useNextStep(job, next, beforeJob);
  return next;
}
