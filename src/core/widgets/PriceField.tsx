import { IonInput } from '@ionic/react';
import { useRef, useState } from 'react';
import { typedPrice } from '../format/typedPrice';

interface Props {
  label: string;
  value: string | undefined;
  onType: (value: string) => void;
  /** The label unless told. */
  placeholder?: string;
  disabled?: boolean;
}

/** Takes whole đồng, a count or a whole percentage, and writes them as the app does, 150.000, while they are typed. */
export function PriceField({ label, value = '', onType, placeholder = label, disabled }: Props) {
  /** What the field shows while somebody types, where that isn't the value. */
  const [shown, setShown] = useState<string>();
  const text = shown ?? value;
  /** The next letter may come before the field is drawn anew. */
  const before = useRef(text);
  before.current = text;

  const type = (field: HTMLIonInputElement) => {
    const input = inputOf(field);
    const [price, behind] = typedPrice(input.value, before.current);
    before.current = price + behind;
    write(field, before.current);
    setShown(behind ? before.current : undefined);
    onType(price);
  };

  return (
    <IonInput
      className="field"
      aria-label={label}
      placeholder={placeholder}
      disabled={disabled}
      inputmode="numeric"
      value={text}
      onIonFocus={({ target }) => {
        // What is typed takes the place of a stored 0.
        if (value !== '0') return;
        inputOf(target as HTMLIonInputElement).value = '';
        setShown('');
      }}
      onIonBlur={() => setShown(undefined)}
      onIonInput={({ target }) => type(target as HTMLIonInputElement)}
    />
  );
}

const inputOf = (field: HTMLIonInputElement) => field.querySelector('input') as HTMLInputElement;
const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Writes the field's text anew and leaves the cursor between the same digits. */
function write(field: HTMLIonInputElement, text: string) {
  const input = inputOf(field);
  const { value, selectionEnd } = input;
  if (value === text) return;
  const behind = digitsOf(value.slice(selectionEnd ?? value.length)).length;
  let cursor = text.length;
  while (digitsOf(text.slice(cursor)).length < behind) cursor--;
  // Before a "." between digits, or the next backspace would only take that away.
  if (text[cursor - 1] === '.' && cursor < text.length) cursor--;
  field.value = text;
  input.setSelectionRange(cursor, cursor);
}
