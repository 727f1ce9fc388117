import { RequestFailed } from './http';

/** The result of a task; throws RequestFailed if it takes longer than `ms`. */
export const within = <T>(ms: number, task: Promise<T>): Promise<T> =>
  Promise.race([
    task,
    new Promise<never>((_, reject) => setTimeout(() => reject(new RequestFailed(undefined, 'No answer in time')), ms)),
  ]);
