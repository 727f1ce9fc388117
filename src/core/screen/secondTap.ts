export const SECOND_TAP = 350; // ms
const SAME_PLACE = 30; // px

/** Whether the newest touch was the second one of a double tap. iPhones count each of their clicks as a first one. */
let isSecond = false;

export function countTouches(): void {
  let before: PointerEvent | undefined;
  const count = (touch: PointerEvent) => {
    isSecond =
      touch.pointerType === 'touch' &&
      before?.pointerType === 'touch' &&
      touch.timeStamp - before.timeStamp < SECOND_TAP &&
      Math.hypot(touch.clientX - before.clientX, touch.clientY - before.clientY) < SAME_PLACE;
    before = touch;
  };
  document.addEventListener('pointerdown', count, { capture: true, passive: true });
}

/**
 * Ignores the second click of a double tap while the screen changes, and for a moment after. It would hit what the first
 * tap has opened, or what lies below an overlay that is closing.
 */
export async function dropSecondTap(change: Promise<unknown>): Promise<void> {
  const changing = new AbortController();
  const drop = (event: MouseEvent) => {
    // The app's own clicks, and those of the keyboard, are counted as 0.
    if (event.detail < (isSecond ? 1 : 2)) return;
    event.stopPropagation();
    event.preventDefault();
  };
  document.addEventListener('click', drop, { capture: true, signal: changing.signal });
  await change.catch(() => undefined);
  setTimeout(() => changing.abort(), SECOND_TAP);
}
