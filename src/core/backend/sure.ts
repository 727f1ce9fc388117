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
