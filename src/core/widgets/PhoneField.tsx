import type { ReactNode } from 'react';
import { Field } from './Field';

interface Props {
  value: string;
  onType: (phone: string) => void;
  maxlength?: number;
  placeholder?: string;
  /** Beside the number: an icon, a button. */
  children?: ReactNode;
}

/** A Vietnamese phone number, typed on a keyboard of digits. */
export const PhoneField = (props: Props) => (
  <Field label="Số điện thoại" placeholder="Số điện thoại" type="tel" number autocomplete="tel-national" {...props} />
);
