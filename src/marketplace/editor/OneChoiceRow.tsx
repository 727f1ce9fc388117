import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { useSheet } from '~/core/screen/sheet';
import { OptionRadios, OptionSheet } from '~/core/widgets/OptionSheet';
import { ChoiceRow } from './ChoiceRow';
import type { OptionList } from './useOptionLists';

export interface ChoiceTexts {
  label: string;
  /** Shown while nothing is chosen. */
  placeholder: string;
  /** The title of the sheet. */
  title: string;
  search: string;
}

interface Props<T> {
  texts: ChoiceTexts;
  list: OptionList<T>;
  nameOf: (option: T) => string;
  chosen: T | undefined;
  onChoose: (option: T) => void;
  /** The sheet stays open after a choice, and gets a button that closes it. */
  staysOpen?: boolean;
  /** The sheet opens with what was last searched for. */
  keepsSearch?: boolean;
  disabled?: boolean;
}

/** A field of an editor for one of many options. */
export function OneChoiceRow<T extends { id: number | string }>(props: Props<T>) {
  const { texts, list, nameOf, chosen, onChoose, staysOpen = false, keepsSearch = false, disabled } = props;
  const { label, placeholder, title, search } = texts;
  const searched = useState('');
  const open = useSheet({ label: title }, (close) => (
    <OptionSheet
      title={title}
      close={close}
      search={search}
      searched={keepsSearch ? searched : undefined}
      onRetry={list.onRetry}
      footer={staysOpen && <IonButton onClick={() => close()}>Xong</IonButton>}
    >
      {(matches) => (
        <OptionRadios
          options={list.options.filter((option) => matches(nameOf(option)))}
          chosen={chosen?.id}
          draw={nameOf}
          onChoose={(option) => {
            onChoose(option);
            if (!staysOpen) close();
          }}
          onKeep={staysOpen ? undefined : () => close()}
        />
      )}
    </OptionSheet>
  ));
  return (
    <ChoiceRow
      label={label}
      placeholder={placeholder}
      value={chosen && nameOf(chosen)}
      disabled={disabled}
      onOpen={open}
      onRetry={list.onRetry}
    />
  );
}
