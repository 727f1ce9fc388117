const MARK = 'ion-last-focus';

/**
 * The UI kit gives the focus back to what had it when the screen was left. Left alone, it would do so for the same
 * control ever after, take that out of the keyboard's order, and open the phone's keyboard for a field.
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
