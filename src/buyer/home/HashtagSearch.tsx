import { IonIcon, useIonViewDidEnter } from '@ionic/react';
import { closeCircle, search } from 'ionicons/icons';
import { useEffect, useId, useRef, useState } from 'react';
import './search.css';

interface Props<T> {
  items: T[];
  placeholder: string;
  /** The field's text at first; another one replaces what is in it. */
  text?: string;
  /** Begins with the cursor in it. */
  focused?: boolean;
  onPick: (item: T) => void;
  /** Empties the field after a pick. */
  clears?: boolean;
  /** Called when the user empties the field. */
  onClear?: () => void;
}

/** "Lốp xe" is found by "lop", as people type on a phone. */
const plain = (text: string) =>
  text.normalize('NFD').replace(/\p{M}/gu, '').replaceAll('đ', 'd').replaceAll('Đ', 'd').toLowerCase().trim();

const MOST = 12;

/** A search field that offers needs by name. Only picking one leads on; typing narrows the offer. */
export function HashtagSearch<T extends { id: number | string; name: string }>(props: Props<T>) {
  const { items, placeholder, text = '', focused = false, onPick, clears = false, onClear } = props;
  const [typed, setTyped] = useState(text);
  const [open, setOpen] = useState(false);
  const field = useRef<HTMLInputElement>(null);
  const focusing = useRef(focused);
  const list = useId();

  useEffect(() => setTyped(text), [text]);
  // The way in takes the focus from whatever has it earlier.
  useIonViewDidEnter(() => {
    if (focusing.current) field.current?.focus({ preventScroll: true });
    focusing.current = false;
  });

  const wanted = plain(typed);
  const offered = open && wanted ? items.filter(({ name }) => plain(name).includes(wanted)).slice(0, MOST) : [];

  const pick = (item: T) => {
    setOpen(false);
    setTyped(clears ? '' : item.name);
    field.current?.blur();
    onPick(item);
  };

  return (
    <div className="search">
      <IonIcon icon={search} className="muted" aria-hidden="true" />
      <input
        ref={field}
        type="text"
        role="combobox"
        aria-expanded={offered.length > 0}
        aria-controls={list}
        aria-label={placeholder}
        placeholder={placeholder}
        autoComplete="off"
        enterKeyHint="search"
        value={typed}
        onChange={({ target }) => {
          setTyped(target.value);
          setOpen(true);
          if (!target.value) onClear?.();
        }}
        onFocus={({ target }) => target.select()}
        onKeyDown={({ key }) => {
          if (key === 'Escape') setOpen(false);
        }}
        // A tap on an offer takes the focus first; by then the user may also be back in the field.
        onBlur={() => setTimeout(() => document.activeElement !== field.current && setOpen(false), 200)}
      />
      {typed && (
        <button
          type="button"
          className="plain search-clear"
          aria-label="Xóa"
          onClick={() => {
            setTyped('');
            onClear?.();
          }}
        >
          <IonIcon icon={closeCircle} aria-hidden="true" />
        </button>
      )}
      {offered.length > 0 && (
        <div id={list} role="listbox" className="search-offers">
          {offered.map((item) => (
            <button
              key={item.id}
              type="button"
              role="option"
              aria-selected="false"
              className="plain"
              onClick={() => pick(item)}
            >
              {item.name}
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
