import { IonInput } from '@ionic/react';
import { useRef, useState } from 'react';
import { typedPrice } from '../format/typedPrice';
import { inputOf, rewrite } from './rewrite';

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
    const [price, shown] = typedPrice(input.value, before.current);
    before.current = shown;
    rewrite(field, shown);
    setShown(shown === price ? undefined : shown);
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
