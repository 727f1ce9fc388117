import { IonButton } from '@ionic/react';
import type { ReactNode } from 'react';
import { get, post } from '~/core/backend/client';
import { answered, Refused, succeeded } from '~/core/backend/reply';
import { leaveForm, useVisit } from '~/core/screen/frame';
import { back, goBack, open } from '~/core/screen/navigation';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { Screen } from '~/core/screen/Screen';
import { type Role, useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { NETWORK, TRY_LATER } from '~/core/texts';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { PhoneField } from '~/core/widgets/PhoneField';
import { changeProfile } from './ownProfile';
import { signInOf } from './signIns';

/** A look whether somebody else has the value already. */
interface Uniqueness {
  func: string;
  value: string;
  id: string;
  taken: string;
  /** What is said when the backend refuses to tell. */
  refused?: string;
}

export interface EditedField {
  title: string;
  placeholder: string;
  /** Under which name the profile hands over the present value. */
  seed: string;
  keyboard?: 'email' | 'tel';
  /** Sentences begin with one unless told. */
  capitals?: 'words' | 'none';
  maxlength?: number;
  /** What is said of an empty field, which then loses its blanks, unless it keeps them. */
  empty: string;
  keepsBlanks?: boolean;
  /** Gives what is sent; nothing for what can't be right. */
  format?: { read: (typed: string) => string | undefined; wrong: string };
  unique?: Uniqueness;
  /** The func that saves it, and what that calls the value and whose it is. `shown` is the profile's own name for it. */
  saves: { func: string; value: string; id: string; shown?: string };
}

export interface FieldEditorSettings extends EditedField {
  route: string;
  role: Role;
  /** Reads the profile when a save gets no answer. */
  load: (id: string) => Promise<object | undefined>;
  button: string;
  heading?: string;
  /** What is told after a save. */
  told?: string;
  /** Where it leads after a save, and by its back control unless that goes one step back. */
  profile: string | ((type: unknown) => string);
  stepsBack?: boolean;
}

interface Props {
  editor: FieldEditorSettings;
  /** The header's end. */
  end?: ReactNode;
}

/** Changes one field of a profile, which hands over the present value and reads it again afterwards. */
export function FieldEditor({ editor, end }: Props) {
  const { route, role, title, placeholder, keyboard, maxlength, button, heading = 'Thông Báo', stepsBack } = editor;
  const { entry, state } = useVisit(route);
  const id = useSignedInId(role);
  const dialogs = useDialogs();
  const work = useWork();
  const seed = state[editor.seed];
  const [text, setText] = useVisitState(entry, seed && seed !== 'null' ? String(seed) : '');
  const EditedText = keyboard === 'tel' ? PhoneField : Field;
  const profile = typeof editor.profile === 'string' ? editor.profile : editor.profile(state.type);

  const save = async (isHere: () => boolean) => {
    if (id === null) return open(signInOf[role]);
    if (!text.trim()) {
      if (!editor.keepsBlanks) setText('');
      return dialogs.message(editor.empty, heading);
    }
    const value = editor.format ? editor.format.read(text) : text;
    if (value === undefined) return dialogs.message(editor.format?.wrong ?? '', heading);
    try {
      const problem = await change(editor, value, id);
      if (problem) return dialogs.failure(problem, heading);
    } catch (error) {
      return dialogs.failure(error instanceof Refused ? TRY_LATER : NETWORK, heading);
    }
    if (editor.told && isHere()) void SaveSuccessToast(editor.told);
    await leaveForm(profile, isHere);
  };
  const send = () => void work.run(save);

  return (
    <Screen title={title} back={stepsBack ? goBack : () => back(profile)} end={end}>
      <Form className="card form-card" onSend={send}>
        <EditedText
          label={title}
          placeholder={placeholder}
          type={keyboard}
          autocapitalize={editor.capitals}
          maxlength={maxlength}
          value={text}
          onType={setText}
        />
        <IonButton expand="block" onClick={send}>
          {button}
        </IonButton>
      </Form>
    </Screen>
  );
}

/** Saves the value, or says whose it is already. */
async function change(editor: FieldEditorSettings, value: string, id: string): Promise<string | undefined> {
  const { unique, saves, load } = editor;
  if (unique) {
    const reply = answered(await get<unknown[]>({ func: unique.func, [unique.value]: value, [unique.id]: id }));
    if (!succeeded(reply)) return unique.refused ?? NETWORK;
    if (reply.data?.length) return unique.taken;
  }
  await changeProfile(
    () => post({ func: saves.func, [saves.value]: value, [saves.id]: id }),
    () => load(id),
    { [saves.shown ?? saves.value]: value },
  );
  return undefined;
}
