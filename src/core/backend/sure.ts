import { Refused } from './reply';

/** What has been asked for without an answer. Asked for again, it may be refused because it is done, or be done twice. */
const unheard = new Set<string>();

/**
 * Makes a change, and looks whether it was made before it counts as failed: an answer that doesn't come says nothing
 * about what was done. A refusal is believed. `made` tells what the change would have answered, or false. Where it has a
 * name, a try after one without an answer looks first.
 */
export async function sure<T>(change: () => Promise<T>, made: () => Promise<T | false>, name = ''): Promise<T> {
  const earlier = unheard.has(name) && (await made());
  if (earlier !== false) {
    unheard.delete(name);
    return earlier;
  }
  try {
    const answer = await change();
    unheard.delete(name);
    return answer;
  } catch (error) {
    if (error instanceof Refused) throw error;
    const found = await made().catch((): false => false);
    if (found !== false) return found;
    if (name) unheard.add(name);
    throw error;
  }
}

/** Deletes something. What is gone already counts as deleted, whatever the answer. */
export async function sureGone(remove: () => Promise<unknown>, isGone: () => Promise<boolean>): Promise<void> {
  try {
    await remove();
  } catch (error) {
    if (!(await isGone().catch(() => false))) throw error;
  }
}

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
