import { IonInput } from '@ionic/react';
import type { ReactNode } from 'react';

interface Props {
  value: string;
  onType: (phone: string) => void;
  maxlength?: number;
  /** Beside the number: an icon, a button. */
  children?: ReactNode;
}

/** A Vietnamese phone number, typed on a keyboard of digits. */
export const PhoneField = ({ value, onType, maxlength, children }: Props) => (
  <IonInput
    className="field"
    aria-label="Số điện thoại"
    placeholder="Số điện thoại"
    type="tel"
    inputmode="numeric"
    autocomplete="tel-national"
    maxlength={maxlength}
    value={value}
    onIonInput={({ detail }) => onType(detail.value ?? '')}
  >
    {children}
  </IonInput>
);
