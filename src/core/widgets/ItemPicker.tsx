import { IonButton } from '@ionic/react';
import { type ReactNode, useState } from 'react';
import { equals, type Id } from '../backend/reply';
import { openSheet } from '../screen/sheet';
import { useRecord } from '../screen/useRecord';
import { useWork } from '../screen/useWork';
import { EmptyDataNotice } from './EmptyDataNotice';
import { OptionSheet, OptionTicks } from './OptionSheet';
import './widgets.css';

interface ItemPickerOptions<T> {
  title: string;
  /** Undefined while they aren't here: then the sheet itself asks for them. */
  items: T[] | undefined;
  load: () => Promise<T[]>;
  draw: (item: T) => ReactNode;
  /** The ids of what is ticked, also of what the list doesn't have. The screen keeps them when the sheet is closed. */
  chosen: Id[];
  onTick?: (chosen: Id[]) => void;
  /** How many are ticked, in words. */
  count: (chosen: number) => ReactNode;
  /** The button's text, and what it does with them, as they were ticked and as they are listed. True closes the sheet. */
  action: string;
  submit: (chosen: Id[], inOrder: Id[]) => boolean | Promise<boolean>;
}

/** Lets one choose several of many. */
export const pickItems = <T extends { id: Id }>(options: ItemPickerOptions<T>): Promise<void> =>
  openSheet<never>({ label: options.title }, (close) => <ItemPicker {...options} close={close} />).then(
    () => undefined,
  );

function ItemPicker<T extends { id: Id }>(props: ItemPickerOptions<T> & { close: () => void }) {
  const { title, items, load, draw, onTick, count, action, submit, close } = props;
  const [chosen, setChosen] = useState(props.chosen);
  const work = useWork();
  const late = useRecord({ key: items ? null : title, load, covered: true });
  const listed = items ?? late.data;

  const tick = (item: T, on: boolean) => {
    const others = chosen.filter((id) => !equals(id, item.id));
    const now = on ? [...others, item.id] : others;
    setChosen(now);
    onTick?.(now);
  };
  const goOn = () =>
    work.run(async () => {
      if (await submit(chosen, inOrderOf(listed ?? [], chosen))) close();
    });

  return (
    <OptionSheet
      title={title}
      close={close}
      onRetry={late.failed && late.reload}
      footer={
        <>
          <p className="picked-count">{count(chosen.length)}</p>
          <IonButton onClick={goOn}>{action}</IonButton>
        </>
      }
    >
      {() =>
        listed?.length === 0 ? (
          <EmptyDataNotice />
        ) : (
          <OptionTicks
            options={listed ?? []}
            draw={draw}
            isChosen={({ id }) => chosen.some((one) => equals(one, id))}
            onTick={tick}
          />
        )
      }
    </OptionSheet>
  );
}

/** The same ids in the order of a list. What that lacks comes last. */
function inOrderOf<T extends { id: Id }>(items: T[], ids: Id[]): Id[] {
  const placeOf = (id: Id) => {
    const place = items.findIndex((item) => equals(item.id, id));
    return place < 0 ? items.length : place;
  };
  return [...ids].sort((one, other) => placeOf(one) - placeOf(other));
}
