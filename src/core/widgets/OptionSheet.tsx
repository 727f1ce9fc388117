import { IonButton, IonRadio, IonRadioGroup } from '@ionic/react';
import { type ReactNode, useState } from 'react';
import { equals } from '../backend/reply';
import { openSheet, Sheet } from '../screen/sheet';
import { useRecord } from '../screen/useRecord';
import { useWork } from '../screen/useWork';
import { RetryNotice } from './RetryNotice';
import { SearchField } from './SearchField';
import './widgets.css';

type Id = number | string;

interface OptionSheetProps<T> {
  title: string;
  /** Undefined while they aren't here: then the sheet itself asks for them. */
  options: T[] | undefined;
  load?: () => Promise<T[]>;
  /** What the search looks at, and what a row says unless it is drawn in another way. */
  nameOf: (option: T) => string;
  draw?: (option: T) => ReactNode;
  chosen: Id | undefined;
  /** Puts a search field above the options, with these words in it. */
  search?: string;
  /**
   * Gives the sheet a button of its own. A choice is then told to `onChoose` and leaves the sheet open, and so does a
   * submission that doesn't say true.
   */
  submit?: (chosen: Id | undefined) => Promise<boolean>;
  onChoose?: (option: T) => void;
}

/** Lets one choose one of many. Without a button of its own, the sheet closes with the choice. */
export const chooseOption = <T extends { id: Id }>(props: OptionSheetProps<T>): Promise<T | undefined> =>
  openSheet<T>({ label: props.title }, (close) => <OptionSheet {...props} close={close} />);

interface SheetProps<T> extends OptionSheetProps<T> {
  close: (option?: T) => void;
}

function OptionSheet<T extends { id: Id }>(props: SheetProps<T>) {
  const { title, options, load, nameOf, draw = nameOf, search, submit, onChoose, close } = props;
  const [chosen, setChosen] = useState(props.chosen);
  const [typed, setTyped] = useState('');
  const work = useWork();
  const late = useRecord({ key: options || !load ? null : title, load: async () => load?.() ?? [], covered: true });
  const all = options ?? late.data ?? [];
  const wanted = typed.toLowerCase();
  const isChosen = ({ id }: T) => equals(id, chosen ?? '');

  const choose = (id: Id) => {
    const option = all.find((one) => equals(one.id, id));
    if (!option || isChosen(option)) return;
    setChosen(id);
    onChoose?.(option);
    if (!submit) close(option);
  };

  const confirm = () =>
    work.run(async () => {
      if (await submit?.(chosen)) close();
    });

  return (
    <Sheet title={title} close={close} footer={submit && <IonButton onClick={confirm}>Xác nhận</IonButton>}>
      {search && (
        <div className="option-search">
          <SearchField label={search} value={typed} onType={setTyped} />
        </div>
      )}
      {late.failed && <RetryNotice onRetry={late.reload} />}
      <IonRadioGroup
        className="options"
        value={all.find(isChosen)?.id}
        onIonChange={({ detail }) => choose(detail.value)}
      >
        {all
          .filter((option) => nameOf(option).toLowerCase().includes(wanted))
          .map((option) => (
            <IonRadio key={option.id} value={option.id} justify="space-between">
              {draw(option)}
            </IonRadio>
          ))}
      </IonRadioGroup>
    </Sheet>
  );
}
