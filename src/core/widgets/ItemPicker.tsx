import { IonButton } from '@ionic/react';
import { type ReactNode, useState } from 'react';
import { openSheet, Sheet } from '../screen/sheet';
import { useWork } from '../screen/useWork';
import { OptionTicks } from './OptionSheet';
import './widgets.css';

type Id = number | string;

interface ItemPickerOptions<T> {
  title: string;
  items: T[];
  draw: (item: T) => ReactNode;
  /** The ids of what is ticked. The screen keeps them when the sheet is closed. */
  chosen: string[];
  onTick: (chosen: string[]) => void;
  /** How many are ticked, in words. */
  count: (chosen: number) => ReactNode;
  /** The button's text, and what it does with them, in the order of the list. True closes the sheet. */
  action: string;
  submit: (chosen: T[]) => boolean | Promise<boolean>;
}

/** Lets one choose several of many. */
export const pickItems = <T extends { id: Id }>(options: ItemPickerOptions<T>): Promise<void> =>
  openSheet<never>({ label: options.title }, (close) => <ItemPicker {...options} close={close} />).then(
    () => undefined,
  );

function ItemPicker<T extends { id: Id }>(props: ItemPickerOptions<T> & { close: () => void }) {
  const { title, items, draw, onTick, count, action, submit, close } = props;
  const [chosen, setChosen] = useState(props.chosen);
  const work = useWork();
  const isChosen = ({ id }: T) => chosen.includes(String(id));

  const tick = (id: string, on: boolean) => {
    const now = on ? [...chosen.filter((one) => one !== id), id] : chosen.filter((one) => one !== id);
    setChosen(now);
    onTick(now);
  };
  const goOn = () =>
    work.run(async () => {
      if (await submit(items.filter(isChosen))) close();
    });

  return (
    <Sheet
      title={title}
      close={close}
      footer={
        <>
          <p className="picked-count">{count(items.filter(isChosen).length)}</p>
          <IonButton onClick={goOn}>{action}</IonButton>
        </>
      }
    >
      <OptionTicks options={items} draw={draw} isChosen={isChosen} onTick={({ id }, on) => tick(String(id), on)} />
    </Sheet>
  );
}
