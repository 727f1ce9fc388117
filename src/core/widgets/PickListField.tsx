import { chevronForward } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { chooseOption } from './chooseOption';
import { Icon } from './Icon';
import './widgets.css';

interface Props {
  /** Over the value, and over the list unless that has a title of its own. Without it the row looks like a field. */
  label?: string;
  title?: string;
  /** Shown while nothing is chosen. */
  placeholder: string;
  /** Stands in the search field of the list. */
  search: string;
  options: string[];
  value: string;
  onPick: (option: string) => void;
  /** Shows each word with a capital. */
  capitals?: boolean;
  /** Lets the search choose among the words. */
  filters?: boolean;
}

/** A row that is filled from a short fixed list. Unless told, its search takes text, but the list stays whole. */
export function PickListField(props: Props) {
  const {
    label,
    title = label ?? props.placeholder,
    placeholder,
    search,
    options,
    value,
    onPick,
    capitals,
    filters = false,
  } = props;
  const show = (text: string) => (capitals ? <span className="capitals">{text}</span> : text);
  const pick = async () => {
    const picked = await chooseOption({
      title,
      search,
      filters,
      options: options.map((id) => ({ id })),
      nameOf: ({ id }) => id,
      draw: ({ id }) => show(id),
      chosen: value,
    });
    if (picked) onPick(picked.id);
  };
  return <PickRow label={label} placeholder={placeholder} value={value && show(value)} onOpen={pick} />;
}

interface RowProps {
  label?: string;
  placeholder: string;
  value: ReactNode;
  onOpen: () => void;
}

/** A row or field that opens what it is filled from. */
export const PickRow = ({ label, placeholder, value, onOpen }: RowProps) => (
  <button
    type="button"
    className={`plain row ${label ? 'pick-row' : 'field select-field'}`}
    aria-haspopup="dialog"
    onClick={onOpen}
  >
    <span className="grow">
      {label && <b className="pick-label">{label}</b>}
      {value || <span className="muted">{placeholder}</span>}
    </span>
    <Icon icon={chevronForward} className="muted" />
  </button>
);
