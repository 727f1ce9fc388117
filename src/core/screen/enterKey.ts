/** A field of one line, in which Enter has no meaning of its own. */
const isField = (element: unknown): element is HTMLInputElement =>
  element instanceof HTMLInputElement &&
  !['checkbox', 'radio', 'file', 'range', 'submit', 'hidden'].includes(element.type);

const isSearch = (field: HTMLInputElement) => field.enterKeyHint === 'search';

/** The next field of the same form. A search has none: whoever searches wants to see what is found. */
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

/** What the keyboard writes on its Enter key. It must know before the field has the focus. */
function label(field: unknown): void {
  if (isField(field) && !isSearch(field)) {
    field.enterKeyHint = fieldAfter(field) ? 'next' : field.form ? 'send' : 'done';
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
    // What was typed last, and what leaving the field changes, is sent too.
    if (!isSearch(field)) setTimeout(() => field.form?.requestSubmit());
  });
}
