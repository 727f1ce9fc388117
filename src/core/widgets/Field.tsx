import { IonInput } from '@ionic/react';
import type { ComponentProps } from 'react';

interface Props extends Omit<ComponentProps<typeof IonInput>, 'label' | 'onIonInput' | 'type'> {
  /** What a screen reader calls it. */
  label: string;
  value: string;
  onType: (text: string) => void;
  /** What may stand there of what was typed. */
  read?: (typed: string) => string;
  /** Opens a keyboard of digits; what is typed stays a text. */
  number?: boolean;
  type?: 'text' | 'tel' | 'email' | 'password';
}

/** A field of one line. Its children stand beside the text: an icon, a button. */
export const Field = ({
  label,
  onType,
  read = String,
  number = false,
  type = 'text',
  autocapitalize,
  className,
  ...rest
}: Props) => (
  <IonInput
    className={`field ${className ?? ''}`}
    aria-label={label}
    type={type}
    inputmode={number ? 'numeric' : undefined}
    // The kit's own fields switch the keyboard's capitals off.
    autocapitalize={autocapitalize ?? (type === 'text' ? 'sentences' : 'none')}
    onIonInput={({ detail, target }) => {
      const typed = detail.value ?? '';
      const text = read(typed);
      // Where nothing changes for the screen, it isn't drawn anew.
      if (text !== typed) (target as HTMLIonInputElement).value = text;
      onType(text);
    }}
    {...rest}
  />
);
