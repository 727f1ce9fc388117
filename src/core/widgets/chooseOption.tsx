import { IonButton } from '@ionic/react';
import { type ReactNode, useState } from 'react';
import type { Id } from '../backend/reply';
import { openSheet } from '../screen/sheet';
import { useRecord } from '../screen/useRecord';
import { useWork } from '../screen/useWork';
import { EmptyDataNotice } from './EmptyDataNotice';
import { OptionRadios, OptionSheet } from './OptionSheet';

interface ChoiceProps<T> {
  title: string;
  /** Undefined while they aren't here: then the sheet itself asks for them. */
  options: T[] | undefined;
  load?: () => Promise<T[]>;
  /** What the search looks at, and what a row says unless it is drawn in another way. */
  nameOf: (option: T) => string;
  draw?: (option: T) => ReactNode;
  chosen: Id | undefined;
  search?: string;
  /** False where the search only takes text, and all options stay. */
  filters?: boolean;
  /**
   * Gives the sheet a button of its own. A choice is then told to `onChoose` and leaves the sheet open, and so does a
   * submission that doesn't say true.
   */
  submit?: (chosen: Id | undefined) => Promise<boolean>;
  onChoose?: (option: T) => void;
}

/** Lets one choose one of many. Without a button of its own, the sheet closes with the choice. */
export const chooseOption = <T extends { id: Id }>(props: ChoiceProps<T>): Promise<T | undefined> =>
  openSheet<T>({ label: props.title }, (close) => <Choice {...props} close={close} />);

function Choice<T extends { id: Id }>(props: ChoiceProps<T> & { close: (option?: T) => void }) {
  const { title, options, load, nameOf, draw = nameOf, search, filters, submit, onChoose, close } = props;
  const [chosen, setChosen] = useState(props.chosen);
  const work = useWork();
  const late = useRecord({ key: options || !load ? null : title, load: async () => load?.() ?? [], covered: true });
  const all = options ?? late.data ?? [];

  const choose = (option: T) => {
    setChosen(option.id);
    onChoose?.(option);
    if (!submit) close(option);
  };

  const confirm = () =>
    work.run(async () => {
      if (await submit?.(chosen)) close();
    });

  return (
    <OptionSheet
      title={title}
      close={close}
      search={search}
      filters={filters}
      onRetry={late.failed && late.reload}
      footer={submit && <IonButton onClick={confirm}>Xác nhận</IonButton>}
    >
      {(matches) =>
        all.length || late.loading || late.failed ? (
          <OptionRadios
            options={all.filter((option) => matches(nameOf(option)))}
            chosen={chosen}
            draw={draw}
            onChoose={choose}
            onKeep={submit ? undefined : () => close()}
          />
        ) : (
          <EmptyDataNotice />
        )
      }
    </OptionSheet>
  );
}
