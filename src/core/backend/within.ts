import { RequestFailed } from './http';

/** Nobody waits longer than that: an answer that hasn't come by then is none. */
export const within = <T>(ms: number, task: Promise<T>): Promise<T> =>
  Promise.race([
    task,
    new Promise<never>((_, reject) => setTimeout(() => reject(new RequestFailed(undefined, 'No answer in time')), ms)),
  ]);
