import { pause } from '../pause';

/** Repeats a task that fails, after each of the pauses (ms). Throws the error of the last try. */
export async function tryAgain<T>(task: () => Promise<T>, pauses: number[]): Promise<T> {
  for (const length of pauses) {
    try {
      return await task();
    } catch {
      await pause(length);
    }
  }
  return task();
}
