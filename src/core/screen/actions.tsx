import { checkmark } from 'ionicons/icons';
import { Icon } from '../widgets/Icon';
import { openSheet, Sheet } from './sheet';

export interface Action<T> {
  text: string;
  value: T;
  /** Written in red: what can't be taken back. */
  danger?: boolean;
  /** Marks the one that is in force. */
  chosen?: boolean;
}

/**
 * A sheet with one row for each action. It answers with the tap itself, while it still closes: only then may a web view
 * open a file picker. Undefined when it was closed without a choice.
 */
export const chooseAction = <T,>(title: string, actions: Action<T>[]): Promise<T | undefined> =>
  new Promise((resolve, reject) => {
    openSheet({ label: title }, (close) => (
      <Sheet title={title} close={close}>
        {actions.map(({ text, value, danger, chosen }) => (
          <button
            key={text}
            type="button"
            className={`plain row sheet-action ${danger ? 'danger' : ''}`}
            aria-pressed={chosen}
            onClick={() => {
              resolve(value);
              close();
            }}
          >
            <span className="grow">{text}</span>
            {chosen && <Icon icon={checkmark} color="primary" />}
          </button>
        ))}
      </Sheet>
    )).then(() => resolve(undefined), reject);
  });
