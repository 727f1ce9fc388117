import { Refused } from './reply';

/**
 * The names of changes whose last request got no response. The backend may have made them: the same request again could
 * make them twice, or be refused because they are made.
 */
const unheard = new Set<string>();

/**
 * Sends a change that must not be made twice, nor be reported as failed when it was made. Without a response, `made` looks
 * whether the backend has made it; it returns what `change` would have returned, or false. A refusal is thrown at once.
 *
 * With a `name`, the next call after one without a response checks `made` before it sends anything, and again if it is
 * refused, since the earlier request may have arrived late.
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

/** Deletes something. If the request fails or is refused, but `isGone` finds it deleted, that counts as success. */
export async function sureGone(remove: () => Promise<unknown>, isGone: () => Promise<boolean>): Promise<void> {
  try {
    await remove();
  } catch (error) {
    if (!(await isGone().catch(() => false))) throw error;
  }
}
