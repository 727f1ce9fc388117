/*
 * Wraps the controlled fields of the core widgets so that each holds its own text in local state,
 * with or without a form label around it.
 */
import { type ComponentProps, useState } from 'react';
import { Field } from '~/core/widgets/Field';
import { SearchField } from '~/core/widgets/SearchField';
import { FormPart } from '~/marketplace/editor/FormSection';

// What is typed here is read by nobody.

interface Props extends Omit<ComponentProps<typeof Field>, 'value' | 'onType'> {
  first?: string;
}

export function FreeField({ first = '', ...props }: Props) {
  // `first` only seeds the state: a later change of the prop doesn't alter what stands in the
  // field.
  const [text, setText] = useState(first);
  return <Field value={text} onType={setText} {...props} />;
}

export const LabelledField = (props: Props) => (
  <FormPart label={props.label}>
    <FreeField {...props} />
  </FormPart>
);

export function FreeSearch({ label }: { label: string }) {
  const [text, setText] = useState('');
  return <SearchField label={label} value={text} onType={setText} />;
}
