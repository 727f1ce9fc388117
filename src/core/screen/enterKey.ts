/** Whether an element is a text field of one line. */
const isField = (element: unknown): element is HTMLInputElement =>
  element instanceof HTMLInputElement &&
  !['checkbox', 'radio', 'file', 'range', 'submit', 'hidden'].includes(element.type);

const isSearch = (field: HTMLInputElement) => field.enterKeyHint === 'search';

/** The next field of the same form. None after a search field, where Enter only closes the keyboard. */
function fieldAfter(field: HTMLInputElement): HTMLElement | undefined {
  if (isSearch(field)) return undefined;
  const fields = Array.from(field.form?.elements ?? []).filter(
    (element): element is HTMLElement =>
      (isField(element) || element instanceof HTMLTextAreaElement) &&
      element.offsetParent !== null &&
      !element.disabled,
  );
  return fields[fields.indexOf(field) + 1];
}

/** Sets the label of the keyboard's Enter key. Keyboards read it when the field gets the focus, so it is set before. */
function label(field: unknown): void {
  if (isField(field) && !isSearch(field)) {
    field.enterKeyHint = fieldAfter(field) ? 'next' : field.form?.dataset.sends === 'true' ? 'send' : 'done';
  }
}

/**
 * Gives Enter one meaning in all fields of the app: it goes to the next field of a `Form`, from the last one it sends
 * the form, and in a field by itself, or one for a search, it closes the keyboard.
 */
export function guideEnterKey(): void {
  document.addEventListener(
    'pointerdown',
    ({ target }) => {
      const touched = target as Element;
      label(isField(touched) ? touched : touched.closest?.('ion-input, label')?.querySelector('input'));
    },
    { capture: true, passive: true },
  );
  document.addEventListener('keydown', (event) => {
    const { key, target: field, isComposing, defaultPrevented } = event;
    if (key !== 'Enter' || isComposing || defaultPrevented || !isField(field)) return;
    event.preventDefault();
    const next = fieldAfter(field);
    if (next) {
      label(next);
      return next.focus();
    }
    field.blur();
    // Sent a moment later, so that the form includes what the field changes when it loses the focus.
    if (!isSearch(field)) setTimeout(() => field.form?.requestSubmit());
  });
}
