export const inputOf = (field: HTMLIonInputElement) => field.querySelector('input') as HTMLInputElement;
const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Writes a field's text anew while somebody types, and leaves the cursor between the same digits. */
export function rewrite(field: HTMLIonInputElement, text: string) {
  const input = inputOf(field);
  const { value, selectionEnd } = input;
  if (value === text) return;
  const behind = digitsOf(value.slice(selectionEnd ?? value.length)).length;
  let cursor = text.length;
  while (cursor > 0 && digitsOf(text.slice(cursor)).length < behind) cursor--;
  // Before a "." between digits, or the next backspace would only take that away.
  if (text[cursor - 1] === '.' && cursor < text.length) cursor--;
  field.value = text;
  // A phone that fills in several fields leaves the focus in another one.
  if (document.activeElement === input) input.setSelectionRange(cursor, cursor);
}
