import { Refused } from './reply';

/**
 * Makes a change, and looks whether it was made before it counts as failed: an answer that doesn't come says nothing
 * about what was done, and what is to be deleted may be gone already. `made` tells what the change would have answered,
 * or false.
 */
export async function sure<T>(change: () => Promise<T>, made: () => Promise<T | false>): Promise<T> {
  try {
    return await change();
  } catch (error) {
    const found = await made().catch((): false => false);
    if (found === false) throw error;
    return found;
  }
}

/** What has been asked for without an answer. Asked for again, it may be refused because it is done. */
const unheard = new Set<string>();

/**
 * What a change that failed has come to all the same: what `look` finds, or nothing. A refusal is believed, unless no
 * answer came the time before. `change` names what was to be changed.
 */
export async function outcomeOf<T>(
  change: string,
  error: unknown,
  look: () => Promise<T | undefined>,
): Promise<T | undefined> {
  if (error instanceof Refused && !unheard.has(change)) return undefined;
  unheard.add(change);
  const found = await look().catch(() => undefined);
  if (found !== undefined) unheard.delete(change);
  return found;
}
