import { closeCircle, search } from 'ionicons/icons';
import { type ComponentProps, type ReactNode, useId, useRef, useState } from 'react';
import { Icon } from './Icon';
import './search.css';

interface Offer {
  id: number | string;
  name: string;
}

interface Props<T> extends Pick<ComponentProps<'input'>, 'ref' | 'onFocus' | 'onBlur'> {
  label: string;
  value: string;
  onType: (text: string) => void;
  /** What there is for the text, to pick from under the field while one types. */
  offers?: T[];
  onPick?: (offer: T) => void;
  /** Only what it offers counts: the keyboard's search key takes the first, and it says where there is none. */
  picksOnly?: boolean;
  /** At the start of the field and of each offer. */
  icon?: ReactNode;
  offerIcon?: string;
}

/** A field to search with. What it offers is picked, never typed to its end. */
export function SearchField<T extends Offer>(props: Props<T>) {
  const { label, value, onType, offers = [], onPick, picksOnly, icon, offerIcon, ...field } = props;
  const [open, setOpen] = useState(false);
  const holder = useRef<HTMLDivElement>(null);
  const list = useId();
  const offering = open && offers.length > 0;
  const lacking = open && !offers.length && picksOnly && value.trim() !== '';

  const pick = (offer: T) => {
    setOpen(false);
    onPick?.(offer);
    holder.current?.querySelector('input')?.blur();
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps the focus where it is
    <div
      ref={holder}
      className="search"
      // A tap on an offer would otherwise end the typing first.
      onMouseDown={(event) => !(event.target instanceof HTMLInputElement) && event.preventDefault()}
      onBlur={({ currentTarget, relatedTarget }) => !currentTarget.contains(relatedTarget) && setOpen(false)}
    >
      {icon ?? <Icon icon={search} className="muted" />}
      <input
        type="text"
        {...(onPick && { role: 'combobox', 'aria-expanded': offering, 'aria-controls': list })}
        aria-label={label}
        placeholder={label}
        autoComplete="off"
        enterKeyHint="search"
        value={value}
        onChange={({ target }) => {
          onType(target.value);
          setOpen(true);
        }}
        onKeyDown={(event) => {
          if (event.key === 'Escape') setOpen(false);
          if (event.key !== 'Enter' || event.nativeEvent.isComposing) return;
          // What fits stands below already, where the keyboard lies over it.
          if (!onPick) return event.currentTarget.blur();
          if (!picksOnly) return;
          if (offering) return pick(offers[0] as T);
          // The keyboard stays, to go on with. What was in the field from the start hasn't been searched for yet.
          if (value.trim()) event.preventDefault();
          setOpen(true);
        }}
        {...field}
      />
      {value && (
        <button
          type="button"
          className="plain search-clear"
          aria-label="Xóa từ khóa tìm kiếm"
          onClick={() => onType('')}
        >
          <Icon icon={closeCircle} />
        </button>
      )}
      {lacking && (
        <p role="status" className="search-offers search-none muted">
          Không tìm thấy kết quả phù hợp
        </p>
      )}
      {offering && (
        <div id={list} role="listbox" className="search-offers">
          {offers.map((offer) => (
            <button
              key={offer.id}
              type="button"
              role="option"
              aria-selected="false"
              className="plain row"
              onClick={() => pick(offer)}
            >
              {offerIcon && <Icon icon={offerIcon} className="muted" />}
              <span>{offer.name}</span>
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
