import { IonCheckbox, IonRadio, IonRadioGroup } from '@ionic/react';
import { type ReactNode, useRef, useState } from 'react';
import { equals, type Id } from '../backend/reply';
import { plain } from '../format/search';
import { holdHeight, Sheet } from '../screen/sheet';
import { RetryNotice } from './RetryNotice';
import { SearchField } from './SearchField';
import './widgets.css';

interface SheetProps {
  title: string;
  /** A control beside the title. */
  end?: ReactNode;
  close: () => void;
  /** Puts a search field above the options, with these words in it. */
  search?: string;
  /** What has been searched for, where that isn't only a choice among the names that are here. */
  searched?: [text: string, onType: (text: string) => void];
  /** False where the search only takes text, and all options stay. */
  filters?: boolean;
  /** Explains the search. */
  searchNote?: ReactNode;
  /** Asks again for options that couldn't be had. */
  onRetry?: (() => void) | false;
  footer?: ReactNode;
  /** The options. `matches` tells whether a name is searched for; it is asked at once, for all of them. */
  children: (matches: (name: string) => boolean) => ReactNode;
}

/** The frame of every sheet in which one chooses from a list. */
export function OptionSheet(props: SheetProps) {
  const { search, searched, filters = true, searchNote, onRetry, children, ...sheet } = props;
  const own = useState('');
  const [text, setText] = searched ?? own;
  const field = useRef<HTMLInputElement>(null);
  const wanted = filters ? plain(text) : '';
  const looked: boolean[] = [];
  const options = children((name = '') => {
    const fits = plain(name).includes(wanted);
    looked.push(fits);
    return fits;
  });
  const type = (text: string) => {
    holdHeight(field.current);
    setText(text);
  };
  return (
    <Sheet {...sheet}>
      {search && (
        <div className="option-search row">
          <div className="grow">
            <SearchField ref={field} label={search} value={text} onType={type} />
          </div>
          {searchNote}
        </div>
      )}
      {onRetry && <RetryNotice onRetry={onRetry} />}
      {options}
      {looked.length > 0 && !looked.includes(true) && (
        <p className="muted empty-notice">Không tìm thấy kết quả phù hợp</p>
      )}
    </Sheet>
  );
}

interface ListProps<T> {
  options: T[];
  draw: (option: T) => ReactNode;
}

interface RadiosProps<T> extends ListProps<T> {
  chosen: Id | undefined;
  /** Not told of what is chosen already. */
  onChoose: (option: T) => void;
  /** Told of a tap on that: whoever sees their choice and taps it has finished. */
  onKeep?: () => void;
}

/** One of many. */
export function OptionRadios<T extends { id: Id }>({ options, draw, chosen, onChoose, onKeep }: RadiosProps<T>) {
  const isChosen = ({ id }: T) => equals(id, chosen ?? '');
  const choose = (id: Id) => {
    const option = options.find((one) => equals(one.id, id));
    if (option && !isChosen(option)) onChoose(option);
  };
  return (
    <IonRadioGroup
      className="options"
      value={options.find(isChosen)?.id}
      onIonChange={({ detail }) => choose(detail.value)}
    >
      {options.map((option) => (
        <IonRadio
          key={option.id}
          value={option.id}
          justify="space-between"
          onClick={isChosen(option) ? onKeep : undefined}
        >
          {draw(option)}
        </IonRadio>
      ))}
    </IonRadioGroup>
  );
}

interface TicksProps<T> extends ListProps<T> {
  isChosen: (option: T) => boolean;
  onTick: (option: T, on: boolean) => void;
}

/** Several of many. */
export const OptionTicks = <T extends { id: Id }>({ options, draw, isChosen, onTick }: TicksProps<T>) => (
  <div className="options">
    {options.map((option) => (
      <Tick key={option.id} checked={isChosen(option)} onTick={(on) => onTick(option, on)}>
        {draw(option)}
      </Tick>
    ))}
  </div>
);

interface TickProps {
  checked: boolean;
  onTick: (on: boolean) => void;
  children: ReactNode;
}

export const Tick = ({ checked, onTick, children }: TickProps) => (
  <IonCheckbox
    labelPlacement="end"
    justify="start"
    checked={checked}
    onIonChange={({ detail }) => onTick(detail.checked)}
  >
    {children}
  </IonCheckbox>
);
