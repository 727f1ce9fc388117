import { useIonViewDidEnter } from '@ionic/react';
import { useEffect, useRef, useState } from 'react';
import { plain } from '~/core/format/search';
import { SearchField } from '~/core/widgets/SearchField';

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

const MOST = 12;

const inWords = (text: string) => ` ${plain(text).replace(/[\s,]+/g, ' ')} `;

/** The needs in whose names the text is; where there are none, those that it names: "Má phanh" for "má phanh vios". */
function offersFor<T extends { name: string }>(items: T[], typed: string): T[] {
  const wanted = plain(typed);
  if (!wanted) return [];
  const found = items
    .map((item) => ({ item, name: plain(item.name ?? '') }))
    .filter(({ name }) => name.includes(wanted));
  // The keyboard's search key takes the first: what is called just so, or else what begins so.
  const same = found.filter(({ name }) => name === wanted);
  const longer = found.filter(({ name }) => name.startsWith(wanted));
  const offers = [...new Set([...same, ...longer, ...found])].map(({ item }) => item);
  if (offers.length) return offers.slice(0, MOST);
  const words = inWords(typed);
  // "Thay ắc quy" before "Ắc quy", where both are named.
  const named = items.filter(({ name = '' }) => name && words.includes(inWords(name)));
  return named.sort((one, other) => other.name.length - one.name.length).slice(0, MOST);
}

/** A search field that offers needs by name. Only picking one leads on; typing narrows the offer. */
export function HashtagSearch<T extends { id: number | string; name: string }>(props: Props<T>) {
  const { items, placeholder, text = '', focused = false, onPick, clears = false, onClear } = props;
  const [typed, setTyped] = useState(text);
  const field = useRef<HTMLInputElement>(null);
  const focusing = useRef(focused);

  useEffect(() => setTyped(text), [text]);
  // The way in takes the focus from whatever has it earlier.
  useIonViewDidEnter(() => {
    if (focusing.current) field.current?.focus({ preventScroll: true });
    focusing.current = false;
  });

  return (
    <SearchField
      ref={field}
      label={placeholder}
      value={typed}
      onType={(text) => {
        setTyped(text);
        if (!text) onClear?.();
      }}
      onFocus={({ target }) => target.select()}
      offers={offersFor(items, typed)}
      // While they aren't here, nobody knows what fits.
      picksOnly={items.length > 0}
      onPick={(item) => {
        setTyped(clears ? '' : item.name);
        onPick(item);
      }}
    />
  );
}
