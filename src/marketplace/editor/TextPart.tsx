import { IonTextarea } from '@ionic/react';
import type { ComponentProps } from 'react';
import { Field } from '~/core/widgets/Field';
import { FormPart } from './FormSection';

interface Props extends ComponentProps<typeof Field> {
  /** The visible label, if it isn't the field's own. */
  heading?: string;
  /** Explains the label. */
  note?: string;
}

/** A text field under its label. */
export const TextPart = ({ heading, note, ...field }: Props) => (
  <FormPart label={heading ?? field.label} note={note}>
    <Field {...field} />
  </FormPart>
);

interface LongProps {
  label: string;
  note?: string;
  placeholder: string;
  /** The height in lines. Without it, the field grows with its text. */
  rows?: number;
  value: string;
  onType: (text: string) => void;
}

/** A text field of several lines under its label. */
export const LongTextPart = ({ label, note, placeholder, rows, value, onType }: LongProps) => (
  <FormPart label={label} note={note}>
    <IonTextarea
      className="field"
      aria-label={label}
      placeholder={placeholder}
      rows={rows}
      autoGrow={!rows}
      autocapitalize="sentences"
      value={value}
      onIonInput={({ detail }) => onType(detail.value ?? '')}
    />
  </FormPart>
);
