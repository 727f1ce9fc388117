import { IonButton } from '@ionic/react';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { back } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';

interface Props {
  title: string;
  fields: (Pick<ComponentProps<typeof Field>, 'type' | 'number' | 'autocapitalize'> & {
    placeholder: string;
    value?: string;
  })[];
  button: string;
  back: string;
  end?: ReactNode;
}

/** The form of an editor that can't save yet. */
export function EditorLayout({ title, fields, button, back: profile, end }: Props) {
  const dialogs = useDialogs();
  const [typed, setTyped] = useState(fields.map(({ value = '' }) => value));
  return (
    <Screen title={title} back={() => back(profile)} end={end}>
      <Form className="card form-card" onSend={dialogs.inDevelopment}>
        {fields.map(({ placeholder, ...field }, index) => (
          <Field
            key={placeholder}
            label={placeholder}
            placeholder={placeholder}
            {...field}
            value={typed[index] ?? ''}
            onType={(text) => setTyped((typed) => typed.map((old, at) => (at === index ? text : old)))}
          />
        ))}
        <IonButton expand="block" onClick={dialogs.inDevelopment}>
          {button}
        </IonButton>
      </Form>
    </Screen>
  );
}
