import type { ComponentProps } from 'react';
import { Field } from '~/core/widgets/Field';
import { FormPart } from '../editor/FormSection';

/** A text under its label. */
export const TextPart = (props: ComponentProps<typeof Field>) => (
  <FormPart label={props.label}>
    <Field {...props} />
  </FormPart>
);
