/** For what can't be left undone: tries again after each pause, in ms, and fails as the last try did. */
export async function tryAgain<T>(task: () => Promise<T>, pauses: number[]): Promise<T> {
  for (const pause of pauses) {
    try {
      return await task();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return task();
}
