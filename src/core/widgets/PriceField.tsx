import { IonInput } from '@ionic/react';
import { formatPrice } from '../format/numbers';

interface Props {
  label: string;
  value: string | undefined;
  onType: (value: string) => void;
  /** The label unless told. */
  placeholder?: string;
  disabled?: boolean;
  /** The 0 that it begins with makes way for what is typed: behind a number it would count. */
  fromZero?: boolean;
  /** Takes a whole percentage: nothing can be typed behind a comma, or 7,5 would be 75. `wholeNumber` reads it. */
  percent?: boolean;
}

/**
 * Takes whole đồng, or a count, and writes them as the app does, 150.000, while they are typed. Nothing else can be
 * typed.
 */
export const PriceField = ({ label, value, onType, placeholder = label, disabled, fromZero, percent }: Props) => (
  <IonInput
    className="field"
    aria-label={label}
    placeholder={placeholder}
    disabled={disabled}
    inputmode="numeric"
    value={value}
    onIonFocus={({ target }) => {
      if (!fromZero || value !== '0') return;
      // At once: the first digit may come before the field is drawn anew.
      inputOf(target as HTMLIonInputElement).value = '';
      onType('');
    }}
    onIonInput={({ target }) => onType((percent ? cut : regroup)(target as HTMLIonInputElement))}
  />
);

const inputOf = (field: HTMLIonInputElement) => field.querySelector('input') as HTMLInputElement;
const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Writes the field's number anew and leaves the cursor between the same digits. */
function regroup(field: HTMLIonInputElement): string {
  const input = inputOf(field);
  const { value, selectionEnd } = input;
  const price = formatPrice(digitsOf(value));
  const behind = digitsOf(value.slice(selectionEnd ?? value.length)).length;
  let cursor = price.length;
  while (digitsOf(price.slice(cursor)).length < behind) cursor--;
  // Before the ".", or the next backspace would only take that away.
  if (price[cursor - 1] === '.') cursor--;
  field.value = price;
  input.setSelectionRange(cursor, cursor);
  return price;
}

function cut(field: HTMLIonInputElement): string {
  const [percent] = /^\d*[.,]?/.exec(String(field.value ?? '')) ?? [''];
  field.value = percent;
  return percent;
}
