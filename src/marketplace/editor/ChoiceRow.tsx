import { chevronForward } from 'ionicons/icons';
import { Icon } from '~/core/widgets/Icon';
import './editor.css';

interface Props {
  label: string;
  /** Shown while nothing is chosen. */
  placeholder: string;
  value: string | undefined;
  disabled?: boolean;
  onOpen: () => void;
  /** Loads the options again, if that failed. Called when the sheet opens. */
  onRetry?: () => void;
}

/** A field of an editor that opens a sheet to choose from. */
export const ChoiceRow = ({ label, placeholder, value, disabled, onOpen, onRetry }: Props) => (
  <button
    type="button"
    className="plain row choice-row"
    disabled={disabled}
    aria-haspopup="dialog"
    onClick={() => {
      onRetry?.();
      onOpen();
    }}
  >
    <span className="grow">
      <span className="small muted">{label}</span>
      <span className={value ? 'choice-value' : 'choice-value muted'}>{value || placeholder}</span>
    </span>
    <Icon icon={chevronForward} className="muted" />
  </button>
);

/** The first two names of a choice. "..." follows the second one, even if there is no third. */
export const summaryOf = ([first, second]: { name: string }[], [between, end] = [', ', ',...']): string =>
  first ? `${first.name}${between}${second ? second.name + end : ''}` : '';
