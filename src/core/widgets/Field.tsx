import { IonInput } from '@ionic/react';
import { type ComponentProps, useRef } from 'react';
import { rewrite } from './rewrite';

interface Props extends Omit<ComponentProps<typeof IonInput>, 'label' | 'onIonInput' | 'type'> {
  /** What a screen reader calls it. */
  label: string;
  value: string;
  onType: (text: string) => void;
  /** What may stand there of what was typed, given what stood there before. */
  read?: (typed: string, before: string) => string;
  /** Opens a keyboard of digits; what is typed stays a text. */
  number?: boolean;
  type?: 'text' | 'tel' | 'email' | 'password';
}

/** A field of one line. Its children stand beside the text: an icon, a button. */
export function Field({
  label,
  value,
  onType,
  read = String,
  number = false,
  type = 'text',
  autocapitalize,
  className,
  ...rest
}: Props) {
  /** The next letter may come before the field is drawn anew. */
  const before = useRef(value);
  before.current = value;
  return (
    <IonInput
      className={`field ${className ?? ''}`}
      aria-label={label}
      value={value}
      type={type}
      inputmode={number ? 'numeric' : undefined}
      // The kit's own fields switch the keyboard's capitals off.
      autocapitalize={autocapitalize ?? (type === 'text' ? 'sentences' : 'none')}
      onIonInput={({ detail, target }) => {
        const typed = detail.value ?? '';
        const text = read(typed, before.current);
        before.current = text;
        // Where nothing changes for the screen, it isn't drawn anew.
        if (text !== typed) rewrite(target as HTMLIonInputElement, text);
        onType(text);
      }}
      {...rest}
    />
  );
}
