import { IonButton } from '@ionic/react';
import type { ReactNode } from 'react';
import { equals } from '~/core/backend/reply';
import { useSheet } from '~/core/screen/sheet';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { OptionSheet, OptionTicks } from '~/core/widgets/OptionSheet';
import { ChoiceRow, summaryOf } from '~/marketplace/editor/ChoiceRow';
import type { ChoiceTexts } from '~/marketplace/editor/OneChoiceRow';
import type { OptionList } from '~/marketplace/editor/useOptionLists';

interface Option {
  id: number | string;
  name: string;
}

interface Props<T> {
  texts: ChoiceTexts;
  list: OptionList<T>;
  chosen: T[];
  onChoose: (change: (chosen: T[]) => T[]) => void;
  draw?: (option: T) => ReactNode;
  /** What stands between the first two names in the row, and behind them. */
  signs?: [between: string, end: string];
  /** What is chosen is listed elsewhere: the row keeps its placeholder. */
  listed?: boolean;
  disabled?: boolean;
  /** False where the search only takes text, and all options stay. */
  filters?: boolean;
}

/** A row for several of many options, in the order in which they are ticked. */
export function ManyChoicesRow<T extends Option>(props: Props<T>) {
  const { texts, list, chosen, onChoose, draw = ({ name }) => name, signs, listed, disabled, filters } = props;
  const { label, placeholder, title, search } = texts;
  const open = useSheet({ label: title }, (close) => (
    <OptionSheet
      title={title}
      close={close}
      search={search}
      filters={filters}
      onRetry={list.onRetry}
      footer={<IonButton onClick={() => close()}>Xong</IonButton>}
    >
      {(matches) => (
        <>
          <OptionTicks
            options={list.options.filter(({ name }) => matches(name))}
            draw={draw}
            isChosen={({ id }) => chosen.some((one) => equals(one.id, id))}
            onTick={(option, on) =>
              onChoose((chosen) => {
                const others = chosen.filter(({ id }) => !equals(id, option.id));
                return on ? [...others, option] : others;
              })
            }
          />
          {list.loaded && !list.options.length && <EmptyDataNotice />}
        </>
      )}
    </OptionSheet>
  ));
  return (
    <ChoiceRow
      label={label}
      placeholder={placeholder}
      value={listed ? undefined : summaryOf(chosen, signs)}
      disabled={disabled}
      onOpen={open}
      onRetry={list.onRetry}
    />
  );
}
