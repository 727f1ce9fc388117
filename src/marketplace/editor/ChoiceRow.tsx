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
  /** Asks again for options that didn't come, since they are about to be needed. */
  onRetry?: () => void;
}

/** A row of an editor that is filled by choosing on a sheet. */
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

/** The first two of several names. */
export const summaryOf = ([first, second]: { name: string }[], [between, end] = [', ', ',...']): string =>
  first ? `${first.name}${between}${second ? second.name + end : ''}` : '';
