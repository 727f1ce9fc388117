import { chevronDown } from 'ionicons/icons';
import { equals } from '../backend/reply';
import { chooseAction } from '../screen/actions';
import { Icon } from './Icon';

interface Props {
  /** Shown while nothing is chosen, and over the options. */
  placeholder: string;
  options: { value: number | string; text: string }[];
  value: number | string | null | undefined;
  onPick: (value: string) => void;
  /** Asks for the options again when there are none to choose from. */
  onEmpty?: () => void;
}

/** A field that is filled by choosing from a few options. */
export function SelectField({ placeholder, options, value, onPick, onEmpty }: Props) {
  const chosen = options.find((option) => equals(option.value, value ?? ''));
  const pick = async () => {
    if (!options.length && onEmpty) return onEmpty();
    const actions = options.map((option) => ({ ...option, chosen: option === chosen }));
    const picked = await chooseAction(placeholder, actions);
    if (picked !== undefined) onPick(String(picked));
  };
  return (
    <button type="button" className="plain field row select-field" aria-haspopup="dialog" onClick={pick}>
      <span className="grow">{chosen?.text ?? <span className="muted">{placeholder}</span>}</span>
      <Icon icon={chevronDown} />
    </button>
  );
}
