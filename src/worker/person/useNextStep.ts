import { useEffect } from 'react';
import { useIsHere } from '~/core/screen/frame';
import { finish, link } from '~/core/screen/navigation';
import type { ProviderOrder } from '~/marketplace/provider/useProviderOrder';
import type { JobAtStage } from './api';
import { beforeJob, cancelledJob, step } from './settings';

/**
 * Leads on from the screen for a stage that the job has left, however one came back to it. A cancelled job leads to who
 * cancelled it, and why. `over` is done with, too.
 */
export function useNextStep({ id, data }: ProviderOrder<JobAtStage>, next: string, over: string[]): void {
  const isHere = useIsHere();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a job that has just come leads on once
  useEffect(() => {
    const address = data?.isCancelled ? link(cancelledJob.route, { order_id: id }) : data?.isPast && next;
    if (address && isHere()) void finish(address, undefined, over);
  }, [data]);
}

/** The address of a job's second step, where one that has begun goes on. */
export function useSecondStep(job: ProviderOrder<JobAtStage>): string {
  const next = step('/shipperordershippingworker', job.id);
  useNextStep(job, next, beforeJob);
  return next;
}
