export const SECOND_TAP = 350; // ms

/**
 * The second of two taps is neither for what the first one opens nor for what that uncovers. What is on its way out lets
 * taps through, so it is dropped until a moment after the change.
 */
export async function dropSecondTap(change: Promise<unknown>): Promise<void> {
  const changing = new AbortController();
  const drop = (event: MouseEvent) => {
    if (event.detail < 2) return;
    event.stopPropagation();
    event.preventDefault();
  };
  document.addEventListener('click', drop, { capture: true, signal: changing.signal });
  await change.catch(() => undefined);
  setTimeout(() => changing.abort(), SECOND_TAP);
}
