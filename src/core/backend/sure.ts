import { Refused } from './reply';

/** What has been asked for without an answer. Asked for again, it may be refused because it is done, or be done twice. */
const unheard = new Set<string>();

/**
 * Makes a change, and looks whether it was made before it counts as failed: an answer that doesn't come says nothing
 * about what was done. A refusal is believed. `made` tells what the change would have answered, or false. Where it has a
 * name, a try after one without an answer looks first, and again when it is refused: the earlier one may arrive late.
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
    if (error instanceof Refused && !unheard.has(name)) throw error;
    const found = await made().catch((): false => false);
    if (found === false) {
      if (name) unheard.add(name);
      throw error;
    }
    unheard.delete(name);
    return found;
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
