import type { ComponentProps } from 'react';
import { typedPhone } from '../format/contacts';
import { Field } from './Field';

interface Props extends Omit<Partial<ComponentProps<typeof Field>>, 'read'> {
  value: string;
  onType: (phone: string) => void;
  /** Of the country whose number it is. */
  dialCode?: string;
  maxlength?: number;
}

/** A phone number without its dial code, typed on a keyboard of digits. */
export const PhoneField = ({ dialCode, maxlength, ...props }: Props) => (
  <Field
    label="Số điện thoại"
    placeholder="Số điện thoại"
    type="tel"
    number
    autocomplete="tel-national"
    read={(typed, before) => typedPhone(typed, dialCode, maxlength, typedPhone(before, dialCode))}
    {...props}
  />
);
