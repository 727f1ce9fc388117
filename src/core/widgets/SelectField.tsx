import { IonButton } from '@ionic/react';
import { chevronDown } from 'ionicons/icons';
import { useState } from 'react';
import { equals } from '../backend/reply';
import { chooseAction } from '../screen/actions';
import { openSheet, Sheet } from '../screen/sheet';
import { Icon } from './Icon';
import { OptionRadios } from './OptionSheet';

type Value = number | string;
type Option = { value: Value; text: string };

interface Props {
  /** Shown while nothing is chosen, and over the options. */
  placeholder: string;
  options: Option[];
  value?: Value;
  onPick: (value: string) => void;
  /** Asks for the options again when there are none to choose from. */
  onEmpty?: () => void;
  /** Of a sheet in which a choice counts only once it is taken. */
  buttons?: [take: string, leave: string];
}

/** A field that is filled by choosing from a few options. */
export function SelectField({ placeholder, options, value, onPick, onEmpty, buttons }: Props) {
  const chosen = options.find((option) => equals(option.value, value ?? ''));
  const pick = async () => {
    if (!options.length && onEmpty) return onEmpty();
    const picked = buttons
      ? await openSheet<Value>({ label: placeholder }, (close) => (
          <Taking title={placeholder} options={options} start={chosen?.value} buttons={buttons} close={close} />
        ))
      : await chooseAction(
          placeholder,
          options.map((option) => ({ ...option, chosen: option === chosen })),
        );
    if (picked !== undefined) onPick(String(picked));
  };
  return (
    <button type="button" className="plain field row select-field" aria-haspopup="dialog" onClick={pick}>
      <span className="grow">{chosen?.text ?? <span className="muted">{placeholder}</span>}</span>
      <Icon icon={chevronDown} />
    </button>
  );
}

interface TakingProps {
  title: string;
  options: Option[];
  start: Value | undefined;
  buttons: [take: string, leave: string];
  close: (value?: Value) => void;
}

function Taking({ title, options, start, buttons: [take, leave], close }: TakingProps) {
  const [chosen, setChosen] = useState(start);
  return (
    <Sheet
      title={title}
      close={close}
      footer={
        <>
          <IonButton fill="outline" onClick={() => close()}>
            {leave}
          </IonButton>
          <IonButton onClick={() => close(chosen)}>{take}</IonButton>
        </>
      }
    >
      <OptionRadios
        options={options.map(({ value, text }) => ({ id: value, text }))}
        draw={({ text }) => text}
        chosen={chosen}
        onChoose={({ id }) => setChosen(id)}
      />
    </Sheet>
  );
}
