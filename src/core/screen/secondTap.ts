export const SECOND_TAP = 350; // ms

/**
 * Ignores the second click of a double tap while the screen changes, and for a moment after. It would hit what the first
 * tap has opened, or what lies below an overlay that is closing.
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
