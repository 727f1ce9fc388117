const MARK = 'ion-last-focus';

/**
 * When the user comes back to a screen, the UI kit focuses the control that had the focus before, and marks it for that.
 * It never removes the mark, nor the `tabindex` that it sets, and a focused text field opens the phone's keyboard. This
 * removes both, and moves the focus from a text field to the screen's heading.
 */
export function tidyFocus(): void {
  document.addEventListener('focusin', ({ target }) => {
    const control = target as HTMLElement;
    if (!control.hasAttribute(MARK)) return;
    control.removeAttribute(MARK);
    control.addEventListener('focusout', () => control.removeAttribute('tabindex'), { once: true });
    if (control.matches('input, textarea')) control.closest('.ion-page')?.querySelector('h1')?.focus();
  });
}
